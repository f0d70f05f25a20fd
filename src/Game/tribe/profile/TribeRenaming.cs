namespace Game;

/// <summary>A new name or tag for the tribe. The first is free, each further one dearer than the last.</summary>
public abstract class TribeRenaming : TribePopup
{
    private protected delegate NameRules Maker(TextInput input, Label count, Label check, Action changed);

    readonly string _what;
    readonly Func<TribeData, string> _present;
    readonly Func<TribeData, int> _changes;
    readonly Func<string, NetworkRequest> _send;
    readonly Maker _makeRules;
    NameRules _rules = null!;
    Button _confirm = null!;

    /// <param name="what">Stands in the names of the controls.</param>
    private protected TribeRenaming(string what, Func<TribeData, string> present, Func<TribeData, int> changes, Func<string, NetworkRequest> send,
        Maker makeRules) =>
        (_what, _present, _changes, _send, _makeRules) = (what, present, changes, send, makeRules);

    public override void FirstSetting()
    {
        base.FirstSetting();
        _confirm = Part<Button>($"Change{_what}CheckBtn");
        _confirm.AddButtonEvent(Change);
        _rules = _makeRules(Part<TextInput>($"Tribe{_what}Input"), Part<Label>($"Tribe{_what}CountText"), Part<Label>($"Tribe{_what}Check"),
            () => _confirm.Interactable = _rules?.IsValid == true);
    }

    public override void Init()
    {
        base.Init();
        // Another leader may be quicker, and then the next name is dearer.
        Follow(ShowPrice);
        if (Tribe is { } tribe) _rules.Begin(_present(tribe));
    }

    void ShowPrice(TribeData tribe)
    {
        var (count, price) = (_changes(tribe), Part<Label>("ChangePriceText"));
        Part<Label>("CountText").Text = $"{count}/{TribeData.MostRenamings}";
        _confirm.Object.Child(0)!.Active = count > 0;
        if (count == 0) price.Say("free");
        else price.Text = $"{TribeData.RenamingCost(count)}";
    }

    void Change()
    {
        if (Tribe is not { } tribe || !_rules.IsValid) return;
        var (text, changes) = (_rules.Text, _changes(tribe));
        if (text == _present(tribe)) Exit();
        else if (Me.GetItem(Define.ItemType.GoldTicket) < TribeData.RenamingCost(changes)) UI.ShowTextNotify("noti_text_24");
        // Nobody pays a price that the screen has not shown yet.
        else Services.Tribe.SyncTribeData(true, () =>
        {
            if (!IsAlive || Tribe is not { } now) return;
            if (_changes(now) == changes) Save(_send(text), changed => _present(changed) == text, _rules.Check);
            else UI.ShowTextNotify("just_changed");
        });
    }

    protected override void Saved()
    {
        UI.ShowPopupUI<Tribe_NameTagNotice_Popup>();
        base.Saved();
    }
}
