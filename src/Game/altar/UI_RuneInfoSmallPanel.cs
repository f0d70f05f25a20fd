namespace Game;

/// <summary>Says what a rune does, and points at its slot. The next tap takes it away.</summary>
public class UI_RuneInfoSmallPanel : Component
{
    const float ArrowHeight = 186.7f;

    public void SetRuneInfo(int runeId, int runeLevel, SceneObject button)
    {
        var closer = Object.GetOrAdd<UI_OutsideClickCloser>();
        closer.SetOnOffButton(button);
        closer.SetOptions(shouldDestroy: true, isCheckTarget: false);
        Part<Label>("RuneNameText").SetRuneName(runeId, runeLevel);
        Part<Image>("Slate").Sprite = Pictures.Load<Sprite>($"RuneInfo_{Services.Rune.GetRuneGrade(runeId)}");
        var info = Part<Label>("RuneInfoText");
        info.SayWords(TextUtils.DescribeRune(runeId, runeLevel));
    }

    /// <summary>In the middle of the screen, below the slot. Low on the screen it stands above it.</summary>
    public void MoveToScreenCenterBasedOnCurrentParent(Vector3 buttonPos, float posYOffset)
    {
        var (panel, button) = (Object.Rect!, Object.Parent!.ToLocal(buttonPos));
        var isAbove = buttonPos.Y - posYOffset < panel.Height;
        panel.AnchoredPosition = new Vector2(0, button.Y + (isAbove ? posYOffset : -posYOffset));

        var arrow = Part("Arrow");
        arrow.Rect!.AnchoredPosition = new Vector2(button.X, isAbove ? -ArrowHeight : ArrowHeight);
        arrow.LocalAngles = new Vector3(0, 0, isAbove ? 180 : 0);
    }
}
