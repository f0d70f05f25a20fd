using Server;
using Server.Tests;
using Zorvik.Tribe.Battle;
using Zorvik.Tribe.Battle.Shared.Enums;
using Zorvik.Tribe.Battle.Shared.Models;
using Zorvik.Tribe.Battle.Shared.Models.Unions;
using Zorvik.Tribe.Battle.Shared.Models.V2;
using Zorvik.Tribe.Battle.Shared.Models.V2.Messages;
using Zorvik.Tribe.Battle.Shared.Utils;

namespace Play;

/// <summary>A tribe from the first stone to the relic. What it owns afterwards is the same wherever one looks.</summary>
public class TribeWeekTests : TribeTapTest
{
    const int Minute = 60, Hour = 3600;

    static TribeBuildManager Built => Managers.Game!.TribeBuild;

    static int Stock(TribeItemType item) => Tribe.Data!.Inventory.GetValueOrDefault(item);

    static FieldInboxMessage? Report(FieldInboxType kind) => User.Me.FieldInboxMessages.Find(report => report.InboxType == kind);

    /// <summary>Nothing stands there, and whoever settles there can be raided.</summary>
    static bool IsFree(TilePosition place) =>
        Field.GetTile(place)?.Info is { IsOccupied: false } tile && tile.IsBuildable() && !tile.IsSafeZone() && Built.GetStructureOnTile(place) == null;

    [Fact]
    public async Task A_tribe_lives_through_a_week()
    {
        var ben = await TestPlayer.SignUp(Server);
        SignUp("Mira");
        AgreeToTerms();
        await GiveHerd(raider: ben.UserId);
        Join();

        // Sunday: a home for everybody.
        var place = Home.Within(60).Where(near => near.Within(3).All(IsFree)).MinBy(near => near.DistanceTo(Home));
        Do(new MovePlayerBaseCommandWrapper { Command = new() { Position = place } });
        Until(() => Built.GetMyBase()?.EntityData.Position == place, "moved");
        for (var id = 1; id <= 2; id++) Do(new SpawnCommandWrapper { Command = new() { Position = Home, UnitIds = [id] } });
        Until(() => Mine.Count == 2, "went out");
        var (builder, gatherer) = (Mine[0].Id, Mine[1].Id);
        var store = await Settle(builder);
        var wall = await Raise(builder, store, "WallBtn");
        var straw = await Raise(builder, store, "ScarecrowBtn", "BuildBtn");
        await Gather(gatherer);
        await Make(store);

        // Visitors.
        await using (var guest = await FieldGuest.Join(Server, ben, Field.FieldIndex)) await Raid(guest, ben.UserId!, wall);
        SameFight(await ben.Do("user/field-inbox"));
        ReadAboutTheBase();
        await Pass(10 * Minute);
        Info(wall, nameof(WallInfo_Popup));
        Tap("RepairBtn");
        TapIn(nameof(TribeRepair_Popup), "RepairBtn");
        Until(() => Built.GetStructureOnTile(wall) is Wall { Hp: var hp, MaxHp: var most } && hp == most, "mended the wall");

        await Practise(builder, straw);
        await HuntTheBoss(builder);

        // Relics come on even days, and each goes when the next one comes.
        var now = await Server.Time();
        await Sleep((int)(Relics.GetNextRelicSpawnUtc(now.AddDays(1)) - now).TotalSeconds + Minute);
        await TakeTheRelic(builder);
        await Sleep(4 * 24 * Hour);
        ClaimEverything();
        await SameEverywhere();
    }

    // --- How one gets about

    static TribeUnitGroup Group(int id) => Managers.Game!.TribeGroup.GetTribeUnitGroup(id)!;

    async Task Walk(int group, TilePosition to)
    {
        for (var patience = 0; patience < 400 && Group(group).EntityData.Position != to; patience++)
        {
            // An order makes the server live up to now, and a look lets the game hear of it. By itself it would come hours late.
            Do(new MovementCommandWrapper { Command = new() { EntityId = group, TargetPos = to } });
            Look();
            await Pass(20);
        }
        Until(() => Group(group).EntityData.Position == to && !Group(group).IsMoving,
            $"came to {to} from {Group(group).EntityData.Position}, fighting: {Group(group).IsBattle}, moving: {Group(group).IsMoving}");
    }

