namespace Engine;

/// <summary>Draws the canvases, lowest order first, each in the order of its hierarchy.</summary>
static class Canvases
{
    internal static void Draw(QuadList quads)
    {
        quads.Zoom = 0;
        foreach (var canvas in Canvas.InOrder())
            Draw(canvas.Object, ScopeAround(canvas.Object.Parent), quads, canvas);
    }

    static Scope ScopeAround(SceneObject? obj) => obj == null ? new() : Within(obj, ScopeAround(obj.Parent));

    static Scope Within(SceneObject obj, Scope scope)
    {
        var components = obj.ComponentList;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not IScope changer || !components[i].WasEffective) continue;
            scope.ToScreen = obj.WorldMatrix;
            changer.Apply(ref scope);
        }
        return scope;
    }

    static void Draw(SceneObject obj, in Scope outer, QuadList quads, Canvas canvas)
    {
        if (!obj.IsActive) return;
        if (obj.Get<Canvas>() is { WasEffective: true, OverridesSorting: true } other && other != canvas) return;
        var scope = Within(obj, outer);
        if (scope.Alpha <= 0 || scope.Clip.IsEmpty || IsFarOff(obj, scope)) return;
        var components = obj.ComponentList;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not Visual { WasEffective: true } visual) continue;
            quads.Begin(visual, scope.Shift is { } shift ? obj.WorldMatrix * shift : obj.WorldMatrix, scope);
            Drawing.Draw(visual, quads);
        }
        var children = obj.ChildList;
        for (var i = 0; i < children.Count; i++) Draw(children[i], scope, quads, canvas);
    }

    /// <summary>
    /// Whether it lies farther outside a scroll view than it is large. Then it is left out with all that it holds:
    /// of a page with hundreds of cards only those in sight cost time, while a badge may still stick out of its card.
    /// </summary>
    static bool IsFarOff(SceneObject obj, in Scope scope)
    {
        if (scope.Clip == Box.Everywhere || obj.ChildCount == 0 || obj.Rect is not { } rect) return false;
        var (min, max) = (rect.Min, rect.Max);
        var size = max - min;
        // Something without a size of its own says nothing about what it holds.
        if (size.X <= 1 || size.Y <= 1) return false;
        var world = scope.Shift is { } shift ? obj.WorldMatrix * shift : obj.WorldMatrix;
        var (a, b) = (Vector3.Transform(new(min - size, 0), world), Vector3.Transform(new(max + size, 0), world));
        var around = new Box(Vector2.Min(new(a.X, a.Y), new(b.X, b.Y)), Vector2.Max(new(a.X, a.Y), new(b.X, b.Y)));
        return !around.Touches(scope.Clip);
    }
}
