using System.Collections;

namespace Game;

/// <summary>The first looting, from the button at the side of the field to the battle for the egg.</summary>
public class LootingTutorial_Popup : Tutorial_Popup_Base
{
    public enum Images { TouchGuard }

    const int Fighters = 3, Weakest = 10;
    const string NeverWarn = "NeverShowZorvikDiePopup_Loot";

    readonly HashSet<int> _chosen = [];
    bool _isOnItsWay;

    protected override float Tilt => -30;

    /// <summary>The first one: until something is won, hatchlings guard it.</summary>
    public static LootPoint? FirstPoint => Services.Loot.GetLootPoint(0);

    static LootPointInfo_Popup? Card => UI.Slot<LootPointInfo_Popup>();

    static UnitGroupReturn_Popup? Trip => UI.Slot<UnitGroupReturn_Popup>();

    static LootInfo? Loot => Me.Map.LootingData.Find(loot => loot.LootPointIndex == 0);

    static LootUnitGroup? Group => Loot is { } loot ? Services.Group.GetUnitGroup<LootUnitGroup>(loot.GroupId) : null;

    protected override IEnumerator Lesson()
    {
        Settings.UnitTagFilter = -1;
        Count();
        SetTitle("push_looting");
        var isThere = false;
        yield return Lead(() => isThere, () => Control(UI.FieldHud, "SideBtn_Loot1") is not { } side ? null : side with
        {
            Press = () =>
            {
                isThere = true;
                side.Press();
                UI.FieldHud?.CloseSideUIReddot(1);
                UI.FieldHud?.CloseFieldSideUIBtn(isClose: true);
            },
        });
        Explain("tutorial_info_looting");
        yield return Lead(() => Card != null, () => FirstPoint is { } point
            ? new Goal(point.Object, () => UI.ShowPopupUI<LootPointInfo_Popup>().SetTarget(point))
            : null);
        if (!IsEnoughUnit())
        {
            yield return Claim(3);
            ClosePopupUI();
            Control(Card, "LootBtn")?.Press();
            yield break;
        }
        yield return Lead(() => Loot != null, NextForGroup);

        CloseTutorialInfo();
        yield return Claim(3);
        Explain("tutorial_info_loot_fastmove");
        _isOnItsWay = true;
        yield return Lead(() => Loot == null || BattleButton != null, () => Control(Trip, "LootFastMoveBtn") ?? (Trip == null ? InWorld(Group) : null));
        _isOnItsWay = false;
        if (Trip is { } trip) UI.ClosePopupUI(trip);
        SetInfoText("tutorial_info_loot_battle", 0);
        yield return Lead(() => BattleButton == null, () => InWorld(BattleButton) is { } battle ? battle with { Mark = battle.Thing.Child(0) } : null);
        UI.CloseAllPopupUI();
    }

    static LootBattleBtn? BattleButton => SceneObject.Find("LootBattleBtn")?.Get<LootBattleBtn>();

    /// <summary>Three who may fall without breaking a heart, and two who stay at home.</summary>
    static bool IsEnoughUnit()
    {
        var free = Services.Unit.GetUnits(available: true, tagFilter: false).OrderBy(unit => unit.Info!.GetLevel()).Take(Weakest);
        return free.Count(unit => !Me.IsFavoriteUnit(unit.UnitId)) >= Fighters
            && Me.UnitDatas.Count(unit => unit.IsGrowthCompleted) >= Fighters + Breeding.KeptAtHome;
    }

    Goal? NextForGroup() =>
        UI.UnitChoose is { } picker ? InPicker(picker, strongestFirst: false) ?? Choose(picker)
        : UI.LootSetting is { } setting ? setting.GetSelectUnits().Count < Fighters ? FirstPlace(setting) : Start(setting)
        : Control(Card, "LootBtn");

    Goal? Choose(UnitChoose_Popup picker)
    {
        if (_chosen.Count >= Fighters) return Control(picker, "ChooseBtn");
        var row = Rows(picker).FirstOrDefault(row => !Me.IsFavoriteUnit(row.GetUnitId()) && !_chosen.Contains(row.GetUnitId()));
        return Control(row?.Object) is not { } button ? null : button with
        {
            Press = () =>
            {
                _chosen.Add(row!.GetUnitId());
                button.Press();
            },
        };
    }

    Goal? FirstPlace(LootSetting_Popup setting) =>
        Control(setting.Object.GetInChildren<UI_MapUnitSlotGroup>()?.Content.Object.Child(0)) is not { } place ? null : place with
        {
            Press = () =>
            {
                _chosen.Clear();
                place.Press();
            },
        };

    /// <summary>A warning would come between the hand and the trip.</summary>
    static Goal? Start(LootSetting_Popup setting) => Control(setting, "LootBtn") is not { } button ? null : button with
    {
        Press = () =>
        {
            Prefs.SetInt(NeverWarn, 1);
            Prefs.Save();
            button.Press();
            Prefs.Delete(NeverWarn);
            Prefs.Save();
        },
    };

    /// <summary>The camera goes along with the group.</summary>
    protected override void OnUpdate()
    {
        if (!_isOnItsWay || Group is not { } group) return;
        var camera = Services.Input.MainCamTr;
        camera.Position = Vector3.Lerp(camera.Position, group.Object.Position - new Vector3(0, 0, 40), 0.04f);
    }
}
