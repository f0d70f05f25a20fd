/*
 * Writes and reads a broadcast as an array of 1025 places, with nils filling the gap before the
 * last. Reflection over the properties runs once per message type, in the static fields; Serialize
 * and Deserialize then work from Used. With three properties, places 0, 1 and 1024 carry values
 * and 2 to 1023 are nil.
 */
using System.Reflection;
using MessagePack;
using MessagePack.Formatters;
using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Zorvik.Tribe.Battle;

/// <summary>A broadcast: 1025 places, of which three to eight are used, the last by the tribe.</summary>
public class BroadcastFormatter<T> : IMessagePackFormatter<T?> where T : BroadcastedMessageUnion, new()
{
    const int Places = 1025;

    /// <summary>
    /// The public properties of T must all bear an integer key, with TribeId the highest, since
    /// Serialize writes it through the last entry.
    /// </summary>
    static readonly (PropertyInfo Member, Form Form)[] Used =
    [
        .. typeof(T).GetProperties().OrderBy(member => member.GetCustomAttribute<KeyAttribute>()!.IntKey)
            .Select(member => (member, Form.Of(member.PropertyType))),
    ];

    /// <summary>
    /// Must stand after Used: static fields are initialised in textual order, and this one needs
    /// its length.
    /// </summary>
    static readonly byte[] Unused = [.. Enumerable.Repeat(MessagePackCode.Nil, Places - Used.Length)];

    public void Serialize(ref MessagePackWriter writer, T? value, MessagePackSerializerOptions options)
    {
        if (value is null)
        {
            writer.WriteNil();
            return;
        }
        writer.WriteArrayHeader(Places);
        foreach (var (member, form) in Used.AsSpan(..^1)) form.Write(ref writer, member.GetValue(value), options);
        writer.WriteRaw(Unused);
        Used[^1].Form.Write(ref writer, value.TribeId, options);
    }

    public T? Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        if (reader.TryReadNil()) return null;
        options.Security.DepthStep(ref reader);
        var message = new T();
        for (int place = 0, count = reader.ReadArrayHeader(); place < count; place++)
        {
            var used = place == Places - 1 ? Used.Length - 1 : place < Used.Length - 1 ? place : -1;
            if (used >= 0) Used[used].Member.SetValue(message, Used[used].Form.Read(ref reader, options));
            else if (!PassUnused(ref reader, ref place)) reader.Skip();
        }
        reader.Depth--;
        return message;
    }

    /// <summary>Some thousand places hold nothing: they are passed in one step where they lie together.</summary>
    static bool PassUnused(ref MessagePackReader reader, ref int place)
    {
        // A run of nils split across buffer segments fails this test and is passed one nil at a
        // time.
        if (place == Used.Length - 1 && reader.Sequence.Slice(reader.Position).FirstSpan.StartsWith(Unused))
        {
            reader.ReadRaw(Unused.Length);
            // One less than the run, because the loop adds one itself: with three properties, 2 +
            // 1021 gives 1023, and the loop goes on to 1024.
            place += Unused.Length - 1;
            return true;
        }
        return reader.TryReadNil();
    }
}
