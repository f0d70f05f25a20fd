using MessagePack;

namespace BattleProtocol.Tests;

/// <summary>The bytes that both sides have agreed on, written out by hand.</summary>
public class BytesTests
{
    const string None = "D2 80000000", Nowhere = "C7 0C FF 00000000 FFFFFFF1886E0900 00", ZeroStat = "92 CA 00000000 CA 00000000";

    static readonly DateTimeOffset Morning = new(2024, 1, 1, 9, 0, 0, TimeSpan.FromHours(9));

    static readonly MessagePackSerializerOptions Plain = TribeBattleHubResolver.Options.WithCompression(MessagePackCompression.None);

    static byte[] Bytes(string hex) => Convert.FromHexString(hex.Replace(" ", ""));

    static string Hex<T>(T value) => Convert.ToHexString(MessagePackSerializer.Serialize(value, Plain));

    static T Read<T>(string hex) => MessagePackSerializer.Deserialize<T>(Bytes(hex), Plain);

    public static TheoryData<object, string> Written => new()
    {
        { new TilePosition(3, -1), "92 D2 00000003 D2 FFFFFFFF" },
        { Morning, "92 D6FF 65927F10 CD021C" },
        { Morning.AddSeconds(0.5), "92 D7FF 7735940065927F10 CD021C" },
        { default(DateTimeOffset), "92" + Nowhere },
        { TribeStructureType.None, "FF" },
        { TribeItemType.BaseMoveTicket, "CD0BB8" },
        { (TileFlag)7, "07" },
        { new EntityData { EntityId = 5, UserId = "u1", Position = new(3, 5) }, "94 05 A27531 C0 92 D200000003 D200000005" },
        { new WallComponentData { EntityId = 5 }, "91 05" },
        { new CatapultComponentData { EntityId = 7, Ammo = new() { [TribeAmmoType.AmmoStone] = 3 } }, "92 07 81 CD012D 03" },
        { new WarehouseComponentData(), $"94 {None} C0 C0 C0" },
        { new ScarecrowComponentData(), $"99 {None} C0 C0 92 {Nowhere} 01 CA00000000 CA00000000 CA00000000 C2" },
        { new ScarecrowUserResult(), "96 C0 C0 C0 00 CA00000000 00" },
        { new ResearchData(), "93 00 FF 00" },
        { new ResearchData { Type = ResearchType.WallUpgrade, Level = 2, Duration = TimeSpan.FromSeconds(1) }, "93 01 02 CE00989680" },
        { new StatusComponentData(), $"96 {None} 9C {string.Concat(Enumerable.Repeat(ZeroStat, 12))} 90 90 CA00000000 90" },
        { new BuildCommand { Position = new(1, 2), BuildType = TribeStructureType.StructureWall }, "93 C0 92 D200000001 D200000002 66" },
        { new ChatCommand { UserId = "u" }, "94 A175 C0 C0 C0" },
        { new BurstCallCommand(), "90" },
        { new PercentageValue(1.5f, 0), "92 CA3FC00000 CA00000000" },
    };

    [Theory]
    [MemberData(nameof(Written))]
    public void Records_keep_their_bytes(object value, string hex)
    {
        var text = Convert.ToHexString(MessagePackSerializer.Serialize(value.GetType(), value, Plain));
        Assert.Equal(hex.Replace(" ", ""), text);
    }

    [Fact]
    public void Some_families_write_their_keys_in_five_bytes()
    {
        var now = Hex(Morning);
        Assert.Equal("92 D200000006 91 05".Replace(" ", ""), Hex<ComponentData>(new WallComponentData { EntityId = 5 }));
        Assert.Equal($"92D200000006 95 {now} 00 C0 C0 07".Replace(" ", ""),
            Hex<CommandUnion>(new StopMovementCommandWrapper { Timestamp = Morning, EntityId = 7 }));
        Assert.Equal("92D200000000 93 A175 01 02".Replace(" ", ""), Hex<EventUserUnion>(new EventUserPoint { UserId = "u", EventId = 1, Point = 2 }));
        Assert.Equal("92 02 91 0C".Replace(" ", ""), Hex<DataRequestUnion>(new ScarecrowResultRequest { ScarecrowEntityId = 12 }));
        Assert.Equal("92 01 90".Replace(" ", ""), Hex<DataRequestUnion>(new TribePropertiesRequest()));
        Assert.Equal("92 01 91 C0".Replace(" ", ""), Hex<DataResponseUnion>(new TribePropertiesResponse()));
    }

