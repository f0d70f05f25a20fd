using System.Collections.Concurrent;

namespace Server;

/// <summary>
/// What was stored and the map has not heard yet: who belongs where, and what a tribe has. It may be long until somebody comes
/// there, so only the newest counts.
/// </summary>
sealed class RecordNews
{
    /// <summary>Nothing is newer than an end.</summary>
    const long Gone = long.MaxValue;

    /// <summary>By player or tribe.</summary>
    readonly ConcurrentDictionary<string, (long Version, Action<TribeMap> Tell)> _newest = [];

    public bool IsEmpty => _newest.IsEmpty;

    public void Learn(Desk desk)
    {
        foreach (var person in desk.SeenPlayers.Select(Person.Of).ToList()) Hear(person.Id, person.Version, map => map.Learn(person));
        foreach (var record in desk.Seen<Tribe>())
            if (record.Content is not Tribe tribe) Hear(record.Id, Gone, map => map.ForgetTribe(record.Id));
            else
            {
                var clan = Clan.Of(tribe, record.Version);
                Hear(record.Id, clan.Version, map => map.Learn(clan));
            }
    }

    public void ForgetPlayer(string player) => Hear(player, Gone, map => map.ForgetPlayer(player));

    /// <summary>Whoever has only looked at a record may be done with it later than somebody who has changed it since.</summary>
    void Hear(string id, long version, Action<TribeMap> tell) =>
        _newest.AddOrUpdate(id, (version, tell), (_, known) => known.Version > version ? known : (version, tell));

    public void Tell(TribeMap map)
    {
        foreach (var id in _newest.Keys)
            if (_newest.TryRemove(id, out var news)) news.Tell(map);
    }
}
