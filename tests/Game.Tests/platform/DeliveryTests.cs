using Engine;
using Newtonsoft.Json;

namespace Game.Tests;

public class DeliveryTests : HomeTest
{
    const string Product = "zorvik_bone_pack_2";

    /// <summary>Only the server's word about the purchase itself ends the asking.</summary>
    [Theory]
    [InlineData(NetworkErrorCode.DataVersionNotMathced, "paid")]
    [InlineData(NetworkErrorCode.DuplicateLogin, "paid")]
    [InlineData(NetworkErrorCode.RequestError, "")]
    public void What_was_paid_for_is_asked_for_until_the_server_knows_nothing_of_it(NetworkErrorCode code, string asked)
    {
        Device.Files.Write("deliveries.json",
            JsonConvert.SerializeObject(new[] { new { TransactionId = "paid", ProductId = Product, AuthManager.AuthInfo.UserId } }));
        Server.Refuse("user/iap-buy", (int)code);
        List<string?> transactions = [];
        for (var start = 1; start <= 4; start++)
        {
            Api.IAP_Single(Product);
            Assert.True(Comes(() => Server.Asked.Count == start && !NetworkManager.IsWaitingForResponse));
            transactions.Add((string?)Server.Asked[^1].Body["transactionId"]);
            NetworkManager.Clear();
        }
        Assert.Equal(["paid", "paid", "paid", asked], transactions);
    }
}
