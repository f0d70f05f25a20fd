namespace Game;

/// <summary>Who brings home the most: the contest of hunters.</summary>
public class BestHunter_Main_Popup : EventPopup
{
    public enum Buttons { RankBtn }

    public override EventType Event => EventType.BestHunter;

    protected override void InitTab()
    {
        Tabs.SetAction("InfoBtn", () => ShowPanel<BestHunter_Info>());
        Tabs.SetAction("CoinShopBtn", () => ShowPanel<BestHunter_CoinShop>());
        Tabs.SetAction("PassBtn", () => ShowPanel<BestHunter_Pass>());
        Watch("PassBtn", LevelPassTierType.Tier1, LevelPassTierType.Tier2);
        Watch("CoinShopBtn", LevelPassTierType.Tier3);
    }

    void Watch(string tab, params LevelPassTierType[] tiers) => Tabs.GetButton(tab).Get<UIRedDotHandler>()!.Init(
        () => UserEvent.Instance.BestHunter?.Milestone?.LevelPass is { } pass && tiers.Any(pass.IsClaimable), GameObserverType.Event.ON_DATA_UPDATE);
}
