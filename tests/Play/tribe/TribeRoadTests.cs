using Zorvik.Tribe.Battle.Shared.Utils;

namespace Play;

/// <summary>The tribe map as a finger meets it: every order is a tap.</summary>
public class TribeRoadTests : TribeTapTest
{
    [Fact]
    public async Task A_player_sends_groups_out_gathers_comes_home_and_moves()
    {
        SignUp("Nora");
        AgreeToTerms();
        await GiveHerd();
        Join();

        Menu(Home);
        Tap("SpawnBtn");
        See(nameof(TribeSetUnit_Popup));
        for (var sent = 1; sent <= 2; sent++)
        {
            Tap("AutoSelectBtn");
            TapTwice("SpawnBtn");
            Until(() => Mine.Count == sent, $"sent {sent}");
        }
        Tap("ExitBtn");
        Assert.Equal(2, User.Me.UserField.UnitGroupIds.Distinct().Count());

        // The line drops on the way, and the order stands.
        var node = Managers.Game!.TribeBuild.All<GatheringNode>().Select(node => node.EntityData.Position).MinBy(place => place.DistanceTo(Home));
        Send("MoveBtn", node);
        await Tribe.Handler.Sender!.DisposeAsync();
        Until(() => !Tribe.IsLoaded, "noticed");
        Until(() => Tribe.IsLoaded, "came back");
        // Frames pass faster than seconds here. From now on a busy server must not seem silent, or what is open would close.
        Tribe.StopHeartbeat();
        await Arrive();
        Until(() => Managers.Game.TribeBuild.GetOnTile<GatheringNode>(node)!.Data.ActiveGatherings is { Count: 1 }, "gathered");

        // One stroke down calls the nearest.
        var beside = Home.Neighbours().First(near => Field.GetTile(near)!.Info.IsWalkable() && Managers.Game.TribeBuild.GetStructureOnTile(near) == null);
        Look(beside);
        Finger.Press(PlaceOf(beside));
        Loop.Advance(0.4);
        See(nameof(UnitGroupControl));
        Finger.Move(PlaceOf(beside) - new Vector2(0, 120));
        Finger.Release();
        Until(() => Mine.Exists(group => group.IsMoving), "followed the stroke");
        await Arrive();

        Send("MoveAllBtn", Home);
        await Arrive();
        Menu(Home);
        Tap("RecallBtn");
        See(nameof(TribeRecall_Popup));
        TapTwice("AllRecallBtn");
        Until(() => Mine.Count == 0, "came home");
        Until(() => User.Me.UserField.UnitGroupIds.Count == 0, "are free again");

        var there = Home.Within(8).First(near => near.DistanceTo(Home) > 2 && Field.GetTile(near)!.Info is { IsOccupied: false } tile && tile.IsBuildable()
            && near.Within(1).All(place => Managers.Game.TribeBuild.GetStructureOnTile(place) == null));
        // A neighbour may just be passing there.
        Until(() =>
        {
            Menu(there);
            Tap("MoveBaseBtn");
            return Shown("YBtn") != null;
        }, "found room for the base");
        TapTwice("YBtn");
        Until(() => Managers.Game.TribeBuild.GetMyBase()?.EntityData.Position == there, "moved");
        Until(() => User.Me.DailyCount.FreeBaseMoveCount == 1, "heard that it was free");
        Menu(there.Neighbours().First(near => Field.GetTile(near)!.Info.IsBuildable()));
        Tap("MoveBaseBtn");
        See(nameof(TextNoti_Popup));
        Until(() => Shown(nameof(TextNoti_Popup)) == null, "read it");

        // Whoever guards a base lives there from then on.
        Menu(Home);
        Tap("InfoBtn");
        Tap("DeployBtn");
        Tap("AutoSelectBtn");
        TapTwice("SupportBtn");
        TapTwice("YBtn");
        Until(() => User.Me.UnitDatas.Count == 3 && Managers.Game.TribeBuild.GetMyBase()!.Data.DefenceUnitEntityIds is { Count: 1 }, "was guarded");
        Assert.Null(Shown(nameof(TribeSetUnit_Popup)));
        // And at home again once it is sent there, without a new start.
        Tap("Own1");
        Tap("BanishBtn");
        Until(() => User.Me.UnitDatas.Count == 4 && Managers.Game.Unit.GetUnitCount() == 4, "had it back");
        Tap("BGExitBtn");
        Until(() => !Managers.Game.UI.IsShowPopup(), "saw the map again");
        Tap("HomeBtn");
        Until(() => Managers.Game!.Game.PlayType == Game.Define.PlayType.Home && !Tribe.Handler.IsConnected, "came home");
    }
}
