namespace Game;

/// <summary>The badge on buttons that buy. It tells what the purchase brings beyond the goods; where there is nothing, it stays away.</summary>
public class UI_IAPAdditionalItem : Component
{
    const float Gap = 30;

    static IAPAdditionalData ExtrasOf(string key) =>
        DataRepository.Instance.IAPAdditionalRepository.IAPAdditionalDatas.GetValueOrDefault(key) ?? new();

    public void SetIAPKey(string key)
    {
        Object.Active = ExtrasOf(key) is { VIPExp: > 0 } or { TribeGift: > 0 };
        Get<Button>()!.AddButtonEvent(() => ShowIAPAdditionalPanel(key));
    }

    public void ShowIAPAdditionalPanel(string key)
    {
        if (Pictures.Instantiate(nameof(UI_IAPAdditionalPanel), Object.GetInParent<Canvas>()!.Object)?.Get<UI_IAPAdditionalPanel>() is not { } panel) return;
        var (extras, button) = (ExtrasOf(key), Object.Parent!);
        panel.SetIAPInfo(extras.VIPExp, extras.TribeGift, Object);
        panel.MoveToScreenCenterBasedOnCurrentParent(button.Position, button.Rect!.Height * button.LocalScale.Y / 2 + Gap);
    }
}
