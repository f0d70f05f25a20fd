using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Sorts what a camera sees: by sorting layer, order, distance and place in the hierarchy.</summary>
sealed class World
{
    readonly Stack<List<Entry>> _spare = [];
    readonly List<Scope> _scopes = [];
    Camera _camera = null!;
    Vector3 _eye;
    Matrix4x4 _view;

    /// <summary>One place in the drawing order, for a visual, a group of further entries or a part of a board.</summary>
    struct Entry : IComparable<Entry>
    {
        internal SortKey Key;
        internal int Scope;
        internal object What;

        public readonly int CompareTo(Entry other) => Key.CompareTo(other.Key);
    }

    internal void Draw(Camera camera, QuadList quads)
    {
        _camera = camera;
        // A shake draws the camera off its place, and everybody shall see that.
        _eye = camera.Object.WorldMatrix.Translation;
        _view = camera.ToPixels(quads.Size);
        quads.Zoom = camera.ZoomFor(quads.Size);
        if (quads.Count == 0 && camera.Background.A >= 1) quads.Background = camera.Background;
        else if (camera.Background.A > 0)
        {
            quads.Begin(null, Matrix4x4.Identity, new());
            quads.Fill(new(Vector2.Zero, quads.Size), camera.Background);
        }
        _scopes.Clear();
        _scopes.Add(new());
        var all = Rent();
        foreach (var root in Scenes.RootList) Collect(root, all, 0);
        Draw(all, quads);
    }

    void Collect(SceneObject obj, List<Entry> into, int scope)
    {
        if (!obj.IsActive) return;
        var components = obj.ComponentList;
        SortGroup? group = null;
        BoardView? board = null;
        for (var i = 0; i < components.Count; i++)
        {
            var component = components[i];
            if (!component.WasEffective) continue;
            switch (component)
            {
                case Canvas:
                    return;
                case IScope changer:
                    var inner = _scopes[scope];
                    inner.ToScreen = ToScreen(obj);
                    changer.Apply(ref inner);
                    scope = _scopes.Count;
                    _scopes.Add(inner);
                    break;
                case SortGroup found:
                    group = found;
                    break;
                case BoardView found:
                    board = found;
                    break;
            }
        }
        if (group != null)
        {
            var members = Rent();
            Add(into, members, group.SortingLayer, group.Order, obj, scope);
            into = members;
        }
        if (board != null)
        {
            foreach (var sheet in board.Sheets) into.Add(new Entry { Key = new(sheet.Rank, float.PositiveInfinity, into.Count), What = sheet, Scope = scope });
            foreach (var other in board.Others) Collect(other, into, scope);
            return;
        }
        if ((_camera.Layers & 1 << obj.Layer) != 0)
            for (var i = 0; i < components.Count; i++)
                if (components[i] is Visual { WasEffective: true } visual)
                    Add(into, visual, visual.SortingLayer, visual.Order, obj, scope);
        var children = obj.ChildList;
        for (var i = 0; i < children.Count; i++) Collect(children[i], into, scope);
    }

    static void Add(List<Entry> into, object what, int layer, int order, SceneObject obj, int scope) =>
        into.Add(new Entry { Key = SortKey.Of(layer, order, obj, into.Count), What = what, Scope = scope });

    /// <summary>Moves the world so that the camera stands at its centre, or places far out would tremble.</summary>
    Matrix4x4 ToScreen(SceneObject obj)
    {
        var world = obj.WorldMatrix;
        world.Translation -= _eye;
        return world * _view;
    }

    void Draw(List<Entry> entries, QuadList quads)
    {
        var sorted = CollectionsMarshal.AsSpan(entries);
        sorted.Sort();
        foreach (ref var entry in sorted)
        {
            switch (entry.What)
            {
                case List<Entry> members:
                    Draw(members, quads);
                    break;
                case Visual visual:
                    quads.Begin(visual, ToScreen(visual.Object), _scopes[entry.Scope]);
                    Drawing.Draw(visual, quads);
                    break;
                case BoardView.Sheet sheet:
                    quads.Begin(null, _view, _scopes[entry.Scope]);
                    sheet.Draw(quads, _eye, _camera.Layers);
                    break;
            }
        }
        entries.Clear();
        _spare.Push(entries);
    }

    List<Entry> Rent() => _spare.TryPop(out var list) ? list : [];
}
