namespace Game;

/// <summary>A page of a shop. Whoever leaves it leaves the shop.</summary>
public abstract class ShopPage : UI_Popup
{
    public override void Exit() => UI.PopupBelow(this)?.Exit();

    public override void OnEscape() => Exit();
}
