using System.Buffers;
using MessagePack;
using MessagePack.Formatters;

namespace Server;

/// <summary>
/// What the players on a field are told, in order. Each message is written at once, since the records in it live on and
/// change. The last thousands are kept for those who missed some.
/// </summary>
public sealed class Broadcasts
{
    const int Most = 12_000;

    readonly Queue<WrittenMessage> _kept = [];
    readonly List<List<WrittenMessage>> _new = [[]];

    /// <summary>The number of the newest message.</summary>
    public ulong Last { get; private set; }

    /// <summary>Without players on the field nothing needs to be written.</summary>
    public bool IsHeard
    {
        get;
        set
        {
            field = value;
            if (value) return;
            _kept.Clear();
            Clear();
        }
    }

    public void Say(BroadcastedMessageUnion message, string? tribe, DateTimeOffset now)
    {
        Last++;
        if (!IsHeard) return;
        (message.Id, message.TribeId, message.Timestamp) = (Last, tribe, now);
        var written = new WrittenMessage(Last, message);
        _new[^1].Add(written);
        _kept.Enqueue(written);
        if (_kept.Count > Most) _kept.Dequeue();
    }

    /// <summary>What follows comes in a bundle of its own: the game shows some things only at the end of one.</summary>
    public void Part()
    {
        if (_new[^1].Count > 0) _new.Add([]);
    }

    /// <summary>All since the last time, in bundles that are ready to send.</summary>
    public List<byte[]> Take()
    {
        List<byte[]> bundles = [.. _new.Where(bundle => bundle.Count > 0).Select(WrittenMessages.Write)];
        Clear();
        return bundles;
    }

    void Clear()
    {
        _new.Clear();
        _new.Add([]);
    }

    /// <summary>All after the one with this number; null when some of them are no longer there.</summary>
    public List<WrittenMessage>? After(ulong id)
    {
        if (id > Last || id < Last - (ulong)_kept.Count) return null;
        return [.. _kept.Skip(_kept.Count - (int)(Last - id))];
    }
}

/// <summary>A message as it travels, but for the thousand empty places in its middle.</summary>
public sealed class WrittenMessage
{
    const int FewestNils = 900;

    static readonly byte[] _nils = [.. Enumerable.Repeat(MessagePackCode.Nil, 1025)];
    static readonly MessagePackSerializerOptions _plain = TribeBattleHubResolver.Options.WithCompression(MessagePackCompression.None);

    readonly byte[] _head, _tail;
    readonly int _gap;

    public ulong Id { get; }

    public WrittenMessage(ulong id, BroadcastedMessageUnion message)
    {
        Id = id;
        var bytes = MessagePackSerializer.Serialize(message, _plain).AsSpan();
        var start = bytes.IndexOf(_nils.AsSpan(0, FewestNils));
        _gap = bytes[start..].IndexOfAnyExcept(MessagePackCode.Nil) is var length and >= 0 ? length : bytes.Length - start;
        (_head, _tail) = (bytes[..start].ToArray(), bytes[(start + _gap)..].ToArray());
    }

    public void Write(ref MessagePackWriter writer)
    {
        writer.WriteRaw(_head);
        writer.WriteRaw(_nils.AsSpan(0, _gap));
        writer.WriteRaw(_tail);
    }
}

/// <summary>Puts written messages together as the list that the game reads.</summary>
public sealed class WrittenMessages : IMessagePackFormatter<IReadOnlyList<WrittenMessage>?>, IFormatterResolver
{
    static readonly WrittenMessages _instance = new();
    static readonly MessagePackSerializerOptions _options = TribeBattleHubResolver.Options.WithResolver(_instance);

    public static byte[] Write(IReadOnlyList<WrittenMessage> messages) => MessagePackSerializer.Serialize(messages, _options);

    public IMessagePackFormatter<T>? GetFormatter<T>() => this as IMessagePackFormatter<T>;

    public void Serialize(ref MessagePackWriter writer, IReadOnlyList<WrittenMessage>? messages, MessagePackSerializerOptions options)
    {
        writer.WriteArrayHeader(messages!.Count);
        foreach (var message in messages) message.Write(ref writer);
    }

    public IReadOnlyList<WrittenMessage>? Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options) => throw new NotSupportedException();
}
