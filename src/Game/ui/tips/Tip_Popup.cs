namespace Game;

/// <summary>A page of help that thanks its reader once. The server remembers which pages have done so.</summary>
public abstract class Tip_Popup(int tipRewardIndex) : HelpPopup
{
    public new enum Buttons { TipRewardBtn }

    Action? _removeReddot;

    /// <summary>The number under which the server remembers the page.</summary>
    public int TipRewardIndex => tipRewardIndex;

    public override void FirstSetting()
    {
        base.FirstSetting();
        ShowRewardBtn();
    }

    public void ShowRewardBtn()
    {
        GetButton(Buttons.TipRewardBtn).Object.Active = !Me.IsGetTipReward(tipRewardIndex);
        GetButton(Buttons.TipRewardBtn).AddButtonEvent(GetTipReward);
    }

    /// <summary>Brings the marker on the opener's help button up to date.</summary>
    public void SetRemoveReddotAction(Action removeReddot) => _removeReddot = removeReddot;

    public void GetTipReward() => Api.AddTipReward(tipRewardIndex).OnResult((ok, _) =>
    {
        if (!ok) return;
        UI.StartNewsLetterEffect(Define.ItemType.Food);
        Util.Haptic(1);
        GetButton(Buttons.TipRewardBtn).Object.Active = false;
        _removeReddot?.Invoke();
        OnRewarded();
    });

    protected virtual void OnRewarded() { }
}
