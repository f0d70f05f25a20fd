using System.Collections;
using Newtonsoft.Json;

namespace Game;

/// <summary>Bits as bytes and a length. The lowest bit of the first byte comes first.</summary>
public class BitArrayConverter : JsonConverter<BitArray>
{
    public override void WriteJson(JsonWriter writer, BitArray? value, JsonSerializer serializer) =>
        serializer.Serialize(writer, value is null ? null : new Form { Bytes = value.BitArrayToByteArray(), Length = value.Length });

    public override BitArray? ReadJson(JsonReader reader, Type objectType, BitArray? existingValue, bool hasExistingValue,
        JsonSerializer serializer)
    {
        if (serializer.Deserialize<Form>(reader) is not { } form) return null;
        if (form.Bytes is null) throw new JsonSerializationException("A set of bits came without its bytes.");
        return new BitArray(form.Bytes) { Length = form.Length };
    }

    class Form
    {
        public byte[]? Bytes { get; set; }
        public int Length { get; set; }
    }
}

public static class BitArrayExtensions
{
    /// <summary>One byte at least, also for no bits.</summary>
    public static byte[] BitArrayToByteArray(this BitArray bits)
    {
        var bytes = new byte[(bits.Length - 1) / 8 + 1];
        bits.CopyTo(bytes, 0);
        return bytes;
    }
}
