using Engine;

namespace Benchmarks;

/// <summary>A home with 200 breathing creatures of 13 tinted parts.</summary>
static class Rigs
{
    static readonly string[] Parts =
        ["Pattern/Arm-1", "creature/arm-right", "SkinSet/Leg-1", "Pattern/Leg-1", "creature/leg-right", "SkinSet/Head-1", "SkinSet/Body-1",
        "Pattern/Body-1", "creature/body", "creature/belly", "creature/leg-left", "creature/arm-left", "creature/face-open"];

    static readonly Lazy<Sprite[]> Sprites = new(() => [.. Parts.Select(Load)]);

    static Sprite Load(string name)
    {
        var file = Path.Combine(TemporaryAssets.Game, "art", name + ".svg");
        return new(name, File.ReadAllText(file)) { PixelsPerUnit = 160, Pivot = new(0.5f, 0.43f) };
    }

    internal static void Run()
    {
        Build(200);
        Loop.Step(1 / 60d);
        Measure.Below("rigs: pose and sort 200 of 13 sprites", Measure.Time(() =>
        {
            Loop.Step(1 / 60d);
            _ = Drawing.Quads.Length;
        }), 4);
        Measure.Above("headless frames with 200 rigs", 60_000 / Measure.Time(() => Loop.Advance(1)), 1000, "per second");
    }

    internal static void Build(int count)
    {
        new SceneObject("Camera") { Position = new(0, 4, -20) }.Add<Camera>().Background = Color.Parse("#8FD0E8");
        var ground = new SceneObject("Ground") { Angles = new(35, 0, 0) };
        var controller = Assets.Get<AnimatorController>("UnitAnim");
        for (var i = 0; i < count; i++)
        {
            // As large as at home.
            var rig = new SceneObject("Creature") { Position = ground.ToWorld(new(i % 20 - 10, i / 20 * 2 - 4, 0)), LocalScale = new(0.52f) };
            rig.Add<SortGroup>();
            for (var part = 0; part < Parts.Length; part++)
            {
                var view = new SceneObject(Parts[part], rig).Add<SpriteView>();
                (view.Sprite, view.Color, view.Order) = (Sprites.Value[part], new(0.9f, 0.7f, 0.5f), part == 12 ? 6 : 12 - part);
            }
            rig.Add<Animator>().Controller = controller;
        }
    }
}
