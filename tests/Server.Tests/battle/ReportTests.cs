namespace Server.Tests;

/// <summary>What happened on the map waits at home, and its rewards are given once.</summary>
[Collection(nameof(TimeManager))]
public sealed class ReportTests : IDisposable
{
    readonly Battlefield _battle = new(isPlayed: false);
    readonly PlayerDocument _ada, _ben;
    readonly Tribe _ferns;

    public ReportTests()
    {
        (_ada, _ben) = (_battle.AddPlayer("ada"), _battle.AddPlayer("ben"));
        _ferns = _battle.AddTribe("ferns", _ada, _ben);
    }

    public void Dispose() => _battle.Dispose();

    static readonly int[] _gathering = [(int)FieldInboxType.Personal_Gathering_Reward];

    string Report(FieldInboxType kind, int wood)
    {
        var report = new FieldReport(_battle.Field, kind).At("", new(1, 2));
        if (wood > 0) report.Reward(FieldReport.ToItem(TribeItemType.Wood, wood));
        if (kind < FieldInboxType.Personal_Group_Death) report.SendToTribe("ferns");
        else report.Send("ada");
        _battle.Settle();
        return ((FieldInboxType)1000 > kind ? _ferns.Reports : _ada.Player.FieldInboxMessages)[^1].InboxId!;
    }

    [Fact]
    public void Own_reports_pay_once_and_go_when_they_are_done()
    {
        var first = Report(FieldInboxType.Personal_Gathering_Reward, 5);
        var second = Report(FieldInboxType.Personal_Gathering_Reward, 7);
        var third = Report(FieldInboxType.Personal_Group_Kill, 0);
        var before = _ada.Player.GetItem(Define.ItemType.Wood);
        for (var taps = 0; taps < 2; taps++) _battle.Ask(_ada, "user/field-inbox-claim", new { id = first });
        Assert.Equal(before + 5, _ada.Player.GetItem(Define.ItemType.Wood));
        _battle.Ask(_ada, "user/field-inbox-delete-all", new { filter = _gathering });
        Assert.Equal([second, third], _ada.Player.FieldInboxMessages.Select(report => report.InboxId));
        for (var taps = 0; taps < 2; taps++) _battle.Ask(_ada, "user/field-inbox-claim-all", new { filter = _gathering });
        Assert.Equal(before + 12, _ada.Player.GetItem(Define.ItemType.Wood));
        _battle.Ask(_ada, "user/field-inbox-read", new { id = third });
        Assert.True(_ada.Player.FieldInboxMessages[1] is { IsRead: true, IsClaimed: true });
        _battle.Ask(_ada, "user/field-inbox-delete", new { id = third });
        Assert.Equal(second, Assert.Single(_battle.Ask(_ada, "user/field-inbox")["FieldInboxMessages"]!)["InboxId"]);
    }

    [Fact]
    public void Those_of_the_tribe_are_for_its_leaders_to_claim()
    {
        var id = Report(FieldInboxType.Tribe_Looting_Reward, 50);
        Assert.Single(_battle.Ask(_ben, "user/field-inbox")["FieldInboxMessages"]!);
        _battle.Ask(_ben, "tribe/tribe-inbox-claim", new { id });
        Assert.Equal(100_000, _ferns.Data.Inventory[TribeItemType.Wood]);
        Assert.Null(_battle.Ask(_ada, "tribe/tribe-inbox-claim-all")["GaveNothing"]);
        // Another leader was quicker.
        Assert.NotNull(_battle.Ask(_ada, "tribe/tribe-inbox-claim-all")["GaveNothing"]);
        Assert.Equal(100_050, _ferns.Data.Inventory[TribeItemType.Wood]);
        _battle.Ask(_ada, "tribe/tribe-inbox-delete-all");
        Assert.Empty(_ferns.Reports);
    }

    [Fact]
    public void Home_hears_who_fell_on_the_map_and_where_the_warehouse_stands()
    {
        Assert.Empty(_battle.Ask(_ada, "tribe/get-warehouse"));
        var place = PlayerBases.FindPlace(_battle.Field)!.Value;
        var group = _battle.Put(_ada, place);
        Assert.Null(_battle.Do(_ada, new BuildCommandWrapper { Command = new() { BuildType = TribeStructureType.StructureWarehouse, Position = place } }));
        Assert.Equal((1, "001"), ((int)_battle.Ask(_ada, "tribe/get-warehouse")["fieldIndex"]!,
            (string?)_battle.Ask(_ada, "tribe/get-warehouse")["serverName"]));

        Assert.Null(_battle.Ask(_ada, "tribe/sync-userfield")["FallenCharacters"]);
        Deaths.Fall(_battle.Field, group, group);
        _battle.Settle();
        var reply = _battle.Ask(_ada, "tribe/sync-userfield");
        Assert.Single(reply["FallenCharacters"]!);
        Assert.Empty(reply["UserField"]!["UnitGroupIds"]!);
        // Another window learns where they rest.
        reply = _battle.Ask(_ada, "tribe/sync-userfield");
        Assert.Null(reply["FallenCharacters"]);
        Assert.Single(reply["DeadUnitDatas"]!);
        // Somebody whom the game has not asked for has changed meanwhile.
        _ada.Accept(_ada.Write());
        _ada.Player.GetUnit(2)!.Name = "Rex";
        var changed = _battle.Ask(_ada, "tribe/sync-field-characters", new { ids = new[] { 1, 99 } })["ChangedCharacters"]!;
        Assert.Equal([1, 2], changed.Select(unit => (int)unit["Id"]!));
    }

