using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Stands on the parent of thousands of sprites that hardly ever move. They are sorted once and then drawn from one buffer,
/// so that a frame costs next to nothing for each of their objects.
/// </summary>
public sealed class BoardView : Component
{
    readonly List<Sheet> _sheets = [];
    readonly List<SceneObject> _others = [];
    readonly List<SortKey> _keys = [];
    readonly List<SpriteView> _views = [];
    bool _stale = true;

    /// <summary>All sprites of one sorting layer and order.</summary>
    internal sealed class Sheet
    {
        internal long Rank;
        internal readonly List<Tile> Tiles = [];

        internal void Draw(QuadList quads, Vector3 eye, int layers)
        {
            foreach (ref var tile in CollectionsMarshal.AsSpan(Tiles))
            {
                if (tile.View.Sprite is not { } sprite || (layers & 1 << tile.View.Object.Layer) == 0) continue;
                quads.Source = tile.View;
                quads.Add(sprite, tile.Corner - eye, tile.Across, tile.Upright, tile.View.Color);
            }
        }
    }

    /// <summary>A sprite's place in the world: its lower left corner and two sides.</summary>
    internal struct Tile
    {
        internal SpriteView View;
        internal Vector3 Corner, Across, Upright;
    }

    /// <summary>From back to front.</summary>
    internal List<Sheet> Sheets
    {
        get
        {
            if (_stale) Gather();
            return _sheets;
        }
    }

    /// <summary>What lies below but is no plain sprite, and is drawn as everywhere else.</summary>
    internal List<SceneObject> Others => _others;

    /// <summary>Something below has come, gone or moved.</summary>
    internal void Refresh() => _stale = true;

    protected internal override void OnEnable() => Refresh();

    void Gather()
    {
        _others.Clear();
        _sheets.Clear();
        _keys.Clear();
        _views.Clear();
        Object.Board = this;
        foreach (var child in Object.ChildList) Gather(child);
        _keys.Sort();
        foreach (var key in _keys)
        {
            if (_sheets.Count == 0 || _sheets[^1].Rank != key.Rank) _sheets.Add(new Sheet { Rank = key.Rank });
            _sheets[^1].Tiles.Add(Place(_views[key.Place]));
        }
        _stale = false;
    }

    void Gather(SceneObject obj)
    {
        var components = obj.ComponentList;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is IScope or SortGroup || components[i] is Visual and not SpriteView { IsPlain: true })
            {
                _others.Add(obj);
                return;
            }
        obj.Board = this;
        if (!obj.IsActive) return;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not SpriteView { WasEffective: true } view) continue;
            _keys.Add(SortKey.Of(view.SortingLayer, view.Order, obj, _keys.Count));
            _views.Add(view);
        }
        var children = obj.ChildList;
        for (var i = 0; i < children.Count; i++) Gather(children[i]);
    }

    static Tile Place(SpriteView view)
    {
        var world = view.Object.WorldMatrix;
        var (place, part) = view.Place;
        // Flipped pictures start at another corner of the same place.
        var (left, right) = part.Min.X < part.Max.X ? (place.Min.X, place.Max.X) : (place.Max.X, place.Min.X);
        var (low, high) = part.Min.Y < part.Max.Y ? (place.Min.Y, place.Max.Y) : (place.Max.Y, place.Min.Y);
        var corner = Vector3.Transform(new Vector3(left, low, 0), world);
        return new Tile
        {
            View = view,
            Corner = corner,
            Across = Vector3.Transform(new Vector3(right, low, 0), world) - corner,
            Upright = Vector3.Transform(new Vector3(left, high, 0), world) - corner,
        };
    }
}
