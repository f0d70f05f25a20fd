using System.Globalization;

namespace Game;

/// <summary>What else the whole game relies on.</summary>
public partial class GameManager
{
    const int HatchesBeforeStock = 100;

    /// <summary>The way that the main quests recommend: each step is a quest and the level that it should have by then.</summary>
    static readonly (int Quest, int Level)[] RecommendedWay =
    [
        (1004, 3), (1003, 1), (1007, 1), (1004, 4), (1002, 1), (1007, 2), (1010, 1), (1001, 1), (1002, 2), (1010, 2), (1002, 3), (1010, 3),
        (1002, 4), (1010, 4), (1000, 1), (1008, 1), (AccountQuest, 0), (1000, 2), (1008, 2), (1000, 3), (1008, 3), (1000, 4), (1008, 4),
    ];

    const int AccountQuest = 1013;

    readonly List<ISkinable> _skinable = [];

    public void AddSkinable(ISkinable skinable)
    {
        if (!_skinable.Contains(skinable)) _skinable.Add(skinable);
    }

    public void RemoveSkinable(ISkinable skinable) => _skinable.Remove(skinable);

    /// <summary>Everything at home puts on the skin that the player has chosen for it.</summary>
    public void HomeSkinCheck()
    {
        foreach (var thing in _skinable.ToArray())
            if (thing is not Component { IsAlive: false }) thing.ChangeSkin_Default();
    }

    public QuestItem? GetRecommendQuest()
    {
        foreach (var (id, level) in RecommendedWay)
        {
            var quest = User.Me.Quests.FindQuestId(id)!;
            if (id == AccountQuest ? !quest.IsClaim : quest.Level < level) return quest;
        }
        return null;
    }

    /// <summary>Tells the statistics once a day what the player has in stock.</summary>
    void ItemFirebase()
    {
        if (User.Me.UnitCounter < HatchesBeforeStock) return;
        try
        {
            var today = TimeManager.Midnight(TimeZoneInfo.ConvertTime(Device.UtcNow, Device.TimeZone));
            if (Data.ItemOrsuna is { Length: > 0 } last && today <= DateTimeOffset.Parse(last, CultureInfo.InvariantCulture)) return;
            Data.ItemOrsuna = today.ToString("O", CultureInfo.InvariantCulture);
            var user = User.Me;
            EventTracker.LogCustomEvent("item_contain", "item_contain",
                $"{user.Id}_{user.GetItem(Define.ItemType.Pheromone)}_{user.GetItem(Define.ItemType.GoldTicket)}");
        }
        catch (Exception failure)
        {
            // Statistics never stop the game.
            Managers.ReportFailure("I", failure.ToString(), "ItemFirebase Error", "ItemFirebase Error");
        }
    }

    /// <summary>Learns from the server what the tribe map has done to the player's creatures.</summary>
    public void SyncUserField(Action? onComplete = null) => Api.SyncUserField().OnResult((ok, reply) =>
    {
        if (!ok || reply == "" || Managers.Game == null) return;
        if (Json.ReadObject(reply)["DeadUnitDatas"] is { } dead)
        {
            var ids = Json.Read<List<UnitInfo>>(dead.ToString())!.Select(unit => unit.Id).ToArray();
            foreach (var id in ids) Game.Unit.RemoveUnit_Client_Id(id, isBoneEffect: false);
            User.Me.RemoveUnits(ids);
        }
        onComplete?.Invoke();
    });

    /// <summary>Once nothing else is asked of the player.</summary>
    public void ShowStoreReview() => TaskUtil.TaskWaitUntil(this, Review.RequestReview, () => !Game.UI.IsShowPopup());

    /// <summary>Shows a film that rewards with the action. False when there is none.</summary>
    public bool Delay_ShowRewarded(Action reward)
    {
        if (!AdsManager.IsRewardedReady() && !AdsManager.IsInterstitialReady())
        {
            Game.UI.ShowTextNotify("rewarded_loading");
            return false;
        }
        if (NetworkManager.IsWaitingForResponse) return false;

        var isRewarded = false;
        AdsManager.OnAfterRewarded += Closed;
        IsWaitingReward = AdsManager.ShowRewarded(() =>
        {
            isRewarded = true;
            reward();
        });
        if (!IsWaitingReward) AdsManager.OnAfterRewarded -= Closed;
        return IsWaitingReward;

        // Whoever closes the film early gets nothing, and the game must not wait for it.
        void Closed()
        {
            AdsManager.OnAfterRewarded -= Closed;
            if (!isRewarded) IsWaitingReward = false;
        }
    }
}
