using Engine;
using Server;

namespace Game;

/// <summary>
/// The home of somebody who has played for some weeks, without a server. Preview draws screens in it, tests play in it.
/// </summary>
static class SampleHome
{
    const int Grown = 24, Young = 4, Nests = 6;

    /// <summary>The services and the design data, as after the boot.</summary>
    internal static void Boot(int language = 0)
    {
        Managers.LoadInit();
        Log.Enabled = true;
        var known = Managers.Global.LocalData;
        known.LanguageIndex = language;
        // Nobody who has played for weeks needs a lesson.
        known.TutorialMap = known.TutorialHunting = known.TutorialMutantBoss = known.TutorialDeadUnit = true;
        Managers.Global.Text.Init();
        var data = new DataRepository();
        DataRepository.Use(data);
        data.Apply(SheetFiles.Read(Path.Combine(Assets.Root, "data")));
        data.TribeData = SheetFiles.ReadMapRules(Path.Combine(Assets.Root, "data"));
        data.ConstantsData.RuneDatas = RuneTables.ReadFolder(Path.Combine(Assets.Root, "data", "runes"));
        DataRepository.End();
        var texts = Managers.Global.Text.InitializeAsync("TextScript");
        while (!texts.IsCompleted) Loop.Step(1 / 60d);
    }

    /// <summary>Opens the home scene's services for a player that can be changed first.</summary>
    internal static void Open(Action<User>? change = null)
    {
        var player = MakePlayer();
        change?.Invoke(player);
        User.Me.Apply(Difference.Join(Records.WriteMembers(player)));
        Managers.CreateGameManagers();
    }

    /// <summary>Puts everything back as it was.</summary>
    internal static void Refresh()
    {
        User.Me.Apply(Difference.Join(Records.WriteMembers(MakePlayer())));
        foreach (var unit in Managers.Game!.Unit.GetUnits(available: false, tagFilter: false))
        {
            unit.UnitState = Define.StateType.Idle;
            unit.SettingLayer(Define.DefaultLayer);
        }
        Managers.Game.Unit.RefreshUnitState();
    }

    /// <summary>Always the same, so that pictures can be compared.</summary>
    internal static User MakePlayer()
    {
        var player = NewPlayers.Make("sample", "Mira", new Envelope(null, "1.0.0", "sample", null, 0, null, new Body([])));
        var chance = new Random(7);
        var now = TimeManager.CurrentTime;
        player.EggDatas = [];
        for (var id = 1; id <= Grown + Young; id++)
        {
            var unit = new UnitInfo
            {
                Id = id, Name = Names[id % Names.Length], Tag = id % Define.DefaultTagCount, CanActionTime = now.AddSeconds(id % 3 == 0 ? 90 * id : -1),
                Status = new Status
                {
                    Hp = 10 * chance.Next(5, 40), Damage = chance.Next(5, 60), Speed = chance.Next(5, 60), Hurt = id == 6 ? 30 : 0, Skin = Look(id, chance),
                },
                Growth = new Growth { Completed = id <= Grown, LastFeeding = 60, FeedingTime = now, Consumption = 5, BoostCount = id % 2 },
            };
            player.UnitDatas.Add(unit);
        }
        player.UnitCounter = 640;
        player.TutorialCount = Define.TutorialEndCount[^1];
        player.Record.BestLevel = player.UnitDatas.Max(unit => unit.GetLevel());
        player.NestDatas = [.. Enumerable.Range(0, Nests).Select(i => new NestData
        {
            Id = i + 1, PositionIndex = i, NestLevel = i * 2, Slot1UnitId = i < 4 ? 2 * i + 1 : 0, Slot2UnitId = i < 4 ? 2 * i + 2 : 0,
            EggStatus = i < 4 ? Egg(100 + i, player, chance, now.AddSeconds(i < 2 ? -5 : 600)) : null,
        })];
        (player.NestCounter, player.EggCounter) = (Nests, player.NestDatas.Max(nest => nest.EggStatus?.Id ?? 0));
        player.IncubatorLevel = 2;
        player.IceBoxCount = 6;
        player.IceUnitDatas = [.. new UnitInfo?[6]];
        player.EggDatas = [.. Enumerable.Range(1, 5).Select(i => Egg(i, player, chance, now.AddMinutes(-10)))];
        player.Food = 12_480;
        player.Inventory[Define.ItemType.Bone] = 3_265;
        player.Inventory[Define.ItemType.Thatch] = 940;
        player.Inventory[Define.ItemType.Hide] = 310;
        player.Inventory[Define.ItemType.Claw] = 120;
        player.Inventory[Define.ItemType.GoldTicket] = 34;
        player.Inventory[Define.ItemType.GoldenMeat] = 2;
        player.Inventory[Define.ItemType.Pheromone] = 18;
        player.FavoriteUnitList = [2, 5, 9];
        player.MyZorvik = 3;
        player.Skin = player.GetMyZorvik()!.Status.Skin;
        // The gifts for newcomers would open by themselves.
        player.Attendance.NewUser = null;
        player.PromotionClaims = [(int)Define.FreePromotionType.FirstPurchase];
        return player;
    }

    static readonly string[] Names =
        ["Pebble", "Ember", "Fern", "Tuk", "Old_Moss", "Wwwwwwwwwwwwww", "Bristle", "Schnürsenkel12", "غيمة_صغيرة", "Dapple", "Koru"];

    static Skin Look(int id, Random chance) => id % 5 == 0 ? new Skin() : new Skin
    {
        BodyColorNum = chance.Next(58), BellyColorNum = chance.Next(58), PatternNum = id % 2 == 0 ? chance.Next(1, 48) : 0, PatternColorNum = chance.Next(58),
        Skin_0 = id % 3 == 0 ? chance.Next(1, 45) : 0, Skin_1 = id % 3 == 1 ? chance.Next(1, 45) : 0, Skin_2 = id % 4 == 0 ? chance.Next(1, 45) : 0,
    };

    static EggStatus Egg(int id, User player, Random chance, DateTimeOffset due) => new()
    {
        Id = id, CreatedTime = due, StartIncubateTime = due, GlowLevel = id % 3 == 0 ? chance.Next(0, 5) : -1,
        SpecialEgg = (Define.EggType)(id % 5), ParentId_1 = 1, ParentId_2 = 2,
        UnitInfo = new UnitInfo { Status = new Status { Hp = 120, Damage = 14, Speed = 12, Skin = player.UnitDatas[id % 20].Status.Skin } },
    };
}
