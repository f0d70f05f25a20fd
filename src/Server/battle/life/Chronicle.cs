namespace Server;

/// <summary>How a field was in the last hours, for those who look for a place to live.</summary>
public static class Chronicle
{
    public static readonly Alarm Hour = new("hour", Begin);

    const int Hours = 12;

    public static void Begin(Field field, Thing ground)
    {
        var hours = ground.Notes.Hours;
        hours.Add(new() { At = field.Now, EmptyLand = GetEmptyLand(field), Players = field.Bases.Count });
        if (hours.Count > Hours) hours.RemoveAt(0);
        field.Set(ground, Hour, TimeSpan.FromHours(1));
        field.Changes.Keep(ground);
    }

    static float GetEmptyLand(Field field)
    {
        var land = field.Tiles.Where(tile => tile.IsBuildable()).ToList();
        return land.Count(tile => !tile.IsOccupied) / (float)land.Count;
    }
}
