namespace Game;

/// <summary>There is a way to livelier young: pheromone, which most have had from the first day on.</summary>
public class PheromoneOpen_Popup : FeatureOpen_Popup
{
    /// <summary>A pair that can take it at once comes first.</summary>
    protected override void Visit() =>
        Services.Breed.ShowNestPopup(Services.Breed.GetNests().Where(nest => !nest.IsEmptyNest()).OrderBy(nest => !nest.IsEmptyEgg || nest.IsLove).FirstOrDefault());
}
