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

    void ShowTime() => CraftingClock.Show(_craftingInfo, Part("Timer").Get<Image>()!, Part("TimerText").Get<Label>()!);

    void ShowCraftingPopup() => UI.ShowPopupUI<Crafting_Popup>()?.SetCrafting(_craftingInfo ?? [], _queueId);
}
