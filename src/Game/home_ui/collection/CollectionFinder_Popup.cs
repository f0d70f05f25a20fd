namespace Game;

/// <summary>Who carries a certain look, at home or in the ice.</summary>
public class CollectionFinder_Popup : UI_Popup
{
    public void Setting(CollectionType type, int id) { }
}
