using Engine;

namespace Game.Tests;

/// <summary>Groups cross the stages of the wasteland, with the game's own server behind them.</summary>
public class WastelandTests : HomeTest
{
    const string Report = "event/postapocalypse-claim";

    static PostApocalypseManager Stage => Game.postApocalypse;

    static PostApocalypseFieldManager Field => Game.postApocalypseField;

    static PostApocalypseUser Record => UserEvent.Instance.PostApocalypse!;

    public WastelandTests()
    {
        Clock.Set("2027-01-14T12:00:00Z");
        new SceneObject("MainCam").Add<Camera>();
    }

    /// <summary>A herd of fifty that all have these values.</summary>
    void Raise(int hp, int damage)
    {
        for (var id = User.Me.UnitDatas.Count + 1; id <= 50; id++) User.Me.UnitDatas.Add(new() { Id = id });
        foreach (var unit in User.Me.UnitDatas)
            (unit.Growth, unit.Status.Hp, unit.Status.Damage, unit.Status.Speed, unit.Status.Hurt) = (null, hp, damage, 20, 0);
        Server.KeepPlayer();
    }

    static void Until(Func<bool> condition, int seconds = 600)
    {
        for (var passed = 0; !condition(); passed++)
        {
            Assert.True(passed < seconds * 10, "It takes too long.");
            Loop.Advance(0.1);
        }
    }

    static void Enter()
    {
        Api.PostApocalypseStart(DataRepository.Event.GetEventInValid(EventType.PostApocalypse)!.Id).OnResult((ok, reply) =>
        {
            Assert.True(ok);
            Stage.SetCurrentStageInfo(reply);
            Game.Game.ChangePlayMode(Define.PlayType.PostApocalypse);
        });
        Until(() => Game.Game is { PlayType: Define.PlayType.PostApocalypse, IsSceneLoading: false });
    }

    static void GoHome()
    {
        Stage.Leave();
        Until(() => Game.Game is { PlayType: Define.PlayType.Home, IsSceneLoading: false });
    }

    static T Choose<T>(PostApocalypseTile tile) where T : UI_Popup
    {
        Field.SelectTile = tile;
        var popup = Open<PostApocalypseTile_Popup>(popup => popup.SetPos(tile));
        Tap(popup, typeof(T) == typeof(PostApocalypseSetUnit_Popup) ? "SpawnBtn" : "MoveBtn");
        return UI.GetCurrentPopup<T>()!;
    }

    static void SendOut(int groups, bool withBubble = false)
    {
        var popup = Choose<PostApocalypseSetUnit_Popup>(Stage.GetPortalTiles()[0]);
        for (var i = 0; i < groups; i++)
        {
            Tap(popup, "AutoSelectBtn");
            if (withBubble) Tap(popup, "BubbleBtn");
            var before = Stage.playerUnitGroups.Count;
            Tap(popup, "SpawnBtn");
            Until(() => Stage.playerUnitGroups.Count > before, seconds: 5);
            Assert.False(UI.IsShowPopup<TextNoti_Popup>());
        }
        popup.Exit();
        Loop.Advance(0.5);
    }

    static PostApocalypseTile Beside(PostApocalypseBoss boss) =>
        Field.GetNeighbors(Field.Tiles.First(tile => tile.boss == boss)).First(tile => Field.FindPath(Stage.GetPortalTiles()[0], tile) != null);

    /// <summary>All go for the boss; whoever is stopped on the way goes on.</summary>
    static void Attack()
    {
        Field.SelectTile = Beside(Stage.boss!);
        Stage.MoveAllGroup();
    }

    [Fact]
    public void Escape_asks_before_it_leads_home()
    {
        Enter();
        UI.CloseAllPopupUI();
        Input.Strike(Key.Escape);
        Loop.Advance(0.4);
        Assert.Equal((true, Define.PlayType.PostApocalypse), (UI.IsShowPopup<SelectQ_Popup>(), Game.Game.PlayType));
    }

    /// <summary>From the calendar through the camp to the stage, and back to the camp.</summary>
    [Fact]
    public void The_way_leads_from_the_camp_to_the_stage_and_back()
    {
        Raise(hp: 60, damage: 4);
        EventDoors.Open(DataRepository.Event.GetEventInValid(EventType.PostApocalypse)!);
        Until(UI.IsShowPopup<PostApocalypse_Event_Popup>);
        Loop.Advance(1);
        var camp = UI.GetCurrentPopup<PostApocalypse_Event_Popup>()!;
        Assert.Equal(Managers.Global.Text.GetDynamicText("postapocalypse_stage", "1"), TextOf(camp, "StageText"));
        Tap(camp, "StartBtn");
        Until(() => Game.Game is { PlayType: Define.PlayType.PostApocalypse, IsSceneLoading: false });
        GoHome();
        Until(UI.IsShowPopup<PostApocalypse_Event_Popup>);
    }

