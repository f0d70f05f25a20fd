using System.IO.Pipes;
using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>Holds the data folder: two games in one would write over each other's files.</summary>
public sealed class OneGame : IDisposable
{
    /// <summary>How long a game that is still opening its window may take to hear.</summary>
    const int Patience = 3000;

    readonly FileStream? _hold;
    readonly CancellationTokenSource _end = new();

    OneGame(FileStream? hold) => _hold = hold;

    /// <summary>Where a second start finds the first one. Long folder names would be too long for it.</summary>
    static string Line =>
        "zorvik-" + Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(Path.GetFullPath(Device.DataFolder))))[..16];

    /// <summary>Null when a game is running on this folder; it has then been called.</summary>
    /// <param name="called">Runs on the main thread when somebody starts the game again.</param>
    public static OneGame? Begin(Action called)
    {
        FileStream hold;
        try
        {
            DataFile.MakeFolder(Device.DataFolder);
            hold = new FileStream(Path.Combine(Device.DataFolder, "running"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException fault) when (IsHeld(fault))
        {
            Call();
            return null;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // Nobody can write here, so nobody can write over anything.
            return new OneGame(null);
        }
        var game = new OneGame(hold);
        _ = game.Listen(called);
        return game;
    }

    /// <summary>A disk that takes no files fails in other ways.</summary>
    static bool IsHeld(IOException fault)
    {
        const int SharingViolation = 32, WouldBlockOnLinux = 11, WouldBlockOnMac = 35;
        return (fault.HResult & 0xFFFF) is var code && (OperatingSystem.IsWindows() ? code == SharingViolation : code is WouldBlockOnLinux or WouldBlockOnMac);
    }

    static void Call()
    {
        try
        {
            using var line = new NamedPipeClientStream(".", Line, PipeDirection.Out);
            line.Connect(Patience);
        }
        catch (Exception silent) when (silent is TimeoutException or IOException or UnauthorizedAccessException)
        {
            // It may be on its way out, or another user's. There is nothing more to do for it.
        }
    }

    async Task Listen(Action called)
    {
        try
        {
            // One line for all calls: between two of them a call would be lost.
            using var line = new NamedPipeServerStream(Line, PipeDirection.In, 1, PipeTransmissionMode.Byte, PipeOptions.Asynchronous);
            while (true)
            {
                await line.WaitForConnectionAsync(_end.Token).ConfigureAwait(false);
                MainThread.Post(called);
                line.Disconnect();
            }
        }
        catch (Exception end) when (end is OperationCanceledException or IOException or UnauthorizedAccessException)
        {
            // Without the line, a second start only ends.
        }
    }

    public void Dispose()
    {
        _end.Cancel();
        _hold?.Dispose();
    }
}
