namespace Play;

/// <summary>From the first hunt to the second map, as somebody would play it who has a herd.</summary>
public class FieldStoryTests : StoryTest
{
    const int Herd = 24, Hatched = 84;

    [Fact]
    public Task A_player_hunts_loots_hatches_and_opens_the_second_map() => Live(() => Task.CompletedTask);

    [Fact]
    public Task Nobody_is_lost_or_doubled_when_the_server_dies_while_groups_are_out() => Live(async () =>
    {
        var now = await Server.Time();
        Server.Kill();
        await Server.Start(now.ToString("O"));
    });

    [Fact]
    public Task Groups_are_where_they_must_be_when_the_game_starts_again() => Live(async () =>
    {
        // What follows must not wait for the loop that starts here.
        await Task.Yield();
        StartGame();
        Until(() => Scenes.Current == "Game" && !NetworkManager.IsWaitingForResponse, "came home again");
        Rest(3);
        EnterField();
    });

    void EnterField()
    {
        ReadNews();
        Tap("MapBtn");
        See(nameof(UI_GameScene_Field));
        Until(() => Shown(nameof(Cloud_Popup)) == null, "came through the clouds");
        Rest(3);
        World.UI.CloseAllPopupUI();
    }

    /// <summary>Weeks of breeding, given in a moment.</summary>
    Task GiveHerd() => Become(player =>
    {
        player.UnitDatas = [.. Enumerable.Range(1, Herd).Select(id => new UnitInfo
        {
            Id = id, Name = $"Rex {id}", Growth = null,
            Status = new() { Hp = 400, Damage = 90, Speed = 20, Skin = new() { BodyColorNum = id, BellyColorNum = 2 * id } },
        })];
        player.NestDatas = [.. Enumerable.Range(0, 3).Select(i => new NestData { Id = i + 1, PositionIndex = i })];
        (player.UnitCounter, player.Food, player.IncubatorLevel) = (Hatched, 5000, 3);
    });

    /// <summary>As when the player has been away for a while.</summary>
    async Task Skip(float seconds)
    {
        await Server.Wait((int)seconds + 2);
        TimeManager.Instance.SetTime(await Server.Time());
        MainThread.Post(World.Group.InitGroup);
        Rest();
    }

    static Managers.GameManagers World => Managers.Game!;

    static Map Map => User.Me.Map;

