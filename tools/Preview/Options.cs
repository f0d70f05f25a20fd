using System.Globalization;

namespace Preview;

/// <summary>What the command line asks for.</summary>
sealed record Options(List<string> Names, string Folder, int Language, Vector2 Size, bool IsBare, bool IsCheck)
{
    /// <summary>Null when something is not understood, or nothing asked for.</summary>
    internal static Options? Read(string[] args)
    {
        var (names, folder, language, size, bare, check) = (new List<string>(), "preview", 0, new Vector2(1242, 2688), false, false);
        for (var i = 0; i < args.Length; i++)
        {
            var value = args.ElementAtOrDefault(i + 1) ?? "";
            switch (args[i])
            {
                case "--all":
                    names.AddRange(Templates.Names.Where(IsWhole));
                    break;
                case "--fit":
                    check = true;
                    break;
                case "--bare":
                    bare = true;
                    break;
                case "--out" when value != "":
                    folder = value;
                    i++;
                    break;
                case "--lang" when Texts.Languages.Contains(value):
                    language = Texts.Languages.ToList().IndexOf(value);
                    i++;
                    break;
                case "--size" when value.Split('x') is [var across, var upright] && Length(across) is > 0 and var width
                    && Length(upright) is > 0 and var height:
                    size = new(width, height);
                    i++;
                    break;
                case ['-', ..]:
                    return null;
                default:
                    names.Add(args[i]);
                    break;
            }
        }
        return names.Count == 0 ? null : new(names, folder, language, size, bare, check);
    }

    /// <summary>What waits for values is drawn within the templates that give them.</summary>
    static bool IsWhole(string template) => TemplateFile.Find(template)!.Parameters.Values.All(value => value != "");

    static int Length(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var length) ? length : 0;
}
