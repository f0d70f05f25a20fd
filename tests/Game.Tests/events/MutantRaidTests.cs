using Engine;

namespace Game.Tests;

/// <summary>Forty against one, with the game's own server behind them.</summary>
public class MutantRaidTests : HomeTest
{
    const int Party = 40;

    static MutantBossRaidManager Raid => Game.MutantBoss;

    static UI_GameScene_Mutant Hud => UI.GetSceneUI<UI_GameScene_Mutant>();

    static MutantBattleUnit[] Fighters => [.. Raid.Object.GetAllInChildren<MutantBattleUnit>()];

    public MutantRaidTests() => new SceneObject("MainCam").Add<Camera>();

    void Enter(int hp, int damage)
    {
        Choose(hp, damage);
        Tap(Hud, "MutantRaidBattleBtn");
    }

    void Choose(int hp, int damage)
    {
        for (var id = User.Me.UnitDatas.Count + 1; id <= Party + 4; id++) User.Me.UnitDatas.Add(new() { Id = id });
        foreach (var unit in User.Me.UnitDatas) (unit.Growth, unit.Status.Hp, unit.Status.Damage, unit.Status.Hurt) = (null, hp, damage, 0);
        Server.KeepPlayer();
        UI.ShowSceneUI<UI_GameScene_Mutant>();
        foreach (var unit in User.Me.UnitDatas.Take(Party)) Raid.AddUnitId(unit.Id);
    }

    static void Until(Func<bool> condition, int seconds = 120)
    {
        for (var passed = 0; !condition(); passed++)
        {
            Assert.True(passed < seconds * 10);
            Loop.Advance(0.1);
        }
    }

    [Theory]
    [InlineData(100_000, 20, false)]
    [InlineData(100_000, 20, true)]
    [InlineData(5, 0, false)]
    public void The_raid_ends_once_and_the_server_agrees(int hp, int damage, bool isFast)
    {
        var isWon = damage > 0;
        var (deaths, bones) = (User.Me.DeadUnitDatas.Count, User.Me.GetItem(Define.ItemType.Bone));
        Enter(hp, damage);
        var stomped = new HashSet<float>();
        Loop.Advance(2.1);
        if (isFast) Tap(Hud, "SpeedBoostBtn");
        Until(() =>
        {
            foreach (var fighter in Fighters.Where(fighter => fighter.Hurt > 0)) stomped.Add(MathF.Round(fighter.Object.Position.Z));
            return UI.IsShowPopup<MutantRaidReward_Popup>();
        });
        Loop.Advance(0.5);
        var popup = UI.GetCurrentPopup<MutantRaidReward_Popup>()!;
        Assert.Equal(Words(isWon ? "victory" : "lose"), TextOf(popup, "ResultText"));
        Assert.Equal($"x {User.Me.GetItem(Define.ItemType.Bone) - bones}", TextOf(popup, "BoneCountText"));
        Assert.Single(Server.Asked, asked => asked.Path == "user/mbr-claim");
        Assert.Equal((isWon ? 1 : 0, 0), (User.Me.MutantBossData.Level, User.Me.MutantBossData.Hurt));
        Assert.Equal(isWon ? 0 : Party, User.Me.DeadUnitDatas.Count - deaths);
        if (!isWon) Assert.True(stomped.Count > 3, "The boss reaches every row.");

        // However often it is tapped, there is one way home, and nothing of the raid stays.
        Tap(popup, "ClaimBtn");
        Finger.Tap(Part(popup, "ClaimBtn"));
        Until(() => Game.Game is { PlayType: Define.PlayType.Home, IsSceneLoading: false });
        Assert.Equal((0, 0, false), (Raid.GetSelectedUnitCount(), Raid.GetDeadUnitCount(), Raid.IsEndBattle));
        Assert.Empty(Fighters);
    }

    [Theory]
    [InlineData(60, 5, false)]
    [InlineData(10, 2, true)]
    public void Whoever_is_likely_to_lose_many_is_warned(int hp, int damage, bool isWarned)
    {
        User.Me.MutantBossData = new() { Level = 3 };
        Choose(hp, damage);
        Assert.Equal(isWarned, Part(Hud, "MBR_Warning").Active);
        Assert.Equal(isWarned, TextOf(Hud, "NotiText").Contains(Words("hunt_result_lose"), StringComparison.Ordinal));
    }

    [Fact]
    public void The_lesson_waits_until_those_who_are_free_can_win()
    {
        Assets.Instantiate("Game");
        Managers.Global.LocalData.TutorialMutantBoss = false;
        User.Me.MutantBossData = new();
        foreach (var unit in User.Me.UnitDatas) (unit.Status.Hp, unit.Status.Damage) = (1, 1);
        Game.Game.StartMutantBossTutorial();
        Loop.Advance(1);
        Assert.False(UI.IsShowPopup<MutantBossTutorial_Popup>());
        foreach (var unit in User.Me.UnitDatas) (unit.Status.Hp, unit.Status.Damage) = (60, 5);
        Assert.True(Comes(UI.IsShowPopup<MutantBossTutorial_Popup>));
    }

    [Fact]
    public void The_boss_keeps_its_wounds()
    {
        User.Me.MutantBossData = new() { Level = 2 };
        Enter(5, 1);
        Until(UI.IsShowPopup<MutantRaidReward_Popup>);
        var hurt = User.Me.MutantBossData.Hurt;
        Assert.Equal(Raid.GetBossStatus().Hurt, hurt);
        Assert.True(hurt > 0);
        Raid.GoHome();
        Raid.Setting();
        Assert.Equal(hurt, Raid.GetBossStatus().StartHurt);
        // It had more to lose before.
        User.Me.MutantBossData.Hurt = 1_000_000;
        Raid.Setting();
        Assert.InRange(Raid.GetBossStatus().HpScale, 0.0001, 1);
    }

    [Fact]
    public void A_bubble_chosen_for_the_event_protects_nobody_in_another_raid()
    {
        Raid.ToggleBubble();
        Enter(5, 0);
        Until(UI.IsShowPopup<MutantRaidReward_Popup>);
        Assert.True(Raid.GetDeathRewards().ContainsKey(Define.ItemType.Bone));
    }

    [Fact]
    public void A_battle_that_outlasts_its_event_leads_home_with_a_word()
    {
        Clock.Set("2027-01-05T12:00:00Z");
        UserEvent.Instance.MbrEvent = new() { BossData = new() };
        Raid.SetPlayMode(MutantBossRaidManager.PlayMode.Event);
        Enter(5, 0);
        Server.Refuse("event/mbr-battle", 10301);
        Until(() => Toast == Words("event_period_expired"));
        Loop.Advance(0.5);
        UI.GetCurrentPopup<TextNoti_Popup>()!.Exit();
        Until(() => Raid.GetSelectedUnitCount() == 0 && Game.Game is { PlayType: Define.PlayType.Home, IsSceneLoading: false });
        Assert.False(UI.IsShowPopup<MutantRaidReward_Popup>());
        UserEvent.Instance.MbrEvent = null;
    }

    [Fact]
    public void Without_the_servers_word_there_is_nothing_to_show()
    {
        Enter(5, 0);
        Server.Refuse("user/mbr-claim");
        Until(UI.IsShowPopup<MutantRaidReward_Popup>);
        Assert.Empty(Raid.GetDeathAndClearRewards());
    }
}