    [Fact]
    public void Each_purchase_opens_the_next_gift_and_everything_is_collected_once()
    {
        Raise(hp: 60, damage: 4);
        UserEvent.Reset();
        Managers.Instance.StartRoutine(UserEvent.GetUserEvent(ignoreTime: true));
        Loop.Advance(0.5);
        var running = DataRepository.Event.GetEventInValid(EventType.PostApocalypse)!;
        var chain = running.MetaData.RollingIAPData.Products.Select((_, i) => new RollingOffer(running, i)).ToList();
        var free = chain.FindIndex(offer => offer.IsFree);
        Assert.Equal([chain.First(offer => !offer.IsFree)], chain.Where(offer => offer.IsForSale));
        Assert.DoesNotContain(chain, offer => offer.IsClaimable);

        foreach (var record in new[] { Record, Server.Notes.Events.PostApocalypse! }) record.IapHistory = new() { [chain[0].Step.ProductId!] = 1 };
        Assert.Equal(Enumerable.Range(0, free + 1), chain.Index().Where(offer => offer.Item.IsClaimable).Select(offer => offer.Index));
        var price = new SceneObject("Price").Add<Label>();
        chain[0].ShowPrice(price);
        Assert.Equal("Collect", price.Text);
        chain[free].Claim();
        chain[free].Claim();
        Loop.Advance(0.5);
        Assert.Single(Server.Asked, asked => asked.Path == "event/rolling-iap-claim");
        Assert.True(chain[free] is { IsRewarded: true, IsClaimable: false });
    }

    /// <summary>Whoever comes after the tenth stays at home.</summary>
    [Fact]
    public void A_group_pays_for_one_bubble_however_often_it_is_sent()
    {
        Raise(hp: 60, damage: 4);
        Enter();
        Record.BubbleTicket = Server.Notes.Events.PostApocalypse!.BubbleTicket = 3;
        var popup = Choose<PostApocalypseSetUnit_Popup>(Stage.GetPortalTiles()[0]);
        popup.SetSelectedUnits(Enumerable.Range(20, 12));
        Tap(popup, "BubbleBtn");
        var send = Part(popup, "SpawnBtn").Get<Button>()!;
        send.Click();
        send.Click();
        Loop.Advance(1);
        Assert.Equal((2, "0 / 10"), (Record.BubbleTicket, TextOf(popup, "UnitSelectCountText")));
        Assert.Equal(Enumerable.Range(20, 10), Assert.Single(Stage.playerUnitGroups).Data.units.Select(unit => unit.UnitId));
        popup.Exit();
        GoHome();
    }

    [Fact]
    public void The_strongest_take_the_places_and_a_favourite_goes_when_the_player_insists()
    {
        Raise(hp: 60, damage: 4);
        foreach (var unit in User.Me.UnitDatas) unit.Status.Hp = 9000 - 100 * unit.Id;
        var favorite = Game.Unit.GetUnits(available: true, tagFilter: false).Min(unit => unit.UnitId);
        User.Me.FavoriteUnitList.Add(favorite);
        Server.KeepPlayer();
        Enter();
        var ids = Game.Unit.GetUnits(available: true, tagFilter: false).Select(unit => unit.UnitId).Order().ToArray();
        var group = Choose<PostApocalypseSetUnit_Popup>(Stage.GetPortalTiles()[0]);
        Tap(group, "GroupBtn");
        var list = UI.GetCurrentPopup<PostApocalypseUnitChoose_Popup>()!;
        void Press(int place) => list.Object.GetAllInChildren<PostApocalypseUnitSlotBtn>()
            .Find(row => TextOf(row, "HPText") == $"{9000 - 100 * ids[place]}")!.Get<Button>()!.Click();
        Tap(list, "AutoSelectHighBtn");
        Press(1);
        Press(0);
        Loop.Advance(0.5);
        Tap(UI.GetCurrentPopup<SelectQ_Popup>()!, "LeftBtn");
        Tap(list, "ChooseBtn");
        Loop.Advance(0.5);
        Tap(group, "SpawnBtn");
        Assert.Equal([.. ids[2..11], favorite], Stage.playerUnitGroups[0].Data.units.Select(unit => unit.UnitId));
        group.Exit();
        GoHome();
    }

    [Fact]
    public void Wounds_of_the_fallen_count_for_nobody_else()
    {
        Raise(hp: 200, damage: 1);
        Enter();
        SendOut(groups: 1);
        Stage.playerUnitGroups[0].TakeDamage(damage: 5000, PostApocalypseTile.ByCatapult, attacker: null);
        Loop.Advance(2);
        GoHome();
        Enter();
        Loop.Advance(5);
        Assert.Equal(0, Record.Ranking.Score);
        GoHome();
    }

