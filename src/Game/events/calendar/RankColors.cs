namespace Game;

/// <summary>Numbers of the three best places shine, each like its medal.</summary>
static class RankColors
{
    public static Color[] Of(int place)
    {
        var colors = Constants.RankVertexGradientHTML;
        var (top, bottom) = (Util.HtmlToColor(colors[2 * place]), Util.HtmlToColor(colors[2 * place + 1]));
        return [top, top, bottom, bottom];
    }
}
