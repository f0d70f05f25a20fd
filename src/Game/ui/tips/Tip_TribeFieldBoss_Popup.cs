namespace Game;

/// <summary>Chests for the ranks of those who fought a field boss.</summary>
public class Tip_TribeFieldBoss_Popup : Tip_Rewards_Popup
{
    protected override int Count => Rules.FieldBossRewardTable.Count;

    protected override void Fill(int index, SceneObject row)
    {
        var (last, rewardCount) = Rules.FieldBossRewardTable[index];
        row.Get<UI_Boss_RankReward>()!.Init(index == 0 ? 1 : Rules.FieldBossRewardTable[index - 1].Item1 + 1, last, rewardCount);
    }
}
