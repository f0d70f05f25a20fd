using System.Diagnostics;
using Server;
using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Play;

/// <summary>How a player finds the way back to the base and looks after it, and what the battle server does not let happen.</summary>
public class TribeBaseTests : TribeTapTest
{
    static TribeBase Nest => Managers.Game!.TribeBuild.GetMyBase()!;

    /// <summary>Somebody has been there in the night, and there is a kit to mend it.</summary>
    async Task HurtBase(int field)
    {
        var now = await Server.Time();
        Server.Kill();
        var database = new Database(Server.DataFile);
        await new Archive(database).Change(desk => desk.Find(User.Me.Id)!.Player.Inventory[Game.Define.ItemType.BaseRepairKit] = 1);
        var ground = new Field(field, new TribeMap().People, now);
        Assert.True(FieldStore.Load(database, ground));
        var home = ground.Bases[User.Me.Id];
        home.Hp /= 2;
        ground.Changes.Keep(home);
        await database.Write(sql => FieldStore.Save(sql, FieldStore.Take(ground)));
        await database.DisposeAsync();
        await Server.Start(now.ToString("O"));
        StartGame();
        Until(() => Scenes.Current == "Game" && !NetworkManager.IsWaitingForResponse, "came home");
    }

    void GoToBase()
    {
        Until(() =>
        {
            // Clouds may still drift over the map.
            if (Shown("MyBaseBtn") != null && Shown(nameof(MoveField_Popup)) == null) Finger.Tap("MyBaseBtn");
            return Shown(nameof(MoveField_Popup)) != null;
        }, "was asked about the way");
        TapTwice("YesBtn");
    }

    [Fact]
    public async Task A_player_returns_to_the_base_and_mends_it_and_whoever_is_out_cannot_guard_it()
    {
        SignUp("Ida");
        AgreeToTerms();
        await GiveHerd();
        Join();
        var (field, elsewhere) = (Field.FieldIndex, TribeFields.Open.First(index => index != Field.FieldIndex));
        Leave();
        await HurtBase(field);

        Tribe.MakeConnection(BattleAddress.ServerName, elsewhere);
        Until(() => Tribe.IsLoaded, "saw another field");
        GoToBase();
        Until(() => Tribe.IsLoaded && Field.FieldIndex == field, "came to the own field");
        Assert.True(Nest.Hp < Nest.MaxHp);

        Menu(Home);
        Tap("InfoBtn");
        Tap("RecoveryBtn");
        See(nameof(BaseRecovery_Popup));
        TapTwice("YesBtn");
        Until(() => Nest.Hp == Nest.MaxHp && User.Me.GetItem(Game.Define.ItemType.BaseRepairKit) == 0, "mended the base");

        // Another device has just sent the same creature out.
        Tap("DeployBtn");
        Tap("AutoSelectBtn");
        Tap("SupportBtn");
        See(nameof(SupportDefenseUnit_Popup));
        var chosen = Managers.Game!.UI.TribeUnitSetting!.GetSelectUnits()[0].UnitId;
        Do(new SpawnCommandWrapper { Command = new() { UnitIds = [chosen], Position = Home } });
        TapTwice("YBtn");
        Until(() => Shown(nameof(TribeSetUnit_Popup)) == null, "was refused");
        Assert.Empty(Nest.Data.DefenceUnitEntityIds ?? []);
        Assert.Equal(4, User.Me.UnitDatas.Count);
        Leave();
    }

    [Fact]
    public void Whoever_thinks_better_of_it_on_the_way_comes_to_where_they_want()
    {
        SignUp("Ora");
        AgreeToTerms();
        Join();
        var (field, elsewhere) = (Field.FieldIndex, TribeFields.Open.First(index => index != Field.FieldIndex));

        // Another field, while the clouds still close over the old one.
        Leave();
        Tribe.MakeConnection(BattleAddress.ServerName, elsewhere);
        for (var patience = Stopwatch.StartNew(); !Tribe.IsLoaded && patience.Elapsed.TotalSeconds < 60; Thread.Sleep(1)) Loop.Step(0.0001);
        Assert.Null(Managers.Game!.TribeBuild.GetMyBase());
        GoToBase();
        Until(() => Tribe.IsLoaded && Field.FieldIndex == field, "came to the own field");
        Assert.NotNull(Managers.Game.TribeBuild.GetMyBase());

        // Home, while the next field is still on its way.
        Leave();
        Until(() => !Managers.Game.Game.IsSceneLoading, "saw home");
        Tribe.MakeConnection();
        Loop.Step(0.0001);
        Tribe.DisconnectFromTribeBattleServerAndGoHome();
        Until(() => !Tribe.IsConnecting, "gave up");
        Loop.Advance(1);
        Assert.Equal((Game.Define.PlayType.Home, false), (Managers.Game.Game.PlayType, Tribe.Handler.IsConnected));
    }

