namespace Game;

/// <summary>Turns the golden die to the face that it is to show.</summary>
public class BoardReward_GoldSelect_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, NextBtn, PrevBtn, Roll }
    public enum Images { DiceImage, TouchGuard }

    Sprite[] _diceImages = [];
    int _diceNum;
    UI_Board _board = null!;
    bool _isThrown;

    int Face => _diceNum % BoardRewardData.Faces + 1;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _diceImages = [.. Enumerable.Range(1, BoardRewardData.Faces).Select(face => Pictures.Load<Sprite>($"Board_GoldDie_{face}")!)];
        GetButton(Buttons.PrevBtn).AddButtonEvent(() => Turn(BoardRewardData.Faces - 1));
        GetButton(Buttons.NextBtn).AddButtonEvent(() => Turn(1));
        GetButton(Buttons.Roll).AddButtonEvent(Roll);
    }

    public override void Init()
    {
        base.Init();
        _diceNum = 0;
        RefreshDice();
    }

    public void SetBoard(UI_Board board) => _board = board;

    void Turn(int by)
    {
        _diceNum = (_diceNum + by) % BoardRewardData.Faces;
        RefreshDice();
    }

    void RefreshDice() => GetImage(Images.DiceImage).Sprite = _diceImages[_diceNum % BoardRewardData.Faces];

    /// <summary>The board plays it, for this popup is gone by then.</summary>
    void Roll()
    {
        if (_isThrown) return;
        _isThrown = true;
        _board.StartRoutine(_board.Play(Face, isThrown =>
        {
            _isThrown = isThrown;
            if (isThrown && IsAlive) Exit();
        }));
    }
}
