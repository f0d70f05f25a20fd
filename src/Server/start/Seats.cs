namespace Server;

/// <summary>
/// What there is only so much of, and everybody needs. When it is too many, the greatest crowd loses one, or strangers who have a quarter: the
/// oldest of whoever has more than a share, or else its oldest. So nobody takes the seats of others, and the next one always gets in.
/// </summary>
/// <param name="most">Of all.</param>
/// <param name="each">The share of a player, as many as a game may need.</param>
public sealed class Seats(int most, int each)
{
    public sealed class Seat
    {
        internal LinkedListNode<Seat> Place { get; }
        internal Action End { get; }
        internal long Number { get; init; }
        public Sender Owner { get; internal set; }

        internal Seat(Sender owner, Action end) => (Owner, End, Place) = (owner, end, new(this));
    }

    readonly Dictionary<Sender, LinkedList<Seat>> _owners = [];
    readonly Dictionary<string, int> _crowds = [];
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
        if (!_owners.TryGetValue(seat.Owner, out var seats)) _owners[seat.Owner] = seats = [];
        seats.AddLast(seat.Place);
        _crowds[seat.Owner.Crowd] = _crowds.GetValueOrDefault(seat.Owner.Crowd) + 1;
        _taken++;
    }

    /// <summary>False when it was lost before.</summary>
    bool Remove(Seat seat)
    {
        if (seat.Place.List is not { } seats) return false;
        seats.Remove(seat.Place);
        if (seats.Count == 0) _owners.Remove(seat.Owner);
        if (--_crowds[seat.Owner.Crowd] == 0) _crowds.Remove(seat.Owner.Crowd);
        _taken--;
        return true;
    }

    Seat FindSurplus()
    {
        // Strangers need a seat only until they say who they are. In a server's first days most players are one crowd, and would give way to them.
        var strangers = Sender.Stranger.Crowd;
        var greatest = _crowds.GetValueOrDefault(strangers) > most / 4 ? strangers : _crowds.MaxBy(crowd => crowd.Value).Key;
        return _owners.Where(owner => owner.Key.Crowd == greatest)
            .MaxBy(owner => (Math.Max(each, owner.Value.Count), -owner.Value.First!.Value.Number)).Value.First!.Value;
    }
}