    /// <summary>Since the game was started nobody has looked at the map, and without a tribe nobody may ever do so.</summary>
    [Fact]
    public async Task Whoever_leaves_a_tribe_at_home_has_those_back_who_guarded_a_mate()
    {
        SignUp("Ada");
        AgreeToTerms();
        Join();
        var field = Field.FieldIndex;
        Leave();
        await ChangeRecords(desk =>
        {
            var player = desk.Find(User.Me.Id)!.Player;
            (player.UnitDatas, player.UnitCounter) = ([new() { Id = 1, Growth = null, Status = new() { Hp = 9000, Damage = 200, Speed = 100 } }], 1);
            desk.All<Tribe>().First(tribe => tribe.HomeField == field).Add(player, TribeRole.Normal, TimeManager.CurrentTime);
        });
        Join();
        var mate = Managers.Game!.TribeBuild.All<TribeBase>().First(home => home.EntityData.TribeId == User.Me.TribeId && home != Nest);
        Do(new AddUnitBaseCommandWrapper { Command = new() { TargetBaseEntityId = mate.Id, UnitIds = [1] } });
        Until(() => User.Me.GetUnit(1) == null, "had lent it");
        Leave();
        await ChangeRecords(_ => { });

        Until(() => Managers.Global.ChatHub.IsConnected, "was on the line");
        _ = Api.QuitTribe();
        Until(() => User.Me.GetUnit(1) != null, "had it back");
    }

    /// <summary>The line on which the server says so was down, and the player was quicker.</summary>
    [Fact]
    public async Task Who_fell_on_the_map_meanwhile_is_at_home_no_more()
    {
        SignUp("Oda");
        AgreeToTerms();
        await GiveHerd();
        await Become(player => player.UserField.UnitGroupIds = [1]);
        Until(() => Managers.Global.ChatHub.IsConnected, "was on the line");

        var now = await Server.Time();
        Server.Kill();
        var database = new Database(Server.DataFile);
        await new Archive(database).Change(desk =>
        {
            var owner = desk.Find(User.Me.Id)!;
            owner.Player.UserField.UnitGroupIds = [];
            Herd.Bury(owner.Player, owner.Player.GetUnit(1)!, now);
            return owner.Notes.Fallen.Add(1);
        });
        await database.DisposeAsync();
        await Server.Start($"{now:O}");
        var star = Api.AddFavoriteUnit(1);
        Until(() => !star.IsWaiting, "had an answer");
        Assert.Equal((true, false), (star.IsTooLate, NetworkManager.IsStopped));
        Until(() => User.Me.GetUnit(1) == null, "had heard of it");
        Assert.Equal((1, 0), (User.Me.DeadUnitDatas.Count(unit => unit.Id == 1), User.Me.UserField.UnitGroupIds.Count));
    }

    [Fact]
    public void Whoever_asks_for_a_closed_field_comes_home()
    {
        SignUp("Una");
        AgreeToTerms();
        Join();
        Until(() => Managers.Game!.Game is { PlayType: Game.Define.PlayType.Tribe, IsSceneLoading: false } && !NetworkManager.IsWaitingForResponse,
            "saw the map");
        var nowhere = new BaseLocation { Server = BattleAddress.ServerName, FieldIndex = 99 };
        MainThread.Post(() => Managers.Game!.UI.ShowPopupUI<MoveField_Popup>().SetData(nowhere, isBaseMove: true));
        See(nameof(MoveField_Popup));
        TapTwice("YesBtn");
        Until(() => Managers.Game!.Game.PlayType == Game.Define.PlayType.Home && !Tribe.Handler.IsConnected && !Tribe.IsConnecting, "was brought home");
    }
}
