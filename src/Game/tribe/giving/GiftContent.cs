namespace Game;

/// <summary>A line of things that a gift can hold.</summary>
public abstract class GiftContent : Component
{
    protected void Show(List<Item> items)
    {
        var scroll = Object.GetInChildren<ScrollView>(inactive: true)!;
        Assets.ReleaseChildren(scroll.Content);
        foreach (var item in items) Pictures.Instantiate(nameof(UI_RewardTableItem), scroll.Content)?.Get<UI_RewardTableItem>()!.SetInfo(item);
        scroll.StopMotion();
        scroll.ContentPosition = default;
    }
}
