using System.Collections;
using System.Reflection;
using MessagePack;

namespace BattleProtocol.Tests;

/// <summary>Every type that crosses the hub, filled and empty, also when the bytes on the way are damaged.</summary>
public class RoundTripTests
{
    static readonly Type[] Records =
    [
        .. typeof(GeneratedResolver).Assembly.GetTypes()
            .Where(type => type is { IsClass: true, IsAbstract: false } && GeneratedResolverGetFormatterHelper.GetFormatter(type) is not null),
    ];

    /// <summary>Each new record counts in both.</summary>
    [Fact]
    public void The_table_names_every_type_once() => Assert.Equal((212, 161), (GeneratedResolverGetFormatterHelper.Count, Records.Length));

    [Fact]
    public void Filled_and_empty_records_come_back_as_they_were()
    {
        foreach (var type in Records)
        {
            foreach (var record in new[] { Activator.CreateInstance(type)!, Fill(type, 0)! })
            {
                var bytes = Write(record);
                var copy = MessagePackSerializer.Deserialize(type, bytes, TribeBattleHubResolver.Options);
                Assert.Equal(bytes, Write(copy!));
            }
        }
    }

    [Fact]
    public void Damaged_messages_are_read_or_refused_without_taking_the_memory()
    {
        var random = new Random(7);
        foreach (var type in Records)
        {
            var bytes = Write(Fill(type, 0)!);
            for (var i = 0; i < 60; i++)
            {
                var damaged = bytes[..random.Next(1, bytes.Length + 1)];
                damaged[random.Next(damaged.Length)] = (byte)random.Next(256);
                try
                {
                    typeof(HubBody).GetMethod(nameof(HubBody.Read))!.MakeGenericMethod(type).Invoke(null, [(ReadOnlyMemory<byte>)damaged]);
                }
                catch (TargetInvocationException error) when (error.InnerException is MessagePackSerializationException or EndOfStreamException)
                {
                    // Refused, as it should be.
                }
            }
        }
    }

    [Theory]
    [InlineData("92 C7 05 62 CE40000000 C6 00000001 00")]
    [InlineData("C7 06 63 D240000000 00")]
    public void A_few_bytes_do_not_ask_for_a_gigabyte(string hex)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        Assert.Throws<MessagePackSerializationException>(() => HubBody.Read<FieldDetails>(Convert.FromHexString(hex.Replace(" ", ""))));
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1_000_000);
    }

    static byte[] Write(object record) => MessagePackSerializer.Serialize(record.GetType(), record, TribeBattleHubResolver.Options);

    /// <summary>Some value of each type, other than the one that a new record has.</summary>
    static object? Fill(Type type, int depth)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string)) return $"text {depth}";
        if (type == typeof(bool)) return true;
        if (type.IsEnum) return Enum.GetValues(type).Cast<object>().Last();
        if (type == typeof(TilePosition)) return new TilePosition(12, -3);
        if (type == typeof(DateTimeOffset)) return new DateTimeOffset(2026, 1, 2, 3, 4, 5, TimeSpan.FromMinutes(-90));
        if (type == typeof(DateTime)) return new DateTime(2026, 1, 2, 3, 4, 5, DateTimeKind.Utc);
        if (type == typeof(TimeSpan)) return TimeSpan.FromSeconds(77);
        if (type.IsPrimitive) return Convert.ChangeType(201, type);
        if (type.IsArray)
        {
            var array = Array.CreateInstance(type.GetElementType()!, 2);
            for (var i = 0; i < 2; i++) array.SetValue(Fill(type.GetElementType()!, depth + 1), i);
            return array;
        }
        if (typeof(IDictionary).IsAssignableFrom(type))
        {
            var map = (IDictionary)Activator.CreateInstance(type)!;
            map.Add(Fill(type.GenericTypeArguments[0], depth + 1)!, Fill(type.GenericTypeArguments[1], depth + 1));
            return map;
        }
        if (typeof(IList).IsAssignableFrom(type))
        {
            var list = (IList)Activator.CreateInstance(type)!;
            list.Add(Fill(type.GenericTypeArguments[0], depth + 1));
            return list;
        }
        if (type.IsAbstract) return Fill(Records.First(record => record.IsSubclassOf(type)), depth + 1);

        var filled = Activator.CreateInstance(type)!;
        foreach (var member in type.GetProperties().Where(member => member.GetCustomAttribute<KeyAttribute>() is not null && member.SetMethod is not null))
            member.SetValue(filled, Fill(member.PropertyType, depth + 1));
        return filled;
    }
}
