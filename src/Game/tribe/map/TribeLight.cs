namespace Game;

/// <summary>
/// The light over free land. The tints of the seasons can only darken a picture, so the ground gets a veil; held land, water
/// and the boss's tiles show their tint as it is.
/// </summary>
public static class TribeLight
{
    static readonly Dictionary<TileTint, (Color, float)>
        Forest = new()
        {
            [TileTint.Free] = Veil("#B4EC6A", 36), [TileTint.Sand] = Veil("#FFDC92", 50), [TileTint.WildSand] = Veil("#A89B54", 50),
            [TileTint.Scenery] = Veil("#B4EC6A", 20), [TileTint.Safe] = Veil("#F4FFD8", 34), [TileTint.Temple] = Veil("#F2DCA8", 25),
        },
        Winter = new()
        {
            [TileTint.Free] = Veil("#DDE9EC", 86), [TileTint.Sand] = Veil("#D8CFBE", 60), [TileTint.WildSand] = Veil("#E0DFF8", 50),
            [TileTint.Scenery] = Veil("#A9C2CE", 80), [TileTint.Temple] = Veil("#DDE9EC", 50),
        },
        Undead = new()
        {
            [TileTint.Free] = Veil("#A48FC4", 42), [TileTint.Sand] = Veil("#C8A48C", 45), [TileTint.WildSand] = Veil("#705244", 50),
            [TileTint.Scenery] = Veil("#A48FC4", 20), [TileTint.Safe] = Veil("#A48FC4", 30), [TileTint.Temple] = Veil("#A48FC4", 30),
        };

    static (Color, float) Veil(string color, float percent) => (Color.Parse(color), percent / 100);

    static Dictionary<TileTint, (Color, float)> Now => TribeDefine.CurrentSeason switch
    {
        TribeDefine.Season.Winter => Winter,
        TribeDefine.Season.Undead => Undead,
        _ => Forest,
    };

    public static Color On(TribeTile tile) => Over(tile.Color, tile.Tint);

    /// <summary>The ground that there is most of. It is drawn by leaving it out.</summary>
    public static Color Meadow => Over(TribeDefine.CurrentPalette[(int)TileTint.Free], TileTint.Free);

    static Color Over(Color tint, TileTint role) => Now.TryGetValue(role, out var veil) ? Color.Lerp(tint, veil.Item1, veil.Item2) : tint;
}