    [Fact]
    public void A_broadcast_has_1025_places()
    {
        var tile = new TileUpdateMessage { Timestamp = Morning, Id = 5, Position = new(3, 7), TribeId = "t" };
        var nils = string.Concat(Enumerable.Repeat("C0", 1020));
        Assert.Equal($"9210 DC0401 {Hex(Morning)} 05 92D200000003D200000007 C0 {nils} A174".Replace(" ", ""), Hex<BroadcastedMessageUnion>(tile));
    }

    [Theory]
    [InlineData("90", null, 0, null)]
    [InlineData("93 92D6FF65927F10CD021C 05 09", null, 9, null)]
    public void A_short_broadcast_keeps_what_a_new_one_has(string hex, string? tribe, int entity, string? _)
    {
        var message = Read<RemoveEntityMessage>(hex);
        Assert.Equal((tribe, entity), (message.TribeId, message.EntityId));
    }

    [Fact]
    public void What_stands_in_unused_places_is_passed_over()
    {
        var bytes = Bytes(Hex(new PingMessage { Id = 9, PingType = PingType.Move, TribeId = "t" }));
        bytes[^502] = 0x05;
        var message = MessagePackSerializer.Deserialize<PingMessage>(bytes, Plain);
        Assert.Equal((9ul, PingType.Move, "t"), (message.Id, message.PingType, message.TribeId));
    }

    [Fact]
    public void Short_long_and_odd_records_are_read_as_far_as_they_go()
    {
        Assert.Equal((int.MinValue, 0), (Read<WallComponentData>("90").EntityId, Read<CatapultComponentData>("91 07").Ammo!.Count));
        Assert.Null(Read<CatapultComponentData>("92 07 C0").Ammo);
        Assert.Equal(7, Read<CatapultComponentData>("93 07 80 93 01 02 03").EntityId);
        Assert.Equal((1, default), (Read<ScarecrowComponentData>("92 01 C0").Level, Read<ScarecrowComponentData>("92 01 C0").CooldownEndTime));
        Assert.Equal(4, Read<ScarecrowComponentData>("95 01 C0 93010203 92D6FF0000000000 04").Level);
        Assert.Equal(new TilePosition(3, 0), Read<TilePosition>("91 03"));
        Assert.NotNull(Read<TribePropertiesRequest>("93 01 02 03"));
        Assert.Equal(999, (int)Read<StructureComponentData>("93 01 00 CD03E7").StructureType);
        Assert.Null(Read<TribeInfo>("93 C0 C0 C0").TribeId);
        var list = Read<List<ComponentData?>>("93 92 7F 91 05 92 06 91 05 C0");
        Assert.Equal([null, 5, null], list.Select(component => component?.EntityId));
    }

    [Theory]
    [InlineData("91 01")]
    [InlineData("93 01 90 00")]
    public void A_union_is_a_pair_or_an_error(string hex)
    {
        var error = Assert.ThrowsAny<Exception>(() => Read<CommandUnion>(hex));
        while (error.InnerException is { } inner) error = inner;
        Assert.Equal("Invalid Union data was detected. Type:global::Zorvik.Tribe.Battle.Shared.Models.Unions.CommandUnion", error.Message);
    }

    [Fact]
    public void A_research_lab_is_no_member_of_the_union() => Assert.Equal("91C0", Hex<List<ComponentData>>([new ResearchLabComponentData()]));

    [Fact]
    public void The_end_of_a_research_follows_from_its_length()
    {
        var progress = new ResearchProgress { StartTime = Morning, ResearchData = new() { Duration = TimeSpan.FromMinutes(90) } };
        var copy = MessagePackSerializer.Deserialize<ResearchProgress>(MessagePackSerializer.Serialize(progress, Plain), Plain);
        Assert.Equal((Morning.AddMinutes(90), Morning.Offset), (copy.EndTime, copy.EndTime.Offset));
    }
}
