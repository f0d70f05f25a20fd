using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;
using Newtonsoft.Json.Linq;

namespace Server;

/// <summary>Sells for nothing, and says whether a receipt is good. Each transaction can be used up once.</summary>
public class PurchaseService(Archive archive, Tokens tokens)
{
    public void Map(IEndpointRouteBuilder routes)
    {
        routes.MapPost("/purchases/sell", Sell);
        routes.MapPost("/purchases/receipt/validate", Validate);
        routes.MapPut("/purchases/receipt/confirmpurchase", Confirm);
    }

    static bool IsKnown(string product) => DataRepository.Instance.IAPAdditionalRepository.IAPAdditionalDatas.ContainsKey(product);

    async Task Sell(HttpContext http)
    {
        var product = (await http.ReadForm())["ProductId"].ToString();
        var id = Guid.NewGuid().ToString();
        if (IsKnown(product)) await http.Reply(new JObject { ["transactionId"] = id, ["receipt"] = tokens.MakeReceipt(product, id) });
        else http.Response.StatusCode = StatusCodes.Status400BadRequest;
    }

    async Task Validate(HttpContext http)
    {
        var form = await http.ReadForm();
        var (id, product) = (form["TransactionId"].ToString(), form["ProductId"].ToString());
        var isOurs = id != "" && IsKnown(product) && Tokens.Same(form["Receipt"].ToString(), tokens.MakeReceipt(product, id));
        http.Response.StatusCode = !isOurs ? StatusCodes.Status400BadRequest
            : await IsConfirmed(id, product) ? StatusCodes.Status409Conflict
            : StatusCodes.Status200OK;
    }

    /// <summary>Only a record that says so: whoever was refused here would never get what they paid for.</summary>
    Task<bool> IsConfirmed(string id, string product) => archive.Change(desk =>
    {
        if (desk.Find<Sale>(id) is { } known) return known.IsConfirmed;
        desk.Add(id, new Sale { Product = product });
        return false;
    });

    Task Confirm(HttpContext http) => archive.Change(desk =>
        desk.Find<Sale>(http.Request.Query["transactionId"].ToString())?.IsConfirmed = true);
}
