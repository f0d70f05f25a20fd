namespace Play;

public class PurchaseTests : TroubledTest
{
    const string Product = "zorvik_bone_pack_1";

    void ComeHome() => Until(() => Scenes.Current == "Game", "came home");

    void StartAgain(string button)
    {
        Tap(button);
        Until(() => Scenes.Current != "Game", "left home");
        ComeHome();
    }

    int Count(string path) => Line.Requests.Count(request => request.Path.EndsWith(path, StringComparison.Ordinal));

    [Fact]
    public void What_was_paid_for_arrives_once_whatever_happens_on_the_way()
    {
        ConsentFlow.SaveVersion();
        TypeName("Rex");
        ComeHome();
        Trouble("receipt/validate", 500, "");
        Until(() => IAPManager.GetProduct(Product) != null, "found the store open");
        MainThread.Post(() => IAPManager.PurchaseProduct(Product));
        Tap("BuyBtn");
        Until(() => Said.Contains("Code - P"), "heard that the purchase hangs");
        Assert.Equal(5, Count("receipt/validate"));

        // It is tried again, but nobody is kept from playing.
        StartAgain("RestartBtn");
        Until(() => Count("receipt/validate") == 10, "asked again");
        Loop.Advance(1);
        Assert.Equal("", Said);

        Line.Troubles.Clear();
        Cut("user/iap-buy");
        StartGame();
        ComeHome();
        See("ConnectionRetryBtn");

        Line.Troubles.Clear();
        var tries = Count("user/iap-buy");
        StartAgain("ConnectionRetryBtn");
        Until(() => Count("user/iap-buy") > tries && !NetworkManager.IsWaitingForResponse, "got what it had paid for");
        Assert.Single(Line.Requests.Where(request => request.Path.EndsWith("user/iap-buy", StringComparison.Ordinal))
            .Select(request => (string?)JObject.Parse(request.Body)["Body"]!["transactionId"]).Distinct());
        Assert.Equal(1, Prefs.GetInt("TotalPurchaseCount"));
        Assert.Equal((1, Product), (User.Me.IapCounter, Assert.Single(User.Me.IapRewardDatas).Key));

        StartGame();
        ComeHome();
        Loop.Advance(3);
        Assert.Equal(tries + 1, Count("user/iap-buy"));
    }

    [Fact]
    public void Broken_files_close_neither_game_nor_shop()
    {
        ConsentFlow.SaveVersion();
        SignUp();
        foreach (var file in new[] { "deliveries.json", "purchases.json" }) Device.Files.Write(file, "[{");
        StartGame();
        ComeHome();
        Until(() => IAPManager.GetProduct(Product) != null, "found the store open");
        Loop.Advance(1);
        Assert.Equal("", Said);
        Errors.Clear();
    }
}
