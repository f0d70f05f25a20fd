namespace Game;

/// <summary>What the reader did to a boss of the field.</summary>
public class UI_FieldInbox_FieldBoss : UI_FieldInboxDetailSet
{
    public override void SetData(FieldInboxMessage message)
    {
        base.SetData(message);
        Write("FinalLevelText", $"Lv{GetValue($"{_myKey}FinalLevel")}");
        Write("RankText", GetValue($"{_myKey}Rank"));
        Write("UserDamageText", GetDamage($"{_myKey}UserDamageDone"));
        Write("RewardCountText", GetValue($"{_myKey}RewardCount"));
    }
}