    /// <summary>A server that lives through hours answers late, and frames pass faster than seconds here: nobody counts its heartbeats.</summary>
    new void Join()
    {
        base.Join();
        Tribe.StopHeartbeat();
    }

    /// <summary>Nobody is on the map, which stands still until somebody comes.</summary>
    async Task Sleep(int seconds)
    {
        Leave();
        await Pass(seconds);
        Join();
    }

    void Info(TilePosition at, string popup)
    {
        Menu(at);
        Tap("InfoBtn");
        See(popup);
    }

    /// <summary>The popup behind may have a button of the same name.</summary>
    void TapIn(string popup, string button)
    {
        See(popup);
        Until(() => Finger.Tap(Shown(popup)!.Part(button)), $"reached {button} of {popup}");
    }

    void Close(string popup) => Until(() =>
    {
        if (Shown(popup) is { } open && Finger.Tap(open.Part("BGExitBtn"))) Loop.Advance(0.3);
        return Shown(popup) == null;
    }, $"left {popup}");

    // --- What there is to do

    async Task<TilePosition> Settle(int group)
    {
        var place = Home.Within(8).First(near => near.DistanceTo(Home) > 2 && near.Within(1).All(IsFree));
        await Walk(group, place);
        Menu(place);
        Tap("BuildBtn");
        TapTwice("YBtn");
        Until(() => Built.GetMyWareHouseInField() != null, "had a warehouse");
        return place;
    }

    async Task<TilePosition> Raise(int group, TilePosition beside, string button, string? confirm = null)
    {
        var place = beside.Neighbours().First(IsFree);
        await Walk(group, place);
        Menu(place);
        Tap("OccupyBtn");
        See(nameof(TribeOccupy_Popup));
        TapTwice("OccupyBtn");
        Until(() => Field.GetTile(place)!.IsMyTile, "held the land");
        Menu(place);
        Tap("BuildBtn");
        Tap(button);
        if (confirm != null) TapTwice(confirm);
        Until(() => Built.GetStructureOnTile(place) != null, $"built {button}");
        return place;
    }

    async Task Gather(int group)
    {
        var node = Built.All<GatheringNode>().Where(node => node.Data.NodeType == GatheringType.Wood)
            .MinBy(node => node.EntityData.Position.DistanceTo(Home))!.EntityData.Position;
        await Walk(group, node);
        await Pass(30 * Minute);
        Info(node, nameof(GatheringNodeInfo_Popup));
        TapTwice("ReceiveBtn");
        Close(nameof(GatheringNodeInfo_Popup));
        // Visitors who met it on their way would not live to tell of the base.
        await Walk(group, Home);
        Do(new RecallCommandWrapper { Command = new() { EntityId = group } });
        Until(() => Mine.Count == 1, "called the gatherer home");
    }

    async Task Make(TilePosition store)
    {
        var walls = Stock(TribeItemType.StructureWall);
        Info(store, nameof(WarehouseInfo_Popup));
        Tap("Tab2Btn");
        Tap("Crafting1");
        See(nameof(Crafting_Popup));
        Tap("CraftingBtn");
        Until(() => Built.GetMyWareHouseInField()!.Data.Craft![0].Count == 1, "began to make a wall");
        await Pass(3 * Minute);
        Until(() => Stock(TribeItemType.StructureWall) == walls + 1, "made a wall");
        Close(nameof(Crafting_Popup));
        Close(nameof(WarehouseInfo_Popup));
    }

