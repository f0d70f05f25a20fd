namespace Game;

/// <summary>All nests in one list.</summary>
public class NestOverview_Popup : UI_Popup
{
    public void UpdateUI(bool isRefresh, bool isSort) { }

    public void SpawnEgg(int nestId) { }

    public void CheckPeromoneCount() { }
}
