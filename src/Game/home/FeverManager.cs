namespace Game;

/// <summary>An offer to lengthen a boost that was just bought.</summary>
public record FeverCombiData(int FeverType, int DayLength);

/// <summary>Boosts that run for a time. All answers come from the player's record.</summary>
public class FeverManager : Component
{
    public FeverCombiData? CombiData { get; set; }

    public FeverTime FeverTimeData => Me.Fever;

    public bool IsMutationRateFever => FeverTimeData.IsFever(Define.FeverType.Mutation);
    public bool IsIncubatorFever => FeverTimeData.IsFever(Define.FeverType.Incubator);
    public bool IsCoolTimeFever => FeverTimeData.IsFever(Define.FeverType.CoolTime);
    public bool IsFoodFever => FeverTimeData.IsFever(Define.FeverType.Food);
    public bool IsMovingSpeedFever => FeverTimeData.IsFever(Define.FeverType.MovingSpeed);
    public bool IsRecoveryFever => FeverTimeData.IsFever(Define.FeverType.Recovery);

    // Seconds that are left.
    public int MR_Time => Left(Define.FeverType.Mutation);
    public int Incu_Time => Left(Define.FeverType.Incubator);
    public int Cool_Time => Left(Define.FeverType.CoolTime);
    public int Food_Time => Left(Define.FeverType.Food);
    public int MS_Time => Left(Define.FeverType.MovingSpeed);
    public int Reco_Time => Left(Define.FeverType.Recovery);

    int Left(Define.FeverType type) => (int)Math.Round(FeverTimeData.GetRemainingTime(type));

    public void SettingCombiData()
    {
        CombiData = Settings.Combi_FeverType != Define.LocalDataNull && Settings.Combi_DayLength != Define.LocalDataNull
            ? new FeverCombiData(Settings.Combi_FeverType, Settings.Combi_DayLength) : null;
    }

    /// <summary>Once a second: what shows a boost goes with it.</summary>
    public void FeverTimer()
    {
        if (!IsMutationRateFever) Services.Particle.OnOffMutationRateFeverEffect(false);
        if (!IsCoolTimeFever) Services.Particle.OnOffCoolTimeFeverEffect(false);
    }
}
