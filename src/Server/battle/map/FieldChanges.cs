namespace Server;

/// <summary>What has changed on a field since it was stored, and what must change in players' and tribes' records with it.</summary>
public sealed class FieldChanges
{
    readonly HashSet<Thing> _kept = [], _stirred = [];
    readonly HashSet<int> _dropped = [];
    readonly List<Action<Desk>> _records = [];

    /// <summary>Who holds which ground has changed.</summary>
    public bool IsLandNew { get; set; }

    /// <summary>Nothing of this may be lost, whatever happens to the server.</summary>
    public bool MustBeStored => _kept.Count > 0 || _dropped.Count > 0 || _records.Count > 0 || IsLandNew;

    public void Keep(Thing thing) => _kept.Add(thing);

    /// <summary>Of ways and fights the last seconds may be lost, as long as nothing else is stored.</summary>
    public void Stir(Thing thing) => _stirred.Add(thing);

    public void Drop(Thing thing)
    {
        _kept.Remove(thing);
        _stirred.Remove(thing);
        _dropped.Add(thing.Id);
    }

    /// <summary>Players and tribes are changed when the field is stored, in the same commit.</summary>
    public void Record(Action<Desk> change) => _records.Add(change);

    public void Apply(Desk desk)
    {
        // One change may lead to another.
        for (var i = 0; i < _records.Count; i++) Field.Try(() => _records[i](desk));
        _records.Clear();
    }

    /// <summary>All that has changed, or a group would have left a node that still counts on it.</summary>
    public (IReadOnlyList<Thing> Things, IReadOnlyList<int> Dropped, bool IsLandNew) Take()
    {
        var taken = ((IReadOnlyList<Thing>)[.. _kept.Union(_stirred)], (IReadOnlyList<int>)[.. _dropped], IsLandNew);
        _kept.Clear();
        _stirred.Clear();
        _dropped.Clear();
        IsLandNew = false;
        return taken;
    }

    public void Clear()
    {
        _records.Clear();
        Take();
    }
}
