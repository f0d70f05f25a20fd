using Microsoft.AspNetCore.Http;

namespace Server;

/// <summary>
/// Goes along beside each answer, so that a game finds out when something has happened to its player that it was not told: another
/// window was faster, or the tribe map. What it is refused then is nobody's fault, and it asks for everything anew.
/// </summary>
/// <param name="Now">The <see cref="PlayerDocument.Version"/> that the game knows with this answer, or that stands against its request.</param>
/// <param name="Before">Only whoever knew this one knows the other now. Null when the answer tells everything.</param>
public record KnownState(long Now, long? Before = null)
{
    public void AddTo(IHeaderDictionary headers)
    {
        headers["State"] = $"{Now}";
        if (Before is { } before) headers["State-Before"] = $"{before}";
    }
}
