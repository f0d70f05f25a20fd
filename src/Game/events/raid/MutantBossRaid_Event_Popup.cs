namespace Game;

/// <summary>The raid of an event: a boss that forty go against, and what its golden bones buy.</summary>
public class MutantBossRaid_Event_Popup : EventCampPopup
{
    public new enum Buttons { MBRBtn, MBRTipBtn }
    public new enum Texts { BoneText }

    public override EventType Event => EventType.MBR;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.MBRBtn).AddButtonEvent(OpenMutantBossRaid);
        GetButton(Buttons.MBRTipBtn).AddButtonEvent(() => UI.ShowPopupUI<Event_Tip_MutantRaid_Popup>());
        GetButton(EventCampPopup.Buttons.ShopTipBtn).AddButtonEvent(() => UI.ShowPopupUI<Event_Tip_MutantRaidShop_Popup>());
    }

    protected override void OpenShop() => UI.ShowPopupUI<MutantBossRaid_Gacha_Popup>();

    protected override void OpenPass() => UI.ShowPopupUI<MutantBossRaid_Pass_Popup>();

    protected override void OpenOffers() => UI.ShowPopupUI<MutantBossRaid_IAP_Popup>();

    protected override void ShowCoins(int coins, bool isOngoing)
    {
        GetTextMesh(Texts.BoneText).Text = $"{coins}";
        GetButton(Buttons.MBRBtn).Interactable = isOngoing;
    }

    public void OpenMutantBossRaid()
    {
        if (!DataRepository.Event.IsOngoing(Event)) RefreshUI();
        else if (Services.Unit.MaxUnitCount < MutantBossData.RoomNeeded) UI.ShowTextNotify("noti_text_26");
        else if (UserEvent.Instance.MbrEvent?.LastBossTryCount == MutantBossUser.LastBossTries) UI.ShowTextNotify("event_mbr_finalend");
        else
        {
            ClosePopupUI();
            Services.MutantBoss.SetPlayMode(MutantBossRaidManager.PlayMode.Event);
            Services.Game.ChangePlayMode(Define.PlayType.MutantRaid);
        }
    }
}

public class Event_Tip_MutantRaid_Popup : HelpPopup;

public class Event_Tip_MutantRaidShop_Popup : HelpPopup
{
    public override void FirstSetting()
    {
        base.FirstSetting();
        if (DataRepository.Event.GetEventInValid(EventType.MBR) is { } running)
            Part<Label>("DateText").Say("tip_event_shop_2", $"<br>{TextUtils.GetUTCFormat(running.ValidDate)}<br>");
    }
}
