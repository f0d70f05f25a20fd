namespace Game;

/// <summary>Says what an item is good for, and points at the button that was asked. The next tap takes it away.</summary>
public class UI_ItemInfoPanel : Component
{
    /// <summary>How far the arrow can go to the side.</summary>
    const float Reach = 200;

    /// <summary>Below this height there is no room under the button.</summary>
    const float Low = 500;

    const float ArrowDepth = 13;

    public void SetItem(Define.ItemType itemType)
    {
        var key = $"{itemType}".ToLowerInvariant();
        Write("NameText", key);
        Write("InfoText", key + "_iteminfo");
        Object.GetOrAdd<UI_OutsideClickCloser>().SetOptions(shouldDestroy: true, isCheckTarget: false);
        Object.Rect!.Rebuild();
    }

    void Write(string label, string key) =>
        Util.FindChild<Label>(Object, label, true)!.Text = Words.GetCheckArabicText(key);

    public void MoveToScreenCenterBasedOnCurrentParent(Vector3 buttonPos, float posYOffset)
    {
        var (panel, button) = (Object.Rect!, Object.Parent!.ToLocal(buttonPos));
        var away = panel.Height / 2 + posYOffset;
        var isAbove = buttonPos.Y - away < Low;
        var aside = Math.Clamp(button.X, -Reach, Reach);
        panel.AnchoredPosition = new Vector2(button.X - aside, button.Y + (isAbove ? away : -away));

        var arrow = Object.FindChild("Arrow")!;
        arrow.Rect!.AnchorMin = arrow.Rect.AnchorMax = new Vector2(0.5f, isAbove ? 0 : 1);
        arrow.Rect.AnchoredPosition = new Vector2(aside, isAbove ? ArrowDepth : -ArrowDepth);
        arrow.LocalAngles = new Vector3(0, 0, isAbove ? 0 : 180);
    }
}
