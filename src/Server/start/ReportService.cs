using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Routing;
using Microsoft.Extensions.Logging;

namespace Server;

/// <summary>Takes in what went wrong at the client, for the one who reads the log.</summary>
public class ReportService(ILogger log)
{
    const int Longest = 5000;

    public void Map(IEndpointRouteBuilder routes) => routes.MapPost("/reports", async http =>
    {
        var text = await http.ReadText();
        // JSON keeps its line breaks escaped, so a report cannot pass for other lines of the log.
        log.LogWarning("Report of a client: {Text}", text[..Math.Min(text.Length, Longest)].ReplaceLineEndings(" "));
    });
}
