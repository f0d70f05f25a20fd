using System.Globalization;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;

namespace Server;

/// <summary>
/// What those who run the server, and tests, tell it on its standard input, one line each:
/// <c>+90</c> moves the clock on by as many seconds, <c>stop 600</c> closes the server in a minute for ten,
/// <c>notice TYPE TEXT</c> shows a banner, <c>shutdown</c> ends all games, <c>refuse 5</c> turns away the next joins of chat
/// channels, <c>hangup</c> ends all connections of the chat.
/// </summary>
public class ServerConsole(ServerClock clock, IServiceProvider services, ILogger log)
{
    T The<T>() where T : notnull => services.GetRequiredService<T>();

    public void Listen()
    {
        while (Console.In.ReadLine() is { } line)
            if (!clock.TryMove(line.Trim()) && !Obey(line.Trim().Split(' ', 3))) log.LogWarning("No such order: {Line}", line);
    }

    bool Obey(string[] words)
    {
        var number = words.Length > 1 && int.TryParse(words[1], NumberStyles.None, CultureInfo.InvariantCulture, out var given) ? given : -1;
        switch (words[0])
        {
            case "stop" when number >= 0:
                _ = Stop(TimeSpan.FromSeconds(number));
                return true;
            case "notice" when words.Length == 3 && Enum.IsDefined((NotificationType)number):
                _ = The<Notices>().Send((NotificationType)number, words[2]);
                return true;
            case "shutdown":
                _ = The<Notices>().ShutDown();
                return true;
            case "refuse" when number >= 0:
                The<ChatHall>().Refusals = number;
                return true;
            case "hangup":
                The<ChatHall>().HangUp();
                return true;
            default:
                return false;
        }
    }

    async Task Stop(TimeSpan length)
    {
        await The<Notices>().Close(length);
        The<IHostApplicationLifetime>().StopApplication();
    }
}
