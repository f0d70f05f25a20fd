namespace Game;

/// <summary>Gold tickets are precious: first a word about food, which would do for some, then what exactly is paid for whom.</summary>
public partial class DeadUnit_Popup
{
    const string IgnoreHasMeatReviveNoti = nameof(IgnoreHasMeatReviveNoti);

    SceneObject _checkPopupSet = null!, _hasMeatReviveNotiSet = null!;
    Toggle _ignoreHasMeatReviveNotiToggle = null!;

    void FindPanels()
    {
        _checkPopupSet = Part("CheckPopupSet");
        _hasMeatReviveNotiSet = Part("HasMeatReviveNotiSet");
        _ignoreHasMeatReviveNotiToggle = Part<Toggle>("IgnoreToggle");
    }

    public void CloseCheckPopup() => _checkPopupSet.Active = false;

    void CloseMeatNotice() => _hasMeatReviveNotiSet.Active = false;

    public void ResurrectionUnits_GoldTicket()
    {
        if (!HasRoom()) return;
        if (Tickets < 1) UI.ShowTextNotify("noti_text_7");
        else if (_meatReviveUnits.Length == 0 || Session.ReadData<bool>(IgnoreHasMeatReviveNoti)) ShowCheckPopup();
        else
        {
            _ignoreHasMeatReviveNotiToggle.On = false;
            _hasMeatReviveNotiSet.Active = true;
        }
    }

    void GoOnWithTickets()
    {
        CloseMeatNotice();
        Session.WriteData(IgnoreHasMeatReviveNoti, _ignoreHasMeatReviveNotiToggle.On);
        ShowCheckPopup();
    }

    /// <summary>As many as room and tickets allow.</summary>
    public List<UnitInfo> GetAvailableUnitList() => [.. _goldTicketUnitList.Take(Math.Min(FreeRoom, Tickets))];

    public void ShowCheckPopup()
    {
        var (available, all) = (GetAvailableUnitList().Count, _goldTicketUnitList.Length);
        var (lacksTickets, lacksRoom) = (Tickets < all, FreeRoom < all);
        GetTextMesh(Texts.GTR_NotiText).Say(
            lacksTickets ? "revive_notenough_gt_noti" : lacksRoom ? "revive_maxunit_noti" : "use_goldTicket_revive_noti");
        GetTextMesh(Texts.CheckUnitCountText).Text = $"{available}/" + $"{all}".In(lacksTickets || lacksRoom ? Tones.Bad : Tones.Ink);
        GetTextMesh(Texts.Check_GoldTicketCost).Text = $"{available} <size=70%><color=#6A6A6A>({Tickets})</color></size>";
        _checkPopupSet.Active = true;
    }

    void ReviveWithTickets() => Revive(GetAvailableUnitList(), Api.ResurrectionUnits_GoldTicket);
}
