using static Game.Define;

namespace Game;

/// <summary>One thing a day, for a week or for a month.</summary>
public abstract class ShortPassPage(ItemType daily, PassType week, PassType month) : PassPage(daily, week, month)
{
    public enum Buttons { Pass7Btn, Pass30Btn }
    public enum Texts { Pass7_DailyText, Pass30_DailyText }

    protected override Button ButtonOf(int slot) => GetButton((Buttons)slot);

    public override void FirstSetting()
    {
        base.FirstSetting();
        foreach (var (text, pass) in new[] { (Texts.Pass7_DailyText, week), (Texts.Pass30_DailyText, month) })
            GetTextMesh(text).Say("pass_daily", $"{DataRepository.Instance.IAPData.IAP[DailyPasses.Of(pass)!.Product][0].Amount}");
    }
}

public class IAP_RedPheromone_Popup() : ShortPassPage(ItemType.RedPheromone, PassType.RedPheromone, PassType.RedPheromone_30);

public class IAP_LootRefreshTicket_Popup() : ShortPassPage(ItemType.LootRefreshTicket, PassType.LootRefreshTicket, PassType.LootRefreshTicket_30);

public class IAP_GoldTicket_Popup() : FilmPassPage(ItemType.GoldTicket, PassType.GoldTicketPass, PassType.GoldTicketPass_30)
{
    protected override string Film => "ShopRVTicketRV";
    protected override (int Taken, int Limit) Today => (Me.DailyCount.GoldTicket, Constants.RVGoldTicketLimit);
    protected override void RefreshTab(IAP_NormalShop_Popup shop) => shop.ShowReddot_GoldTicket();
}

public class IAP_Pheromone_Popup() : FilmPassPage(ItemType.Pheromone, PassType.PheromonePass, PassType.PheromonePass_30)
{
    protected override string Film => "ShopPheromoneRV";
    protected override (int Taken, int Limit) Today => (Me.DailyCount.Pheromone, Constants.RVPheromoneLimit);
    protected override void RefreshTab(IAP_NormalShop_Popup shop) => shop.ShowReddot_Pheromone();
}
