namespace Game;

/// <summary>One tab of the special shop.</summary>
public class UI_SpecialShopTabButton : Component
{
    public void SetIcon(Sprite? icon) => Part<Image>("IconImage").Sprite = icon;

    public void SetActive(bool isOpen) => Get<Image>()!.Sprite = Pictures.Load<Sprite>(isOpen ? "IAP_Bottom_Tab_on" : "IAP_Bottom_Tab_off");

    public void SetButtonEvent(Action open) => Get<Button>()!.AddButtonEvent(open);

    public void SetReddotActive(bool hasNews) => Part("Reddot").Active = hasNews;
}
