using System.Collections;
using Newtonsoft.Json.Linq;
using Changed = Game.GameObserverType.Data;

namespace Game;

/// <summary>
/// Takes what a reply says about the player into the player's record, and tells the bus what has changed.
/// Every reply passes here before its caller sees it.
/// </summary>
public static class UserMerge
{
    static readonly Dictionary<string, Changed> _events = Enum.GetValues<Changed>()
        .Where(changed => changed != Changed.tribe)
        .ToDictionary(changed => changed.ToString());

    extension(User user)
    {
        /// <summary>
        /// A member of the reply replaces the player's member whole; what the reply leaves out stays as it was.
        /// Then come the changes to single creatures, nests, eggs and mails, then the events.
        /// </summary>
        public void Apply(string data)
        {
            if (data is "" or "null") return;

            var reply = Json.ReadObject(data);
            if (IsAboutSomebodyElse(reply)) return;

            Json.Populate(reply, user);
            // Only a reply that tells everything has the whole herd.
            if (reply.ContainsKey(nameof(User.UnitDatas))) Managers.Game?.Game.ShowAnew();
            // They tell of everything that was only announced before.
            if (reply.ContainsKey(nameof(User.FieldInboxMessages))) FieldInboxReddotController.SyncFieldInboxCount = 0;
            if (Read<UnitInfo>(reply, "ChangedCharacters") is { } units) user.ChangeUnits(units);
            if (Read<UnitInfo>(reply, "FallenCharacters") is { } fallen) user.Mourn(fallen);
            if (Read<UnitInfo>(reply, "ReturnedCharacters") is { } returned) user.Welcome(returned);
            if (Read<NestData>(reply, "UpdatedNests") is { } nests)
            {
                nests.ForEach(user.UpdateNest);
                // The bus outlives every scene: a reply may come before there is a home.
                GameObserver.Instance.StartRoutine(AnnounceNests());
            }
            if (Read<EggStatus>(reply, "AddedEggs") is { } eggs) user.AddEgg(eggs);
            if (Read<InboxItem>(reply, "AddedInbox") is { } added) user.AddInbox(added);
            if (Read<InboxItem>(reply, "ClaimedInbox") is { } claimed) user.ClaimInbox(claimed);
            if (reply["ConsumedFood"] is { Type: JTokenType.Integer } food) Managers.Game?.Breed.TakeConsumedFood((long)food);

            Announce(reply);
        }

        void ChangeUnits(List<UnitInfo> units)
        {
            foreach (var unit in units)
            {
                if (unit.Status.IsDead())
                {
                    user.UnitDatas.RemoveAll(known => known.Id == unit.Id);
                    user.DeadUnitDatas.Add(unit);
                }
                else if (user.UnitDatas.FindIndex(known => known.Id == unit.Id) is >= 0 and var place)
                    user.UnitDatas[place] = unit;
            }
        }

        /// <summary>They have died on the tribe map, perhaps while nobody looked.</summary>
        void Mourn(List<UnitInfo> units)
        {
            user.LetGo([.. units.Select(unit => unit.Id)]);
            // The same reply may bring all the dead.
            user.DeadUnitDatas.RemoveAll(known => units.Exists(unit => unit.Id == known.Id));
            user.DeadUnitDatas.AddRange(units);
            GameObserver.Call(Changed.DeadUnitDatas);
        }

        /// <summary>Out of the home, and out of sight.</summary>
        public void LetGo(int[] ids)
        {
            if (ids.Length == 0) return;
            foreach (var id in ids) Managers.Game?.Unit.RemoveUnit_Client_Id(id, isBoneEffect: false);
            user.RemoveUnits(ids);
        }

        /// <summary>They come home from the tribe map. Whoever has guarded a base there was a stranger here.</summary>
        void Welcome(List<UnitInfo> units)
        {
            var strangers = units.FindAll(unit => user.GetUnit(unit.Id) == null);
            user.ChangeUnits(units);
            foreach (var unit in strangers) user.AddUnit(unit);
            Managers.Game?.Unit.Ice_SpawnUnit(strangers.Select(unit => unit.Id));
        }

        public void UpdateNest(NestData nestData)
        {
            for (var i = 0; i < user.NestDatas.Count; i++)
                if (user.NestDatas[i].Id == nestData.Id) user.NestDatas[i] = nestData;
        }

        public void AddEgg(List<EggStatus> eggData)
        {
            user.EggDatas.AddRange(eggData);
            user.SortingEggDatas();
            GameObserver.Call(Changed.EggDatas);
        }

        public void AddInbox(List<InboxItem> inbox)
        {
            foreach (var mail in inbox)
                switch (mail.Type)
                {
                    case InboxType.Reward: user.OtherRewardDatas.Add(mail.GetMail()); break;
                    case InboxType.Field: user.RewardDatas.Add(mail.GetFieldMail()); break;
                    case InboxType.IAP: user.IapRewardDatas.Add(mail.GetIap()); break;
                }
            AnnounceMails(inbox);
        }

        public void ClaimInbox(List<InboxItem> inbox)
        {
            foreach (var mail in inbox)
                switch (mail.Type)
                {
                    case InboxType.Reward: RemoveFirst(user.OtherRewardDatas, known => known.Id == mail.Id); break;
                    case InboxType.Field: RemoveFirst(user.RewardDatas, known => known.Id == mail.Id); break;
                    case InboxType.IAP: RemoveFirst(user.IapRewardDatas, known => known.Id == mail.Id); break;
                }
            AnnounceMails(inbox);
        }
    }

    /// <summary>Replies on their way when another account signs in. Only the small "id" names the reply's player.</summary>
    static bool IsAboutSomebodyElse(JObject reply) =>
        reply.TryGetValue("id", out var id) && AuthManager.AuthInfo.UserId is { Length: > 0 } mine && (string?)id != mine;

    static List<T>? Read<T>(JObject reply, string key) => reply[key] is { } list ? Json.Read<List<T>>(list) : null;

    static void RemoveFirst<T>(List<T> list, Predicate<T> match)
    {
        if (list.FindIndex(match) is >= 0 and var place) list.RemoveAt(place);
    }

    static IEnumerator AnnounceNests()
    {
        yield return Wait.EndOfFrame;
        GameObserver.Call(Changed.NestDatas);
    }

    static void AnnounceMails(List<InboxItem> inbox)
    {
        if (inbox.Exists(mail => mail.Type == InboxType.Reward)) GameObserver.Call(Changed.OtherRewardDatas);
        if (inbox.Exists(mail => mail.Type == InboxType.Field)) GameObserver.Call(Changed.RewardDatas);
        if (inbox.Exists(mail => mail.Type == InboxType.IAP)) GameObserver.Call(Changed.IapRewardDatas);
    }

    /// <summary>One event for each known key of the reply, in its order, whether or not the value differs.</summary>
    static void Announce(JObject reply)
    {
        foreach (var member in reply.Properties())
        {
            if (!_events.TryGetValue(member.Name, out var changed)) continue;
            GameObserver.Call(changed);
            if (changed is not (Changed.ChangedCharacters or Changed.AddedCharacter)) continue;
            GameObserver.Call(Changed.UnitDatas);
            GameObserver.Call(Changed.DeadUnitDatas);
            GameObserver.Call(Changed.IceUnitDatas);
        }
        GameObserver.Call(Changed.ON_UPDATE);
    }
}