    [Fact]
    public void The_warehouses_of_neighbours_are_worth_a_raid_from_the_first_day()
    {
        using var battle = new Battlefield();
        var ada = battle.AddPlayer("ada");
        var tribe = battle.AddTribe("ferns", ada);
        var house = battle.Field.Warehouses.Values.First();
        Ruins.Fall(battle.Field, house, by: battle.Put(ada, house.Place));
        battle.Settle();
        Assert.NotEmpty(tribe.Reports.Single(report => report.InboxType == FieldInboxType.Tribe_Looting_Reward).Rewards!);
    }

    /// <summary>Neighbours in a player's tribe build their bases near its warehouse and gather.</summary>
    [Fact]
    public void Mates_whom_the_server_plays_move_in()
    {
        using var battle = new Battlefield();
        var ada = battle.AddPlayer("ada");
        var tribe = battle.AddTribe("ferns", ada);
        var place = PlayerBases.FindPlace(battle.Field)!.Value;
        battle.Put(ada, place);
        Assert.Null(battle.Do(ada, new BuildCommandWrapper { Command = new() { BuildType = TribeStructureType.StructureWarehouse, Position = place } }));
        battle.TakeIn(tribe, count: 7);
        battle.Pass(TimeSpan.FromHours(1));
        var bases = battle.Field.Bases.Values.Where(home => home.Tribe == "ferns" && home.Owner != "ada").ToList();
        Assert.Equal(5, bases.Count);
        Assert.All(bases, home => Assert.InRange(home.Place.DistanceTo(place), 1, 10));
        Assert.Contains(battle.Field.Things, thing => thing.Kind is UnitGroupComponentData && thing.Tribe == "ferns" && thing.Owner != "ada");
    }

    /// <summary>What nobody has collected comes another way when its report goes.</summary>
    [Theory]
    [InlineData(1, 150, 0)]   // news makes room for goods
    [InlineData(250, 0, 0)]   // goods make room for goods
    [InlineData(20, 20, 8)]   // and a week is over at some time
    public void Goods_outlive_their_reports(int goods, int news, int days)
    {
        var before = _ada.Player.GetItem(Define.ItemType.Wood);
        for (var i = 0; i < goods; i++) Report(FieldInboxType.Personal_Gathering_Reward, 3);
        for (var i = 0; i < goods; i++) Report(FieldInboxType.Tribe_Looting_Reward, 3);
        for (var i = 0; i < news; i++) Report(FieldInboxType.Personal_Group_Kill, 0);
        _battle.Pass(TimeSpan.FromDays(days));
        var shown = _battle.Ask(_ada, "user/field-inbox")["FieldInboxMessages"]!.Count();
        Assert.InRange(shown, 0, 200);
        _battle.Ask(_ada, "user/field-inbox-claim-all", new { filter = _gathering });
        _battle.Ask(_ada, "tribe/tribe-inbox-claim-all");
        _battle.Ask(_ada, "user/mailbox-claim-all");
        Assert.Equal((before + 3 * goods, 100_000 + 3 * goods), (_ada.Player.GetItem(Define.ItemType.Wood), _ferns.Data.Inventory[TribeItemType.Wood]));
    }

    /// <summary>Also when the player looks at no reports. Those of the tribe stay on the game's list.</summary>
    [Fact]
    public void Old_goods_come_by_mail_with_whatever_is_asked()
    {
        Report(FieldInboxType.Personal_Gathering_Reward, 5);
        _battle.Pass(TimeSpan.FromDays(8));
        _ada.Accept(_ada.Write());
        Leftovers.Send(_ada, Battlefield.Now);
        var reply = _battle.Ask(_ada, "tribe/sync-field-characters", new { ids = Array.Empty<int>() });
        Assert.Equal(5, (int)Assert.Single(reply["OtherRewardDatas"]!)["RewardValue"]!);
        Assert.Null(reply["FieldInboxMessages"]);
    }

    [Fact]
    public void A_tap_on_goods_that_have_just_gone_by_mail_harms_nobody()
    {
        var id = Report(FieldInboxType.Personal_Gathering_Reward, 5);
        _battle.Ask(_ada, "user/field-inbox-delete", new { id });
        _battle.Ask(_ada, "user/field-inbox-claim", new { id });
        Assert.Equal(5, Assert.Single(_ada.Player.OtherRewardDatas).RewardValue);
    }
}
