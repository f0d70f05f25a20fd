using System.Collections;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game;

/// <summary>The player's own events: what the server says about them, and when that has grown old.</summary>
public static class UserEventClient
{
    /// <summary>A member without a value leaves what is known.</summary>
    static readonly JsonSerializerSettings MergeSettings = new(Json.Settings) { NullValueHandling = NullValueHandling.Ignore };

    static readonly UserEvent instance = new();
    static readonly Dictionary<EventType, DateTimeOffset?> fetchTimes = [];

    extension(UserEvent)
    {
        public static UserEvent Instance => instance;

        /// <summary>When the server last spoke of each kind of event, by the last whole ten minutes.</summary>
        public static Dictionary<EventType, DateTimeOffset?> FetchTimes => fetchTimes;

        /// <summary>All that is known counts as old.</summary>
        public static void Reset() => fetchTimes.Clear();

        /// <summary>Asks the server for the records, if need be.</summary>
        public static IEnumerator GetUserEvent(bool ignoreTime)
        {
            if (!UserEvent.IsFetchNeeded(ignoreTime)) yield break;
            yield return Api.GetUserEvent().OnResult((ok, reply) =>
            {
                if (ok) instance.Apply(reply);
            });
        }

        /// <summary>Whether a record is missing or old. With <paramref name="ignoreTime"/> only those never heard of are old.</summary>
        public static bool IsFetchNeeded(bool ignoreTime)
        {
            var events = DataRepository.Event.GetEventsInValid();
            return events.Exists(e => e.Type != EventType.TribeEarlyAccess && instance.GetUserEvent(e.Type) is null)
                || events.Exists(e => !fetchTimes.TryGetValue(e.Type, out var time)
                    || !ignoreTime && !Util.IsFresh(time ?? DateTimeOffset.MinValue));
        }
    }

    extension(UserEvent events)
    {
        /// <summary>Takes from a reply what it says about events. Each record that it names is replaced as a whole.</summary>
        public void Apply(string? data)
        {
            if (data is null or "" or "null") return;

            var reply = Json.ReadObject(data);
            if (reply["userEvent"] is { Type: not JTokenType.Null } records)
            {
                JsonConvert.PopulateObject(records.ToString(), events, MergeSettings);
                var stamp = Util.FetchTime(TimeManager.CurrentTime);
                foreach (var e in DataRepository.Event.GetEventsInValid()) fetchTimes[e.Type] = stamp;
                GameObserver.Call(GameObserverType.Event.ON_DATA_UPDATE);
            }
            if (reply["eventReward"] is { Type: not JTokenType.Null } rewards)
                events.SetRewards(Json.Read<Dictionary<EventType, Item[]>>(rewards.ToString())!);
        }

        void SetRewards(Dictionary<EventType, Item[]> rewards)
        {
            foreach (var type in new[] { EventType.MBR, EventType.Adventure })
                if (rewards.TryGetValue(type, out var items) && events.GetUserEvent(type) is IRankingModule { Ranking: { } ranking })
                    ranking.Rewards = items;
        }
    }
}
