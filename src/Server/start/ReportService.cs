using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Routing;
using Microsoft.Extensions.Logging;

namespace Server;

/// <summary>Takes in what went wrong at the client, for the one who reads the log.</summary>
public class ReportService(ILogger log)
{
    public void Map(IEndpointRouteBuilder routes) =>
        routes.MapPost("/reports", async http => log.LogWarning("Report of a client: {Text}", await http.ReadText()));
}
