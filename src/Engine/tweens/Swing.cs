namespace Engine;

/// <summary>The ways in which things hop, shake and quiver. All end where they began.</summary>
static class Swing
{
    internal static int Count(int jolts, double seconds) => Math.Max(2, (int)Math.Round(jolts * seconds));

    /// <summary>Height of a row of equal jumps, from 0 to 1.</summary>
    internal static float Hop(float t, int jumps)
    {
        var part = t * Math.Max(1, jumps) % 1;
        return 4 * part * (1 - part);
    }

    /// <summary>Places to be thrown to. Each lies across from the last, give or take some degrees.</summary>
    internal static Vector3[] Throws(Vector3 strength, int count, float randomness, bool fadeOut)
    {
        var places = new Vector3[count + 1];
        var angle = Device.Random.NextSingle() * 360;
        for (var i = 1; i < count; i++)
        {
            angle += 180 + (Device.Random.NextSingle() * 2 - 1) * randomness;
            var (sine, cosine) = MathF.SinCos(angle * MathF.PI / 180);
            places[i] = strength * new Vector3(cosine, sine, i % 2 == 0 ? 1 : -1) * (fadeOut ? 1 - (i - 1f) / count : 1);
        }
        return places;
    }

    internal static Vector3[] Fading(Vector3 amount, int count, float elasticity)
    {
        var places = new Vector3[count + 1];
        for (var i = 1; i < count; i++) places[i] = amount * (i % 2 == 1 ? 1 : -elasticity) * (1 - (i - 1f) / count);
        return places;
    }

    internal static Vector3 Between(Vector3[] places, float t)
    {
        var at = t * (places.Length - 1);
        var last = Math.Min((int)at, places.Length - 2);
        return Vector3.Lerp(places[last], places[last + 1], (float)Ease.InOutSine.At(at - last));
    }
}
