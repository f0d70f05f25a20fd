using System.Buffers;
using MessagePack;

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
