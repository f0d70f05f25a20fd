namespace Game;

/// <summary>What makes the ground alive: light on the meadow, ripples on the water, and the shadows of clouds that pass over all.</summary>
public partial class TribeBoard
{
    const int Clouds = 26;

    /// <summary>Of a field, with room for a cloud on both sides.</summary>
    const float SkyWidth = 350, SkyHeight = 400;

    static readonly Color Shadow = Color.Parse("#14301E").WithAlpha(0.09f), CloudWhite = Color.White.WithAlpha(0.92f);

    /// <summary>Dark ground needs less of it.</summary>
    static Color Sunlight => Color.White.WithAlpha(TribeDefine.CurrentSeason == TribeDefine.Season.Undead ? 0.045f : 0.085f);

    Sprite _light = null!, _ripple = null!, _cloud = null!;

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

    /// <summary>Where the field ends, clouds lie in a bank, and breathe a little.</summary>
    void DrawCloudBank(QuadList quads, Vector2 low, Vector2 high)
    {
        Along(new(low.X, high.Y), high, Vector2.UnitY);
        Along(low, new(low.X, high.Y), -Vector2.UnitX);
        Along(new(high.X, low.Y), high, Vector2.UnitX);
        Along(low, new(high.X, low.Y), -Vector2.UnitY);

        void Along(Vector2 from, Vector2 to, Vector2 outward)
        {
            // They are twice as wide as high.
            var (apart, away) = outward.X == 0 ? (12, 7) : (6, 15);
            var (way, count) = (Vector2.Normalize(to - from) * apart, (int)(Vector2.Distance(from, to) / apart) + 2);
            for (var i = -1; i < count; i++)
            {
                var dice = Dice(i + 50 * (int)(outward.X + 2 * outward.Y + 2));
                var at = from + way * i + outward * (away + dice % 5 + MathF.Sin((float)Time.Now * 0.3f + dice % 7) * 0.8f);
                var size = 0.75f + dice / 5 % 6 * 0.08f;
                var place = new Box(at + _cloud.Bounds.Min * size, at + _cloud.Bounds.Max * size);
                if (quads.Sees(place)) quads.Add(_cloud, place, CloudWhite);
            }
        }
    }

    void DrawClouds(QuadList quads)
    {
        var now = (float)Time.Now;
        for (var i = 0; i < Clouds; i++)
        {
            var dice = Dice(i * 31);
            var size = 0.8f + dice % 10 * 0.09f;
            var at = new Vector2((dice % 3500 / 10f + now * (1.1f + dice % 7 * 0.1f)) % SkyWidth - 20, 20 - (dice / 3500 % 4000 / 10f + now * 0.25f) % SkyHeight);
            var place = new Box(at + _cloud.Bounds.Min * size, at + _cloud.Bounds.Max * size);
            if (quads.Sees(place)) quads.Add(_cloud, place, Shadow);
        }
    }
}
