namespace Game;

/// <summary>One crafting line of a warehouse: up to five things in a row, the first of them at work.</summary>
public class CraftingBtn : Component
{
    const int Places = 5;

    List<CraftingInfo>? _craftingInfo;
    int _queueId;

    Image[] CraftingImgs = [];
    Image Timer = null!, Lock = null!;
    Label TimerText = null!;

    protected override void OnCreate()
    {
        CraftingImgs = [.. Enumerable.Range(1, Places).Select(i => Part<Image>($"CraftingImg{i}"))];
        (Timer, Lock, TimerText) = (Part<Image>("Timer"), Part<Image>("Lock"), Part<Label>("TimerText"));
    }

    /// <summary>A line that the tribe does not have yet is locked.</summary>
    public void SetCrafting(List<CraftingInfo>? queue, int queueId)
    {
        (_craftingInfo, _queueId) = (queue, queueId);
        Lock.Object.Active = queue == null;
        Part("Free").Active = queue is [];
        Part("Work").Active = queue is [_, ..];
        var own = Get<Button>()!;
        own.Interactable = queue != null;
        own.AddButtonEvent(ShowCraftingPopup, sound: false);
        foreach (var (i, place) in CraftingImgs.Index())
        {
            place.Object.Active = i < queue?.Count;
            if (i < queue?.Count) place.Sprite = Pictures.GetTribeItemSprite(queue[i].ItemType);
        }
        if (queue is [{ StartTime: not null } first, ..] && !DataRepository.Instance.TribeData.CraftTable.ContainsKey(first.ItemType))
            Log.Warning($"Crafting data not found for itemType: {first.ItemType}");
        ShowTime();
    }

    protected override void OnUpdate() => ShowTime();

    void ShowTime() => CraftingClock.Show(_craftingInfo, Timer, TimerText);

    void ShowCraftingPopup() => UI.ShowPopupUI<Crafting_Popup>().SetCrafting(_craftingInfo ?? [], _queueId);
}
