namespace Server;

/// <summary>Until when the life of the tribes has been worked out.</summary>
public class TribeLife
{
    public DateTimeOffset Until { get; set; }

    /// <summary>Whoever takes a name or a tag counts on here. So two who want the same at the same moment don't both find it free.</summary>
    public int NamesTaken { get; set; }
}

/// <summary>
/// The neighbours' part in the tribes: they have some of their own, give, apply, and come when they are called. All of it is
/// worked out when somebody next asks about tribes, so a server that was down makes up for it.
/// </summary>
public static class PlayedTribes
{
    const int ActiveEvery = 4, LeastGift = 50, MostGift = 500, GiftTiers = 3, Answers = 5, Journey = 10;
    const int FewestApplicants = 2, MostApplicants = 5, ManyMembers = 15, MembersForRelic = 3;
    static readonly TimeSpan _between = TimeSpan.FromMinutes(1), _longest = TimeSpan.FromDays(7), _round = TimeSpan.FromMinutes(10);
    static readonly TribeItemType[] _goods =
        [TribeItemType.Thatch, TribeItemType.Hide, TribeItemType.Wood, TribeItemType.Stone, TribeItemType.Claw, TribeItemType.Metal];

    public static void BringUpToNow(Desk desk, DateTimeOffset now)
    {
        var life = desk.Find<TribeLife>("");
        if (life is null)
        {
            desk.Add("", life = new TribeLife { Until = now });
            TribeFounding.Found(desk, now);
            // Whoever tears down a warehouse on the first day finds something in it.
            foreach (var tribe in desk.All<Tribe>().Where(tribe => tribe.IsLedByNeighbour))
                foreach (var member in tribe.Members.Values) Round.Give(tribe, member);
        }
        if (life.Until > now)
        {
            foreach (var tribe in desk.All<Tribe>()) Times.BringBack(tribe, life.Until, now);
            life.Until = now;
        }
        if (now - life.Until < _between) return;
        var from = now - life.Until > _longest ? now - _longest : life.Until;
        life.Until = now;
        new Round(desk, from, now).Live();
        MakeRoom(desk, now);
    }

    /// <summary>
    /// The last place of each tribe is a friend's, and the next friend may come right after. Of the neighbours, whoever has given
    /// least leaves it again.
    /// </summary>
    public static void MakeRoom(Desk desk, DateTimeOffset now)
    {
        if (MemberOperations.IsAtWar) return;
        foreach (var tribe in desk.All<Tribe>().Where(tribe => tribe.IsFull))
        {
            var guests = tribe.Members.Values.Where(member => member.Role == TribeRole.Normal && Neighbours.Are(member.UserId));
            if (guests.MinBy(member => member.Points) is not { } guest || Belonging.FindUser(desk, guest.UserId, now) is not { } neighbour) continue;
            // A neighbour does not remember where it belongs.
            neighbour.TribeId = tribe.Data.Id;
            Belonging.Leave(desk, neighbour, MemberEvent.Left, now);
        }
    }

    /// <summary>All that happened between two moments.</summary>
    sealed class Round(Desk desk, DateTimeOffset from, DateTimeOffset now)
    {
        readonly Dictionary<string, User> _neighbours = Neighbours.All(World.Of(desk), now)
            .ToDictionary(neighbour => neighbour.Player.Id, neighbour => neighbour.Player);
        readonly List<Tribe> _tribes = [.. desk.All<Tribe>()];

        public void Live()
        {
            foreach (var tribe in _tribes)
            {
                Play(tribe);
                if (tribe.IsLedByNeighbour) Answer(tribe);
                else Apply(tribe);
                Come(tribe);
            }
        }

