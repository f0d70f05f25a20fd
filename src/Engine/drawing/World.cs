using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Sorts what a camera sees: by sorting layer, order, distance and place in the hierarchy.</summary>
sealed class World
{
    /// <summary>Along this axis the farther is drawn first: what stands higher up or farther back.</summary>
    static readonly Vector3 SortAxis = new(0, 1, 1);

    readonly Stack<List<Entry>> _spare = [];
    Camera _camera = null!;
    Vector3 _eye;
    Matrix4x4 _view;

    struct Entry : IComparable<Entry>
    {
        internal long Rank;
        internal float Distance;
        internal int Place;
        internal Visual? Visual;
        internal List<Entry>? Group;
        internal Scope Scope;

        public readonly int CompareTo(Entry other)
        {
            var order = Rank.CompareTo(other.Rank);
            if (order == 0) order = other.Distance.CompareTo(Distance);
            return order != 0 ? order : Place.CompareTo(other.Place);
        }
    }

    internal void Draw(Camera camera, QuadList quads)
    {
        _camera = camera;
        _eye = camera.Object.Position;
        _view = camera.ToPixels(quads.Size);
        quads.Zoom = camera.ZoomFor(quads.Size);
        if (camera.Background.A > 0)
        {
            quads.Begin(null, Matrix4x4.Identity, new());
            quads.Fill(new(Vector2.Zero, quads.Size), camera.Background);
        }
        var all = Rent();
        foreach (var root in Scenes.RootList) Collect(root, all, new());
        Draw(all, quads);
    }

    void Collect(SceneObject obj, List<Entry> into, in Scope outer)
    {
        if (!obj.IsActive) return;
        var scope = outer;
        var components = obj.ComponentList;
        SortGroup? group = null;
        for (var i = 0; i < components.Count; i++)
        {
            var component = components[i];
            if (!component.WasEffective) continue;
            switch (component)
            {
                case Canvas:
                    return;
                case IScope changer:
                    scope.ToScreen = ToScreen(obj);
                    changer.Apply(ref scope);
                    break;
                case SortGroup found:
                    group = found;
                    break;
            }
        }
        if (group != null)
        {
            var members = Rent();
            into.Add(new Entry { Rank = Rank(group.SortingLayer, group.Order), Distance = Distance(obj), Place = into.Count, Group = members });
            into = members;
        }
        if ((_camera.Layers & 1 << obj.Layer) != 0)
            for (var i = 0; i < components.Count; i++)
                if (components[i] is Visual { WasEffective: true } visual)
                    into.Add(new Entry { Rank = Rank(visual.SortingLayer, visual.Order), Distance = Distance(obj), Place = into.Count, Visual = visual, Scope = scope });
        var children = obj.ChildList;
        for (var i = 0; i < children.Count; i++) Collect(children[i], into, scope);
    }

    static long Rank(int layer, int order) => (long)layer << 32 | (uint)(order ^ int.MinValue);

    static float Distance(SceneObject obj) => Vector3.Dot(obj.Position, SortAxis);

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
            if (entry.Group is { } members) Draw(members, quads);
            else if (entry.Visual is { } visual)
            {
                quads.Begin(visual, ToScreen(visual.Object), entry.Scope);
                Drawing.Draw(visual, quads);
            }
        }
        entries.Clear();
        _spare.Push(entries);
    }

    List<Entry> Rent() => _spare.TryPop(out var list) ? list : [];
}
