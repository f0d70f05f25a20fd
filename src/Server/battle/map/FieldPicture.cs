namespace Server;

/// <summary>
/// A field as it was before whatever is going on now, thing by thing. What a fault has left behind is put back from it, and what is
/// new in it waits to be stored.
/// </summary>
public sealed class FieldPicture(Field field)
{
    readonly Dictionary<int, (Thing Thing, FieldStore.Row Row)> _things = [];
    readonly Dictionary<int, FieldStore.Row> _unstored = [];
    List<(Thing? Thing, FieldStore.Row Row)> _drawn = [];
    string[] _land = [];

    /// <summary>Something of it may not be lost, whatever happens to the server.</summary>
    public bool MustBeStored { get; private set; }

    /// <summary>Only what has changed is drawn anew.</summary>
    List<(Thing? Thing, FieldStore.Row Row)> Draw()
    {
        var changes = field.Changes;
        (field.Ground.Notes.Clock, field.Ground.Notes.LastId) = (field.Now, field.LastId);
        return
        [
            .. from thing in changes.Things.Where(thing => field.Find(thing.Id) == thing).Append(field.Ground)
               let row = TryWrite(thing) where row is not null select ((Thing?)thing, row),
            .. changes.Dropped.Select(id => ((Thing?)null, new FieldStore.Row(field.Index, id, [], null))),
            .. changes.IsLandNew ? [(null, FieldStore.WriteLand(field))] : Array.Empty<(Thing?, FieldStore.Row)>(),
        ];
    }

    /// <summary>One that nobody can write stays as it was, and the others are stored.</summary>
    FieldStore.Row? TryWrite(Thing thing)
    {
        try
        {
            return FieldStore.Write(field, thing);
        }
        catch (Exception fault)
        {
            DataLog.Error($"Thing {thing.Id} of field {field.Index} cannot be written: {fault}");
            return null;
        }
    }

    void Accept(List<(Thing? Thing, FieldStore.Row Row)> drawn)
    {
        foreach (var (thing, row) in drawn)
            if (thing is not null) _things[row.Id] = (thing, row);
            else _things.Remove(row.Id);
        if (field.Changes.IsLandNew || _land.Length == 0) _land = [.. field.Tiles.Select(tile => tile.OccupyingTribeID!)];
        field.Changes.Forget();
    }

    public void Keep()
    {
        if (!field.Changes.HasThings && _land.Length > 0) return;
        MustBeStored |= field.Changes.MustBeStored;
        var drawn = Draw();
        foreach (var (_, row) in drawn) _unstored[row.Id] = row;
        Accept(drawn);
    }

    // --- The file

    public void Load(IEnumerable<(Thing Thing, FieldStore.Row Row)> stored)
    {
        foreach (var (thing, row) in stored) _things[row.Id] = (thing, row);
        field.Changes.Forget();
    }

    /// <summary>All that is not in the file yet.</summary>
    public List<FieldStore.Row> Take()
    {
        _drawn = Draw();
        var rows = new Dictionary<int, FieldStore.Row>(_unstored);
        foreach (var (_, row) in _drawn) rows[row.Id] = row;
        return [.. rows.Values];
    }

    /// <summary>What was taken last is in the file now.</summary>
    public void NoteStored()
    {
        Accept(_drawn);
        _unstored.Clear();
        MustBeStored = false;
    }

    // --- Back

    /// <summary>The things themselves stay the same, since others may be waiting for them.</summary>
    public IEnumerable<Thing> Restore()
    {
        foreach (var (tile, holder) in field.Tiles.Zip(_land)) tile.OccupyingTribeID = holder;
        foreach (var (thing, row) in _things.Values)
            if (thing == field.Ground) thing.Notes = FieldStore.ReadNotes(row);
            else if (FieldStore.TryRead(row, FieldStore.ReadThing) is { } before) thing.Become(before);
        return _things.Values.Select(kept => kept.Thing).Where(thing => thing != field.Ground);
    }
}
