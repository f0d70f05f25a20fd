namespace Server;

/// <summary>What has gone from a field and returns after a while.</summary>
public static class Comebacks
{
    public static readonly Alarm Due = new("comeback", Bring);

    /// <summary>When there was no room, or something went wrong.</summary>
    static readonly TimeSpan _pause = TimeSpan.FromHours(1);

    /// <summary>Each says whether it is over.</summary>
    static readonly Dictionary<string, Func<Field, Comeback, bool>> _all = new()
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
        foreach (var comeback in ground.Notes.Comebacks.Where(comeback => comeback.At <= field.Now))
        {
            comeback.At = field.Now + _pause;
            // Each by itself: one that goes wrong keeps no other away.
            field.After(TimeSpan.Zero, () =>
            {
                if (_all[comeback.What](field, comeback)) Forget(field, comeback);
            });
        }
        Wait(field);
    }

    /// <summary>After a fault the field has others that say the same.</summary>
    static void Forget(Field field, Comeback comeback)
    {
        var all = field.Ground.Notes.Comebacks;
        all.RemoveAt(all.FindIndex(one => (one.What, one.Number, one.Who, one.At) == (comeback.What, comeback.Number, comeback.Who, comeback.At)));
        Wait(field);
    }
}
