using MessagePack;
using Zorvik.Tribe.Battle.Shared.Models;
using Zorvik.Tribe.Battle.Shared.Models.Unions;
using Zorvik.Tribe.Battle.Shared.Models.V2;

namespace Zorvik.Tribe.Battle;

/// <summary>The value inside a hub message: compressed from 64 bytes on.</summary>
public static class HubBody
{
    /// <summary>No honest text shrinks more than this.</summary>
    const int MostShrinking = 255;

    const sbyte BlockLengths = 98, SingleBlock = 99;

    public static byte[] Write<T>(T value) => MessagePackSerializer.Serialize(value, TribeBattleHubResolver.Options);

    public static T Read<T>(ReadOnlyMemory<byte> bytes)
    {
        // A message of nine bytes could ask for a gigabyte, since the library believes the lengths of compressed blocks.
        if (Announced(bytes) > (long)MostShrinking * bytes.Length) throw new MessagePackSerializationException("The announced length is beyond belief.");
        return MessagePackSerializer.Deserialize<T>(bytes, TribeBattleHubResolver.Options);
    }

    /// <summary>Each kind of record takes a while when it is read for the first time. This gets it over with, on any thread.</summary>
    public static void Prepare()
    {
        Read<FieldDetails>(Write(new FieldDetails
        {
            Tiles = [new()], Entities = [new()], Components = [.. OfEachKind<ComponentData>()], Players = new() { [""] = new() },
            Tribes = new() { [""] = new() },
        }));
        Read<BroadcastedMessageUnion?[]>(Write(OfEachKind<BroadcastedMessageUnion>()));
    }

    static T[] OfEachKind<T>() =>
        [.. typeof(T).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(T)) && !type.IsAbstract).Select(type => (T)Activator.CreateInstance(type)!)];

    static long Announced(ReadOnlyMemory<byte> bytes)
    {
        var reader = new MessagePackReader(bytes);
        if (reader.End) return 0;
        if (reader.NextMessagePackType == MessagePackType.Array && (reader.ReadArrayHeader() == 0 || reader.End)) return 0;
        if (reader.NextMessagePackType != MessagePackType.Extension) return 0;
        var extension = reader.ReadExtensionFormat();
        if (extension.TypeCode is not (BlockLengths or SingleBlock)) return 0;

        long sum = 0;
        var lengths = new MessagePackReader(extension.Data);
        while (!lengths.End)
        {
            sum += Math.Max(0L, lengths.ReadInt32());
            if (extension.TypeCode == SingleBlock) break;
        }
        return sum;
    }
}