    /// <summary>The first reports of each stage are refused. Cleared once means scored once.</summary>
    [Fact]
    public void Ten_stages_are_cleared_once_each_on_a_bad_line()
    {
        Raise(hp: 60_000, damage: 900);
        for (var stage = 0; stage < 10; stage++)
        {
            Enter();
            var (score, claws) = (Record.Ranking.Score, Record.ShopPoint);
            Assert.Equal(stage, Stage.Progress.Stage);
            SendOut(groups: 2);
            Attack();
            Server.Refuse(Report);
            Until(() => Server.Asked.Count(asked => asked.Path == Report) > 2);
            Server.Forget(Report);
            Until(() =>
            {
                if (Stage.playerUnitGroups.TrueForAll(group => group.IsFree && !group.IsAttackingStructure) && !Stage.stageEnd) Attack();
                return UI.IsShowPopup<PostApocalypseClear_Popup>();
            });
            Loop.Advance(6);
            var fallen = Stage.enemyUnits.Count(group => group.IsDead);
            var sheet = DataRepository.Event.PostApocalypseData;
            Assert.Equal(sheet.ClearScore + fallen * sheet.KillScore, Record.Ranking.Score - score);
            Assert.Equal($"x {Record.ShopPoint - claws}", TextOf(UI.GetCurrentPopup<PostApocalypseClear_Popup>()!, "GoldClawCountText"));
            Tap(UI.GetCurrentPopup<PostApocalypseClear_Popup>()!, "ClaimBtn");
            Until(() => Game.Game is { PlayType: Define.PlayType.Home, IsSceneLoading: false });
            Server.Asked.Clear();
        }
        Assert.Equal(10, Record.Progress.Stage);
    }

    [Fact]
    public void Whoever_wins_a_duel_beside_the_boss_turns_to_the_boss_again()
    {
        Raise(hp: 60_000, damage: 1);
        Enter();
        SendOut(groups: 1);
        var tile = Beside(Stage.boss!);
        var group = Set(tile);
        Assert.True(group.isAttackingBoss);

        var rival = Stage.SpawnEnemyUnitGroups(tile, savedHp: 15);
        Assert.Equal((true, false), (group.IsAttackingUnit, group.isAttackingBoss));
        Until(() => rival.IsDead, seconds: 20);
        Loop.Advance(0.5);
        Assert.Equal((false, true), (group.IsAttackingUnit, group.isAttackingBoss));
        GoHome();
    }

    /// <summary>Puts the first group of the player on a tile, as if it had walked there.</summary>
    static PostApocalypseUnitGroup Set(PostApocalypseTile tile)
    {
        var group = Stage.playerUnitGroups[0];
        Stage.GetPortalTiles()[0].RemoveGroup(group);
        group.SetTileData(tile, patrol: false);
        group.CheckBattle();
        return group;
    }

    /// <summary>The last blow is struck again and again while the server refuses it.</summary>
    [Fact]
    public void A_refused_clear_books_its_rewards_once()
    {
        Raise(hp: 60_000, damage: 900);
        Enter();
        SendOut(groups: 1);
        Server.Refuse(Report);
        Set(Beside(Stage.boss!));
        Until(() => Server.Asked.Count(asked => asked.Path == Report) > 2);
        Server.Forget(Report);
        Until(() => Stage.boss!.isDead);
        Assert.Equal(Stage.postApocalypseState.Reward, Assert.Single(Stage.reward, item => item.Type == Define.ItemType.GoldClaw).Amount);
    }

    [Fact]
    public void Who_leaves_a_duel_finds_the_enemy_as_wounded_as_before()
    {
        Raise(hp: 60_000, damage: 3);
        Enter();
        SendOut(groups: 1);
        var (rival, full) = (Stage.enemyUnits[0], Stage.postApocalypseState.UnitHp);
        Set(rival.CurTile);
        Until(() => rival.TotalHurt > 0);
        var left = full - rival.TotalHurt;
        Assert.InRange(left, 1, full - 1);
        Assert.DoesNotContain(Server.Asked, asked => asked.Path == Report);
        GoHome();
        Enter();
        Assert.Equal((left, full), (Stage.enemyUnits[0].TotalHP - Stage.enemyUnits[0].TotalHurt, Stage.enemyUnits[1].TotalHP));
        GoHome();
    }

    /// <summary>Nobody says good-bye when the window closes.</summary>
    [Fact]
    public void A_ruler_stays_wounded_when_the_game_ends_in_the_fight()
    {
        Raise(hp: 60_000, damage: 3);
        Enter();
        SendOut(groups: 1);
        var full = Stage.boss!.hp;
        Set(Beside(Stage.boss));
        Loop.Advance(10);
        Assert.InRange(Server.Notes.Events.PostApocalypse!.Progress.BossHp, 1, full - 100);
        GoHome();
    }

