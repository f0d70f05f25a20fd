using System.Globalization;

namespace Preview;

/// <summary>What the command line asks for.</summary>
sealed record Options(List<string> Names, string Folder, int Language, Vector2 Size, bool IsBare)
{
    internal static Options Read(string[] args)
    {
        var (names, folder, language, size, bare) = (new List<string>(), "preview", 0, new Vector2(1242, 2688), false);
        for (var i = 0; i < args.Length; i++)
            switch (args[i])
            {
                case "--all":
                    names.AddRange(Templates.Names);
                    break;
                case "--out":
                    folder = args[++i];
                    break;
                case "--lang":
                    language = Math.Max(0, Texts.Languages.ToList().IndexOf(args[++i]));
                    break;
                case "--size":
                    var sides = args[++i].Split('x').Select(s => float.Parse(s, CultureInfo.InvariantCulture)).ToArray();
                    size = new(sides[0], sides[1]);
                    break;
                case "--bare":
                    bare = true;
                    break;
                default:
                    names.Add(args[i]);
                    break;
            }
        return new(names, folder, language, size, bare);
    }
}
