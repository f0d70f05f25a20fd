namespace Game;

/// <summary>The badge on buttons that buy. What it tells comes with the shops.</summary>
public class UI_IAPAdditionalItem : Component
{
    public void SetIAPKey(string key) => Get<Button>()!.AddButtonEvent(() => UI.ShowTextNotify("comingsoon"));
}
