namespace Game;

/// <summary>Rules of the games inside the events. Boards, stages and texts are made for these numbers.</summary>
static class EventGamesCheck
{
    public static void Run(EventData data, Faults faults)
    {
        FieldCheck.CheckBosses(data.MBRData.BaseHp, data.MBRData.BaseDamage, data.MBRData.BaseBone, "MBRData.", faults);
        faults.RequirePositive([data.MBRData.IapResetPoint], "MBRData.IapResetPoint");
        faults.RequirePositive([data.MBRData.LevelsForBoss], "MBRData.LevelsForBoss");
        var hunter = data.BestHunterData;
        faults.RequirePositive([hunter.HuntingScore, hunter.LootingScore, hunter.HuntingCoins, hunter.LootingCoins], "BestHunterData");
        CheckAdventure(data.MiniGameData, faults);
        CheckBoard(data.BoardRewardData, faults);
        CheckResources(data.ResourceWeekData, faults);
        CheckWasteland(data.PostApocalypseData, faults);
    }

    static void CheckAdventure(AdventureData game, Faults faults)
    {
        faults.RequireLength(game.TripleTileMaxTiles.Length, game.TripleTileMaxStage + 1, "MiniGameData.TripleTileMaxTiles");
        faults.Require(game.TripleTileMaxTiles.All(tiles => tiles > 0 && tiles % AdventureData.TilesOfGroup == 0), "MiniGameData.TripleTileMaxTiles",
            "tiles go in threes");
        faults.Require(game is { FinalTryMaxCount: 5, ExceedFinalTryMaxCost: 5, DailyGetCoinCount: 5, MaxRefreshCount: 5, DefaultRefreshCost: 2 },
            "MiniGameData", "the screen shows 5 tries, 5 for another, 5 coins a day, 5 refreshes, 2 for the first");
    }

    static void CheckBoard(BoardRewardData board, Faults faults)
    {
        faults.RequireKeys(board.BoardEventTileDatas.Keys, 0, 24, "BoardRewardData.BoardEventTileDatas");
        faults.Require(board.BoardEventTileDatas.GetValueOrDefault(0) == BoardRewardEventTileType.Start, "BoardRewardData.BoardEventTileDatas.0",
            "must be the start");
        faults.RequireLength(board.CoinNormalTile.Length, 3, "BoardRewardData.CoinNormalTile");
        faults.Require(board.ResourceTileItems.Length > 0 && board.CoinJackpotTile.Length > 0, "BoardRewardData", "a tile draws from an empty list");
    }

    static void CheckResources(ResourceWeekData week, Faults faults)
    {
        faults.RequirePositive(week.ResourceWeekItemValues.Values, "ResourceWeekData.ResourceWeekItemValues");
        faults.Require(Enum.GetValues<DayOfWeek>().All(week.resourceBonusWeek.ContainsKey), "ResourceWeekData.resourceBonusWeek", "needs all seven days");
    }

    static void CheckWasteland(PostApocalypseData wasteland, Faults faults)
    {
        foreach (var (values, key) in new[]
        {
            (wasteland.BossHpModifier, nameof(wasteland.BossHpModifier)),
            (wasteland.BossDamageModifier, nameof(wasteland.BossDamageModifier)),
            (wasteland.EnemyHpModifier, nameof(wasteland.EnemyHpModifier)),
            (wasteland.EnemyDamageModifier, nameof(wasteland.EnemyDamageModifier)),
            (wasteland.WallHpModifier, nameof(wasteland.WallHpModifier)),
            (wasteland.CatapultHpModifier, nameof(wasteland.CatapultHpModifier)),
            (wasteland.CatapultDamageModifier, nameof(wasteland.CatapultDamageModifier)),
        })
            faults.RequireLength(values.Count, 50, $"PostApocalypseData.{key}");
        foreach (var (theme, goods) in wasteland.AmberShopItems)
            foreach (var (id, entry) in goods)
                faults.Require(entry.Item is HomeSkinItem skin ? skin.homeSkinId == id : entry.Item?.Type == Define.ItemType.GoldClaw,
                    $"PostApocalypseData.AmberShopItems.{theme}.{id}", "sells skins under their own id, and gold claws");
    }
}
