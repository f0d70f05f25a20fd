using MessagePack;
using MessagePack.Formatters;
using MessagePack.Resolvers;

namespace Zorvik.Tribe.Battle;

/// <summary>A record: an array with each member at the place of its key.</summary>
public class RecordFormatter<T> : IMessagePackFormatter<T?> where T : class
{
    static readonly IMessagePackFormatter<T?> Inner = DynamicObjectResolver.Instance.GetFormatterWithVerify<T?>();

    public void Serialize(ref MessagePackWriter writer, T? value, MessagePackSerializerOptions options) => Inner.Serialize(ref writer, value, options);

    public T? Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options) => Inner.Deserialize(ref reader, options);
}

/// <summary>A record without members: an empty array. Whatever else arrives in its place is passed over.</summary>
public class EmptyRecordFormatter<T> : IMessagePackFormatter<T?> where T : class, new()
{
    public void Serialize(ref MessagePackWriter writer, T? value, MessagePackSerializerOptions options)
    {
        if (value is null) writer.WriteNil();
        else writer.WriteArrayHeader(0);
    }

    public T? Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        if (reader.TryReadNil()) return null;
        reader.Skip();
        return new();
    }
}

/// <summary>An enumeration: its number, whether or not it has a name.</summary>
public class EnumFormatter<T> : IMessagePackFormatter<T> where T : struct, Enum
{
    public void Serialize(ref MessagePackWriter writer, T value, MessagePackSerializerOptions options) =>
        writer.Write(System.Runtime.CompilerServices.Unsafe.As<T, int>(ref value));

    public T Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        var number = reader.ReadInt32();
        return System.Runtime.CompilerServices.Unsafe.As<int, T>(ref number);
    }
}
