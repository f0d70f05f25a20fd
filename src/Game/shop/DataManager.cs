namespace Game;

/// <summary>The catalogue of products and what each of them grants.</summary>
public class DataManager
{
    public bool IsCanClaimPass(Define.PassType type) => false;

    public bool CanShowSpecialShopTab(ShowCondition condition) => false;

    public int GetValidSeasonalTabCount() => 0;
}
