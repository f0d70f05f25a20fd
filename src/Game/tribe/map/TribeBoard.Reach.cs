namespace Game;

/// <summary>How far a chosen building sees or shoots: a dashed line round all that it reaches.</summary>
public partial class TribeBoard
{
    const float ReachWidth = 0.24f, DashShare = 0.62f;

    static readonly Color ReachColor = Color.Parse("#FFF8E9").WithAlpha(0.9f);

    readonly List<(Vector2 From, Vector2 To)> _reach = [];

    /// <summary>Nothing is shown for 0.</summary>
    public void ShowReach(TilePosition middle, int range)
    {
        _reach.Clear();
        if (range <= 0) return;
        foreach (var pos in middle.Within(range).Where(pos => pos.DistanceTo(middle) == range))
            for (var side = 0; side < PositionExtension.Directions; side++)
            {
                if (pos.GetDirectionPos(side).DistanceTo(middle) <= range) continue;
                var (from, to) = (_tiles[pos.Index].Middle + Corners[side], _tiles[pos.Index].Middle + Corners[(side + 1) % Corners.Length]);
                var gap = (to - from) * ((1 - DashShare) / 2);
                _reach.Add((from + gap, to - gap));
            }
    }

    void DrawReach(QuadList quads)
    {
        foreach (var (from, to) in _reach)
        {
            (_line[0], _line[1]) = (new(from, 0), new(to, 0));
            quads.Line(_line, ReachWidth, ReachColor);
        }
    }
}
