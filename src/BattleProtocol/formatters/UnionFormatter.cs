using MessagePack;
using MessagePack.Formatters;

namespace Zorvik.Tribe.Battle;

/// <summary>One of several kinds: its key and its record. A kind's place in the list is its key; some families write it in five bytes.</summary>
public class UnionFormatter<T>(bool wideKeys, params Type[] kinds) : IMessagePackFormatter<T?> where T : class
{
    readonly Form[] _bodies = [.. kinds.Select(Form.Of)];
    readonly Dictionary<Type, int> _keys = kinds.Index().ToDictionary(kind => kind.Item, kind => kind.Index);

    public void Serialize(ref MessagePackWriter writer, T? value, MessagePackSerializerOptions options)
    {
        if (value is null || !_keys.TryGetValue(value.GetType(), out var key))
        {
            writer.WriteNil();
            return;
        }
        writer.WriteArrayHeader(2);
        if (wideKeys) writer.WriteInt32(key);
        else writer.Write(key);
        _bodies[key].Write(ref writer, value, options);
    }

    public T? Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        if (reader.TryReadNil()) return null;
        if (reader.ReadArrayHeader() != 2) throw new InvalidOperationException($"Invalid Union data was detected. Type:global::{typeof(T).FullName}");
        options.Security.DepthStep(ref reader);
        var key = reader.ReadInt32();
        object? body = null;
        if (key >= 0 && key < _bodies.Length) body = _bodies[key].Read(ref reader, options);
        else reader.Skip();
        reader.Depth--;
        return (T?)body;
    }
}
