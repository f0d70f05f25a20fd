using System.IO.Compression;
using System.Text;
using Microsoft.AspNetCore.Http;

namespace Server;

/// <summary>An answer as it goes over the wire.</summary>
public record Reply(int Status, byte[] Body)
{
    const int SmallestZipped = 1 << 10;

    public static Reply Success(string json)
    {
        var plain = Encoding.UTF8.GetBytes(json);
        if (plain.Length < SmallestZipped) return new Reply(StatusCodes.Status200OK, plain);
        var zipped = new MemoryStream();
        using (var zip = new GZipStream(zipped, CompressionLevel.Fastest)) zip.Write(plain);
        return new Reply(StatusCodes.Status200OK, zipped.ToArray());
    }

    public static Reply Refusal(Refusal refusal) => new(StatusCodes.Status417ExpectationFailed, Encoding.UTF8.GetBytes(refusal.Body));

    public Task Send(HttpResponse response)
    {
        response.StatusCode = Status;
        response.ContentType = Status == StatusCodes.Status200OK ? "application/json" : "text/plain";
        response.ContentLength = Body.Length;
        if (Body is [0x1f, 0x8b, ..]) response.Headers.ContentEncoding = "gzip";
        return response.Body.WriteAsync(Body).AsTask();
    }
}
