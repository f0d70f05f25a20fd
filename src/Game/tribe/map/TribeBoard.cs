namespace Game;

/// <summary>
/// Draws the ground of the loaded field, all tiles from one list. Free land is flat and calm; held land is a raised plate with
/// a light rim and a dark lip. All lips come before all rims and all rims before all tiles, so only outer borders stay.
/// </summary>
public partial class TribeBoard : Visual
{
    const int Side = PositionExtension.Size, ChunkSide = 10, Chunks = Side / ChunkSide;

    /// <summary>The corner of a hexagon and the middle of its upper edge, from its centre.</summary>
    const float Corner = 2.067f, Edge = 1.8f;

    /// <summary>How much wider rims and lips are from afar, where they would flicker else.</summary>
    const float FarLip = 1.2f, FarRim = 1.2f, FarEnemyRim = 1.13f;

    /// <summary>More than all fields of a server together.</summary>
    const float World = 3000;

    /// <summary>A tile of held land leaves its rim free on all sides.</summary>
    const float Inner = 0.96f;

    static readonly Color Bank = Color.Parse("#E9DDA8"), Shallow = Color.Parse("#3C93CC"), Mist = Color.Parse("#EEF6F2"), Glow = Color.Parse("#FFF6C8");
    static readonly Color EnemyLip = Color.Parse("#7A2430");
    static readonly Color Claws = Color.Parse("#A3273B").WithAlpha(0.42f), Stripe = Color.Parse("#8E2033").WithAlpha(0.8f);

    static readonly Vector2[] Corners =
        [new(-Corner / 2, Edge), new(Corner / 2, Edge), new(Corner, 0), new(Corner / 2, -Edge), new(-Corner / 2, -Edge), new(-Corner, 0)];

    readonly Tile[] _tiles = new Tile[Side * Side];
    readonly List<int> _seen = [];
    readonly Vector3[] _line = new Vector3[2];
    Sprite _tileLOD0 = null!, _tileLOD1 = null!, _outlineTile = null!, _myLip = null!, _enemyLip = null!;
    Sprite _claws = null!, _stripe = null!, _tuft = null!, _bloom = null!;
    bool _bordersStale = true;

    enum Landlord : byte { Nobody, Enemy, Me }

    /// <summary>What the drawing needs to know of a tile.</summary>
    struct Tile
    {
        internal Vector2 Middle;
        internal Color Color;
        internal Landlord Holder;
        internal bool IsWater;

        /// <summary>Has a neighbour that the same side does not hold.</summary>
        internal bool IsOuter;

        /// <summary>By direction: where water meets land, or two foreign tribes meet.</summary>
        internal byte Seams;
    }

    /// <summary>From afar: no lines in the meadow, and borders that are wide enough to be seen.</summary>
    public bool IsSimple { get; set; }

    /// <summary>From near there is grass, and here and there a flower.</summary>
    public bool IsClose { get; set; }

    /// <summary>How much of it lies in the mist, from 0, when the world of fields takes its place.</summary>
    public float Veil { get; set; }

    protected override void OnCreate()
    {
        ShowSeason();
        Order = TribeSorting.Ground;
        (_tileLOD0, _tileLOD1, _outlineTile) = (Load("Tribe_Tile_LOD0"), Load("Tribe_Tile_LOD1"), Load("Tribe_Tile_Rim"));
        (_myLip, _enemyLip, _claws, _stripe) = (Load("Tribe_Tile_MyLip"), Load("Tribe_Tile_EnemyLip"), Load("Tribe_Tile_Claws"), Load("Tribe_Tile_Stripe"));

        (_light, _ripple, _shadow, _cloud) = (Load("Tribe_Light"), Load("Tribe_Ripple"), Load("Tribe_CloudShadow"), Load("Tribe_Cloud"));
    }

    static Sprite Load(string name) => Pictures.Load<Sprite>(name)!;

    /// <summary>What grows now.</summary>
    public void ShowSeason()
    {
        var look = TribeDefine.GetLook(TribeDefine.CurrentSeason);
        (_tuft, _bloom) = (Load($"Tribe_Tuft_{look}"), Load($"Tribe_Bloom_{look}"));
    }

    // --- What has changed

