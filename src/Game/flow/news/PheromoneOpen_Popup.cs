namespace Game;

/// <summary>There is a way to livelier young: pheromone, which most have had from the first day on.</summary>
public class PheromoneOpen_Popup : FeatureOpen_Popup
{
    public new enum Buttons { CloseBtn }

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.CloseBtn).AddButtonEvent(Exit);
    }

    /// <summary>A pair that can take it at once comes first. Another one's egg is picked up on the way, or it would be in the way.</summary>
    protected override void Visit()
    {
        var pairs = Services.Breed.GetNests().Where(nest => !nest.IsEmptyNest());
        Services.Breed.ShowNestPopup(pairs.OrderBy(nest => !nest.IsEmptyEgg || nest.IsLove).FirstOrDefault());
        UI.Nest?.PickUpEgg();
    }
}
