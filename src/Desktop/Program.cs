using System.Globalization;
using System.Runtime.InteropServices;
using Game;

if (args is ["serve", .. var options]) return await Server.ServerProgram.RunAsync(["--data", LocalServer.Folder, .. options]);

string? Option(string name) => Array.IndexOf(args, name) is >= 0 and var i && i + 1 < args.Length ? args[i + 1] : null;

AppDomain.CurrentDomain.UnhandledException += (_, end) =>
{
    Console.Error.WriteLine(end.ExceptionObject);
    LastWords.Say("Zorvik", $"The game cannot go on: {((Exception)end.ExceptionObject).Message}");
};

using var game = OneGame.Begin(Window.ToFront);
if (game == null)
{
    Console.Error.WriteLine("Zorvik is running already. ZORVIK_DATA names the folder of another game.");
    return Option("--picture") == null ? 0 : 1;
}

// A logout closes the game as its player would.
using var logout = PosixSignalRegistration.Create(PosixSignal.SIGTERM, signal =>
{
    signal.Cancel = true;
    Loop.Quit();
});

HttpClient.DefaultProxy = new OutwardProxy(HttpClient.DefaultProxy);

// The server comes up while the window opens.
Servers.Source = Environment.GetEnvironmentVariable("ZORVIK_SERVERS") is { Length: > 0 } settings
    ? () => Task.FromResult(settings)
    : LocalServer.Find;
LocalServer.Clock = Option("--clock");
Device.Clock = new ServerCalendar();
Servers.Source().Forget();
Task.Run(Startup.Prepare).Forget();

var window = new WindowOptions
{
    Title = "Zorvik",
    Icon = System.Reflection.Assembly.GetExecutingAssembly().GetManifestResourceStream("icon"),
    Picture = Option("--picture"),
    PictureAfter = double.TryParse(Option("--after"), CultureInfo.InvariantCulture, out var seconds) ? seconds : 5,
};
#if DEBUG
TemplateWatch.Start();
#endif
try
{
    if (Window.Run(window, Startup.Run)) return 0;
    Console.Error.WriteLine("There is no display on which a window could open.");
}
catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine($"The picture is not saved: {failure.Message}");
}
return 1;