    /// <summary>Somebody strong comes, leaves the wall broken, and takes the base.</summary>
    async Task Raid(FieldGuest guest, string raider, TilePosition wall)
    {
        async Task<List<EntityData>> Look() =>
            (await guest.Ask<FieldDetails>(HubMethod.GetFieldDetailsAsync)).Entities!.FindAll(thing => thing.UserId == raider);
        var home = Assert.Single(await Look());
        await guest.Do(new SpawnCommandWrapper { Command = new() { Position = home.Position, UnitIds = [1] } });
        var group = Assert.Single(await Look(), thing => thing.EntityId != home.EntityId).EntityId;

        async Task Go(TilePosition to)
        {
            // Whoever meets somebody on the way has to be sent again.
            var before = default(TilePosition);
            for (var patience = 0; patience < 200; patience++)
            {
                var at = (await Look()).Find(thing => thing.EntityId == group)!.Position;
                if (at == to) break;
                if (at == before || patience == 0) await guest.Do(new MovementCommandWrapper { Command = new() { EntityId = group, TargetPos = to } });
                before = at;
                await Pass(10);
            }
        }

        await Go(wall);
        await Pass(10);
        Until(() => Built.GetStructureOnTile(wall) is Wall { Hp: var hp, MaxHp: var most } && hp < most, "heard blows");
        var before = Home;
        await Go(before);
        for (var patience = 0; patience < 100 && Built.GetMyBase()?.EntityData.Position == before; patience++) await Pass(20);
        Until(() => Built.GetMyBase() is { } nest && nest.EntityData.Position != before, "lost the base");
    }

    /// <summary>What one lost the other won, from the same hands and at the same place.</summary>
    void SameFight(JObject theirs)
    {
        Hear(FieldInboxType.Personal_Base_Destroyed);
        var lost = Report(FieldInboxType.Personal_Base_Destroyed)!.Data!;
        var reports = theirs["FieldInboxMessages"]!.ToObject<List<FieldInboxMessage>>()!;
        var won = reports.Find(report => report.InboxType == FieldInboxType.Personal_Base_Destroy)!.Data!;
        foreach (var detail in new[] { "Attacker.User.Name", "Destroy.User.Name", "Attacker.Trophy", "Destroy.Trophy", "Attacker.UnitGroup.Level" })
            Assert.Equal(won[detail], lost[detail]);
        Assert.Equal(won["Attacker.Position"], lost["Destroy.Position"]);
    }

    /// <summary>From the list to the place where it was.</summary>
    void ReadAboutTheBase()
    {
        var report = Report(FieldInboxType.Personal_Base_Destroyed)!;
        Tap("InboxBtn");
        See(nameof(FieldInbox_Popup));
        Tap("BattleTabBtn");
        Until(() => Row() is { } row && Finger.Tap(row.Object), "opened the report");
        Tap("PositionText");
        Until(() => !Managers.Game!.UI.IsShowPopup(), "went there");
        Until(() => Report(report.InboxType)!.IsRead, "had read it");

        UI_FieldInboxItem? Row() => Shown(nameof(FieldInbox_Popup))?.GetAllInChildren<UI_FieldInboxItem>()
            .FirstOrDefault(row => row._titleText.Text == Managers.Global.Text.GetText(report.TitleKey));
    }

    async Task Practise(int group, TilePosition straw)
    {
        await Walk(group, straw);
        Info(straw, nameof(ScarecrowInfo_Popup));
        Tap("ReservationBtn");
        TapIn(nameof(ScarecrowReservation_Popup), "ReservationBtn");
        Until(() => Built.GetStructureOnTile(straw) is Scarecrow { Data.StartTime: not null }, "planned a practice");
        Close(nameof(ScarecrowInfo_Popup));
        await Pass(20 * Minute);
        Hear(FieldInboxType.Personal_Scarecrow_Reward);
        Info(straw, nameof(ScarecrowInfo_Popup));
        Tap("RewardBtn");
        See(nameof(ScarecrowRankingList_Popup));
        Until(() => Shown(nameof(ScarecrowRankingList_Popup))!.GetAllInChildren<Label>().Any(label => label.Text == User.Me.UserName), "stood in the ranking");
        Close(nameof(ScarecrowRankingList_Popup));
        Close(nameof(ScarecrowInfo_Popup));
    }

