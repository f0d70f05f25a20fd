namespace Server;

/// <summary>Who is who on the tribe map: names, tribes and looks, as the records had them last.</summary>
public sealed class People
{
    readonly Dictionary<string, Person> _people = [];
    readonly Dictionary<string, Clan> _clans = [];

    public IReadOnlyCollection<Clan> Clans => _clans.Values;

    public Person? Find(string id) => _people.GetValueOrDefault(id);

    public Clan? FindClan(string id) => _clans.GetValueOrDefault(id);

    /// <summary>Answers what was known before; the same as now when nothing changed.</summary>
    public Person? Learn(Person person)
    {
        var before = Find(person.Id);
        _people[person.Id] = person;
        return before;
    }

    public Clan? Learn(Clan clan)
    {
        var before = FindClan(clan.Id);
        _clans[clan.Id] = clan;
        return before;
    }

    public void Forget(Person person) => _people.Remove(person.Id);

    public void Forget(Clan clan) => _clans.Remove(clan.Id);

    /// <summary>Looks up whoever is not known yet. Those who are gone stay unknown.</summary>
    public Person? Meet(Desk desk, string id, DateTimeOffset now)
    {
        if (Find(id) is { } known) return known;
        if (Belonging.FindUser(desk, id, now) is not { } user) return null;
        var person = Person.Of(user) with { Version = desk.Find(id)?.Version ?? 0 };
        if (Neighbours.Are(id)) person = person with { Tribe = Belonging.FindTribe(desk, id)?.Data.Id ?? "" };
        Learn(person);
        MeetClan(desk, person.Tribe);
        return person;
    }

    public Clan? MeetClan(Desk desk, string id)
    {
        if (id == "" || FindClan(id) is not null) return FindClan(id);
        if (desk.Find<Tribe>(id) is not { } tribe) return null;
        Learn(Clan.Of(tribe, desk.VersionOf<Tribe>(id)));
        return FindClan(id);
    }
}
