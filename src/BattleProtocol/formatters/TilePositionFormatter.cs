using MessagePack;
using MessagePack.Formatters;
using Zorvik.Tribe.Battle.Shared.Models;

namespace Zorvik.Tribe.Battle;

/// <summary>A tile: column and row, always in five bytes each.</summary>
public sealed class TilePositionFormatter : IMessagePackFormatter<TilePosition>
{
    public void Serialize(ref MessagePackWriter writer, TilePosition value, MessagePackSerializerOptions options)
    {
        writer.WriteArrayHeader(2);
        writer.WriteInt32(value.X);
        writer.WriteInt32(value.Y);
    }

    public TilePosition Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        if (reader.IsNil) throw new InvalidOperationException("typecode is null, struct not supported");
        var count = reader.ReadArrayHeader();
        var x = count > 0 ? reader.ReadInt32() : 0;
        var y = count > 1 ? reader.ReadInt32() : 0;
        for (var i = 2; i < count; i++) reader.Skip();
        return new(x, y);
    }
}
