using System.Globalization;

namespace Server;

/// <summary>What the command line of <c>zorvik serve</c> asks for. The server ends with the process named as its parent.</summary>
public record ServerOptions(int Port, string DataFolder, DateTimeOffset? Clock, int? Parent, int Neighbours = Server.Neighbours.Most, int HubPort = 0)
{
    public const string Usage =
        "zorvik serve [--port N] [--hub-port N] [--data DIR] [--clock 2027-01-31T23:59:50Z] [--parent PID] [--neighbours 0-300]";

    /// <summary>Throws a <see cref="FormatException"/> that says which argument is wrong.</summary>
    public static ServerOptions Parse(IReadOnlyList<string> args)
    {
        var options = new ServerOptions(0, "", null, null);
        for (var i = 0; i < args.Count; i += 2)
        {
            if (i + 1 == args.Count) throw new FormatException($"{args[i]}: its value is missing");
            options = options.With(args[i], args[i + 1]);
        }
        return options.DataFolder != "" ? options : throw new FormatException("--data: the folder is missing");
    }

    ServerOptions With(string name, string value) => name switch
    {
        "--port" => this with { Port = Number(name, value, 65535) },
        "--hub-port" => this with { HubPort = Number(name, value, 65535) },
        "--data" => this with { DataFolder = Path.GetFullPath(value) },
        "--clock" => this with { Clock = Time(value) },
        "--parent" => this with { Parent = Number(name, value, int.MaxValue) },
        "--neighbours" => this with { Neighbours = Number(name, value, Server.Neighbours.Most) },
        _ => throw new FormatException($"{name}: no such option"),
    };

    static int Number(string name, string value, int most) =>
        int.TryParse(value, NumberStyles.None, CultureInfo.InvariantCulture, out var number) && number <= most
            ? number
            : throw new FormatException($"{name}: {value} is no number up to {most}");

    static DateTimeOffset Time(string value) =>
        DateTimeOffset.TryParse(value, CultureInfo.InvariantCulture,
            DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var time)
            ? time
            : throw new FormatException($"--clock: {value} is no time such as 2027-01-31T23:59:50Z");
}
