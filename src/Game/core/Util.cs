using System.Buffers.Binary;
using System.Globalization;
using System.IO.Compression;
using System.Text;

namespace Game;

/// <summary>Small helpers that every feature calls.</summary>
public static partial class Util
{
    const string CodeLetters = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ";

    static readonly Dictionary<float, Wait> waitDic = [], realWaitDic = [];

    public static Wait GetWait(float waitSec) => Kept(waitDic, waitSec, s => Wait.Seconds(s));

    public static Wait GetRealWait(float waitSec) => Kept(realWaitDic, waitSec, s => Wait.RealSeconds(s));

    public static void RemoveWait(float waitSec) => waitDic.Remove(waitSec);

    static Wait Kept(Dictionary<float, Wait> kept, float seconds, Func<float, Wait> make) =>
        kept.TryGetValue(seconds, out var wait) ? wait : kept[seconds] = make(seconds);

    // --- Values and collections

    /// <summary>The nearest element when the index lies outside.</summary>
    public static T SafeGet<T>(IReadOnlyList<T> array, int index) => array[Math.Clamp(index, 0, array.Count - 1)];

    public static T DeepCopy<T>(T obj) => Json.Read<T>(Newtonsoft.Json.JsonConvert.SerializeObject(obj))!;

    public static T StringToEnum<T>(string name) where T : struct, Enum => Enum.Parse<T>(name);

    public static T? DeserializeObject<T>(string text) => Json.Read<T>(text);

    public static IList<T> Swap<T>(IList<T> list, int i, int j)
    {
        (list[i], list[j]) = (list[j], list[i]);
        return list;
    }

    /// <summary>Copies in which eggs of one type are one entry. Other items stay as they are.</summary>
    public static List<Item> MergeItems(IEnumerable<Item> items)
    {
        var merged = new List<Item>();
        foreach (var item in items)
        {
            var same = item is EggItem egg ? merged.OfType<EggItem>().FirstOrDefault(m => m.EggType == egg.EggType) : null;
            if (same != null) same.Amount += item.Amount;
            else merged.Add(item.DeepCopy());
        }
        return merged;
    }

    // --- Chance

    public static string GenerateRandomString(int length) => string.Create(length, 0, (text, _) =>
    {
        for (var i = 0; i < text.Length; i++) text[i] = CodeLetters[Device.Random.Next(CodeLetters.Length)];
    });

    public static float RandomBetween(float from, float to) => from + (to - from) * Device.Random.NextSingle();

    /// <summary>As many rounds as there are elements; each moves the first one somewhere and any one to the end.</summary>
    public static List<T> Shuffle<T>(List<T> list)
    {
        var n = list.Count;
        for (var round = 0; round < n; round++)
        {
            var to = Device.Random.Next(n);
            list.Insert(to, list[0]);
            list.RemoveAt(0);
            var from = Device.Random.Next(n);
            list.Add(list[from]);
            list.RemoveAt(from);
        }
        return list;
    }

    public static T RandomType<T>() where T : struct, Enum
    {
        var values = Enum.GetValues<T>();
        return values[Device.Random.Next(values.Length)];
    }

    /// <summary>A number below <paramref name="maxNum"/> that is not among <paramref name="nums"/>.</summary>
    public static int GetRandomNumber(IEnumerable<int> nums, int maxNum)
    {
        var excluded = nums.ToHashSet();
        var left = Enumerable.Range(0, maxNum).Where(n => !excluded.Contains(n)).ToList();
        return left[Device.Random.Next(left.Count)];
    }

    /// <summary>Near the middle more often than far from it; the more so, the greater the variance.</summary>
    public static int DistributionRandom(int middleValue, float range, float variance)
    {
        var sharpness = variance < 2 ? 10 : (int)Math.Pow(10, variance);
        while (true)
        {
            var u = Device.Random.NextDouble();
            if (u is 0) continue;
            var result = (int)(Math.Log(u / (1 - u), sharpness) * range + middleValue);
            if (Math.Abs(result - middleValue) <= range) return result;
        }
    }

    // --- Time and text

    public static DateTimeOffset ZeroTime(DateTimeOffset time) => TimeManager.Midnight(time);

    /// <summary>Takes away the jitter of a second around a whole minute.</summary>
    public static DateTimeOffset SimpleTime(DateTimeOffset time)
    {
        if (time.Second == 59) time = time.AddSeconds(1);
        return time.Second == 1 ? time.AddSeconds(-1) : time;
    }

