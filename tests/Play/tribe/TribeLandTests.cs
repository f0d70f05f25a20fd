using Server;
using Zorvik.Tribe.Battle.Shared.Models;
using Zorvik.Tribe.Battle.Shared.Utils;

namespace Play;

/// <summary>What a player does with land and with the base, each by taps, until the battle server has said yes.</summary>
public class TribeLandTests : TribeTapTest
{
    static TribeBase Nest => Managers.Game!.TribeBuild.GetMyBase()!;

    /// <summary>Help for the base, as the shop sells it.</summary>
    async Task GiveItems()
    {
        var now = await Server.Time();
        Server.Kill();
        var database = new Database(Server.DataFile);
        await new Archive(database).Change(desk => desk.Find(User.Me.Id)!.Player.Inventory[Game.Define.ItemType.BaseBubble8] = 1);
        await database.DisposeAsync();
        await Server.Start(now.ToString("O"));
    }

    void Read(string key)
    {
        See(nameof(TextNoti_Popup));
        Assert.Equal(Managers.Global.Text.GetText(key), Shown(nameof(TextNoti_Popup))!.GetInChildren<Label>()!.Text);
        Until(() => Shown(nameof(TextNoti_Popup)) == null, "read it");
    }

    [Fact]
    public async Task A_player_hides_the_base_takes_land_points_at_it_and_gives_it_up()
    {
        SignUp("Lena");
        AgreeToTerms();
        await GiveItems();
        await GiveHerd();
        Join();

        Menu(Home);
        Tap("InfoBtn");
        See(nameof(TribeBaseInfo_Popup));
        Tap("RecoveryBtn");
        Read("structure_maxhp");
        Tap("BubbleBtn");
        See(nameof(BaseBubble_Popup));
        TapTwice("YesBtn");
        Until(() => Nest.IsBubble && User.Me.GetItem(Game.Define.ItemType.BaseBubble8) == 0, "hid the base");

        // Whoever goes out cannot hide, and hears so before.
        Menu(Home);
        Tap("SpawnBtn");
        Tap("AutoSelectBtn");
        Tap("SpawnBtn");
        See(nameof(DisappearBubble_Popup));
        Assert.Empty(Mine);
        TapTwice("YesBtn");
        Until(() => Mine.Count == 1 && !Nest.IsBubble, "went out");
        Tap("ExitBtn");

        bool IsFree(TilePosition place) =>
            Field.GetTile(place)?.Info is { IsOccupied: false } tile && tile.IsBuildable() && Managers.Game!.TribeBuild.GetStructureOnTile(place) == null;
        var store = Home.Within(8).First(near => near.DistanceTo(Home) > 2 && near.Within(1).All(IsFree));
        Send("MoveAllBtn", store);
        await Arrive();
        Menu(store);
        Tap("BuildBtn");
        See(nameof(BuildWareHouse_Popup));
        TapTwice("YBtn");
        Until(() => Managers.Game!.TribeBuild.IsMyWareHouseInField(), "settled");

        // Also when it lies behind the warehouse.
        var land = store.Neighbours().First(IsFree);
        Send("MoveAllBtn", land);
        await Arrive();
        Menu(land);
        Tap("OccupyBtn");
        See(nameof(TribeOccupy_Popup));
        TapTwice("OccupyBtn");
        Until(() => Field.GetTile(land)!.IsMyTile, "held the land");

        for (var said = 1; said <= 6; said++)
        {
            Menu(land);
            Tap("PingBtn");
            Tap("MovePingBtn");
            if (said == 1) Until(() => Shown("TribePingArrow") != null, "was shown the way");
        }
        Read("tribe_many_ping");

        Tap("NonOccupyBtn");
        See(nameof(TribeNonOccupy_Popup));
        TapTwice("NonOccupyBtn");
        Until(() => !Field.GetTile(land)!.Info.IsOccupied, "gave it up");
        Assert.True(Field.GetTile(store)!.IsMyTile);
    }
}
