namespace Game;

/// <summary>What a tap opens, and what the player is told who has not come that far.</summary>
public partial class InputManager
{
    const int UnitsForRaid = 70, HatchesForContest = 50, HatchesForBones = 30, HatchesForLoot = 40;
    const int LootLesson = 26, UnitsForLoot = 2;

    void HitActionHome(IHitCasting? hit)
    {
        switch (hit)
        {
            case Unit unit:
                unit.ShowUnit();
                UI.ShowPopupUI<UnitInfo_Popup>()?.SetUnitInfo(unit);
                break;
            case Egg { IsValidTouch: true } egg:
                Services.Breed.SetEggStatusToIncubator(egg);
                break;
            case Nest nest:
                if (!IsEggSelected || nest.IsEmptyEgg) Services.Breed.ShowNestPopup(nest);
                break;
            case Incubator incubator:
                incubator.ShowIncubatorPopup();
                break;
            case PlusNest:
                UI.ShowPopupUI<NestBuild_Popup>();
                break;
            case Tomb:
                if (Services.Unit.GetDeadUnits() is { Length: > 0 }) UI.ShowPopupUI<DeadUnit_Popup>();
                else UI.ShowTextNotify("tomb_nodead");
                break;
            case FoodSpot:
                UI.ShowPopupUI<FoodValue_Popup>();
                break;
            case IceBox:
                if (Constants.IceBoxAvailable != 0) UI.ShowPopupUI<IceBox_Popup>();
                else UI.ShowTextNotify("icebox_unabilable");
                break;
            case Contest contest:
                contest.Object.ScaleTo(1.8f, 0.1f).Ease(Ease.Linear).Loops(2, thereAndBack: true);
                if (HasReached(UserPlayPhase.AFTER_HATCH50_CONTEST, HatchesForContest)) UI.ShowPopupUI<Contest_Main_Popup>();
                break;
            case MutantRaid:
                if (Services.Unit.MaxUnitCount < UnitsForRaid) UI.ShowTextNotify("noti_text_26");
                else
                {
                    Services.MutantBoss.SetPlayMode(MutantBossRaidManager.PlayMode.Normal);
                    Services.Game.ChangePlayMode(Define.PlayType.MutantRaid);
                }
                break;
            case DailySupply:
                if (Me.PlayPhase >= UserPlayPhase.AFTER_LEVEL20_PTERA) UI.ShowPopupUI<DailySupply_Popup>();
                else UI.ShowToast(Words.GetDynamicText("need_level", $"{Me.Record.BestLevel}", "20"));
                break;
            case HomeZorvikFilter:
                UI.ShowPopupUI<HomeZorvikFilter_Popup>();
                Managers.Global.Event.SendEvent_ZorvikHomeFilterClick();
                break;
            case Altar:
                if (HasTribe()) UI.ShowPopupUI<Altar_Base_Popup>();
                break;
            case BoneShopOBJ:
                if (HasReached(UserPlayPhase.AFTER_HATCH30_QUEST, HatchesForBones))
                    UI.ShowPopupUI<BoneAmmoShop_Popup>()?.SelectTab(BoneAmmoShop_Popup.TabType.Bone);
                break;
            case Relic:
                if (HasTribe()) UI.ShowPopupUI<Relic_Popup>();
                break;
        }
    }

    static void HitActionField(IHitCasting? hit)
    {
        switch (hit)
        {
            case LootBattleBtn battle:
                battle.StartBattle();
                break;
            case RaidBattleBtn battle:
                battle.StartBattle();
                break;
            case RaidBoss boss:
                UI.ShowPopupUI<RaidInfo_Popup>()?.SetTarget(boss);
                break;
            case LootPoint point:
                if (Me.UnitCounter < HatchesForLoot) UI.ShowHatchesNeeded(HatchesForLoot);
                else if (Me.TutorialCount <= LootLesson && Services.Unit.GetAvailableUnitCount() <= UnitsForLoot) UI.ShowTextNotify("not_enough_available_unit");
                else UI.ShowPopupUI<LootPointInfo_Popup>()?.SetTarget(point);
                break;
            case HuntTarget target:
                if (target.IsTargeting) UI.ShowTextNotify("noti_text_9");
                else UI.ShowPopupUI<HuntTargetInfo_Popup>()?.SetTarget(target);
                break;
            case FieldUnitGroup group:
                group.ShowReturnPopup();
                break;
            case Map_Home:
                Services.Game.ChangePlayMode(Define.PlayType.Home);
                break;
        }
    }

    static bool HasReached(UserPlayPhase phase, int hatches)
    {
        if (Me.PlayPhase >= phase) return true;
        UI.ShowHatchesNeeded(hatches);
        return false;
    }

    static bool HasTribe()
    {
        if (Me.PlayPhase == UserPlayPhase.AFTER_LEVEL50_TRIBE) return true;
        UI.ShowToast(Words.GetCheckArabicText("need_bestlevel") + "<br><color=#F32F2F>Lv50</color>");
        return false;
    }
}
