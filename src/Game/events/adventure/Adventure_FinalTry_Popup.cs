namespace Game;

/// <summary>Another try at the last board costs more, so it is asked for.</summary>
public class Adventure_FinalTry_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, LeftBtn, RightBtn }
    public enum Images { TouchGuard }
    public enum Texts { CoinText }

    Action? _action;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.RightBtn).AddButtonEvent(Exit);
        GetButton(Buttons.LeftBtn).AddButtonEvent(() =>
        {
            var confirmed = _action;
            _action = null;
            Exit();
            confirmed?.Invoke();
        });
    }

    public void SetCoinCountAndAction(int coinCount, Action action)
    {
        GetTextMesh(Texts.CoinText).Text = $"{coinCount}";
        _action = action;
    }
}
