using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;
using Newtonsoft.Json.Linq;

namespace Server;

/// <summary>Sells for nothing, and says whether a receipt is good. Each transaction can be used up once.</summary>
public class PurchaseService(Database database, Tokens tokens)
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
        http.Response.StatusCode = id == "" || !IsKnown(product) || !Tokens.Same(form["Receipt"].ToString(), tokens.MakeReceipt(product, id))
            ? StatusCodes.Status400BadRequest
            : await IsConfirmed(id, product) ? StatusCodes.Status409Conflict : StatusCodes.Status200OK;
    }

    /// <summary>Only a row that says so: whoever was refused here would never get what they paid for.</summary>
    async Task<bool> IsConfirmed(string id, string product)
    {
        await database.Write(sql => sql.Execute("INSERT OR IGNORE INTO purchase (id, product) VALUES ($1, $2)", id, product));
        return database.Read(sql => sql.First("SELECT 1 FROM purchase WHERE id = $1 AND confirmed = 1", _ => true, id));
    }

    Task Confirm(HttpContext http) => database.Write(sql =>
        sql.Execute("UPDATE purchase SET confirmed = 1 WHERE id = $1", http.Request.Query["transactionId"].ToString()));
}
