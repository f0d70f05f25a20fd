namespace Preview;

/// <summary>A player in the middle of the game, with a home full of creatures that do all kinds of things.</summary>
static class SamplePlayer
{
    static readonly string[] Names =
        ["Pebble", "Biscuit", "Clover", "Marigold", "Thistle", "Peach", "Comet", "Dumpling", "Sprout", "Old_Moss", "Ginger", "Poppy", "Wwwwwwwwwwwwww", "Schnürsenkel12", "غيمة_صغيرة", "Button"];

    /// <summary>Opens the home. Once is enough.</summary>
    internal static void Begin()
    {
        if (Managers.Game != null) return;
        var data = new DataRepository();
        data.Apply(SheetFiles.Read(Path.Combine(Assets.Root, "data")));
        DataRepository.Use(data);
        var now = TimeManager.CurrentTime;
        var user = User.Me;
        (user.TutorialCount, user.UnitCounter, user.IncubatorLevel, user.Food, user.IceBoxCount) = (30, 64, 3, 5400, 6);
        user.IceUnitDatas = [.. new UnitInfo?[6]];
        user.Inventory = new() { [Define.ItemType.GoldTicket] = 12, [Define.ItemType.GoldenMeat] = 2 };
        user.Record.BestLevel = 187;
        var dice = new Random(5);
        for (var i = 0; i < 32; i++)
            user.UnitDatas.Add(new UnitInfo
            {
                Id = i + 1,
                Name = i < Names.Length ? Names[i] : $"{Names[i % 12]}{i}",
                Tag = i % 9 == 0 ? 0 : i % Define.DefaultTagCount,
                Growth = new Growth { Completed = i % 5 != 3, FeedingTime = now, LastFeeding = 80, Consumption = 1800, BoostCount = i % 2 },
                CanActionTime = i % 4 == 0 ? now.AddMinutes(42 + 17 * i) : now,
                FeverEffect = FeverEffectType.Growth_VIP,
                Status = new Status
                {
                    Hp = 1300 - 41 * i, Damage = 352 - 9 * i, Speed = 240 - 6 * i, Hurt = i % 7 == 5 ? 60 + i : 0,
                    Skin = i % 6 == 0 ? new Skin() : new Skin
                    {
                        BodyColorNum = dice.Next(58), BellyColorNum = dice.Next(58), PatternColorNum = dice.Next(58),
                        PatternNum = i % 3 == 0 ? dice.Next(1, 48) : 0, Skin_0 = i % 4 == 1 ? dice.Next(1, 30) : 0,
                        Skin_1 = i % 2 == 1 ? dice.Next(1, 30) : 0, Skin_2 = i % 4 == 2 ? dice.Next(1, 30) : 0,
                    },
                },
            });
        user.FavoriteUnitList = [1, 2, 7];
        user.NestDatas = [new NestData { Id = 1, NestLevel = 2, Slot1UnitId = 1, Slot2UnitId = 2 }, new NestData { Id = 2, PositionIndex = 1 }];
        user.Map.HuntingData.Add(new HuntInfo { GroupId = 1, UnitIds = [3, 11] });
        user.UserField.UnitGroupIds = [7];
        Managers.CreateGameManagers();
    }
}
