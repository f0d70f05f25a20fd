namespace Game;

/// <summary>Rules of the "constants" sheet. Layouts and formulas count on these lengths.</summary>
static class ConstantsCheck
{
    const int Maps = Define.MapMaxLevel;

    public static void Run(ConstantsData data, Faults faults)
    {
        CheckHome(data, faults);
        CheckHeredity(data, faults);
        CheckPresents(data, faults);
        CheckField(data, faults);
        CheckSkins(data, faults);
        CheckRankings(data, faults);
        CheckRunes(data, faults);
        CheckVip(data, faults);
    }

    static void CheckHome(ConstantsData data, Faults faults)
    {
        faults.RequirePositive([data.DefaultCoolTime], nameof(data.DefaultCoolTime));
        faults.RequirePositive([data.NestBuildThatchCost], nameof(data.NestBuildThatchCost));
        faults.RequireKeys(data.NestUpgradeItemValue.Keys, 1, 10, nameof(data.NestUpgradeItemValue));
        faults.RequireKeys(data.IncubatorUpgradeItemValue.Keys, 1, 7, nameof(data.IncubatorUpgradeItemValue));
        faults.Require(data.NestUpgradeItemValue.Values.All(cost => cost.Count > 0), nameof(data.NestUpgradeItemValue), "no level is for nothing");
        foreach (var (level, cost) in data.IncubatorUpgradeItemValue)
            faults.Require(cost.GetValueOrDefault(Define.ItemType.RaidItem) == (level <= Maps ? 1 : 0),
                $"{nameof(data.IncubatorUpgradeItemValue)}.{level}", "each map boss pays for one level with its hide, and only that");

        CheckBoost(data.NestLevelBoostValue, 11, nameof(data.NestLevelBoostValue));
        CheckBoost(data.IncubatorLevelBoostValue, 8, nameof(data.IncubatorLevelBoostValue));

        var levels = data.IncubatorLevelBoostValue.Length;
        faults.RequireLength(data.IncubatorMaxEggCount.Length, levels, nameof(data.IncubatorMaxEggCount));
        faults.RequireLength(data.BaseUnitCount.Length, levels, nameof(data.BaseUnitCount));
        faults.RequireLength(data.GroupUnitCount.Length, levels, nameof(data.GroupUnitCount));
        faults.Require(data.IncubatorMaxEggCount.All(count => count is >= 2 and <= 31), nameof(data.IncubatorMaxEggCount), "there are 2 to 31 places");
        faults.Require(data.BaseUnitCount.FirstOrDefault() + 3 * Breeding.PlacesOfOneNest == MutantBossData.RoomNeeded, nameof(data.BaseUnitCount),
            $"the third nest must give room for {MutantBossData.RoomNeeded} creatures");
        faults.Require(data.GroupUnitCount.All(count => count is 3 or 4 or 5 or 7 or 9 or 10 or 11),
            nameof(data.GroupUnitCount), "groups can be laid out for 3, 4, 5, 7, 9, 10 or 11 creatures");

        // Screens print the boost as two percent a level.
        void CheckBoost(float[] values, int length, string key)
        {
            faults.RequireLength(values.Length, length, key);
            faults.Require(values.Index().All(entry => Math.Abs(entry.Item - 0.02f * entry.Index) < 1e-5f), key, "must be 0.02 for each level");
        }
    }

    static void CheckHeredity(ConstantsData data, Faults faults)
    {
        foreach (var (rate, key) in new[]
        {
            (data.MutationRate, nameof(data.MutationRate)), (data.BestEggRate, nameof(data.BestEggRate)), (data.BetterValueRate, nameof(data.BetterValueRate)),
        })
            faults.Require(rate is > 0 and <= 100, key, "is a percentage");
        faults.RequireLength(data.LookTierWeights.Length, (int)Define.CollectionTierType.Legendary + 1, nameof(data.LookTierWeights));
        faults.RequirePositive(data.LookTierWeights, nameof(data.LookTierWeights));
        faults.RequirePositive([data.MostPlainEggs, data.MostPlainEggsOfNewcomers], $"{nameof(data.MostPlainEggs)}, {nameof(data.MostPlainEggsOfNewcomers)}");
    }

    static void CheckPresents(ConstantsData data, Faults faults)
    {
        faults.RequirePositive([data.StartFood, data.FoodForTip, data.FoodForHatches, data.FoodForInvited], $"{nameof(data.StartFood)}, FoodFor…");
        faults.RequirePositive([data.BonesForExpired, data.BonesForBoost, data.EmeraldsForLook], $"BonesFor…, {nameof(data.EmeraldsForLook)}");
        faults.Require(Enum.GetValues<Define.FreePromotionType>().All(data.FreePromotions.ContainsKey), nameof(data.FreePromotions),
            "every present needs its items");
    }

