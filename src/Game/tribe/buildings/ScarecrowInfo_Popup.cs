using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Game;

/// <summary>The tribe's scarecrow between two runs: when the next one begins.</summary>
public class ScarecrowInfo_Popup : StructureInfo_Popup<Scarecrow>
{
    public enum Buttons { BGExitBtn, DestroyBtn, RepairBtn, ReservationBtn, RewardBtn, CancelBtn, TipBtn }
    public enum Images { TouchGuard, HP }
    public enum Texts { HPText, RepairText, DestroyText, ReservationText, RemainingTimeText }

    bool _isReservationCountdownActive;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ReservationBtn).AddButtonEvent(() => ForLeaders(() => UI.ShowPopupUI<ScarecrowReservation_Popup>().SetPopup(Structure)));
        GetButton(Buttons.CancelBtn).AddButtonEvent(() => ForLeaders(() =>
        {
            Services.Tribe.Order(new ScheduleScarecrowCommandWrapper { Command = new() { TargetEntityId = Structure.Id } });
            Exit();
        }));
        GetButton(Buttons.RewardBtn).AddButtonEvent(() => UI.ShowPopupUI<ScarecrowRankingList_Popup>().SetScarecrow(Structure));
        GetButton(Buttons.TipBtn).AddButtonEvent(() => UI.ShowPopupUI<Tip_Scarecrow_Popup>());
        TribeBattleReceiver.OnScarecrowScheduled.Listen(this, SetUI);
    }

    static void ForLeaders(Action action)
    {
        if (Services.Tribe.Data?.IsMasterOrSubMaster() == true) action();
        else UI.ShowTextNotify("no_permission");
    }

    public override void SetUI(Scarecrow structure)
    {
        base.SetUI(structure);
        var start = structure.Data.StartTime?.ToLocalTime();
        GetButton(Buttons.ReservationBtn).Object.Active = start == null;
        GetButton(Buttons.CancelBtn).Object.Active = GetTextMesh(Texts.RemainingTimeText).Object.Active = start != null;
        if (start is { } time)
            GetTextMesh(Texts.ReservationText).Say("scarecrow_remaining_time", ScarecrowReservation_Popup.WriteMoment(time));
        else GetTextMesh(Texts.ReservationText).Say("scarecrow_reservation_starttime");
        _isReservationCountdownActive = start != null;
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        if (!_isReservationCountdownActive || Structure is not { IsAlive: true, Data.StartTime: { } start }) return;
        var left = start - TimeManager.CurrentTime;
        GetTextMesh(Texts.RemainingTimeText).Text = StructureState.WriteHours(left);
        _isReservationCountdownActive = left > TimeSpan.Zero;
    }
}
