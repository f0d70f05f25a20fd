using System.Text;

namespace Play;

/// <summary>The game, with a line to its server that can go wrong.</summary>
public abstract class TroubledTest : PlayTest
{
    protected TroubledLine Line { get; }

    protected TroubledTest() => Line = new TroubledLine(() => (string)Server.Addresses["gateway"]!);

    protected override string Addresses() => base.Addresses().Replace((string)Server.Addresses["gateway"]!, Line.Address);

    public override async Task DisposeAsync()
    {
        await base.DisposeAsync();
        Line.Dispose();
    }

    /// <summary>All replies on this path are this one from now on.</summary>
    protected void Trouble(string path, int status, string text) =>
        Line.Troubles[path] = _ => Task.FromResult(new TroubledLine.Reply(status, Encoding.UTF8.GetBytes(text)));

    /// <summary>The server hears and acts, but its replies on this path break off.</summary>
    protected void Cut(string path, int times = int.MaxValue) =>
        Line.Troubles[path] = reply => Task.FromResult(reply with { IsCut = times-- > 0 });
}
