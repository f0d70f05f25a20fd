namespace Game;

/// <summary>A new name or tag for the tribe. The first is free, each further one dearer than the last.</summary>
public abstract class TribeRenaming : TribePopup
{
    NameRules _rules = null!;

    protected abstract (Label Price, Label Count, Button Confirm) Parts { get; }
    protected abstract int ChangeCount(TribeData tribe);
    protected abstract string Present(TribeData tribe);
    protected abstract NetworkRequest Send(string text);
    private protected abstract NameRules MakeRules(Action changed);

    public override void FirstSetting()
    {
        base.FirstSetting();
        Parts.Confirm.AddButtonEvent(Change);
        _rules = MakeRules(() => Parts.Confirm.Interactable = _rules?.IsValid == true);
    }

    public override void Init()
    {
        base.Init();
        if (Tribe is not { } tribe) return;
        var _changeCount = ChangeCount(tribe);
        Parts.Count.Text = $"{_changeCount}/{Tribe_Setting_Popup.MostChanges}";
        Parts.Confirm.Object.Child(0)!.Active = _changeCount > 0;
        if (_changeCount == 0) Parts.Price.Say("free");
        else Parts.Price.Text = $"{CostAfter(_changeCount)}";
        _rules.Begin(Present(tribe));
    }

    static int CostAfter(int changes) => changes == 0 ? 0 : Define.TribeNameOrTagChangeCost[changes - 1];

    void Change()
    {
        if (Tribe is not { } tribe || !_rules.IsValid) return;
        var text = _rules.Text;
        if (text == Present(tribe)) Exit();
        else if (Me.GetItem(Define.ItemType.GoldTicket) < CostAfter(ChangeCount(tribe))) UI.ShowTextNotify("noti_text_24");
        else Save(Send(text), changed => Present(changed) == text, _rules.Check);
    }

    protected override void Saved()
    {
        UI.ShowPopupUI<Tribe_NameTagNotice_Popup>();
        base.Saved();
    }
}
