using System.Collections;

namespace Game;

/// <summary>Takes the size of its text, or of its largest child, when it is asked to.</summary>
public class CustomContentSizeFitter : Component
{
    public bool IsVertical { get; set; }

    public bool IsHorizontal { get; set; }

    public bool IsText { get; set; }

    public float PaddingWidth { get; set; }

    public float PaddingHeight { get; set; }

    /// <summary>Waits until everything inside has its final size.</summary>
    public void Init() => StartRoutine(AdjustLater());

    IEnumerator AdjustLater()
    {
        yield return Wait.EndOfFrame;
        AdjustSize();
    }

    public void AdjustSize()
    {
        if (Object.Rect is not { } rect) return;
        Vector2 size;
        if (!IsText)
        {
            size = new Vector2(PaddingWidth, PaddingHeight)
                + Object.Children.Where(child => child is { Active: true, Rect: not null })
                    .Aggregate(Vector2.Zero, (largest, child) => Vector2.Max(largest, child.Rect!.Size));
        }
        else if (Get<Label>() is { } label) size = new Vector2(label.PreferredWidth, label.PreferredHeight);
        else return;
        if (IsVertical) rect.Height = size.Y;
        if (IsHorizontal) rect.Width = size.X;
    }
}
