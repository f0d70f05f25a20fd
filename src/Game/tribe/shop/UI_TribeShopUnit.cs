using Rules = Zorvik.Tribe.Battle.Shared.Utils.Define;

namespace Game;

/// <summary>A creature for sale, the stronger the dearer. Whoever is too weak for it sees what is missing.</summary>
public class UI_TribeShopUnit : Component
{
    const int FirstLevel = 90, LevelStep = 50, PicturesShare = 2;

    static readonly Color _locked = Color.Parse("#638DAB");
    static readonly Vector2 _reducedAt = new(20, -8), _fullAt = new(20, 5);

    public Image UnitImage { get; set; } = null!;
    public Label LevelText { get; set; } = null!;
    public Label PriceText { get; set; } = null!;
    public Label FixedPriceText { get; set; } = null!;
    public Label NeedLevelText { get; set; } = null!;
    public Button BuyBtn { get; set; } = null!;
    public SceneObject LevelGuard { get; set; } = null!;

    public static int GetUnitPrice(int index)
    {
        var prices = Rules.TribeUnitPrice;
        return index < prices.Count ? prices[Math.Max(0, index)] : prices[^1] + Rules.OverTier20_PriceAddValue * (index - prices.Count + 1);
    }

    /// <param name="isReduced">At half the price, with the full one beside it.</param>
    public void SetData(int index, int level, bool isReduced)
    {
        var (price, need) = (GetUnitPrice(index), FirstLevel + LevelStep * index);
        var isLocked = index != 0 && level < need;
        UnitImage.Sprite = Pictures.Load<Sprite>($"Tribe_Shop_Personal_Item_Zorvik_{index / PicturesShare}");
        LevelText.Text = TribeManager.GetUnitLevelText(index);
        PriceText.Text = $"{(isReduced ? price / 2 : price)}";
        FixedPriceText.Text = $"{price}";
        NeedLevelText.Text = need + $"({level})".In(Tones.Bad);
        Get<Image>()!.Color = isLocked ? _locked : Color.White;
        (LevelGuard.Active, BuyBtn.Object.Active) = (isLocked, !isLocked);
        FixedPriceText.Object.Parent!.Active = isReduced;
        PriceText.Object.Rect!.AnchoredPosition = isReduced ? _reducedAt : _fullAt;
    }

    public void OnOffButtonInteractable(bool isOn) => BuyBtn.Interactable = isOn;
}