    async Task Live(Func<Task> interrupt)
    {
        ConsentFlow.SaveVersion();
        SignUp("Mira");
        await GiveHerd();
        Rest(3);
        EnterField();
        Picture("field 1 map");

        TapInWorld(World.Hunt.GetHuntTarget(1)!.Object);
        See(nameof(HuntTargetInfo_Popup));
        Rest();
        Picture("field 2 prey");
        Tap("HuntBtn");
        See(nameof(HuntSetting_Popup));
        Rest();
        Picture("field 3 hunters");
        Tap(SceneObject.Find(nameof(HuntSetting_Popup))!.Part("HuntBtn"));
        Until(() => Map.HuntingData.Count == 1, "sent hunters");
        Rest(2);
        Picture("field 4 off they go");
        await interrupt();
        await Skip(Map.HuntingData[0].GetRemainTime());
        Picture("field 5 hunt");
        Until(() => Map.ReturnData.Count == 1, "hunted");
        Rest();
        Picture("field 6 way home");

        Tap("SideBtn_Loot1");
        Rest(2);
        Picture("field 7 egg");
        Finger.Tap(Finger.PointOf(World.Loot.GetLootPoint(0)!.Object));
        See(nameof(LootPointInfo_Popup));
        Rest();
        Picture("field 8 guards");
        Tap("LootBtn");
        See(nameof(LootSetting_Popup));
        Rest();
        SceneObject.Find(nameof(LootSetting_Popup))!.GetInChildren<UI_MapUnitSlotBtn>()!.Button.Click();
        See(nameof(UnitChoose_Popup));
        Rest();
        Tap("ClearModeBtn");
        Rest();
        Picture("field 9 choice");
        Tap("ChooseBtn");
        Until(() => Shown(nameof(UnitChoose_Popup)) == null, "chose looters");
        Rest();
        Picture("field 9 looters");
        Tap(SceneObject.Find(nameof(LootSetting_Popup))!.Part("LootBtn"));
        Until(() => Map.LootingData.Count == 1, "sent looters");
        Rest(2);
        Picture("field 10 on their way");
        await interrupt();
        await Skip(Map.LootingData[0].GetRemainTime());
        World.UI.CloseAllPopupUI();
        Tap("SideBtn_Loot1");
        Rest(1);
        Picture("field 11 arrived");
        Finger.Tap(Finger.PointOf(World.Field.FieldSet.GetInChildren<LootBattleBtn>()!.Object));
        Until(() => World.Loot.IsBattleSimulation(0), "began the battle");
        for (var i = 0; i < 6; i++)
        {
            Rest(1.3);
            Picture($"field 12 battle {i}");
        }
        Until(() => !World.Loot.IsBattleSimulation(0), "fought for the egg");
        Rest(2);
        Picture("field 13 won");
        Assert.Equal(1, Map.Record.LootingWinCount);

        await interrupt();
        Tap("RewardBtn");
        See(nameof(Reward_Popup));
        Rest();
        Picture("field 14 mail");
        var (food, eggs) = (User.Me.Food, User.Me.EggDatas.Count);
        foreach (var _ in User.Me.RewardDatas.ToArray())
        {
            var left = User.Me.RewardDatas.Count;
            Tap(SceneObject.Find(nameof(Reward_Popup))!.GetAllInChildren<Button>().Find(button => button.Name == "ClaimBtn")!.Object);
            Until(() => User.Me.RewardDatas.Count < left, "collected a report");
            Rest();
        }
        Assert.Equal((true, eggs + 1), (User.Me.Food > food, User.Me.EggDatas.Count));
        World.UI.CloseAllPopupUI();

        await Raid(interrupt);

        Tap("HomeBtn");
        See(nameof(UI_GameScene_Home));
        Until(() => Shown(nameof(Cloud_Popup)) == null, "came home through the clouds");
        Rest(2);
        World.UI.CloseAllPopupUI();
        Picture("field 20 home");
        await Pass(2);
        World.UI.ShowPopupUI<IncubatorCloseUp_Popup>().SettingPopup(User.Me.EggDatas.Count - 1);
        Rest();
        Picture("field 21 egg");
        Tap("HatchBtn");
        Until(() => User.Me.UnitDatas.Count == Herd + 1, "hatched the egg");
        Rest(3);
        Picture("field 22 hatched");

        await Server.Wait(900);
        StartGame();
        Until(() => Scenes.Current == "Game" && !NetworkManager.IsWaitingForResponse, "came home again");
        Assert.Equal([.. Enumerable.Range(1, Herd), Hatched + 1], User.Me.UnitDatas.Select(unit => unit.Id).Order());
        Assert.Equal(1, Map.Level);
        Assert.DoesNotContain(User.Me.UnitDatas, unit => User.Me.IsAway(unit.Id));
    }

    async Task Raid(Func<Task> interrupt)
    {
        Tap("SideBtn_Raid");
        Rest(2);
        Picture("field 15 boss");
        Finger.Tap(Finger.PointOf(World.Raid.CurrentRaidBoss!.Object) + new Vector2(0, 200));
        See(nameof(RaidInfo_Popup));
        Rest();
        Tap("RaidBtn");
        See(nameof(RaidSetting_Popup));
        Rest();
        SceneObject.Find(nameof(RaidSetting_Popup))!.GetInChildren<UI_MapUnitSlotBtn>()!.Button.Click();
        See(nameof(UnitChoose_Popup));
        Rest();
        Tap("ClearModeBtn");
        Tap("ChooseBtn");
        Until(() => Shown(nameof(UnitChoose_Popup)) == null, "chose raiders");
        Rest();
        Picture("field 16 raiders");
        Tap(SceneObject.Find(nameof(RaidSetting_Popup))!.Part("RaidBtn"));
        Until(() => Map.RaidData != null, "sent raiders");
        await interrupt();
        await Skip(Map.RaidData!.GetRemainTime());
        World.UI.CloseAllPopupUI();
        Tap("SideBtn_Raid");
        Rest(1);
        Picture("field 17 before the boss");
        Finger.Tap(Finger.PointOf(World.Field.FieldSet.GetInChildren<RaidBattleBtn>()!.Object));
        Until(() => World.Raid.IsBattleSimulation, "began the battle");
        for (var i = 0; i < 8; i++)
        {
            Rest(1.5);
            Picture($"field 18 raid {i}");
        }
        Until(() => Map.Level == 1, "beat the boss");
        for (var i = 0; i < 14; i++)
        {
            Rest(0.8);
            Picture($"field 19 new map {(char)('a' + i)}");
        }
    }
}
