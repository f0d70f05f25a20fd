namespace Game;

/// <summary>What a tap opens, and what the player is told who has not come that far.</summary>
public partial class InputManager
{
    const int UnitsForRaid = 70, HatchesForContest = 50, HatchesForBones = 30, HatchesForLoot = 40;
    const int LootLesson = 26, UnitsForLoot = 2;

    static User Me => User.Me;

    void HitActionHome(IHitCasting? hit)
    {
        var ui = Game.UI;
        switch (hit)
        {
            case Unit unit:
                unit.ShowUnit();
                ui.ShowPopupUI<UnitInfo_Popup>()?.SetUnitInfo(unit);
                break;
            case Egg { IsValidTouch: true } egg:
                Game.Breed.SetEggStatusToIncubator(egg);
                break;
            case Nest nest:
                if (!IsEggSelected || nest.IsEmptyEgg) Game.Breed.ShowNestPopup(nest);
                break;
            case Incubator incubator:
                incubator.ShowIncubatorPopup();
                break;
            case PlusNest:
                ui.ShowPopupUI<NestBuild_Popup>();
                break;
            case Tomb:
                if (Game.Unit.GetDeadUnits() is { Length: > 0 }) ui.ShowPopupUI<DeadUnit_Popup>();
                else ui.ShowTextNotify("tomb_nodead");
                break;
            case FoodSpot:
                ui.ShowPopupUI<FoodValue_Popup>();
                break;
            case IceBox:
                if (DataRepository.Instance.ConstantsData.IceBoxAvailable != 0) ui.ShowPopupUI<IceBox_Popup>();
                else ui.ShowTextNotify("icebox_unabilable");
                break;
            case Contest contest:
                contest.Object.ScaleTo(1.8f, 0.1f).Ease(Ease.Linear).Loops(2, thereAndBack: true);
                if (HasReached(UserPlayPhase.AFTER_HATCH50_CONTEST, HatchesForContest)) ui.ShowPopupUI<Contest_Main_Popup>();
                break;
            case MutantRaid:
                if (Game.Unit.MaxUnitCount < UnitsForRaid) ui.ShowTextNotify("noti_text_26");
                else
                {
                    Game.MutantBoss.SetPlayMode(MutantBossRaidManager.PlayMode.Normal);
                    Game.Game.ChangePlayMode(Define.PlayType.MutantRaid);
                }
                break;
            case DailySupply:
                if (Me.PlayPhase >= UserPlayPhase.AFTER_LEVEL20_PTERA) ui.ShowPopupUI<DailySupply_Popup>();
                else ui.ShowToast(Managers.Global.Text.GetDynamicText("need_level", $"{Me.Record.BestLevel}", "20"));
                break;
            case HomeZorvikFilter:
                ui.ShowPopupUI<HomeZorvikFilter_Popup>();
                Managers.Global.Event.SendEvent_ZorvikHomeFilterClick();
                break;
            case Altar:
                if (HasTribe()) ui.ShowPopupUI<Altar_Base_Popup>();
                break;
            case BoneShopOBJ:
                if (HasReached(UserPlayPhase.AFTER_HATCH30_QUEST, HatchesForBones))
                    ui.ShowPopupUI<BoneAmmoShop_Popup>()?.SelectTab(BoneAmmoShop_Popup.TabType.Bone);
                break;
            case Relic:
                if (HasTribe()) ui.ShowPopupUI<Relic_Popup>();
                break;
        }
    }

    static void HitActionField(IHitCasting? hit)
    {
        var ui = Game.UI;
        switch (hit)
        {
            case LootBattleBtn battle:
                battle.StartBattle();
                break;
            case RaidBattleBtn battle:
                battle.StartBattle();
                break;
            case RaidBoss boss:
                ui.ShowPopupUI<RaidInfo_Popup>()?.SetTarget(boss);
                break;
            case LootPoint point:
                if (Me.UnitCounter < HatchesForLoot) ui.ShowHatchesNeeded(HatchesForLoot);
                else if (Me.TutorialCount <= LootLesson && Game.Unit.GetAvailableUnitCount() <= UnitsForLoot) ui.ShowTextNotify("not_enough_available_unit");
                else ui.ShowPopupUI<LootPointInfo_Popup>()?.SetTarget(point);
                break;
            case HuntTarget target:
                if (target.IsTargeting) ui.ShowTextNotify("noti_text_9");
                else ui.ShowPopupUI<HuntTargetInfo_Popup>()?.SetTarget(target);
                break;
            case FieldUnitGroup group:
                group.ShowReturnPopup();
                break;
            case Map_Home:
                Game.Game.ChangePlayMode(Define.PlayType.Home);
                break;
        }
    }

    static bool HasReached(UserPlayPhase phase, int hatches)
    {
        if (Me.PlayPhase >= phase) return true;
        Game.UI.ShowHatchesNeeded(hatches);
        return false;
    }

    static bool HasTribe()
    {
        if (Me.PlayPhase == UserPlayPhase.AFTER_LEVEL50_TRIBE) return true;
        Game.UI.ShowToast(Managers.Global.Text.GetCheckArabicText("need_bestlevel") + "<br><color=#F32F2F>Lv50</color>");
        return false;
    }
}
