namespace Server;

/// <summary>
/// What there is only so much of, and everybody needs. When it is too many, whoever has more than a share loses the oldest, and when nobody
/// has, whoever has been here on the fewest days: they can come in thousands. So nobody takes the seats of others, and the next one always
/// gets in.
/// </summary>
/// <param name="most">Of all.</param>
/// <param name="each">The share of a player, as many as a game may need.</param>
/// <param name="beginners">The share of all strangers and beginners.</param>
public sealed class Seats(int most, int each, int beginners)
{
    public sealed class Seat
    {
        internal LinkedListNode<Seat> Place { get; }
        internal Action End { get; }
        internal long Number { get; init; }
        public Sender Owner { get; internal set; }

        internal Seat(Sender owner, Action end) => (Owner, End, Place) = (owner, end, new(this));
    }

    readonly Dictionary<string, LinkedList<Seat>> _groups = [];
    readonly Lock _turn = new();
    int _taken;
    long _last;

    /// <param name="end">Called when others need the seat.</param>
    public Seat Take(Sender owner, Action end)
    {
        var seat = new Seat(owner, end) { Number = Interlocked.Increment(ref _last) };
        Seat? surplus = null;
        lock (_turn)
        {
            Enter(seat);
            if (_taken > most) Remove(surplus = FindSurplus());
        }
        surplus?.End();
        return seat;
    }

    public void Leave(Seat seat)
    {
        lock (_turn) Remove(seat);
    }

    /// <summary>Somebody has proved to be the one who sits there.</summary>
    public void Name(Seat seat, Sender owner)
    {
        lock (_turn)
        {
            var isTaken = Remove(seat);
            seat.Owner = owner;
            if (isTaken) Enter(seat);
        }
    }

    void Enter(Seat seat)
    {
        if (!_groups.TryGetValue(seat.Owner.Group, out var seats)) _groups[seat.Owner.Group] = seats = [];
        seats.AddLast(seat.Place);
        _taken++;
    }

    /// <summary>False when it was lost before.</summary>
    bool Remove(Seat seat)
    {
        if (seat.Place.List is not { } seats) return false;
        seats.Remove(seat.Place);
        if (seats.Count == 0) _groups.Remove(seat.Owner.Group);
        _taken--;
        return true;
    }

    Seat FindSurplus() => _groups.MaxBy(group =>
    {
        var (isBeginners, oldest) = (group.Key == Sender.Beginners, group.Value.First!.Value);
        return (Math.Max(1, group.Value.Count / (double)(isBeginners ? beginners : each)), !isBeginners, -oldest.Owner.Days, -oldest.Number);
    }).Value.First!.Value;
}
