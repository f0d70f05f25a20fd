namespace Game;

/// <summary>What makes the ground alive: light on the meadow, ripples on the water, and the shadows of clouds that pass over all.</summary>
public partial class TribeBoard
{
    const int Clouds = 26;

    /// <summary>Of a field, with room for a cloud on both sides.</summary>
    const float SkyWidth = 350, SkyHeight = 400;

    /// <summary>Between the clouds beyond the field, and how much is tested at once whether it can be seen.</summary>
    const float CloudColumn = 12, CloudRow = 6, Stretch = 8;

    /// <summary>So far away clouds have become haze.</summary>
    const float Haze = 260;

    /// <summary>What a cloud needs to the sides, above and below, so that it hides no tile.</summary>
    static readonly Vector2 Below = new(10, 15), Above = new(10, 2);

    static readonly Color Shadow = Color.Parse("#14301E").WithAlpha(0.09f);

    /// <summary>Dark ground needs less of it.</summary>
    static Color Sunlight => Color.White.WithAlpha(TribeDefine.CurrentSeason == TribeDefine.Season.Undead ? 0.045f : 0.085f);

    Sprite _light = null!, _ripple = null!, _shadow = null!, _cloud = null!;

    /// <summary>The same number for the same tile each time.</summary>
    static uint Dice(int place) => ((uint)place + 7) * 2654435761 >> 8;

    void DrawLight(QuadList quads)
    {
        var (now, sunlight) = ((float)Time.Now, Sunlight);
        foreach (var i in _seen)
        {
            ref readonly var tile = ref _tiles[i];
            if (tile.Holder != Landlord.Nobody) continue;
            var dice = Dice(i);
            if (!tile.IsWater)
            {
                if (dice % 6 == 0) Put(quads, _light, tile, sunlight, 1 + dice / 6 % 7 * 0.2f);
            }
            else if (dice % 3 != 0)
            {
                // Each comes, drifts a little and goes in its own time.
                var phase = now * 0.7f + dice % 628 / 100f;
                var at = tile.Middle + new Vector2(MathF.Sin(phase * 0.5f) * 0.5f, (dice % 5 - 2) * 0.35f);
                quads.Add(_ripple, new Box(at + _ripple.Bounds.Min, at + _ripple.Bounds.Max), Color.White.WithAlpha(0.4f + 0.35f * MathF.Sin(phase)));
            }
        }
    }

    /// <summary>Beyond the field lies a sea of clouds, which breathes a little and is lost in the haze. The lower ones are nearer.</summary>
    void DrawCloudSea(QuadList quads, Vector2 low, Vector2 high)
    {
        (low, high) = (low - Below, high + Above);
        var row = (int)((high.Y + Haze) / CloudRow);
        for (; row * CloudRow > low.Y - Haze; row--)
        {
            var y = row * CloudRow;
            for (var left = low.X - Haze - row % 2 * CloudColumn / 2; left < high.X + Haze; left += Stretch * CloudColumn)
            {
                // Room for the size of a cloud on all sides.
                if (!quads.Sees(new(left - 15, y - 10, left + Stretch * CloudColumn + 15, y + 25))) continue;
                for (var i = 0; i < Stretch; i++) DrawCloud(quads, new(left + i * CloudColumn, y), row * 331 + (int)(left + i * CloudColumn), low, high);
            }
        }
    }

    void DrawCloud(QuadList quads, Vector2 at, int place, Vector2 low, Vector2 high)
    {
        var away = Vector2.Max(Vector2.Max(low - at, at - high), Vector2.Zero).Length();
        if (away == 0 || away > Haze) return;
        var dice = Dice(place);
        at += new Vector2(dice % 7 - 3, dice / 7 % 3 - 1 + MathF.Sin((float)Time.Now * 0.3f + dice % 7) * 0.7f);
        // What stands upright is drawn longer, or it would lie flat on the leaning board.
        var size = (0.75f + dice / 45 % 6 * 0.09f) * new Vector2(1, 1.35f);
        quads.Add(_cloud, new Box(at + _cloud.Bounds.Min * size, at + _cloud.Bounds.Max * size), Color.White.WithAlpha(1 - away / Haze));
    }

    void DrawClouds(QuadList quads)
    {
        var now = (float)Time.Now;
        for (var i = 0; i < Clouds; i++)
        {
            var dice = Dice(i * 31);
            var size = 0.8f + dice % 10 * 0.09f;
            var at = new Vector2((dice % 3500 / 10f + now * (1.1f + dice % 7 * 0.1f)) % SkyWidth - 20,
                20 - (dice / 3500 % 4000 / 10f + now * 0.25f) % SkyHeight);
            var place = new Box(at + _shadow.Bounds.Min * size, at + _shadow.Bounds.Max * size);
            if (quads.Sees(place)) quads.Add(_shadow, place, Shadow);
        }
    }
}