    async Task HuntTheBoss(int group)
    {
        for (var patience = 0; patience < 10 && !Built.All<TribeFieldBoss>().Any(); patience++)
        {
            await Pass(30 * Minute);
            // The server lives through it from its next tick on, and answers afterwards.
            await Task.Delay(300);
            Look();
        }
        var boss = Built.All<TribeFieldBoss>().Single();
        Info(boss.EntityData.Position, nameof(TribeFieldBossInfo_Popup));
        await Walk(group, boss.EntityData.Position);
        for (var patience = 0; patience < 120 && boss.IsAlive; patience++) await Pass(20);
        Until(() => !Managers.Game!.UI.IsShowPopup(), "saw that the boss was gone");
        Hear(FieldInboxType.Personal_FieldBoss_Reward);
    }

    async Task TakeTheRelic(int group)
    {
        var place = Built.All<PointTower>().Single().EntityData.Position;
        await Walk(group, place);
        Info(place, nameof(Tribe_PointTower_Popup));
        TapTwice("OccupyBtn");
        Until(() => Built.GetStructureOnTile(place) is PointTower tower && tower.Data.OccupyingTribeId == User.Me.TribeId, "took the relic");
        await Pass(6 * Minute);
        Hear(FieldInboxType.Tribe_Tower_Point_Earned);
    }

    /// <summary>The server may still live through the time when it is asked first.</summary>
    void Hear(FieldInboxType kind) => Until(() =>
    {
        if (Report(kind) == null && !NetworkManager.IsWaitingForResponse) Api.GetFieldInboxData();
        return Report(kind) != null;
    }, $"heard of {kind}");

    // --- What is left

    void ClaimEverything()
    {
        Tap("InboxBtn");
        foreach (var tab in new[] { "GatheringTabBtn", "BattleTabBtn", "TribeTabBtn", "SystemTabBtn" })
        {
            See(nameof(FieldInbox_Popup));
            Tap(tab);
            Tap("ClaimAllBtn");
            Loop.Advance(0.5);
            if (Shown(nameof(ClaimAll_Popup)) != null) Tap("ClaimBtn");
            Until(() => Shown(nameof(ClaimAll_Popup)) == null && !NetworkManager.IsWaitingForResponse, $"claimed all of {tab}");
        }
        Assert.DoesNotContain(User.Me.FieldInboxMessages, report => report.Rewards is { Count: > 0 } && !report.IsClaimed);
        Tap("ExitBtn");
    }

    static string Describe(User player, Dictionary<TribeItemType, int> stock) => string.Join('\n',
    [
        $"{player.UserField.Trophy} trophies",
        .. player.UnitDatas.OrderBy(unit => unit.Id).Select(unit => $"{unit.Id} {unit.Name} {unit.Status.Hp} {unit.Status.Damage}"),
        .. player.Inventory.Where(item => item.Value > 0).OrderBy(item => item.Key).Select(item => $"{item.Value} {item.Key}"),
        .. stock.Where(item => item.Value > 0).OrderBy(item => item.Key).Select(item => $"{item.Value} {item.Key} of the tribe"),
    ]);

    /// <summary>In the game, in the server's file, and in the game that starts anew.</summary>
    async Task SameEverywhere()
    {
        TribeStock.Refresh();
        Until(() => !NetworkManager.IsWaitingForResponse, "knew the stock");
        Leave();
        Until(() => !NetworkManager.IsWaitingForResponse, "knew the herd");
        var here = Describe(User.Me, Tribe.Data!.Inventory);
        var now = await Server.Time();
        Server.Kill();
        var database = new Database(Server.DataFile);
        var there = await new Archive(database).Change(desk =>
            Describe(desk.Find(User.Me.Id)!.Player, desk.Find<Server.Tribe>(User.Me.TribeId!)!.Data.Inventory));
        await database.DisposeAsync();
        Assert.Equal(there, here);

        await Server.Start(now.ToString("O"));
        StartGame();
        Until(() => Scenes.Current == "Game" && !NetworkManager.IsWaitingForResponse && Tribe.Data != null, "came home");
        TribeStock.Refresh();
        Until(() => !NetworkManager.IsWaitingForResponse, "knew the stock");
        Assert.Equal(there, Describe(User.Me, Tribe.Data!.Inventory));
    }
}
