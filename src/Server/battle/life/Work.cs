namespace Server;

/// <summary>Something that a standing group does by itself, again and again.</summary>
public abstract class Work
{
    public string Name => GetType().Name;

    /// <summary>What there is for the group to do it with; null when nothing.</summary>
    public abstract Thing? Find(Field field, Thing group);

    public abstract TimeSpan GetPace(Thing target);

    public abstract void Do(Field field, Thing group, Thing target);

    public virtual void Begin(Field field, Thing group, Thing target) { }

    /// <summary>The thing itself may be gone by then.</summary>
    public virtual void End(Field field, Thing group, Thing? target) { }
}

/// <summary>Finds work for groups, and ends it.</summary>
public static class Works
{
    public static readonly Alarm Next = new("work", Do);

    /// <summary>The first that applies is done.</summary>
    static readonly Work[] _all = [new Siege(), new Training(), new Gathering(), new BossHunt(), new Takeover()];

    static Work? Of(Thing group) => group.Notes.Work == "" ? null : Array.Find(_all, work => work.Name == group.Notes.Work);

    static Thing? TargetOf(Field field, Thing group) => group.Notes.WorkOn == 0 ? field.Ground : field.Find(group.Notes.WorkOn);

    public static void Choose(Field field, Thing group)
    {
        var (work, target) = (default(Work), default(Thing));
        if (group is { IsStanding: true, IsFighting: false, Kind: UnitGroupComponentData } && !Duels.IsBattle(field, group.Place))
            foreach (var offer in _all)
                if (offer.Find(field, group) is { } found)
                {
                    (work, target) = (offer, found);
                    break;
                }
        if (Of(group) == work && (work is null || group.Notes.WorkOn == target!.Id)) return;
        Stop(field, group);
        if (work is null) return;
        (group.Notes.Work, group.Notes.WorkOn) = (work.Name, target!.Id);
        work.Begin(field, group, target);
        field.Set(group, Next, work.GetPace(target));
    }

    public static void Stop(Field field, Thing group)
    {
        if (Of(group) is not { } work) return;
        var target = TargetOf(field, group);
        (group.Notes.Work, group.Notes.WorkOn) = ("", 0);
        field.Stop(group, Next);
        work.End(field, group, target);
    }

    static void Do(Field field, Thing group)
    {
        if (Of(group) is not { } work || TargetOf(field, group) is not { } target || work.Find(field, group) != target)
        {
            Stop(field, group);
            Choose(field, group);
            return;
        }
        work.Do(field, group, target);
        if (group.Notes.Work == work.Name && field.Find(group.Id) is not null) field.Set(group, Next, work.GetPace(target));
    }
}
