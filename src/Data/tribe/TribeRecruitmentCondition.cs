namespace Game;

/// <summary>Whom a tribe takes.</summary>
public class TribeRecruitmentCondition
{
    /// <summary>1: whoever meets both limits joins at once. 0: everybody has to apply.</summary>
    public int IsInstantJoin { get; set; }
    public int BestLevelLimit { get; set; }
    public int IncubatorLevelLimit { get; set; }
}
