namespace Game;

/// <summary>Carries whole messages to a battle server and back.</summary>
public interface IHubLine : IAsyncDisposable
{
    Task Send(byte[] message);

    /// <summary>Waits for the next one; null once the line has ended.</summary>
    Task<byte[]?> Read();
}
