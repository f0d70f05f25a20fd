namespace Game;

/// <summary>Boosts that run for a time.</summary>
public class FeverManager : Component
{
    public bool IsMutationRateFever => User.Me.Fever.IsFever(Define.FeverType.Mutation);

    public bool IsCoolTimeFever => User.Me.Fever.IsFever(Define.FeverType.CoolTime);

    public void SettingCombiData() { }
}