    /// <summary>A stage may outlast the event: its gains come, its score does not.</summary>
    [Fact]
    public void A_stage_won_after_the_end_shows_the_score_that_counts()
    {
        Raise(hp: 60_000, damage: 900);
        Enter();
        SendOut(groups: 1);
        Clock.Set($"{DataRepository.Event.GetEventInValid(EventType.PostApocalypse)!.EndDate.AddSeconds(1):O}");
        var score = Record.Ranking.Score;
        Set(Beside(Stage.boss!));
        Until(UI.IsShowPopup<PostApocalypseClear_Popup>);
        Loop.Advance(6);
        var result = UI.GetCurrentPopup<PostApocalypseClear_Popup>()!;
        Assert.Equal(($"{score}", Words("event_period_expired"), $"x {Stage.postApocalypseState.Reward}"),
            (TextOf(result, "CurrentNumberText"), TextOf(result, "NewRecordText"), TextOf(result, "GoldClawCountText")));
    }

    [Fact]
    public void A_portal_once_reached_stays_open_until_the_stage_is_cleared()
    {
        Raise(hp: 60_000, damage: 900);
        Enter();
        bool IsOpen() => PostApocalypseManager.CheckIsActivePortal(Stage.GetPortalTiles()[1].Portal);
        Assert.False(IsOpen());
        SendOut(groups: 1);
        Set(Stage.GetPortalTiles()[1]);
        Assert.True(IsOpen());
        GoHome();
        Enter();
        Assert.True(IsOpen());
        SendOut(groups: 1);
        Set(Beside(Stage.boss!));
        Until(() => Stage.boss!.isDead);
        Assert.False(IsOpen());
    }

    /// <summary>Whatever still fought there ends with the visit.</summary>
    [Fact]
    public void A_duel_does_not_outlive_the_visit()
    {
        Raise(hp: 60_000, damage: 1);
        Enter();
        SendOut(groups: 1);
        var rival = Stage.SpawnEnemyUnitGroups(Stage.GetPortalTiles()[0], savedHp: 15);
        Assert.True(Stage.playerUnitGroups[0].IsAttackingUnit);
        GoHome();
        Enter();
        Loop.Advance(20);
        Assert.False(rival.IsDead);
        GoHome();
    }

    /// <summary>Whatever lies open there closes, also when nobody fights and nothing is reported.</summary>
    [Fact]
    public void The_end_of_the_event_leads_home_at_once()
    {
        Raise(hp: 60, damage: 4);
        Enter();
        Choose<PostApocalypseSetUnit_Popup>(Stage.GetPortalTiles()[0]);
        Clock.Set($"{DataRepository.Event.GetEventInValid(EventType.PostApocalypse)!.ValidDate.AddSeconds(1):O}");
        Until(() => Game.Game.PlayType == Define.PlayType.Home, seconds: 3);
        Until(() => !Game.Game.IsSceneLoading, seconds: 20);
        Assert.Equal(Words("event_period_expired"), Toast);
        Assert.False(UI.IsShowPopup<PostApocalypseSetUnit_Popup>());
    }

    [Fact]
    public void A_stage_is_found_as_it_was_left_and_only_bubbles_save_lives()
    {
        Raise(hp: 20, damage: 1);
        Enter();
        Record.BubbleTicket = Server.Notes.Events.PostApocalypse!.BubbleTicket = 1;
        SendOut(groups: 1, withBubble: true);
        SendOut(groups: 1);
        var (safe, lost) = (Stage.playerUnitGroups[0], Stage.playerUnitGroups[1]);
        Assert.Equal((true, false, 0), (safe.isBubble, lost.isBubble, Record.BubbleTicket));
        var (saved, fallen) = (safe.Data.units.ConvertAll(unit => unit.UnitId), lost.Data.units.ConvertAll(unit => unit.UnitId));
        Until(() =>
        {
            if (Stage.playerUnitGroups.Exists(group => group.IsFree && !group.IsAttackingStructure)) Attack();
            return Stage.playerUnitGroups.Count == 0;
        });
        (int, string, string, string) Seen() =>
            (Stage.boss!.hp - Stage.boss.hurt, string.Join(' ', Stage.enemyUnits.Select(group => group.TotalHP - group.TotalHurt)),
            string.Join(' ', Stage.walls.Select(wall => wall?.hurt ?? 0)), string.Join(' ', Stage.catapults.Select(catapult => catapult?.hurt ?? 0)));
        var left = Seen();
        GoHome();
        Assert.All(saved, id => Assert.Equal(0, Server.Player.GetUnit(id)!.Status.Hurt));
        Assert.All(fallen, id => Assert.Null(Game.Unit.GetUnit(id)));
        Enter();
        Assert.Equal(left, Seen());
    }
}
