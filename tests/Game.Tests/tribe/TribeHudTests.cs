using Engine;
using Zorvik.Tribe.Battle;
using Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

namespace Game.Tests;

/// <summary>The map and what lies over it keep up with the tribe and with the line to the server.</summary>
public class TribeHudTests : TribeScreenTest
{
    static UI_GameScene_Tribe Hud => UI.GetSceneUI<UI_GameScene_Tribe>();

    static bool IsOn(string part) => Part(Hud, part).IsActive;

    static void Hear(string reply) => Do(() => Game.Tribe.ApplyTribeData(reply));

    [Fact]
    public void Whoever_is_sent_away_hears_so_and_sees_strangers_land()
    {
        Arrive();
        var land = Game.TribeField.TileList.First(tile => tile.IsMyTile);
        var free = Game.TribeField.GetTile(Free)!;
        Do(() => land.SelectTileColor());
        // The map tells first, and the record follows.
        End.Broadcast(new IdentityUpdateMessage { Id = 101, TargetEntityId = Game.TribeBuild.GetMyBase()!.Id, NewTribeId = "" });
        Server.Answer("tribe/get", new { tribe = (object?)null });
        Assert.True(Comes(() => Toast == Words("tribe_sent_away")));
        Do(land.UnSelectedTile);
        Assert.Equal((TileTint.Enemy, TribeDefine.CurrentPalette[(int)TileTint.Enemy]), (land.Tint, land.Color));
        Assert.NotEqual(land.Color, free.Color);
    }

    [Fact]
    public void Whoever_founds_a_tribe_on_the_map_learns_that_it_lacks_a_warehouse()
    {
        (User.Me.TribeId, Game.Tribe.Data) = ("", null);
        Server.Answer("tribe/get-warehouse", 200, "");
        Arrive();
        Assert.False(IsOn("WarehouseNotiText"));
        Hear("""{"tribe":{"Id":"stars"}}""");
        Assert.True(Comes(() => IsOn("WarehouseNotiText")));
    }

    [Fact]
    public void A_battle_ends_with_the_line_and_news_does_not_end_it()
    {
        Arrive();
        Tap(Hud, "BattleModeBtn");
        Hear("""{"tribe":{"Id":"suns","Notice":"Everybody to the relic!"}}""");
        Assert.Equal((true, false, false), (IsOn("BattleFrame"), IsOn("AnnouncementBtn"), IsOn("TribeRecommendBtn")));

        Do(Game.Tribe.Reconnect);
        Assert.True(Comes(() => Ends.Count == 2 && Game.Tribe.IsLoaded && !Game.Game.IsSceneLoading));
        Assert.Equal((false, Words("to_battle"), true), (IsOn("BattleFrame"), TextOf(Hud, "BattleModeText"), IsOn("AnnouncementBtn")));
    }

    [Fact]
    public void Escape_ends_the_battle_before_it_leads_home()
    {
        Arrive();
        Tap(Hud, "BattleModeBtn");
        Input.Strike(Key.Escape);
        Advance(1);
        Assert.Equal((false, false, true), (Game.TribeGroup.IsBattleMode, IsOn("BattleFrame"), IsOn("Dock")));
        Input.Strike(Key.Escape);
        Assert.True(Comes(() => Game.Game is { PlayType: Define.PlayType.Home, IsSceneLoading: false }));
    }

    [Fact]
    public void The_view_stays_where_it_was_when_the_line_comes_back()
    {
        Arrive();
        Do(() => Game.TribeInput.CamFollowTarget(Game.TribeField.GetTile(new(20, 80))!.Position));
        var before = Game.TribeInput.MainCamTr.Position;
        // The server is frozen, and takes its time to let go. Meanwhile no button leads anywhere. Then it starts anew, and does not answer at first.
        End.FallSilent(HubMethod.LeaveAsync);
        var (open, refusals) = (TribeBattleHandler.OpenLine, 1);
        TribeBattleHandler.OpenLine = (server, token) => refusals-- > 0 ? throw new IOException("Not yet.") : open(server, token);
        Do(Game.Tribe.Reconnect);
        Assert.False(Finger.Tap(Part(Hud, "MyBaseBtn")));
        Assert.True(Comes(() => Ends.Count == 2 && Game.Tribe.IsLoaded && !Game.Game.IsSceneLoading));
        Assert.Null(Top<MoveField_Popup>());
        Assert.True(Vector3.Distance(before, Game.TribeInput.MainCamTr.Position) < 2, $"{before} became {Game.TribeInput.MainCamTr.Position}");
    }

    /// <summary>Its frame goes on without the services.</summary>
    [Fact]
    public void Nothing_on_the_map_runs_on_when_the_game_starts_again()
    {
        Arrive();
        Scenes.Declare("Splash");
        Do(() => Game.TribeField.GetTile(Free)!.SelectTileColor());
        MainThread.Post(Managers.GameRestart);
        Loop.Step(1 / 60d);
        Assert.Empty(Errors);
    }

    /// <summary>The camera still flies to the base, and the server takes a moment to let go.</summary>
    [Fact]
    public void Whoever_goes_home_takes_no_menu_along()
    {
        Arrive();
        End.FallSilent(HubMethod.LeaveAsync);
        Assert.True(Finger.Tap(Part(Hud, "MyBaseBtn")) && Finger.Tap(Part(Hud, "HomeBtn")));
        Loop.Advance(0.6);
        Finger.Tap(Finger.PointOf(Game.TribeBuild.GetMyBase()!.Object));
        Loop.Advance(0.3);
        Assert.Null(Top<TribeTile_Popup>());
    }

    [Fact]
    public void From_afar_the_pins_go_with_their_groups()
    {
        Arrive();
        var group = Game.TribeGroup.GetMyGroups()[0];
        Do(() => TribeFarMarks.Show(true));
        SceneObject[] Pins() => [.. Game.TribeField.Things!.GetInChildren<TribeFarMarks>()!.Object.Children.Where(mark => mark.Name == "TribeFarPin")];
        var pin = Pins().Single(pin => pin.Position == group.Object.Position);
        Do(() => group.Object.Position += new Vector3(9, 0, 0));
        Assert.Equal(group.Object.Position, pin.Position);
        var before = Pins().Length;
        Do(() => Game.TribeGroup.DestroyUnitGroup(group));
        Assert.Equal(before - 1, Pins().Length);
    }
}
