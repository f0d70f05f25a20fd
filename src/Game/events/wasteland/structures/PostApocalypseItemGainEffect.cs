namespace Game;

/// <summary>What has been gained, rising from where it was.</summary>
public class PostApocalypseItemGainEffect : Component
{
    const string Template = "ItemGainEffect";

    public static void Show(Item item, Vector3 position, float size)
    {
        if (Services.postApocalypseField.Map is { } map) Pictures.Instantiate(Template, map)?.Get<PostApocalypseItemGainEffect>()?.Init(item, position, size);
    }

    void Init(Item item, Vector3 position, float size)
    {
        var (itemSprite, halo) = (Part<SpriteView>("Item"), Part<SpriteView>("Halo"));
        var itemCountText = Object.GetInChildren<Label>()!;
        (Object.Position, Object.LocalScale) = (position, new(size));
        itemSprite.Sprite = Pictures.GetItemSprite(item.Type);
        itemCountText.Text = $"x{TextUtils.FormatNumberWithUnits(item.Amount)}";
        itemCountText.SetAlpha(0);
        itemSprite.Color = halo.Color = Color.White.WithAlpha(0);
        itemCountText.FadeTo(1, 0.6f);
        itemSprite.FadeTo(1, 0.6f);
        halo.FadeTo(0.35f, 0.6f);
        Object.MoveLocalTo(Object.LocalPosition.AddY(1.5f), 1).Delay(1).Ease(Ease.InOutBack).OnComplete(() =>
            Object.ScaleTo(0, 0.7f).Ease(Ease.InOutBack).OnComplete(() => Pictures.Destroy(Object)));
    }
}
