using System.Text.RegularExpressions;

namespace Server;

/// <summary>What a tribe says of itself. Whatever is out of bounds is brought inside.</summary>
public static partial class TribeProfile
{
    [GeneratedRegex(@"^[A-Za-z0-9]+\z")]
    private static partial Regex Tag { get; }

    /// <param name="own">The tribe that wants it. It may write its present one in other letters.</param>
    public static bool IsNameFree(Desk desk, string name, string? own = null) =>
        name.Length is > 0 and <= TribeData.LongestName && name == Writing.Title(name).TrimEnd() && IsAllowed(name)
        && !IsTaken(desk, name, own, data => data.Name);

    public static bool IsTagFree(Desk desk, string tag, string? own = null) =>
        tag.Length is >= TribeData.ShortestTag and <= TribeData.LongestTag && Tag.IsMatch(tag) && IsAllowed(tag) && !IsTaken(desk, tag, own, data => data.Tag);

    static bool IsAllowed(string text) => BannedWords.Allow(text, Names.Banned);

    static bool IsTaken(Desk desk, string text, string? own, Func<TribeData, string> get) =>
        desk.All<Tribe>().Any(tribe => tribe.Data.Id != own && get(tribe.Data).Equals(text, StringComparison.OrdinalIgnoreCase));

    public static void Edit(Call call, Tribe tribe, TribeMemberInfo mine)
    {
        call.Include(nameof(User.Inventory));
        var data = tribe.Data;
        switch (call.Body.Text("type"))
        {
            case "name" when call.Body.Text("edit") is var name && name != data.Name && IsNameFree(call.Desk, name, data.Id)
                && CanPay(call, data.NameChangeCount):
                data.NameChangeCount = Pay(call, data.NameChangeCount);
                data.Name = name;
                break;
            case "tag" when call.Body.Text("edit") is var tag && tag != data.Tag && IsTagFree(call.Desk, tag, data.Id)
                && CanPay(call, data.TagChangeCount):
                data.TagChangeCount = Pay(call, data.TagChangeCount);
                data.Tag = tag;
                break;
            case "name" or "tag": break;
            case "notice" or "applyInfo": SetText(data, call.Body.Text("type"), call.Body.Text("edit")); break;
            case "language": SetLanguage(data, call.Body.Int("edit")); break;
            case "symbol": SetSymbol(data, call.Body.Read<TribeSymbolData>("edit")); break;
            case "recruit": SetRecruitment(data, call.Body.Read<TribeRecruitmentCondition>("edit")); break;
            case var type: throw Refusal.Wrong($"a tribe has no {type}");
        }
    }

    /// <summary>Another leader may have made the last change a moment ago.</summary>
    static bool CanPay(Call call, int changes) =>
        !call.IsTooLate(changes >= TribeData.MostRenamings || call.Player.GetItem(Define.ItemType.GoldTicket) < TribeData.RenamingCost(changes));

    static int Pay(Call call, int changes)
    {
        if (changes > 0) Purse.Take(call, Define.ItemType.GoldTicket, TribeData.RenamingCost(changes));
        call.Desk.Find<TribeLife>("")!.NamesTaken++;
        return changes + 1;
    }

    public static void SetText(TribeData data, string type, string text)
    {
        if (type == "notice") data.Notice = text.Cut(TribeData.LongestNotice);
        else data.ApplyInfo = text.Cut(TribeData.LongestInfo);
    }

    public static void SetLanguage(TribeData data, int language) =>
        data.Language = language >= 0 && language < Define.Languages.Count ? language : Define.AllLanguageIndex;

    public static void SetSymbol(TribeData data, TribeSymbolData wish)
    {
        var colours = Define.TribeSymbolColors.Count;
        static int Within(int value, int count) => Math.Clamp(value, 0, count - 1);
        data.Symbol = new()
        {
            Flag = Within(wish.Flag, TribeSymbolData.Flags), Pattern = Within(wish.Pattern, TribeSymbolData.Patterns),
            Mark = Within(wish.Mark, TribeSymbolData.Marks),
            FlagColor = Within(wish.FlagColor, colours), PatternColor = Within(wish.PatternColor, colours), MarkColor = Within(wish.MarkColor, colours),
        };
    }

    /// <summary>Colours that go together, by their place in the palette: two for flag and pattern, and two of which either suits the mark.</summary>
    static readonly (int[] Cloth, int[] Mark)[] _dresses =
    [
        ([48, 37], [0, 46]), ([41, 31], [0, 46]), ([30, 18], [46, 0]), ([2, 1], [48, 46]), ([17, 5], [0, 46]),
        ([40, 29], [46, 0]), ([46, 24], [2, 48]), ([47, 36], [0, 2]), ([0, 12], [48, 41]), ([0, 7], [41, 30]),
        ([43, 21], [2, 0]), ([7, 8], [30, 0]), ([13, 12], [48, 2]), ([38, 27], [0, 46]), ([1, 0], [2, 48]),
    ];

    public static TribeSymbolData RandomSymbol(Random chance)
    {
        var symbol = new TribeSymbolData
        {
            Flag = chance.Next(TribeSymbolData.Flags), Pattern = chance.Next(TribeSymbolData.Patterns), Mark = chance.Next(TribeSymbolData.Marks),
        };
        var (cloth, mark) = _dresses[chance.Next(_dresses.Length)];
        var flag = chance.Next(2);
        (symbol.FlagColor, symbol.PatternColor, symbol.MarkColor) = (cloth[flag], cloth[1 - flag], mark[chance.Next(2)]);
        return symbol;
    }

    /// <summary>A tribe that takes anybody has no limits.</summary>
    public static void SetRecruitment(TribeData data, TribeRecruitmentCondition wish) => data.RecruitCondition = wish.IsInstantJoin == 0 ? new() : new()
    {
        IsInstantJoin = 1,
        BestLevelLimit = wish.BestLevelLimit < TribeData.LeastLevel ? 0 : Math.Min(wish.BestLevelLimit, TribeRecruitmentCondition.HighestBestLevel),
        IncubatorLevelLimit = Math.Clamp(wish.IncubatorLevelLimit, 0, TribeRecruitmentCondition.HighestIncubatorLevel),
    };
}
