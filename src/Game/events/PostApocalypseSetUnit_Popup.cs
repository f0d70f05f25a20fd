namespace Game;

/// <summary>The creatures that go into the wasteland.</summary>
public class PostApocalypseSetUnit_Popup : UI_Popup
{
    public void SetUnit(PostApocalypseUnitData unit) { }
}
