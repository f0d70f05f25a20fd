using System.Net;
using Newtonsoft.Json.Linq;

namespace Game.Tests;

/// <summary>Answers requests at once with what a test has prepared, or else with an empty reply.</summary>
public sealed class CannedServer : HttpMessageHandler
{
    const HttpStatusCode Refusal = HttpStatusCode.ExpectationFailed;

    readonly Dictionary<string, (HttpStatusCode Status, string Text)> _answers = [];

    /// <summary>What has been asked so far, in order.</summary>
    public List<(string Path, JObject Body)> Asked { get; } = [];

    public void Answer(string path, object reply) => _answers[path] = (HttpStatusCode.OK, JObject.FromObject(reply).ToString());

    public void Refuse(string path, int code = 1) => _answers[path] = (Refusal, $"{code}");

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
    {
        var path = request.RequestUri!.AbsolutePath.Trim('/');
        var sent = JObject.Parse(await request.Content!.ReadAsStringAsync(cancel));
        Asked.Add((path, (JObject)sent["Body"]!));
        var (status, text) = _answers.GetValueOrDefault(path, (HttpStatusCode.OK, "{}"));
        return new HttpResponseMessage(status) { Content = new StringContent(text) };
    }
}
