namespace Game;

/// <summary>For an event the same mutants come in other colours: skin and crystals, for each of three sets.</summary>
static class MutantThemes
{
    static readonly Dictionary<EventMBRThemeType, string[]> All = new()
    {
        [EventMBRThemeType.Christmas] = ["#3E8A5A #FF6A5A", "#A83E48 #FFE27A", "#E4EEF6 #7CC8FF"],
        [EventMBRThemeType.Olympic] = ["#E0B040 #FFF6D0", "#A8B4C4 #7AB8FF", "#B0703E #FFD89A"],
        [EventMBRThemeType.Metal] = ["#8C9CB0 #FFB04A", "#5E6878 #7CF0E4", "#B07A52 #D8F4FF"],
        [EventMBRThemeType.Summer] = ["#3EA8B4 #FFE25A", "#FF8A6A #FFF0B0", "#5AB86A #FF9AC0"],
        [EventMBRThemeType.Halloween] = ["#5A4468 #FF9A3A", "#E07A34 #C8F05A", "#4A5A4A #D08AFF"],
        [EventMBRThemeType.Fantasy] = ["#C88AD8 #FFE88A", "#7AA8E8 #FFC0E0", "#8AD0B0 #D8B0FF"],
        [EventMBRThemeType.Universe] = ["#34407A #8AF0FF", "#5A3478 #FF8AD0", "#2C5A6E #FFE27A"],
        [EventMBRThemeType.Genesis] = ["#8A5A3E #FF7A3A", "#6E6A5A #B4F04A", "#9A4434 #FFD85A"],
    };

    public static string[]? Of(EventMBRThemeType theme) => All.GetValueOrDefault(theme);
}
