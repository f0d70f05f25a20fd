namespace Game;

/// <summary>How many groups stand on a tile that has no room to show them all.</summary>
public class TribeTileUnitCount : Component
{
    public void Place(Vector3 tile)
    {
        TribeSorting.Layer(Object);
        Object.Position = tile;
        TribeSorting.InitAllTribeSortings(Object);
    }

    public void SetUnitCountText(int count) => Object.GetInChildren<Label>()!.Text = $"{count}";
}
