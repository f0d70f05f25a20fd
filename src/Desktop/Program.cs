using System.Globalization;
using Engine;

if (args is ["serve", .. var options]) return await Server.ServerProgram.RunAsync(options);

string? Option(string name) => Array.IndexOf(args, name) is >= 0 and var i && i + 1 < args.Length ? args[i + 1] : null;

var window = new WindowOptions
{
    Title = "Zorvik",
    Picture = Option("--picture"),
    PictureAfter = double.TryParse(Option("--after"), CultureInfo.InvariantCulture, out var seconds) ? seconds : 5,
};
if (Window.Run(window, Start)) return 0;

Console.Error.WriteLine("There is no display on which a window could open.");
return 1;

static void Start()
{
    Scenes.Declare("Splash", "Loading", "Game");
    Scenes.Load(0);
}
