namespace Server;

/// <summary>What has gone from a field and returns after a while.</summary>
public static class Comebacks
{
    public static readonly Alarm Due = new("comeback", Bring);

    static readonly Dictionary<string, Action<Field, Comeback>> _all = new()
    {
        [nameof(GatheringNodes)] = GatheringNodes.Return,
        [nameof(Beasts)] = Beasts.Return,
        [nameof(PlayedLife)] = PlayedLife.Return,
    };

    public static void Await(Field field, string what, TimeSpan delay, int number = 0, string who = "")
    {
        field.Ground.Notes.Comebacks.Add(new() { At = field.Now + delay, What = what, Number = number, Who = who });
        Wait(field);
    }

    static void Wait(Field field)
    {
        field.Changes.Keep(field.Ground);
        if (field.Ground.Notes.Comebacks is { Count: > 0 } all) field.Set(field.Ground, Due, all.Min(comeback => comeback.At));
    }

    static void Bring(Field field, Thing ground)
    {
        var due = ground.Notes.Comebacks.FindAll(comeback => comeback.At <= field.Now);
        ground.Notes.Comebacks.RemoveAll(due.Contains);
        foreach (var comeback in due) _all[comeback.What](field, comeback);
        Wait(field);
    }
}
