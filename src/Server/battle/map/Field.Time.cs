namespace Server;

/// <summary>What is due on a field, and how it goes on when something goes wrong.</summary>
public sealed partial class Field
{
    /// <summary>What was set anew or stopped leaves an entry behind, which is dropped when there are many.</summary>
    const int MostDue = 5000;

    /// <summary>Of an alarm that has gone wrong.</summary>
    static readonly TimeSpan _rest = TimeSpan.FromHours(1);

    /// <summary>An alarm of a thing, or only something to do.</summary>
    readonly record struct Due(Thing? Thing, Alarm? Alarm, Action? Act);

    readonly PriorityQueue<Due, (DateTimeOffset At, long Order)> _due = new();

    /// <summary>What has happened since the last picture, and would happen again.</summary>
    readonly List<(Due, (DateTimeOffset At, long Order))> _past = [];

    long _order;
    int _mostDue = MostDue;
    (DateTimeOffset Now, int LastId, long Order, ulong Said, int Letters, int Reports, int Losses, Action<Desk>[] Records) _before;

    /// <summary>What the field goes back to.</summary>
    public FieldPicture Picture { get; }

    bool IsDue(DateTimeOffset until) => _due.TryPeek(out _, out var next) && next.At <= until;

    /// <summary>Lets everything happen that is due until then.</summary>
    public void Advance(DateTimeOffset until)
    {
        var isWhole = !IsDue(until) || Try(() =>
        {
            while (IsDue(until)) Happen();
        });
        // Once more and one by one: only what goes wrong does not happen.
        while (!isWhole && IsDue(until))
            if (!Try(Happen)) Postpone();
        if (until > Now) Now = until;
    }

    void Happen()
    {
        _due.TryDequeue(out var due, out var next);
        _past.Add((due, next));
        if (next.At > Now) Now = next.At;
        if (due.Act is { } act) act();
        else if (IsSet(due, next.At))
        {
            Stop(due.Thing!, due.Alarm!);
            due.Alarm!.Ring(this, due.Thing!);
        }
    }

    /// <summary>By then the field may be another one, and what it does by itself must not end for ever.</summary>
    void Postpone()
    {
        _due.TryDequeue(out var due, out var next);
        if (due.Thing is { } thing) Set(thing, due.Alarm!, next.At + _rest);
    }

    /// <summary>Forgotten when the server ends: only for what the players see.</summary>
    public void After(TimeSpan delay, Action act) => _due.Enqueue(new(null, null, act), (Now + delay, _order++));

    // --- Alarms

    public void Set(Thing thing, Alarm alarm, DateTimeOffset at)
    {
        thing.Notes.Alarms[alarm.Name] = at;
        Await(thing, alarm, at);
        Changes.Stir(thing);
    }

    public void Set(Thing thing, Alarm alarm, TimeSpan delay) => Set(thing, alarm, Now + delay);

    public static bool IsSet(Thing thing, Alarm alarm) => thing.Notes.Alarms.ContainsKey(alarm.Name);

    static bool IsSet(Due due, DateTimeOffset at) => due.Thing!.Notes.Alarms.TryGetValue(due.Alarm!.Name, out var set) && set == at;

    public void Stop(Thing thing, Alarm alarm)
    {
        if (thing.Notes.Alarms.Remove(alarm.Name)) Changes.Stir(thing);
    }

    void Await(Thing thing, Alarm alarm, DateTimeOffset at) => _due.Enqueue(new(thing, alarm, null), (at, _order++));

    // --- What goes wrong

    /// <summary>Carries something out whole. If it goes wrong, the field is as before, and everybody there plays on.</summary>
    public bool Try(Action act)
    {
        Keep();
        try
        {
            act();
            return true;
        }
        catch (Exception fault)
        {
            PutBack();
            DataLog.Error($"Field {Index} goes on without what went wrong: {fault}");
            return false;
        }
    }

    /// <summary>Whatever goes wrong from now on, the field can be put back to how it is.</summary>
    public void Keep()
    {
        _past.Clear();
        if (_due.Count > _mostDue)
        {
            var due = _due.UnorderedItems.Where(item => item.Element.Act is not null || IsSet(item.Element, item.Priority.At)).ToList();
            _due.Clear();
            _due.EnqueueRange(due);
            _mostDue = Math.Max(MostDue, 2 * due.Count);
        }
        Picture.Keep();
        _before = (Now, LastId, _order, Broadcasts.Last, Letters.Count, Reports.Count, Losses.Count, [.. Changes.Records]);
    }

    /// <summary>Nothing of it may be lost, whatever happens to the server.</summary>
    public bool MustBeStored => Picture.MustBeStored || Changes.MustBeStored;

    /// <summary>Where nothing has happened since then, only what waits for the records has to wait again.</summary>
    public void PutBackIfChanged()
    {
        if (Changes.HasThings || Broadcasts.Last != _before.Said || LastId != _before.LastId
            || (Letters.Count, Reports.Count, Losses.Count) != (_before.Letters, _before.Reports, _before.Losses)) PutBack();
        else Changes.PutBack(_before.Records);
    }

    public void PutBack()
    {
        var due = _due.UnorderedItems.Concat(_past).Where(item => item.Item2.Order < _before.Order).ToList();
        _due.Clear();
        _due.EnqueueRange(due);
        _past.Clear();

        _things.Clear();
        Array.Clear(_places);
        Bases.Clear();
        Warehouses.Clear();
        Lookouts.Clear();
        foreach (var thing in Picture.Restore()) Add(thing);
        Changes.PutBack(_before.Records);
        (Now, LastId) = (_before.Now, _before.LastId);

        // Nobody has heard of it yet.
        Broadcasts.TakeBack(_before.Said);
        Letters.RemoveRange(_before.Letters, Letters.Count - _before.Letters);
        Reports.RemoveRange(_before.Reports, Reports.Count - _before.Reports);
        Losses.RemoveRange(_before.Losses, Losses.Count - _before.Losses);
        _fences = new(this);
    }
}
