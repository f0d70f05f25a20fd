namespace Game;

/// <summary>What screens ask of the player's own records: the rules of the game, with the player filled in.</summary>
public static class MyRecords
{
    extension(User user)
    {
        /// <summary>Says whether the mailbox is full, and tells the player so.</summary>
        public bool CheckAndShowNewsletterLimit()
        {
            if (user.IsMailboxFull) Managers.Game?.UI.ShowTextNotify("newsletter_claim_noti");
            return user.IsMailboxFull;
        }

        /// <summary>The nest at this place of the nest list.</summary>
        public NestData GetNestByIndex(int index, bool filter)
        {
            var tag = filter ? Managers.Global.LocalData.NestTagFilter : -1;
            return BreedManager.SortNest(user.NestDatas.FindAll(nest => tag < 0 || nest.Tag == tag))[index];
        }

        /// <summary>Whether the rune is in the set that the player fights with.</summary>
        public bool IsEquippedRune(int runeId) => user.IsEquippedRune(runeId, Managers.Global.LocalData.RunePresetIndex);
    }

    extension(UnitInfo unit)
    {
        public int GetRemainingCoolDownPreview(DateTimeOffset baseTime, int nestLevel) =>
            unit.GetRemainingCoolDownPreview(User.Me, baseTime, nestLevel);

        public int GetHealTime() => unit.GetHealTime(User.Me);
    }

    extension(RaidData raid)
    {
        public bool IsRequireBattleData() => raid.IsRequireBattleData(User.Me);
    }

    extension(LootInfo loot)
    {
        public LootPointData GetLootPointData() => loot.GetLootPointData(User.Me);

        public float GetTotalTime() => loot.GetTotalTime(User.Me);

        public float GetRemainTime() => loot.GetRemainTime(User.Me);

        public bool IsRequireBattleData() => loot.IsRequireBattleData(User.Me);
    }

    extension(ProductInfo product)
    {
        public string GetProductKey() => product.GetProductKey(User.Me);
    }

    extension(TribeData tribe)
    {
        public TribeMemberInfo? GetMine() => tribe.GetMine(User.Me);

        public TribeRole GetMyRole() => tribe.GetMyRole(User.Me);

        public bool IsMasterOrSubMaster() => tribe.IsMasterOrSubMaster(User.Me);

        public bool IsCanRecruitment() => tribe.IsCanRecruitment(User.Me);

        public bool IsCanBuild() => tribe.IsCanBuild(User.Me);

        public bool IsCanCraft() => tribe.IsCanCraft(User.Me);

        public bool CanClaimAvailableGift() => tribe.CanClaimAvailableGift(User.Me);
    }
}
