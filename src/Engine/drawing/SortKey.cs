namespace Engine;

/// <summary>When something is drawn: by sorting layer, order, distance and, of equals, place in the hierarchy.</summary>
readonly struct SortKey(long rank, float distance, int place) : IComparable<SortKey>
{
    /// <summary>Along this axis the farther is drawn first: what stands higher up or farther back.</summary>
    static readonly Vector3 Axis = new(0, 1, 1);

    /// <summary>The same for everything of one layer and order.</summary>
    internal readonly long Rank = rank;
    internal readonly int Place = place;
    readonly float _distance = distance;

    internal static SortKey Of(int layer, int order, SceneObject obj, int place) =>
        new((long)layer << 32 | (uint)(order ^ int.MinValue), Vector3.Dot(obj.Position, Axis), place);

    public int CompareTo(SortKey other)
    {
        var order = Rank.CompareTo(other.Rank);
        if (order == 0) order = other._distance.CompareTo(_distance);
        return order != 0 ? order : Place.CompareTo(other.Place);
    }
}
