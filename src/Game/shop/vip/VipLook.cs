namespace Game;

/// <summary>How VIP looks: each tier has its colours, and without VIP everything is grey.</summary>
/// <param name="Top">Of the level's number, which runs into the next colour.</param>
/// <param name="Panels">Ground, what stands on it, and what stands on that.</param>
/// <param name="Choice">Behind the things to choose from.</param>
public sealed record VipLook(Color Top, Color Bottom, Color[] Panels, Color Choice)
{
    public static VipLook Inactive { get; } = Make("#FFFFFF", "#FFFFFF", "#E7E7E7", "#D1D1D1", "#BABABA", "#FFFFFF");

    static readonly VipLook[] _tiers =
    [
        Make("#FFFFFF", "#FFD400", "#FFF2CB", "#FFDA92", "#F1BD5C", "#ECBE65"),
        Make("#FFF4E6", "#FF9A23", "#FFDCC4", "#F8C5A2", "#F1B087", "#E9AF85"),
        Make("#FFEBE6", "#FF3523", "#FFD5D5", "#FFB8B8", "#FF9B9B", "#EC9898"),
        Make("#F7EBFF", "#CB86EE", "#F5E3FF", "#E6C8F5", "#D3B3E9", "#D3B3E9"),
    ];

    public static VipLook Of(int tier) => _tiers[tier];

    static VipLook Make(string top, string bottom, string light, string middle, string deep, string choice) =>
        new(Util.HtmlToColor(top), Util.HtmlToColor(bottom), [Util.HtmlToColor(light), Util.HtmlToColor(middle), Util.HtmlToColor(deep)],
            Util.HtmlToColor(choice));

    /// <summary>The player's level with its crown, and how far the next one is.</summary>
    public static void ShowLevel(Label level, Image crown, Label exp, Image gauge)
    {
        var (vip, goals) = (Me.Vip, Constants.VipExp);
        var (next, look) = (vip.Level + 1, Of(vip.Tier));
        (level.Text, level.CornerColors) = ($"{next}", Util.VerticalGradient(look.Top, look.Bottom));
        crown.Sprite = Pictures.Load<Sprite>($"Vip_Setting_Icon{vip.Tier}");
        gauge.Sprite = Pictures.Load<Sprite>($"Setting_Vip_Gauge_Fill{vip.Tier}");
        gauge.Fill = next < goals.Count ? (float)vip.Exp / goals[next] : 1;
        if (next < goals.Count) exp.SayNumber($"{vip.Exp}/{goals[next]}");
        else exp.Say("vip_max");
    }

    /// <summary>Whether VIP is on, and for how much longer.</summary>
    public static void ShowTime(Label title, Label info)
    {
        var vip = Me.Vip;
        title.Say(vip.IsApply ? "vip_valid" : "vip_inactive");
        if (vip.IsApply) info.SayNumber(TextUtils.GetRemainFormat(vip.UntilTime - TimeManager.CurrentTime));
        else info.Say("vip_active_info");
    }
}
