namespace Game;

/// <summary>What one theme of an event offers: ranking, milestones, shop and rolling offer.</summary>
public class EventMetaData : IRankingModuleData, IMilestoneModuleData, IShopModuleData, IRollingIAPModuleData
{
    public string RankingRewardTag { get; set; } = "";
    public RankingModuleData RankingData { get; set; } = null!;
    public string MilestoneRewardTag { get; set; } = "";
    public MilestoneModuleData MilestoneData { get; set; } = null!;
    public string ShopRewardTag { get; set; } = "";
    public ShopModuleData ShopData { get; set; } = null!;
    public string RollingIAPRewardTag { get; set; } = "";
    public RollingIAPModuleData RollingIAPData { get; set; } = null!;

    /// <summary>The skin that the rolling offer shows as its prize.</summary>
    public RollingRewardHomeSkin? RollingRewardHomeSkin { get; set; }
}

public class RollingRewardHomeSkin
{
    public HomeSkinItem homeSkinItem { get; set; } = null!;
}
