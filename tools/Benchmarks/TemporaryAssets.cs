using Engine;

namespace Benchmarks;

/// <summary>The game's fonts and theme beside templates that only the benchmarks need.</summary>
sealed class TemporaryAssets
{
    readonly string _folder = TemporaryFolder.Make();

    internal static string Game { get; } = Assets.Root;

    internal TemporaryAssets()
    {
        foreach (var folder in new[] { "fonts", "theme", "animations", "art/creature" }) Copy(folder);
        var rows = string.Concat(Enumerable.Range(0, 50).Select(i => $"""
            <Row name="Row{i}" height="100" spacing="10">
              <Image width="90" height="90"/><Image width="90" height="90" with="Button"/><Object width="300"/>
              <Label name="Text{i}" width="300" text="Creature {i}" size="36"/><Label width="200" text="Lv 12" size="36"/>
              <Image width="60" height="60"/><Image width="60" height="60"/><Image width="60" height="60"/><Image width="60" height="60"/>
            </Row>
            """));
        Write("BigPopup", $"""<Image width="1100" height="2000"><Column name="Content" width="1000" height="1900" spacing="4">{rows}</Column></Image>""");
        Write("Card", """
            <Image height="300" with="Button"><Label name="Name" text="Creature" size="42"/><Image name="Face" width="200" height="200"/>
              <Label name="Level" text="Lv 12" size="36"/><Image width="60" height="60"/><Image width="60" height="60"/></Image>
            """);
    }

    internal void Use() => Assets.Root = _folder;

    void Write(string name, string xml)
    {
        Directory.CreateDirectory(Path.Combine(_folder, "templates"));
        File.WriteAllText(Path.Combine(_folder, "templates", name + ".xml"), xml);
    }

    void Copy(string folder)
    {
        var from = Path.Combine(Game, folder);
        if (!Directory.Exists(from)) return;
        foreach (var file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
        {
            var to = Path.Combine(_folder, Path.GetRelativePath(Game, file));
            Directory.CreateDirectory(Path.GetDirectoryName(to)!);
            File.Copy(file, to);
        }
    }
}
