using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>Stores fields thing by thing, so that a step of one group does not write a whole map.</summary>
public static class FieldStore
{
    const int Ground = 0, Land = -1;

    public sealed record Row(int Field, int Id, byte[] Records, string? Notes);

    public static Row Write(Field field, Thing thing) => new(field.Index, thing.Id, thing == field.Ground ? []
        : HubBody.Write(new FieldDetails { Entities = [thing.Data], Components = [.. thing.Components()] }), Server.Records.Write(thing.Notes));

    public static Row WriteLand(Field field) => new(field.Index, Land, [], Server.Records.Write(field.Tiles.Where(tile => tile.IsOccupied)
        .GroupBy(tile => tile.OccupyingTribeID!).ToDictionary(tribe => tribe.Key, tribe => tribe.Select(tile => tile.Pos.Index))));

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
            row => new Row(field.Index, row.GetInt32(0), row.GetValue(1) as byte[] ?? [], $"{row.GetValue(2)}"), field.Index));
        if (rows.Count == 0) return false;
        foreach (var (index, tribe) in Read(rows, Land, ReadLand) ?? [])
            if (index >= 0 && index < field.Tiles.Length) field.Tiles[index].OccupyingTribeID = tribe;
        var notes = Read(rows, Ground, ReadNotes);
        field.Restore([.. from row in rows where row.Id > Ground let thing = TryRead(row, ReadThing) where thing is not null select (thing, row)], notes);
        return true;
    }

    static T? Read<T>(List<Row> rows, int id, Func<Row, T?> read) where T : class => rows.Find(row => row.Id == id) is { } row ? TryRead(row, read) : null;

    /// <summary>Whatever is wrong with one thing, the others are still there.</summary>
    public static T? TryRead<T>(Row row, Func<Row, T?> read) where T : class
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

    static List<(int Tile, string Tribe)> ReadLand(Row row) =>
        [.. Json.Read<Dictionary<string, int[]>>(row.Notes!)!.SelectMany(tribe => tribe.Value, (tribe, tile) => (tile, tribe.Key))];

    public static ThingNotes ReadNotes(Row row) => Json.Read<ThingNotes>(row.Notes!) ?? throw new InvalidDataException("there is nothing");

    public static Thing ReadThing(Row row)
    {
        var records = HubBody.Read<FieldDetails>(row.Records);
        var components = records.Components!;
        if (records.Entities![0] is not { Position.IsOnField: true } data || data.EntityId != row.Id || components[0].EntityId != row.Id)
            throw new InvalidDataException("it is another one");
        return new(data, components[0])
        {
            Notes = ReadNotes(row),
            Status = components.OfType<StatusComponentData>().FirstOrDefault(),
            Structure = components.OfType<StructureComponentData>().FirstOrDefault(),
            Runes = components.OfType<RuneComponentData>().FirstOrDefault(),
            Duel = components.OfType<CombatTurnBasedComponentData>().FirstOrDefault(),
        };
    }
}
