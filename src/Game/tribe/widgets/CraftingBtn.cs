namespace Game;

/// <summary>One crafting line of a warehouse: up to five things in a row, the first of them at work.</summary>
public class CraftingBtn : Component
{
    const int Places = 5;

    List<CraftingInfo>? _craftingInfo;
    int _queueId;

    SceneObject Part(string name) => Object.FindChild(name)!;

    /// <summary>A line that the tribe does not have yet is locked.</summary>
    public void SetCrafting(List<CraftingInfo>? queue, int queueId)
    {
        (_craftingInfo, _queueId) = (queue, queueId);
        Part("Lock").Active = queue == null;
        var own = Get<Button>()!;
        own.Interactable = queue != null;
        own.AddButtonEvent(ShowCraftingPopup, sound: false);
        for (var i = 0; i < Places; i++)
        {
            var place = Part($"CraftingImg{i + 1}");
            place.Active = i < queue?.Count;
            if (place.Active) place.Get<Image>()!.Sprite = Pictures.GetTribeItemSprite(queue![i].ItemType);
        }
        if (queue is [{ StartTime: not null } first, ..] && !DataRepository.Instance.TribeData.CraftTable.ContainsKey(first.ItemType))
            Log.Warning($"Crafting data not found for itemType: {first.ItemType}");
        ShowTime();
    }

    protected override void OnUpdate() => ShowTime();

    void ShowTime()
    {
        var (share, left) = (0d, TimeSpan.Zero);
        if (_craftingInfo is [{ StartTime: { } start } first, ..] && DataRepository.Instance.TribeData.CraftTable.TryGetValue(first.ItemType, out var craft))
        {
            var elapsed = Device.UtcNow - start;
            share = Math.Clamp(elapsed / craft.Time, 0, 1);
            left = craft.Time > elapsed ? craft.Time - elapsed : TimeSpan.Zero;
        }
        Part("Timer").Get<Image>()!.Fill = (float)share;
        Part("TimerText").Get<Label>()!.Text = $"{left.Minutes:00}:{left.Seconds:00}";
    }

    void ShowCraftingPopup() => (UI.ShowPopupUI<UI_Popup>("Crafting_Popup") as IAboutCrafting)?.SetCrafting(_craftingInfo ?? [], _queueId);
}

/// <summary>A popup about one crafting line.</summary>
public interface IAboutCrafting
{
    void SetCrafting(List<CraftingInfo> queue, int queueId);
}