    /// <summary>When the rankings were made that are there at this time. Fractions of a second stay.</summary>
    public static DateTimeOffset FetchTime(DateTimeOffset time) => time.AddMinutes(-(time.Minute % RankingInfo.PeriodMinutes)).AddSeconds(-time.Second);

    /// <summary>What was fetched is right until rankings are made anew.</summary>
    public static bool IsFresh(DateTimeOffset fetchTime) => TimeManager.CurrentTime - fetchTime < TimeSpan.FromMinutes(RankingInfo.PeriodMinutes);

    /// <summary>
    /// "01:03:15:09", and "03:15:09" on the last day: for the seconds that creatures, eggs and groups still need.
    /// <see cref="TextUtils"/> has the other ways to write what is left.
    /// </summary>
    public static string ToTimerTextFormat(long seconds)
    {
        var span = TimeSpan.FromSeconds(seconds);
        return span.Days > 0 ? $"{span.Days:D2}:{TextUtils.Clock(span)}" : TextUtils.Clock(span);
    }

    /// <summary>The two or three largest units, one to a line.</summary>
    public static string ToTimerTextFormat_SlotType(long time)
    {
        var span = TimeSpan.FromSeconds(time);
        return time switch
        {
            < 60 => $"{span.Seconds:D2}s",
            < 3600 => $"{span.Minutes:D2}m\n{span.Seconds:D2}s",
            < 86400 => $"{span.Hours:D2}h\n{span.Minutes:D2}m",
            _ => $"{span.Days:D2}d\n{span.Hours:D2}h\n{span.Minutes:D2}m",
        };
    }

    public static string ToSizeString(long size) => size switch
    {
        >= 1048576 => $"{size / 1048576f:F1} MB",
        >= 1024 => $"{size / 1024f:F1} KB",
        _ => $"{size} byte",
    };

    /// <summary>Year and week by which the seasonal shop is keyed.</summary>
    public static string GetISODate_UTC()
    {
        var today = TimeManager.CurrentTime.UtcDateTime;
        return $"{ISOWeek.GetYear(today)}{ISOWeek.GetWeekOfYear(today):D2}";
    }

    public static DateTimeOffset GetNextMondayUTC() => TimeManager.NextMonday(TimeManager.CurrentTime);

    public static string GzipParse(byte[] bytes)
    {
        using var text = new MemoryStream();
        using (var zip = new GZipStream(new MemoryStream(bytes), CompressionMode.Decompress)) zip.CopyTo(text);
        // What broke off is unpacked as far as it goes. Whole, it ends with its length.
        if (BinaryPrimitives.ReadUInt32LittleEndian(bytes.AsSpan(^4..)) != (uint)text.Length) throw new InvalidDataException("The zipped text is not complete");
        return Encoding.UTF8.GetString(text.GetBuffer(), 0, (int)text.Length);
    }

    /// <summary>White when the text is no colour.</summary>
    public static Color HtmlToColor(string code)
    {
        if (Color.TryParse(code.StartsWith('#') ? code : "", out var color)) return color;
        var named = System.Drawing.Color.FromName(code);
        return named.IsKnownColor ? named : Color.White;
    }

    // --- Creatures of the tribe, in order

    public static int TribeUnitCompare_HP(UnitInfo a, UnitInfo b, bool isAscending) => Compare(a, b, u => u.Status.Hp, isAscending);

    public static int TribeUnitCompare_Damage(UnitInfo a, UnitInfo b, bool isAscending) => Compare(a, b, u => u.Status.Damage, isAscending);

    public static int TribeUnitCompare_Speed(UnitInfo a, UnitInfo b, bool isAscending) => Compare(a, b, u => u.Status.Speed, isAscending);

    public static int TribeUnitCompare_Level(UnitInfo a, UnitInfo b, bool isAscending) => Compare(a, b, u => u.Status.Level, isAscending);

    static int Compare(UnitInfo a, UnitInfo b, Func<UnitInfo, long> value, bool ascending)
    {
        var order = value(a).CompareTo(value(b));
        return order == 0 ? string.Compare(a.Name, b.Name, StringComparison.CurrentCulture) : ascending ? order : -order;
    }

    /// <summary>One of each class of this kind. So an area adds its own without being named anywhere.</summary>
    public static T[] AllOf<T>() where T : class =>
    [
        .. from type in typeof(Util).Assembly.GetTypes()
           where type.IsSubclassOf(typeof(T)) && !type.IsAbstract
           select (T)Activator.CreateInstance(type, nonPublic: true)!,
    ];
}
