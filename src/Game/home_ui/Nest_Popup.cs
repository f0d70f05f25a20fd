namespace Game;

/// <summary>A nest, its pair and their egg.</summary>
public class Nest_Popup : UI_Popup
{
    public void SetNest(Nest nest) { }

    public void RefreshUI() { }

    public void UpdateNestLevel() { }
}
