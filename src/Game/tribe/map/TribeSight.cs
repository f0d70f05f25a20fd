namespace Game;

/// <summary>
/// Looks a few times a second at what the camera can see: the rest is neither moved nor drawn. Names and bars keep a size that
/// can be read.
/// </summary>
public class TribeSight : Component
{
    const int Pause = 8;

    /// <summary>Up to here names have their own size; farther away they grow.</summary>
    const float Readable = 33;

    /// <summary>Here the names of groups begin.</summary>
    const float Heads = 1.7f;

    /// <summary>A building so high covers the tile behind it, and a nest so low would be lost there.</summary>
    const float High = 3.5f, Low = 2;

    /// <summary>How much smaller and lower it then stands.</summary>
    const float Modest = 0.8f, Step = 0.4f;

    int _frame;

    protected override void OnUpdate()
    {
        if (_frame++ % Pause == 0) Look();
    }

    public void Look()
    {
        if (Services.TribeInput.mainCamera is not { } camera) return;
        var isNear = Services.TribeInput.IsCullingLayer("TribeLayer3");
        foreach (var group in Services.TribeGroup.TribeGroups.Values)
        {
            var seen = See(camera, group.Object.Position, isNear, out var size);
            group.SetSeen(seen);
            if (seen) Resize(group.Marks, size, group.Front.Names, group.Front.Distance);
        }
        foreach (var thing in Services.TribeBuild.All<TribeEntity>())
        {
            var seen = See(camera, thing.Object.Position, isNear, out var size);
            thing.Object.Child("Body")!.Active = seen;
            var marks = thing.Object.Child("Marks")!;
            marks.Active = seen;
            if (!seen) continue;
            Resize(marks, size, thing.Crowd);
            thing.Object.Child("Foot")?.LocalScale = new(size);
            if (thing.Height > High) MakeRoom(thing);
        }
    }

    static void MakeRoom(TribeEntity thing)
    {
        var at = thing.EntityData.Position;
        var isLow = Services.TribeBuild.GetStructureOnTile(new(at.X, at.Y - 1))?.Height < Low;
        var body = thing.Object.Child("Body")!;
        (body.LocalScale, body.LocalPosition) = isLow ? (new(Modest), new(0, -Step, 0)) : (Vector3.One, Vector3.Zero);
    }

    /// <summary>The bar stays where it is, and what stands on it grows away from it.</summary>
    /// <param name="crowd">How high the names before it are.</param>
    /// <param name="behind">How far behind them it stands.</param>
    static void Resize(SceneObject marks, float size, float crowd = 0, float behind = 0)
    {
        var bar = marks.Child("HPBar")?.LocalPosition.Y ?? 0;
        marks.LocalScale = new(size);
        marks.LocalPosition = new(0, (crowd > 0 ? MathF.Max(bar, Heads + crowd * size - behind) : bar) - bar * size, 0);
    }

    static bool See(Camera camera, Vector3 place, bool isNear, out float size)
    {
        size = 1;
        if (!isNear) return false;
        var at = camera.WorldToView(place);
        size = MathF.Max(1, MathF.Min(at.Z, 70) / Readable);
        // A little below and beside the screen, since things reach up and out.
        return at is { X: > -0.2f and < 1.2f, Y: > -0.3f and < 1.1f, Z: > 0 };
    }
}
