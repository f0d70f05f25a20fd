namespace Play;

/// <summary>
/// Somebody buys and buys while game and server end without notice, replies get lost and goods come late. The store's word is
/// what counts: each purchase whose receipt was shown has arrived in the end, and none has arrived twice.
/// </summary>
public class PurchaseStormTests : TroubledTest
{
    const int Purchases = 40;
    const string Box = "zorvik_custom_seasonal_package_1";

    static readonly string[] Products = [Box, "zorvik_bone_pack_1", "zorvik_7day_pheromone_pass", "zorvik_gold_ticket_seasonal_package_3"];
    static readonly List<Define.ItemType> Choice = [Define.ItemType.GoldenHammer, Define.ItemType.RedPheromone, Define.ItemType.GoldTicket];

    readonly Random _chance = new(11);

    void ComeHome()
    {
        Until(() => Scenes.Current == "Game" && IAPManager.GetProduct(Box) != null, "came home and found the store open");
        Until(() => !NetworkManager.IsWaitingForResponse, "had peace");
    }

    void StartAgain()
    {
        StartGame();
        ComeHome();
    }

    static bool IsEmpty(string file) => Device.Files.Read(file, Json.Read<JArray>) is null or { Count: 0 };

    void PassFrames(int most)
    {
        for (var frames = _chance.Next(most); frames > 0; frames--)
        {
            Loop.Step(1 / 30d);
            Thread.Sleep(1);
        }
    }

    void Buy(string product)
    {
        Until(() => !NetworkManager.IsWaitingForResponse && Shown("BuyBtn") == null, "had peace");
        // A tap that follows at once at the same place belongs to the last page.
        Loop.Advance(0.5);
        MainThread.Post(() =>
        {
            Managers.Global.Session.WriteData("IAP_CUSTOM_SELECTLIST", Choice);
            Managers.PurchaseProduct(product);
            // The page is closed long before the goods are there.
            Managers.Global.Session.WriteData("IAP_CUSTOM_SELECTLIST", null);
        });
        Tap("BuyBtn");
    }

    async Task Trouble()
    {
        switch (_chance.Next(5))
        {
            case 0:
                PassFrames(60);
                StartAgain();
                break;
            case 1:
                PassFrames(40);
                var now = await Server.Time();
                Server.Kill();
                PassFrames(40);
                await Server.Start(now.ToString("O"));
                StartAgain();
                break;
            case 2:
                Cut("user/iap-buy", times: 1);
                break;
            case 3:
                Cut("receipt/validate", times: 1);
                break;
        }
    }

    [Fact]
    public async Task Nothing_is_lost_and_nothing_comes_twice()
    {
        ConsentFlow.SaveVersion();
        SignUp();
        ComeHome();
        for (var i = 0; i < Purchases; i++)
        {
            var isLate = _chance.Next(6) == 0;
            StoreService.Courier = () => Task.FromResult(!isLate);
            Buy(Products[_chance.Next(Products.Length)]);
            await Trouble();
        }
        Line.Troubles.Clear();
        StoreService.Courier = () => Task.FromResult(true);
        StartAgain();
        Until(() => IsEmpty("purchases.json") && IsEmpty("deliveries.json") && !NetworkManager.IsWaitingForResponse, "got everything");
        StartAgain();

        var sold = Line.Requests.Where(request => request.Path.EndsWith("receipt/validate", StringComparison.Ordinal))
            .Select(request => System.Web.HttpUtility.ParseQueryString(request.Body)).DistinctBy(form => form["TransactionId"])
            .CountBy(form => form["ProductId"]!).ToDictionary();
        Assert.Equal(sold.OrderBy(product => product.Key), User.Me.IapHistory.OrderBy(product => product.Key));
        Assert.Equal(sold.Values.Sum(), User.Me.IapCounter);
        foreach (var type in Choice) Assert.Equal(sold[Box], User.Me.OtherRewardDatas.Count(mail => mail.RewardType == (int)type));
    }
}
