namespace Game;

/// <summary>What a gift of one tier can hold, and what it adds to the chest.</summary>
public class UI_TribeGiftRewardItem : GiftContent
{
    public Image _giftBoxIcon { get; set; } = null!;
    public Label _specialPointText { get; set; } = null!;

    public void SetInfo(int tier)
    {
        _giftBoxIcon.Sprite = Pictures.Load<Sprite>($"TribeGift_{tier}");
        _specialPointText.Text = $"{DataRepository.Instance.Tribes.TribeGiftExpTable.GetValueOrDefault(tier)}";
        Show(DataRepository.Instance.Tribes.TribeGiftRewardTable[tier]);
    }
}