    public void Repaint(TribeTile tile)
    {
        ref var own = ref _tiles[tile.Pos.Index];
        own.Middle = TribeFieldManager.GetTilePosition(tile.Pos);
        own.Color = TribeLight.On(tile);
        var holder = tile.IsMyTile ? Landlord.Me : tile.IsEnemyTile ? Landlord.Enemy : Landlord.Nobody;
        var isWater = holder == Landlord.Nobody && tile.Info.TileState == TileState.Water;
        // Land may also pass from one foreign tribe to another.
        if (own.Holder != holder || holder == Landlord.Enemy || own.IsWater != isWater) _bordersStale = true;
        (own.Holder, own.IsWater) = (holder, isWater);
    }

    void FindBorders()
    {
        _bordersStale = false;
        var tiles = Services.TribeField.TileList;
        for (var i = 0; i < _tiles.Length; i++) SetOutlineTile(tiles, ref _tiles[i], tiles[i]);
    }

    void SetOutlineTile(List<TribeTile> tiles, ref Tile own, TribeTile tile)
    {
        (own.IsOuter, own.Seams) = (false, 0);
        if (own.Holder == Landlord.Nobody && !own.IsWater) return;
        for (var direction = 0; direction < PositionExtension.Directions; direction++)
        {
            var next = tile.Pos.GetDirectionPos(direction);
            if (!next.IsOnField)
            {
                own.IsOuter = true;
                continue;
            }
            ref readonly var other = ref _tiles[next.Index];
            own.IsOuter |= other.Holder != own.Holder;
            var isSeam = own.IsWater ? !other.IsWater
                : direction < 3 && own.Holder == Landlord.Enemy && other.Holder == Landlord.Enemy
                    && tile.Info.OccupyingTribeID != tiles[next.Index].Info.OccupyingTribeID;
            if (isSeam) own.Seams |= (byte)(1 << direction);
        }
    }

    // --- Drawing

    protected override void Draw(QuadList quads)
    {
        if (_bordersStale) FindBorders();
        FindSeen(quads);
        var meadow = TribeLight.Meadow;
        foreach (var i in _seen)
            if (_tiles[i] is { Holder: Landlord.Nobody } tile && !(IsSimple && tile.Color == meadow))
                Put(quads, IsSimple ? _tileLOD1 : _tileLOD0, tile, tile.Color);
        if (IsClose)
            foreach (var i in _seen)
                if (_tiles[i] is { Holder: Landlord.Nobody } tile && tile.Color == meadow) Grow(quads, tile, i);
        foreach (var i in _seen)
            if (_tiles[i] is { IsWater: true, Seams: > 0 }) DrawBanks(quads, _tiles[i]);
        if (!IsSimple) DrawLight(quads);
        DrawLand(quads, Landlord.Enemy, _enemyLip, TribeDefine.TribeOutlineTileColor[1], FarEnemyRim);
        DrawLand(quads, Landlord.Me, _myLip, TribeDefine.TribeOutlineTileColor[0], FarRim);
        DrawClouds(quads);
        DrawReach(quads);
        DrawMist(quads);
        if (Veil > 0) quads.Fill(new(-World, -World, World, World), Mist.WithAlpha(Veil));
    }

    /// <summary>What lies beyond the field is hidden in a bank of mist.</summary>
    void DrawMist(QuadList quads)
    {
        // From afar, very wide windows see a long way to both sides.
        const float soft = 16, wide = 1200, deep = 400;
        Vector2 low = TribeFieldManager.GetTilePosition(new(0, Side - 1)) - new Vector2(Corner, 2 * Edge);
        Vector2 high = TribeFieldManager.GetTilePosition(new(Side - 1, 0)) + new Vector2(Corner, 2 * Edge);
        var none = Mist.WithAlpha(0);
        quads.Fill(new(low.X - wide, high.Y, high.X + wide, high.Y + soft), new(none, Mist, Mist, none));
        quads.Fill(new(low.X - wide, low.Y - soft, high.X + wide, low.Y), new(Mist, none, none, Mist));
        quads.Fill(new(low.X - soft, low.Y - soft, low.X, high.Y + soft), new(Mist, Mist, none, none));
        quads.Fill(new(high.X, low.Y - soft, high.X + soft, high.Y + soft), new(none, none, Mist, Mist));
        quads.Fill(new(low.X - wide, high.Y + soft, high.X + wide, high.Y + deep), Mist);
        quads.Fill(new(low.X - wide, low.Y - deep, high.X + wide, low.Y - soft), Mist);
        quads.Fill(new(low.X - wide, low.Y - soft, low.X - soft, high.Y + soft), Mist);
        quads.Fill(new(high.X + soft, low.Y - soft, high.X + wide, high.Y + soft), Mist);
        // The world of fields hides them.
        if (Veil < 1) DrawCloudSea(quads, low, high);
    }

