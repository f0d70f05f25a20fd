using System.Buffers;
using MessagePack;

namespace Zorvik.Tribe.Battle;

/// <summary>
/// One message on the hub: an array whose last value is the body. Who asks numbers the question, and the answer bears the
/// same number; what bears none needs no answer.
/// </summary>
public readonly record struct HubFrame(int? MessageId, HubMethod Method, ReadOnlyMemory<byte> Body, HubError? Error = null)
{
    public static byte[] Write<T>(int? messageId, HubMethod method, T body) => Wrap(messageId, method, HubBody.Write(body));

    /// <summary>With a body that is written already: it may go to many.</summary>
    public static byte[] Wrap(int? messageId, HubMethod method, ReadOnlySpan<byte> body)
    {
        var buffer = new ArrayBufferWriter<byte>(body.Length + 16);
        var writer = new MessagePackWriter(buffer);
        writer.WriteArrayHeader(messageId is null ? 2 : 3);
        if (messageId is { } id) writer.Write(id);
        writer.Write((int)method);
        writer.WriteRaw(body);
        writer.Flush();
        return buffer.WrittenSpan.ToArray();
    }

    /// <summary>The answer to a question that failed.</summary>
    public static byte[] Write(int messageId, HubError error)
    {
        var buffer = new ArrayBufferWriter<byte>();
        var writer = new MessagePackWriter(buffer);
        writer.WriteArrayHeader(4);
        writer.Write(messageId);
        writer.Write(error.Status);
        writer.Write(error.Detail);
        writer.Write(error.Message);
        writer.Flush();
        return buffer.WrittenSpan.ToArray();
    }

    public static HubFrame Read(ReadOnlyMemory<byte> bytes)
    {
        var reader = new MessagePackReader(bytes);
        var count = reader.ReadArrayHeader();
        if (count == 4) return new(reader.ReadInt32(), default, default, new(reader.ReadInt32(), reader.ReadString() ?? "", reader.ReadString() ?? ""));
        int? messageId = count == 3 ? reader.ReadInt32() : null;
        return new(messageId, (HubMethod)reader.ReadInt32(), bytes[(int)reader.Consumed..]);
    }
}

/// <summary>Why the server could not answer.</summary>
public sealed record HubError(int Status, string Detail, string Message);
