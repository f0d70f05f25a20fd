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
        var scope = Within(obj, outer);
        if (scope.Alpha <= 0 || scope.Clip.IsEmpty) return;
        var components = obj.ComponentList;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is Canvas { WasEffective: true, OverridesSorting: true } other && other != canvas) return;
            if (components[i] is not Visual { WasEffective: true } visual) continue;
            quads.Begin(visual, scope.Shift is { } shift ? obj.WorldMatrix * shift : obj.WorldMatrix, scope);
            Drawing.Draw(visual, quads);
        }
        var children = obj.ChildList;
        for (var i = 0; i < children.Count; i++) Draw(children[i], scope, quads, canvas);
    }
}
