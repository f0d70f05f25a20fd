using System.Collections;
using Newtonsoft.Json.Linq;

namespace Game;

/// <summary>The dead that can still come back: one by one, or all at once for food or for tickets.</summary>
public partial class DeadUnit_Popup : UI_Popup
{
    public enum Buttons
    {
        BGExitBtn, TipBtn, ReviveAllBtn, ReviveAll_GoldTicketBtn, Check_ReviveBtn, CheckPopupBG, HasMeatReviveNotiBtn, HasMeatReviveNotiCancelBtn,
        HasMeatReviveNotiSetBG,
    }

    public enum Images { BG, TouchGuard }

    public enum Texts
    {
        DeadUnitCountText, ReviveAllCost, ReviveAllGTCost, GTR_NotiText, CheckUnitCountText, Check_GoldTicketCost, HasMeatReviveShowText,
    }

    RecyclingList _unitScroll = null!;
    SceneObject _empty = null!;
    UnitInfo[] _deadUnits = [];

    /// <summary>Whom food has not helped yet, and whom no ticket.</summary>
    UnitInfo[] _meatReviveUnits = [], _goldTicketUnitList = [];
    Routine? _requestCo;

    static int Tickets => Me.GetItem(Define.ItemType.GoldTicket);

    static int FreeRoom => Services.Unit.MaxUnitCount - Services.Unit.GetUnitCount();

    public override void FirstSetting()
    {
        base.FirstSetting();
        FindPanels();
        _empty = Part("Empty");
        _unitScroll = Part<RecyclingList>("Body");
        _unitScroll.Fill += OnUnitSlotFill;
        Object.GetInChildren<UI_UnitSort>(inactive: true)!.OnChanged += RefreshUI;

        GetButton(Buttons.TipBtn).AddTipEvent<Tip_DeadUnitList_Popup>();
        GetButton(Buttons.ReviveAllBtn).AddButtonEvent(ResurrectionUnits);
        GetButton(Buttons.ReviveAll_GoldTicketBtn).AddButtonEvent(ResurrectionUnits_GoldTicket);
        GetButton(Buttons.Check_ReviveBtn).AddButtonEvent(ReviveWithTickets);
        GetButton(Buttons.CheckPopupBG).AddButtonEvent(CloseCheckPopup);
        GetButton(Buttons.HasMeatReviveNotiBtn).AddButtonEvent(GoOnWithTickets);
        GetButton(Buttons.HasMeatReviveNotiCancelBtn).AddButtonEvent(CloseMeatNotice);
        GetButton(Buttons.HasMeatReviveNotiSetBG).AddButtonEvent(CloseMeatNotice);
    }

    public override void Init()
    {
        base.Init();
        Services.Game.SyncUserField(CompleteUserFieldSync);
        RefreshUI();
        this.SetListener(GameObserverType.Data.DeadUnitDatas, RefreshUI);
    }

    public override void Reset()
    {
        StopRoutine(_requestCo);
        CloseCheckPopup();
    }

    public void CheckTipReddot() => GetButton(Buttons.TipBtn).CheckTipReddot<Tip_DeadUnitList_Popup>();

    // --- The list

    public void RefreshUI()
    {
        CloseCheckPopup();
        _deadUnits = Services.Unit.GetDeadUnits() ?? [];
        _unitScroll.RecycleAll();
        _unitScroll.Init(_deadUnits.Length);
        _empty.Active = _deadUnits.Length == 0;
        GetTextMesh(Texts.DeadUnitCountText).Text = $"{_deadUnits.Length}";

        _meatReviveUnits = [.. _deadUnits.Where(unit => !unit.ReviveCount.HasFlag(Define.CharacterRevive.Meat))];
        _goldTicketUnitList = [.. _deadUnits.Where(unit => !unit.ReviveCount.HasFlag(Define.CharacterRevive.GoldTicket))];
        var food = _meatReviveUnits.Sum(unit => unit.GetRevivalCost());
        ShowPrice(Texts.ReviveAllCost, food, Me.Food);
        ShowPrice(Texts.ReviveAllGTCost, _goldTicketUnitList.Length, Tickets);
        ShowWhom(Buttons.ReviveAllBtn, _meatReviveUnits.Length, "revive_all_food", "revive_some_food");
        ShowWhom(Buttons.ReviveAll_GoldTicketBtn, _goldTicketUnitList.Length, "revive_all_ticket", "revive_some_ticket");
        // Greyed out, it can still say why.
        GetButton(Buttons.ReviveAllBtn).ShowReady(food > 0);
        GetButton(Buttons.ReviveAll_GoldTicketBtn).Interactable = _goldTicketUnitList.Length > 0;
    }