    static void CheckField(ConstantsData data, Faults faults)
    {
        faults.RequireLength(data.LootPointLevel.Length, 3 * Maps, nameof(data.LootPointLevel));
        faults.RequireRising(data.LootPointLevel, nameof(data.LootPointLevel));
        faults.Require(data.LootPointEnemyCount == 6, nameof(data.LootPointEnemyCount), "a loot point has 6 places for guards");
        faults.RequireLength(data.LootPointStrength.Length, Maps, nameof(data.LootPointStrength));
        faults.Require(data.LootPointStrength.All(share => share > 0), nameof(data.LootPointStrength), "must be above 0");
        foreach (var (values, key) in new[]
        {
            (data.FoodValue, nameof(data.FoodValue)),
            (data.MapBossHp, nameof(data.MapBossHp)),
            (data.MapBossDamage, nameof(data.MapBossDamage)),
        })
        {
            faults.RequireLength(values.Length, Maps, key);
            faults.RequirePositive(values, key);
        }
    }

    static void CheckSkins(ConstantsData data, Faults faults)
    {
        foreach (var (set, members) in data.homeSkinSet)
        {
            var key = $"{nameof(data.homeSkinSet)}.{set}";
            faults.Require(data.HomeSkinData.GetValueOrDefault(set) == HomeSkinType.background, key, "a set is named after its background");
            faults.Require(members.TrueForAll(data.HomeSkinData.ContainsKey), key, $"every member must stand in {nameof(data.HomeSkinData)}");
            faults.Require(data.GetHomeSkinSetRequireCount(set) <= members.Count, key, "asks for more skins than it has");
        }
    }

    static void CheckRankings(ConstantsData data, Faults faults)
    {
        faults.Require(data.visibleIndividualRanking.Length > 0, nameof(data.visibleIndividualRanking), "shows no board");
        faults.Require(data.visibleTribeRanking.Length > 0, nameof(data.visibleTribeRanking), "shows no board");
        faults.Require(data.visibleIndividualRanking.All(data.rankingSortType.ContainsKey), nameof(data.rankingSortType), "every board on show needs an entry");
        faults.Require(data.visibleTribeRanking.All(data.rankingTribeSortType.ContainsKey), nameof(data.rankingTribeSortType),
            "every board on show needs an entry");
        faults.RequireLength(data.RankVertexGradientHTML.Length, 6, nameof(data.RankVertexGradientHTML));
    }

    static void CheckRunes(ConstantsData data, Faults faults)
    {
        faults.Require(data.RuneDatas.Count == 0, nameof(data.RuneDatas), "runes come from their own tables");
        foreach (var grade in Enum.GetValues<RuneGrade>())
            faults.Require(data.RuneUpgradeCosts.GetValueOrDefault(grade)?.Count >= 30, $"{nameof(data.RuneUpgradeCosts)}.{(int)grade}", "needs 30 levels");
        foreach (var (values, key) in new[] { (data.RuneCreateCost, nameof(data.RuneCreateCost)), (data.RuneGrindValue, nameof(data.RuneGrindValue)) })
        {
            faults.RequireLength(values.Length, 5, key);
            faults.RequirePositive(values, key);
        }
        faults.Require(Math.Abs(data.RuneGachaProbs.Sum() - 100) < 0.01f, nameof(data.RuneGachaProbs), "must add up to 100");
    }

    static void CheckVip(ConstantsData data, Faults faults)
    {
        faults.RequireLength(data.VipExp.Count, 13, nameof(data.VipExp));
        faults.RequireRising(data.VipExp, nameof(data.VipExp));
        faults.RequireLength(data.VipEffects.Count, 13, nameof(data.VipEffects));
        faults.RequireLength(data.VipActiveCosts.Count, 3, nameof(data.VipActiveCosts));
        faults.RequireLength(data.VipExpPurchases.Count, 3, nameof(data.VipExpPurchases));
        faults.RequirePositive(data.VipActiveCosts.SelectMany(offer => new[] { offer.Days, offer.Cost }), nameof(data.VipActiveCosts));
        faults.RequirePositive(data.VipExpPurchases.SelectMany(offer => new[] { offer.Exp, offer.Cost }), nameof(data.VipExpPurchases));
        const int most = FriendInvite.MostFriends;
        faults.Require(data.InviteRewards.ContainsKey(most) && data.InviteRewards.Keys.All(friends => friends is >= 1 and <= most),
            nameof(data.InviteRewards), $"there are buttons for 1 to {most} friends, and {most} must exist");
        faults.Require(Enum.GetValues<Define.FreeRewardType>().All(data.FreeRewards.ContainsKey), nameof(data.FreeRewards), "every free gift needs its items");
        faults.Require(Enum.GetValues<Define.CollectionTierType>().All(data.LostMutationCost.ContainsKey), nameof(data.LostMutationCost),
            "every tier needs a price");
        faults.RequirePass(null, data.GrowthLevelPassData, nameof(data.GrowthLevelPassData), levels: 20, tiers: 2);
        faults.RequireLength(data.PostApocalypsePromoDiscount.Length, 4, nameof(data.PostApocalypsePromoDiscount));
        faults.RequireLength(data.PostApocalypsePromoClawCount.Length, 4, nameof(data.PostApocalypsePromoClawCount));
    }
}
