namespace Game;

/// <summary>What the place of a tribe brings to each of its members.</summary>
public class Event_Tribe_Reward_Popup : Tip_Ranking_Popup
{
    protected override List<EventRankReward> RowsOf(RankingModuleData data) => data.BonusRewards ?? [];
}