    /// <summary>Whoever would have nothing left is warned too.</summary>
    void ShowPrice(Texts label, int price, long stock) =>
        GetTextMesh(label).Text = $"{price}".In(stock > price ? Tones.Ink : Tones.Bad);

    /// <summary>Each way helps everybody once, so it may be too late for some.</summary>
    void ShowWhom(Buttons button, int count, string all, string some)
    {
        var label = GetButton(button).Object.Part<Label>("Text");
        if (count == _deadUnits.Length) label.Say(all);
        else label.Say(some, $"{count}/{_deadUnits.Length}");
    }

    void OnUnitSlotFill(int index, SceneObject row)
    {
        var slot = row.Get<UI_SlotBtn>()!;
        slot.SetSlotButtonInfo(_deadUnits[index]);
    }

    // --- Coming back

    /// <summary>Says whether there is room at home for anybody, and tells the player if not.</summary>
    internal static bool HasRoom()
    {
        if (FreeRoom > 0) return true;
        UI.ShowPopupUI<TextNoti_Popup>().SetStringType(1, isAutoClose: true);
        return false;
    }

    /// <summary>The server goes through them in order and takes as many as there is food and room for.</summary>
    void ResurrectionUnits()
    {
        if (_meatReviveUnits.Length > 0)
        {
            if (HasRoom()) Revive(_meatReviveUnits, Api.ResurrectionUnits);
        }
        else if (_deadUnits.Length > 0) UI.ShowTextNotify("resurrection_food_limit");
    }

    void Revive(IEnumerable<UnitInfo> units, Func<int[], NetworkRequest> ask)
    {
        int[] ids = [.. units.Select(unit => unit.Id)];
        ask(ids).OnResult((ok, reply) =>
        {
            if (!ok || reply == "" || Json.ReadObject(reply)["ReviveCharacters"] is not JArray list) return;
            var revived = list.Values<int>().ToHashSet();
            foreach (var id in ids.Where(revived.Contains)) Return(id);
            if (revived.Count > 0) Services.Particle.SpawnEffect(Define.EffectType.Resurrection, Vector3.Zero);
            else UI.ShowTextNotify("noti_text_7");
            ClosePopupUI();
        });
    }

    /// <summary>Among the living, in the record and in the yard.</summary>
    internal static void Return(int id)
    {
        if (Me.GetDeadUnit(id) is not { } unit) return;
        Me.ReviveUnit(unit);
        Services.Unit.Resurrection_SpawnUnit(unit);
    }

    // --- Those who fell on the tribe map

    /// <summary>The map may still be counting its dead. Until both sides know the same, it is asked again.</summary>
    public void CompleteUserFieldSync()
    {
        StopRoutine(_requestCo);
        if (!IsAlive || !Object.IsActive) return;
        Services.Unit.RefreshUnitState();
        if (!KnowsTheSame) _requestCo = StartRoutine(SyncAgain());
    }

    static bool KnowsTheSame => Me.UserField.UnitGroupIds.Count == Services.Unit.GetTribeUnitCount();

    IEnumerator SyncAgain()
    {
        yield return Util.GetWait(1);
        if (!KnowsTheSame) Services.Game.SyncUserField(CompleteUserFieldSync);
    }
}
