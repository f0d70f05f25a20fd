namespace Game;

/// <summary>Requests about the home base.</summary>
public static partial class Api
{
    /// <summary>Eggs moved in quick succession travel together.</summary>
    public static NetworkRequest EggMoveToIncubator(int nestId, Egg egg) => NetworkManager.RequestGroup(
        "user/egg-save", new UserRequest { Body = { ["ids"] = nestId, ["log"] = $"EggId-{egg.Status.Id}" } }, egg);

    public static NetworkRequest EggMoveToIncubator_Tutorial(int nestId) => Send("user/egg-save-tutorial", ("id", nestId));

    public static NetworkRequest HatchEgg(int eggId)
    {
        var skin = Me.EggDatas.Find(egg => egg.Id == eggId)?.UnitInfo.Status.Skin;
        return Send("user/egg-hatch", ("id", eggId), ("log", $"UnitId-{Me.UnitCounter + 1}, Skin-{skin?.ToBase64()}"));
    }

    public static NetworkRequest UpgradeIncubator() => Send("user/incubator-upgrade");

    /// <summary>The reply brings the creature's whole record. Its meals and wounds are counted here; the server hears of them later.</summary>
    public static NetworkRequest ChangeUnitName(int unitId, string name)
    {
        var before = Me.GetUnit(unitId);
        return Send("user/character-name-change", ("id", unitId), ("name", name)).AddResult((ok, _) =>
        {
            if (ok && before != null && Me.GetUnit(unitId) is { } unit) (unit.Growth, unit.Status.Hurt) = (before.Growth, before.Status.Hurt);
        });
    }

    public static NetworkRequest SetNest(List<(int NestId, int Slot1, int Slot2)> nestInfo) => Send("user/nest-set", ("nestInfo", nestInfo));
    public static NetworkRequest SetNestAutoPheromone(Dictionary<int, bool> nests) => Send("user/nest-auto-pheromone", ("nests", nests));
    public static NetworkRequest AddNest(int posIndex, bool reward, bool useTicket) =>
        Send("user/nest-add", ("pos", posIndex), ("reward", reward), ("useTicket", useTicket));
    public static NetworkRequest UpgradeNest(int nestId) => Send("user/nest-upgrade", ("id", nestId));
    public static NetworkRequest MoveNest(int nestId, int posIndex) => Send("user/nest-move", ("id", nestId), ("pos", posIndex));
    public static NetworkRequest NestLock(int nestId, NestLock @lock) => Send("user/nest-lock", ("id", nestId), ("lock", @lock));
    public static NetworkRequest ClaimTutorialReward() => Send("user/reward-claim");
    public static NetworkRequest TutorialClaim(int type) => Send("user/tutorial-claim", ("type", type));
    public static NetworkRequest AddTipReward(int tipIndex) => Send("user/tip-reward-claim", ("id", tipIndex));
    public static NetworkRequest RemoveUnit(int[] unitIds) => Send("user/character-remove", ("ids", unitIds));
    public static NetworkRequest FreezeUnit(List<int> unitId, List<int> iceBoxIndex) =>
        Send("user/character-freeze", ("id", unitId), ("pos", iceBoxIndex));
    public static NetworkRequest MeltUnit(List<int> unitId, List<int> iceBoxIndex) =>
        Send("user/character-melt", ("id", unitId), ("pos", iceBoxIndex));
    public static NetworkRequest AddFavoriteUnit(int unitId) => Send("user/character-favorite-add", ("id", unitId));
    public static NetworkRequest RemoveFavoriteUnit(int unitId) => Send("user/character-favorite-remove", ("id", unitId));
    public static NetworkRequest ResurrectionUnit(int unitId, Cemetery_Popup.ResurrectionType type) =>
        Send("user/character-revive", ("id", unitId), ("type", type));
    public static NetworkRequest ResurrectionUnits(int[] unitIds) => Send("user/character-revive-all", ("ids", unitIds));
    public static NetworkRequest ResurrectionUnits_GoldTicket(int[] unitIds) => Send("user/character-revive-all-goldticket", ("ids", unitIds));
    public static NetworkRequest UsePheromone(Dictionary<int, bool> nestInfo) => Send("user/nest-boost-pheromone", ("nestInfo", nestInfo));
    public static NetworkRequest BoostGrowth(int unitId, bool isUseGoldTicket) =>
        Send("user/character-boost-growth", ("id", unitId), ("useTicket", isUseGoldTicket));
    public static NetworkRequest RV_NestMutationRate(int nestId, bool isUseGoldTicket, bool isEmptyEgg) =>
        Send("user/nest-boost-mutation", ("id", nestId), ("useTicket", isUseGoldTicket), ("isLayEgg", !isEmptyEgg));
    public static NetworkRequest RV_NestMatingTime(int nestId, bool isUseGoldTicket, bool isEmptyEgg) =>
        Send("user/nest-boost-mating", ("id", nestId), ("useTicket", isUseGoldTicket), ("isLayEgg", !isEmptyEgg));
    public static NetworkRequest SetGroupTagCharacter(int id, int tagId) => Send("user/tag-set-character", ("id", id), ("tag", tagId));
    public static NetworkRequest SetGroupTagNest(int id, int tagId) => Send("user/tag-set-nest", ("id", id), ("tag", tagId));
    public static NetworkRequest SetGroupTagName(int tagId, string name) => Send("user/tag-set-name", ("tag", tagId), ("name", name));
    public static NetworkRequest UseGoldenMeat(int id) => Send("user/use-golden-meat", ("id", id));
    public static NetworkRequest UseGoldenHammer(int id) => Send("user/use-golden-hammer", ("id", id));
    public static NetworkRequest UseGoldenPheromone(int nestId) => Send("user/use-golden-pheromone", ("nestId", nestId));
    public static NetworkRequest SetFever(Define.FeverType type, bool isUseGoldTicket) =>
        Send("user/fever", ("type", type), ("useTicket", isUseGoldTicket));

    /// <summary>Two creatures, then for each trait the one of them that hands it on.</summary>
    public static NetworkRequest UseGreenPheromone(int unitId1, int unitId2, int damageUnit, int hpUnit, int speedUnit, int bodyColorUnit,
        int bellyColorUnit, int patternUnit, int patternColorUnit, int skinBodyUnit, int skinHeadUnit, int skinLegUnit) =>
        Send("user/green-pheromone-use",
            ("unitId1", unitId1), ("unitId2", unitId2), ("damageUnit", damageUnit), ("hpUnit", hpUnit), ("speedUnit", speedUnit),
            ("bodyColorUnit", bodyColorUnit), ("bellyColorUnit", bellyColorUnit), ("patternUnit", patternUnit),
            ("patternColorUnit", patternColorUnit), ("skinBodyUnit", skinBodyUnit), ("skinHeadUnit", skinHeadUnit), ("skinLegUnit", skinLegUnit));

    public static NetworkRequest TryGetLostMutation(Define.CollectionType type, int id) =>
        Send("event/lost-mutation", ("collectionType", type), ("id", id));
}
