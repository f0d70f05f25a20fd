using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Server;

/// <summary>
/// A clock may have been ahead for a while, by a wrong year or on purpose, and what was written then waits for a day that is far
/// away. When the clock has been put right, such times are brought back, but for those that are <see cref="GrantedAttribute"/>.
/// </summary>
public static class Times
{
    static readonly ConcurrentDictionary<Type, PropertyInfo[]> _members = [];

    /// <summary>What lies ahead, as if it had been written by the clock that is right.</summary>
    /// <param name="before">What the clock said when the record was last in use.</param>
    public static void BringBack(object record, DateTimeOffset before, DateTimeOffset now) => Change(record, time => time > now ? time - (before - now) : time);

    /// <summary>As if all that the record tells of had happened so much later, but for what never happened or never will.</summary>
    public static void Move(object record, TimeSpan by) => Change(record, time => time.Year is > 1970 and < 9000 ? time + by : time);

    static void Change(object? record, Func<DateTimeOffset, DateTimeOffset> change)
    {
        switch (record)
        {
            case null or string:
                return;
            case IDictionary entries:
                foreach (var key in entries.Keys.Cast<object>().ToList())
                    if (entries[key] is DateTimeOffset time) entries[key] = change(time);
                    else Change(entries[key], change);
                return;
            case List<DateTimeOffset> times:
                for (var i = 0; i < times.Count; i++) times[i] = change(times[i]);
                return;
            case IEnumerable list:
                foreach (var item in list) Change(item, change);
                return;
        }
        foreach (var member in _members.GetOrAdd(record.GetType(), FindMembers))
            if (member.GetValue(record) is DateTimeOffset time) member.SetValue(record, change(time));
            else if (member.GetValue(record) is DateTime utc) member.SetValue(record, change(utc).UtcDateTime);
            else Change(member.GetValue(record), change);
    }

    /// <summary>Only those of our own records, without what they work out themselves.</summary>
    static PropertyInfo[] FindMembers(Type type) => type.Assembly.FullName!.StartsWith("System", StringComparison.Ordinal) ? [] :
    [
        .. type.GetProperties(BindingFlags.Instance | BindingFlags.Public)
            .Where(member => member is { CanRead: true, CanWrite: true } && !member.IsDefined(typeof(GrantedAttribute)))
            .Where(member => member.GetIndexParameters().Length == 0 && member.PropertyType is { IsPrimitive: false, IsEnum: false }),
    ];
}
