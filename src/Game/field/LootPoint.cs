namespace Game;

/// <summary>A place to loot.</summary>
public class LootPoint : Component, IHitCasting
{
    const int HatchesNeeded = 40, Lesson = 26, CreaturesForLesson = 2;

    public int LootIndex { get; set; }

    public LootPointData LootPointData => Me.Map.LootPoints[LootIndex];

    /// <summary>A group is on its way to it.</summary>
    public bool IsTargeting => Me.Map.LootingData.Exists(loot => loot.LootPointIndex == LootIndex);

    /// <summary>Seconds until its guards are well or a new egg is there.</summary>
    public int CoolTime => LootPointData is { StartedTime: { } since } point
        ? (point.IsRespawn ? Define.LootPointRespawnTime : Define.LootPointRecoveryTime[Me.Map.GetSafeLevel()]) - TimeManager.SecondsSince(since) : 0;

    public void RefreshLootPoint() { }

    public void AddedMutationUnit() { }

    public void Hit()
    {
        if (Me.UnitCounter < HatchesNeeded) UI.ShowHatchesNeeded(HatchesNeeded);
        else if (Me.TutorialCount <= Lesson && Services.Unit.GetAvailableUnitCount() <= CreaturesForLesson) UI.ShowTextNotify("not_enough_available_unit");
        else UI.ShowPopupUI<LootPointInfo_Popup>()?.SetTarget(this);
    }
}
