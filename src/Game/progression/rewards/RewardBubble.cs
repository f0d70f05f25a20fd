namespace Game;

/// <summary>Says what there is to win, and how many friends it still takes. A tap on it closes it.</summary>
public class RewardBubble : UI_Base
{
    public enum Texts { Count }
    public enum Images { Line }
    public enum Transforms { ListParent }
    public enum Buttons { ClameBtn }

    const float SlotWidth = 110, LineHeight = 5;

    Group _group = null!;
    bool closing;

    protected override void OnCreate()
    {
        base.OnCreate();
        _group = Object.GetOrAdd<Group>();
        Object.LocalScale = Vector3.Zero;
        Object.ScaleTo(1, 0.2).Delay(0.1).Ease(Ease.OutBack);
        _group.Alpha = 0;
        _group.FadeTo(1, 0.1);
        GetObject(Transforms.ListParent).Get<Button>()!.AddButtonEvent(Close);
    }

    public void Set(Item[] items, int requestCounts)
    {
        GetTextMesh(Texts.Count).Text = $"{Math.Clamp(Me.FriendInvite.Achieve, 0, requestCounts)} / {requestCounts}";
        GetTextMesh(Texts.Count).Object.Active = true;
        GetImage(Images.Line).Object.Rect!.SizeDelta = new Vector2(SlotWidth * items.Length, LineHeight);
        foreach (var item in items)
        {
            if (item is EggItem || Pictures.Instantiate("RewardBubbleSlot", GetObject(Transforms.ListParent)) is not { } slot) continue;
            slot.GetInChildren<Label>(inactive: true)!.Text = TextUtils.FormatNumberWithUnits(item.Amount);
            slot.Part<Image>("Image").Sprite = Pictures.GetItemSprite(item.Type);
        }
    }

    public void Close()
    {
        if (closing) return;
        closing = true;
        _group.FadeTo(0, 0.3);
        Object.ScaleTo(0, 0.2).Ease(Ease.InBack).OnComplete(() => Pictures.Destroy(Object));
    }
}
