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
            var tag = filter ? Settings.NestTagFilter : -1;
            return BreedManager.SortNest(user.NestDatas.FindAll(nest => tag < 0 || nest.Tag == tag))[index];
        }

        /// <summary>Whether the rune is in the set that the player fights with.</summary>
        public bool IsEquippedRune(int runeId) => user.IsEquippedRune(runeId, Settings.RunePresetIndex);
    }

    extension(UnitInfo unit)
    {
        public int GetRemainingCoolDownPreview(DateTimeOffset baseTime, int nestLevel) =>
            unit.GetRemainingCoolDownPreview(Me, baseTime, nestLevel);

        public int GetHealTime() => unit.GetHealTime(Me);
    }

    extension(RaidData raid)
    {
        public bool IsRequireBattleData() => raid.IsRequireBattleData(Me);
    }

    extension(LootInfo loot)
    {
        public LootPointData GetLootPointData() => loot.GetLootPointData(Me);

        public float GetTotalTime() => loot.GetTotalTime(Me);

        public float GetRemainTime() => loot.GetRemainTime(Me);

        public bool IsRequireBattleData() => loot.IsRequireBattleData(Me);
    }

    extension(ProductInfo product)
    {
        public string GetProductKey() => product.GetProductKey(Me);
    }

    extension(UserRanking)
    {
        /// <summary>The player's own row, as the others see it.</summary>
        public static UserRanking OfMe(int rank, double score) => new()
        {
            Rank = rank,
            UserId = Me.Id,
            UserName = Me.UserName,
            Zorvik = Me.GetMyZorvik()?.Status.Skin,
            Medals = [.. Me.SelectMedals.Select(id => Me.Medals.Find(medal => medal.Id == id)).OfType<Medal>()],
            TribeTag = Services.Tribe.Data?.Tag,
            TribeSymbol = Services.Tribe.Data?.Symbol?.ToTribeSymbol(),
            Score = score,
        };
    }

    extension(TribeData tribe)
    {
        public TribeMemberInfo? GetMine() => tribe.GetMine(Me);

        public TribeRole GetMyRole() => tribe.GetMyRole(Me);

        public bool IsMasterOrSubMaster() => tribe.IsMasterOrSubMaster(Me);

        public bool IsCanRecruitment() => tribe.IsCanRecruitment(Me);

        public bool IsCanBuild() => tribe.IsCanBuild(Me);

        public bool IsCanCraft() => tribe.IsCanCraft(Me);

        public bool CanClaimAvailableGift() => tribe.CanClaimAvailableGift(Me);
    }
}
