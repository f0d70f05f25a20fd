namespace Game;

/// <summary>A place to loot.</summary>
public class LootPoint : Component, IHitCasting
{
    const int HatchesNeeded = 40, Lesson = 26, CreaturesForLesson = 2;

    public void Hit()
    {
        if (Me.UnitCounter < HatchesNeeded) UI.ShowHatchesNeeded(HatchesNeeded);
        else if (Me.TutorialCount <= Lesson && Services.Unit.GetAvailableUnitCount() <= CreaturesForLesson) UI.ShowTextNotify("not_enough_available_unit");
        else UI.ShowPopupUI<LootPointInfo_Popup>()?.SetTarget(this);
    }
}
