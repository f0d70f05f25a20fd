using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>Stores fields thing by thing, so that a step of one group does not write a whole map.</summary>
public static class FieldStore
{
    const int Ground = 0, Land = -1;

    public sealed record Row(int Field, int Id, byte[] Records, string? Notes);

    public static List<Row> Take(Field field)
    {
        var (things, dropped, isLandNew) = field.Changes.Take();
        (field.Ground.Notes.Clock, field.Ground.Notes.LastId) = (field.Now, field.LastId);
        List<Row> rows = [new(field.Index, Ground, [], Server.Records.Write(field.Ground.Notes))];
        foreach (var thing in things.Where(thing => field.Find(thing.Id) == thing))
            rows.Add(new(field.Index, thing.Id, Write(thing), Server.Records.Write(thing.Notes)));
        rows.AddRange(dropped.Select(id => new Row(field.Index, id, [], null)));
        if (!isLandNew) return rows;
        var holders = field.Tiles.Where(tile => tile.IsOccupied).GroupBy(tile => tile.OccupyingTribeID!);
        var land = holders.ToDictionary(tribe => tribe.Key, tribe => tribe.Select(tile => tile.Pos.Index));
        rows.Add(new(field.Index, Land, [], Server.Records.Write(land)));
        return rows;
    }

    static byte[] Write(Thing thing) => HubBody.Write(new FieldDetails { Entities = [thing.Data], Components = [.. thing.Components()] });

    public static void Save(SqliteConnection sql, IEnumerable<Row> rows)
    {
        foreach (var (field, id, records, notes) in rows)
            if (notes is null) sql.Execute("DELETE FROM field WHERE field = $1 AND id = $2", field, id);
            else sql.Execute("INSERT OR REPLACE INTO field (field, id, records, notes, sum) VALUES ($1, $2, $3, $4, $5)", field, id, records, notes,
                RowSum.Of(records, notes));
    }

    /// <summary>False for a field that nobody has seen yet.</summary>
    public static bool Load(Database database, Field field)
    {
        var rows = database.Read(sql => sql.All("SELECT id, records, notes FROM field WHERE field = $1 ORDER BY id",
            row => new Row(field.Index, row.GetInt32(0), (byte[])row.GetValue(1), row.GetString(2)), field.Index));
        if (rows.Count == 0) return false;
        if (Read(rows, Land, row => Json.Read<Dictionary<string, int[]>>(row.Notes!)) is { } land)
            foreach (var (tribe, tiles) in land)
                foreach (var index in tiles) field.Tiles[index].OccupyingTribeID = tribe;
        var notes = Read(rows, Ground, ReadNotes);
        field.Restore([.. rows.Where(row => row.Id > Ground).Select(row => TryRead(row, ReadThing)).OfType<Thing>()], notes);
        return true;
    }

    static T? Read<T>(List<Row> rows, int id, Func<Row, T?> read) where T : class => rows.Find(row => row.Id == id) is { } row ? TryRead(row, read) : null;

    /// <summary>Whatever is wrong with one thing, the others are still there.</summary>
    static T? TryRead<T>(Row row, Func<Row, T?> read) where T : class
    {
        try
        {
            return read(row);
        }
        catch (Exception fault)
        {
            DataLog.Error($"Thing {row.Id} of field {row.Field} cannot be read: {fault.Message}");
            return null;
        }
    }

    static ThingNotes? ReadNotes(Row row) => Json.Read<ThingNotes>(row.Notes!);

    static Thing ReadThing(Row row)
    {
        var records = HubBody.Read<FieldDetails>(row.Records);
        var components = records.Components!;
        if (records.Entities![0] is not { Position.IsOnField: true } data || data.EntityId != row.Id || components[0].EntityId != row.Id)
            throw new InvalidDataException("it is another one");
        return new(data, components[0])
        {
            Notes = ReadNotes(row)!,
            Status = components.OfType<StatusComponentData>().FirstOrDefault(),
            Structure = components.OfType<StructureComponentData>().FirstOrDefault(),
            Runes = components.OfType<RuneComponentData>().FirstOrDefault(),
            Duel = components.OfType<CombatTurnBasedComponentData>().Any() ? new() { EntityId = row.Id } : null,
        };
    }
}
