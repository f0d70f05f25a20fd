namespace Game;

/// <summary>Souls for the damage that a player does to a scarecrow.</summary>
public class Tip_Scarecrow_Popup : Tip_Rewards_Popup
{
    protected override int Count => Rules.ScarecrowUserRewardTable.Count;

    protected override void Fill(int index, SceneObject row) => row.Get<UI_Scarecrow_RankReward>()!.Init(
        (int)Rules.ScarecrowUserRewardTierByDamage[index], Rules.ScarecrowUserRewardTable[index].GetValueOrDefault(TribeItemType.Soul));
}
