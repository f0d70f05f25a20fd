namespace Game;

/// <summary>What a report has brought, with a tick once it was taken.</summary>
public class UI_FieldInboxRewardItem : Component
{
    public Label CountText { get; set; } = null!;
    public Image ItemImage { get; set; } = null!;
    public SceneObject CheckImage { get; set; } = null!;

    public void SetData(Sprite? itemSprite, int count, bool isChecked)
    {
        CountText.Text = $"{count}";
        ItemImage.Sprite = itemSprite;
        CheckImage.Active = isChecked;
    }
}
