using static Game.PostApocalypseMapData;

namespace Stages;

/// <summary>Lakes, meadows, sand and woods, as a smooth noise has them.</summary>
static class Landscape
{
    const float Scale = 0.17f, WaterBelow = 0.36f, SandBelow = 0.5f, GrassBelow = 0.62f;

    internal static IEnumerable<string> Make(int seed)
    {
        yield return "What is the thought behind this land? Then W walls, C catapults, E enemies, B the boss, 0 1 2 portals.";
        for (var y = 0; y < PostApocalypseDefine.POSTAPOCALYPSE_FIELD_HEIGHT; y++)
            yield return string.Concat(Enumerable.Range(0, PostApocalypseDefine.POSTAPOCALYPSE_FIELD_WIDTH).Select(x =>
                Grounds[KindOf((Noise(seed, Scale * x, Scale * y) + Noise(seed + 1, Scale * x, Scale * y)) / 2)]));
    }

    static int KindOf(float height) => height < WaterBelow ? Water : height < SandBelow ? Sand : height < GrassBelow ? Grass : Obstacle;

    /// <summary>Random heights at whole places, smooth between them.</summary>
    static float Noise(int seed, float x, float y)
    {
        var (left, top) = ((int)x, (int)y);
        var (right, bottom) = (Ease(x - left), Ease(y - top));
        float At(int dx, int dy) => new Random(HashCode(seed, left + dx, top + dy)).NextSingle();
        return float.Lerp(float.Lerp(At(0, 0), At(1, 0), right), float.Lerp(At(0, 1), At(1, 1), right), bottom);
    }

    static float Ease(float t) => t * t * (3 - 2 * t);

    static int HashCode(int seed, int x, int y) => unchecked(seed * 7919 + x * 104729 + y * 1299709);
}
