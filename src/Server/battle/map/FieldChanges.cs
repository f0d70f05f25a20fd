using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>What has changed on a field since it was stored, and what must change in players' and tribes' records with it.</summary>
public sealed class FieldChanges
{
    readonly HashSet<Thing> _kept = [], _stirred = [];
    readonly HashSet<int> _dropped = [];

    /// <summary>All that has changed, or a group would have left a node that still counts on it.</summary>
    public IEnumerable<Thing> Things => _kept.Union(_stirred);
    public IEnumerable<int> Dropped => _dropped;

    /// <summary>Who holds which ground has changed.</summary>
    public bool IsLandNew { get; set; }

    /// <summary>What must change in players' and tribes' records.</summary>
    public List<Action<Desk>> Records { get; private set; } = [];

    public bool HasThings => _stirred.Count > 0 || _kept.Count > 0 || _dropped.Count > 0 || IsLandNew;

    /// <summary>Nothing of this may be lost, whatever happens to the server.</summary>
    public bool MustBeStored => _kept.Count > 0 || _dropped.Count > 0 || Records.Count > 0 || IsLandNew;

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
    public void Record(Action<Desk> change) => Records.Add(change);

    public void Apply(Desk desk)
    {
        // One change may lead to another.
        for (var i = 0; i < Records.Count; i++) Records[i](desk);
        Records = [];
    }

    /// <summary>Those that follow from no order: when one goes wrong, the others count.</summary>
    public void ApplyEach(Desk desk)
    {
        for (var i = 0; i < Records.Count; i++)
            try
            {
                Records[i](desk);
            }
            // Without the file nothing can be changed at all, and they are tried again.
            catch (Exception fault) when (fault is not SqliteException)
            {
                DataLog.Error($"Something that happened on the tribe map is missing in a record: {fault}");
            }
        Records = [];
    }

    public void Forget()
    {
        _kept.Clear();
        _stirred.Clear();
        _dropped.Clear();
        IsLandNew = false;
    }

    /// <summary>Only these wait, and nothing else has changed.</summary>
    public void PutBack(IEnumerable<Action<Desk>> records)
    {
        Records = [.. records];
        Forget();
    }
}