    /// <summary>The same on the same tile each time.</summary>
    void Grow(QuadList quads, in Tile tile, int place)
    {
        var dice = (uint)place * 2654435761;
        for (var i = 0; i < 2; i++, dice = dice * 1664525 + 1013904223)
        {
            if ((dice >> 28) > 8) continue;
            var at = tile.Middle + new Vector2((dice >> 8 & 255) / 91f - 1.4f, (dice >> 16 & 255) / 106f - 1.2f);
            var sprite = (dice >> 24 & 15) < 3 ? _bloom : _tuft;
            // What grows upright is drawn longer, or it would lie flat on the leaning board.
            quads.Add(sprite, new Box(at + sprite.Bounds.Min * new Vector2(0.8f, 1.1f), at + sprite.Bounds.Max * new Vector2(0.8f, 1.1f)), Color.White);
        }
    }

    void FindSeen(QuadList quads)
    {
        _seen.Clear();
        for (var chunk = 0; chunk < Chunks * Chunks; chunk++)
        {
            var (left, top) = (chunk % Chunks * ChunkSide, chunk / Chunks * ChunkSide);
            Vector2 first = TribeFieldManager.GetTilePosition(new(left, top));
            Vector2 last = TribeFieldManager.GetTilePosition(new(left + ChunkSide - 1, top + ChunkSide - 1));
            // Wide enough for the lips.
            if (!quads.Sees(new(first.X - 3, last.Y - 4, last.X + 3, first.Y + 3))) continue;
            for (var y = top; y < top + ChunkSide; y++)
                for (var x = left; x < left + ChunkSide; x++) _seen.Add(x + y * Side);
        }
    }

    void DrawLand(QuadList quads, Landlord side, Sprite lip, Color rim, float farRim)
    {
        if (IsSimple && side == Landlord.Me)
            foreach (var i in _seen)
                if (_tiles[i] is { Holder: var holder, IsOuter: true } tile && holder == side)
                    Put(quads, _tileLOD1, tile, Color.Lerp(TribeLight.Meadow, Glow, 0.5f), 2);
        foreach (var i in _seen)
            if (_tiles[i] is { Holder: var holder, IsOuter: true } tile && holder == side) Put(quads, lip, tile, Color.White, IsSimple ? FarLip : 1);
        foreach (var i in _seen)
            if (_tiles[i] is var tile && tile.Holder == side && (tile.IsOuter || !IsSimple)) Put(quads, _outlineTile, tile, rim, IsSimple ? farRim : 1);
        foreach (var i in _seen)
            if (_tiles[i] is var tile && tile.Holder == side) Put(quads, _tileLOD1, tile, tile.Color, IsSimple ? 1 : Inner);
        if (side != Landlord.Enemy) return;
        foreach (var i in _seen)
            if (_tiles[i] is var tile && tile.Holder == side) Put(quads, IsSimple ? _stripe : _claws, tile, IsSimple ? Stripe : Claws);
        foreach (var i in _seen)
            if (_tiles[i] is { Holder: Landlord.Enemy, Seams: > 0 } tile)
            {
                DrawSeams(quads, tile, 0.56f, rim);
                DrawSeams(quads, tile, 0.18f, EnemyLip);
            }
    }

    void DrawBanks(QuadList quads, in Tile tile)
    {
        // The far shore throws its shade on the water.
        if (!IsSimple) DrawSeams(quads, tile, 0.5f, Shallow, 0.86f, 0b100011);
        DrawSeams(quads, tile, 0.23f, Bank);
    }

    void DrawSeams(QuadList quads, in Tile tile, float width, Color color, float size = 1, int among = 0b111111)
    {
        for (var i = 0; i < Corners.Length; i++)
        {
            if ((tile.Seams & among & 1 << i) == 0) continue;
            (_line[0], _line[1]) = (new(tile.Middle + Corners[i] * size, 0), new(tile.Middle + Corners[(i + 1) % Corners.Length] * size, 0));
            quads.Line(_line, width, color);
        }
    }

    static void Put(QuadList quads, Sprite sprite, in Tile tile, Color color, float size = 1)
    {
        var place = sprite.Bounds;
        quads.Add(sprite, new Box(tile.Middle + place.Min * size, tile.Middle + place.Max * size), color);
    }
}
