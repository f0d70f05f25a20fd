namespace Game;

/// <summary>What each place in the ranking of an event brings.</summary>
public class Tip_Ranking_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn }
    public enum Images { TouchGuard }

    RecyclingList _scroll = null!;
    List<EventRankReward> _rankRewards = [];

    public override void FirstSetting()
    {
        base.FirstSetting();
        _scroll = Object.GetInChildren<RecyclingList>(inactive: true)!;
        _scroll.Fill += OnSlotFill;
    }

    void OnSlotFill(int index, SceneObject row) => row.Get<UI_RankReward>()!.Init(_rankRewards, index);

    public void SetEvent(int eventId)
    {
        _rankRewards = DataRepository.Event.GetEvent(eventId)?.MetaData.RankingData is { } data ? RowsOf(data) : [];
        _scroll.RecycleAll();
        _scroll.Init(_rankRewards.Count);
    }

    protected virtual List<EventRankReward> RowsOf(RankingModuleData data) => data.Rewards;
}
