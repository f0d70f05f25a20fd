using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Server;

/// <summary>Says whether a receipt is good. Each transaction can be used up once.</summary>
public class PurchaseService(Database database)
{
    public void Map(IEndpointRouteBuilder routes)
    {
        routes.MapPost("/purchases/receipt/validate", Validate);
        routes.MapPut("/purchases/receipt/confirmpurchase", Confirm);
    }

    async Task Validate(HttpContext http)
    {
        var form = http.Request.HasFormContentType ? await http.Request.ReadFormAsync() : FormCollection.Empty;
        var (id, product) = (form["TransactionId"].ToString(), form["ProductId"].ToString());
        http.Response.StatusCode = id.Length is 0 or > 200 || !DataRepository.Instance.IAPData.IAP.ContainsKey(product)
            ? StatusCodes.Status400BadRequest
            : await IsOpen(id, product) ? StatusCodes.Status200OK : StatusCodes.Status409Conflict;
    }

    async Task<bool> IsOpen(string id, string product)
    {
        await database.Write(sql => sql.Execute("INSERT OR IGNORE INTO purchase (id, product) VALUES ($1, $2)", id, product));
        return database.Read(sql => sql.First("SELECT confirmed = 0 FROM purchase WHERE id = $1", row => row.GetBoolean(0), id));
    }

    Task Confirm(HttpContext http) => database.Write(sql =>
        sql.Execute("UPDATE purchase SET confirmed = 1 WHERE id = $1", http.Request.Query["transactionId"].ToString()));
}