        /// <summary>A quarter of them is here at any time.</summary>
        void Play(Tribe tribe)
        {
            var round = now.Ticks / _round.Ticks;
            var days = (Calendar.DayOf(now) - Calendar.DayOf(from)).Days;
            var index = 0;
            foreach (var member in tribe.Members.Values)
            {
                if (!_neighbours.TryGetValue(member.UserId, out var neighbour)) continue;
                var seen = new DateTimeOffset((round - (round + index++) % ActiveEvery) * _round.Ticks, TimeSpan.Zero);
                if (tribe.Sleeper != member.UserId) tribe.Update(neighbour, seen > member.JoinedDate ? seen : member.JoinedDate);
                for (var day = 0; day < days; day++) Give(tribe, member);
            }
            if (!tribe.IsLedByNeighbour) return;
            // Many hands hold relics longer.
            for (var day = 0; day < days; day++)
                tribe.AddPoints(Random.Shared.Next(tribe.Members.Count / MembersForRelic + 1) * PointTowers.PointsEachTime, from.AddDays(day));
            if (days > 0) SendGift(tribe);
        }

        public static void Give(Tribe tribe, TribeMemberInfo member)
        {
            var type = _goods[Random.Shared.Next(_goods.Length)];
            var amount = Random.Shared.Next(LeastGift, MostGift + 1);
            GivingOperations.Give(tribe, type, amount);
            member.Points += amount * Define.DonationValue[Enum.Parse<Define.ItemType>(type.ToString())];
            member.AttendanceDate = member.LastActiveDate;
        }

        /// <summary>Only today's: older ones have expired. No player is said to have bought what a neighbour gives.</summary>
        void SendGift(Tribe tribe)
        {
            TribeMemberInfo[] givers = [.. tribe.Members.Values.Where(member => _neighbours.ContainsKey(member.UserId))];
            var tier = Random.Shared.Next(1, GiftTiers + 1);
            var product = DataRepository.Instance.IAPAdditionalRepository.IAPAdditionalDatas.First(row => row.Value.TribeGift == tier).Key;
            GivingOperations.AddGift(tribe, tier, product, givers[Random.Shared.Next(givers.Length)].UserName, now);
        }

        /// <summary>Within some minutes, each after a time of their own.</summary>
        static TimeSpan Delay(string id, int most) => TimeSpan.FromMinutes(1 + id.Sum(letter => letter) % most);

        void Answer(Tribe tribe)
        {
            foreach (var form in tribe.Applications.FindAll(form => now - form.CreatedAt >= Delay(form.Applicant, Answers)))
            {
                MakeRoom(desk, now);
                var user = Belonging.FindUser(desk, form.Applicant, now);
                if (user is not null && tribe.Wants(user) && !tribe.IsFull && !IsSettled(user.Id)) Belonging.Join(desk, tribe, user, now);
                else tribe.Applications.Remove(form);
            }
        }

        void Come(Tribe tribe)
        {
            foreach (var (id, _) in tribe.Invitations.Where(invitation => now - invitation.Value >= Delay(invitation.Key, Journey)).ToList())
                if (_neighbours.TryGetValue(id, out var neighbour) && tribe.Wants(neighbour) && tribe.Members.Count < TribeData.MaxMember - 1 && !IsSettled(id))
                    Belonging.Join(desk, tribe, neighbour, now);
        }

        /// <summary>The more a tribe has to show, the more want to join it. They leave places for friends, and don't crowd the door.</summary>
        void Apply(Tribe tribe)
        {
            while (tribe.NextApplicant <= now)
            {
                var free = _neighbours.Values.FirstOrDefault(neighbour => !IsSettled(neighbour.Id) && tribe.Wants(neighbour)
                    && !tribe.Applications.Exists(form => form.Applicant == neighbour.Id));
                if (free is not null && tribe.Members.Count < ManyMembers && tribe.Applications.Count < MostApplicants)
                {
                    if (tribe.TakesAnybody) Belonging.Join(desk, tribe, free, now);
                    else JoiningOperations.AddApplication(tribe, free, "", tribe.NextApplicant > from ? tribe.NextApplicant : now);
                }
                var attraction = (tribe.Data.Notice == "" ? 0 : 1)
                    + (MostApplicants - FewestApplicants - 1) * Math.Min(tribe.Members.Count, ManyMembers) / ManyMembers;
                tribe.NextApplicant = (tribe.NextApplicant > from ? tribe.NextApplicant : from) + TimeSpan.FromDays(1) / (FewestApplicants + attraction);
            }
        }

        bool IsSettled(string id) => _tribes.Exists(tribe => tribe.Members.ContainsKey(id));
    }
}
