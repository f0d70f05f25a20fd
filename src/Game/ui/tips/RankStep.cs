namespace Game;

/// <summary>A step to reach, and what it brings.</summary>
public abstract class RankStep : Component
{
    protected void Show(string step, int rewardCount)
    {
        Part<Label>("DamageText").Text = step;
        Part<Label>("RewardCountText").Text = $"{rewardCount}";
    }
}

public class UI_Scarecrow_RankReward : RankStep
{
    public void Init(int damage, int rewardCount) => Show($"{damage:N0}+", rewardCount);
}

public class UI_Boss_RankReward : RankStep
{
    public void Init(int first, int last, int rewardCount) => Show(Words.Range(first, last), rewardCount);
}
