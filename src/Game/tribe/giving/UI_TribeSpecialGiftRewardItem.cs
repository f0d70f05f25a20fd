namespace Game;

/// <summary>What one level of the chest holds.</summary>
public class UI_TribeSpecialGiftRewardItem : GiftContent
{
    public Label _specialLevelText { get; set; } = null!;

    public void SetInfo(int level)
    {
        _specialLevelText.Text = $"Lv{level}";
        Show(DataRepository.Instance.Tribes.TribeSpecialGiftRewardTable[level]);
    }
}
