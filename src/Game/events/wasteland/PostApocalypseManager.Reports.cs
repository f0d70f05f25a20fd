using Newtonsoft.Json.Linq;

namespace Game;

/// <summary>
/// Fights run here; the server keeps the book. It hears of each decisive moment, one report at a time. What a lost report
/// carried goes with the next one.
/// </summary>
public partial class PostApocalypseManager
{
    const float ReportPause = 3;

    readonly List<PostapocalypseRecord> postapocalypseRecords = [];
    readonly Dictionary<int, int> playerUnitCurrentHurts = [];

    bool sending;
    double _reportedAt;

    /// <summary>The message of the report that waits.</summary>
    (string Message, Vector3? GainAt)? sendingQueue;

    public PostApocalypseState postApocalypseState { get; private set; } = new();

    /// <summary>From the answer to the request that begins a visit.</summary>
    public void SetCurrentStageInfo(string reply)
    {
        if (Json.ReadObject(reply)["state"] is JObject state) postApocalypseState = state.ToObject<PostApocalypseState>()!;
    }

    // --- What is noted

    public void AddPlayerUnitCurrentHurt(int unitId, int damage) => playerUnitCurrentHurts[unitId] = playerUnitCurrentHurts.GetValueOrDefault(unitId) + damage;

    /// <summary>Claws that hit the same group again are one record.</summary>
    public void AddRecord(int index, Dictionary<int, int> data)
    {
        if (index == PostApocalypseTile.ByCatapult && data.Count > 0
            && postapocalypseRecords.Find(record => record.index == index && record.data.ContainsKey(data.Keys.First())) is { } known)
            Merge(known.data, data);
        else postapocalypseRecords.Add(new(index, data));
    }

    static void Merge(Dictionary<int, int> into, Dictionary<int, int> more)
    {
        foreach (var (unit, amount) in more) into[unit] = into.GetValueOrDefault(unit) + amount;
    }

    void ForgetReports()
    {
        postapocalypseRecords.Clear();
        playerUnitCurrentHurts.Clear();
        (sending, sendingQueue) = (false, null);
    }

    // --- Reports

    /// <summary>The window may be closed at any moment, and what has been fought for stays.</summary>
    public void KeepBook()
    {
        if (!sending && Time.Now - _reportedAt >= ReportPause) SendInfo("HIT");
    }

    /// <param name="gainAt">Where the gain of a fallen enemy appears.</param>
    public void SendInfo(string message, Vector3? gainAt = null)
    {
        if (stageEnd || boss == null) return;
        if (sending && message != "HOME")
        {
            sendingQueue = (message, gainAt);
            return;
        }
        if (DataRepository.Event.GetEventInValid(EventType.PostApocalypse) is not { } running)
        {
            GoHomeForGood();
            return;
        }
        var info = MakeInfo();
        if (!HasNews(info)) return;
        (sending, _reportedAt) = (true, Time.Now);
        var (enemies, ruler) = (enemyUnits.ToArray(), boss);
        // The fight goes on, whatever the server makes of a report.
        Api.PostApocalypseClaim(running.Id, info, message).OnSuppress(_ => true).OnResult((ok, reply) =>
        {
            // The player may have left meanwhile.
            if (ruler != boss) return;
            sending = false;
            if (ok) Accept(info, Json.ReadObject(reply), gainAt);
            else TakeBack(info, enemies, ruler);
            if (sendingQueue is not var (next, at)) return;
            sendingQueue = null;
            SendInfo(next, at);
        });
    }

    /// <summary>Walls and catapults report all that they have ever taken, the others what has come since.</summary>
    bool HasNews(PostApocalypseInfo info) => info.BossDamage > 0 || info.Hurts.Count > 0 || info.Records.Count > 0 || info.UnitDamage!.Any(damage => damage > 0)
        || !IsKnown(info.WallDamage!, Progress.Wall) || !IsKnown(info.CatafultDamage!, Progress.Catapult);

    static bool IsKnown(int[] damages, List<int> known) => damages.Index().All(damage => damage.Item == known.ElementAtOrDefault(damage.Index));

    /// <summary>All that has happened since the last one.</summary>
    PostApocalypseInfo MakeInfo()
    {
        var known = Progress.UnitHp;
        var info = new PostApocalypseInfo
        {
            Stage = Progress.Stage,
            UnitDamage = [.. enemyUnits.Select((group, i) => i < known.Count && known[i] < 1 ? 0 : group.currentHurt)],
            WallDamage = [.. walls.Select(wall => wall?.hurt ?? 0)],
            CatafultDamage = [.. catapults.Select(catapult => catapult?.hurt ?? 0)],
            BossDamage = boss!.currentHurt,
            Hurts = playerUnitCurrentHurts.Where(hurt => hurt.Value > 0).ToDictionary(),
            Records = [.. postapocalypseRecords.Select(record => new PostapocalypseRecord(record.index, record.data))],
        };
        postapocalypseRecords.Clear();
        playerUnitCurrentHurts.Clear();
        foreach (var group in enemyUnits) group.ResetHurt();
        boss.ResetHurt();
        return info;
    }

    void TakeBack(PostApocalypseInfo info, PostApocalypseUnitGroup[] enemies, PostApocalypseBoss ruler)
    {
        foreach (var (group, damage) in enemies.Zip(info.UnitDamage!)) group.currentHurt += damage;
        ruler.currentHurt += info.BossDamage;
        postapocalypseRecords.InsertRange(0, info.Records);
        Merge(playerUnitCurrentHurts, info.Hurts);
        // The boss stands until the server knows better; the next blow asks again.
        if (!ruler.isDead && !_isLeaving) stageEnd = false;
    }

    void Accept(PostApocalypseInfo info, JObject reply, Vector3? gainAt)
    {
        GameObserver.Call(GameObserverType.Data.PAC_Data_Change);
        GameObserver.Call(GameObserverType.Data.ChangedCharacters);
        if (gainAt is { } at && Progress.Rewards.LastOrDefault() is { } gain) PostApocalypseItemGainEffect.Show(gain, at, 1);
        Services.Unit.CheckAndRemoveUnits(info.Hurts.Keys);
        if ((bool?)reply["isClear"] is not { } isClear) return;
        if (isClear) boss!.Dead(reply["rewards"]?.ToObject<List<Item>>() ?? []);
        else if (!boss!.isDead && !_isLeaving) stageEnd = false;
    }

    /// <summary>Nobody has to wait for the next report to learn that the event is over for good.</summary>
    public void CheckEventEnd()
    {
        if (!stageEnd && !Services.Game.IsSceneLoading && DataRepository.Event.GetEventInValid(EventType.PostApocalypse) == null) GoHomeForGood();
    }

    void GoHomeForGood()
    {
        stageEnd = _isLeaving = true;
        UI.CloseAllPopupUI();
        UI.ShowTextNotify("event_period_expired");
        Services.Game.ChangePlayMode(Define.PlayType.Home);
    }
}
