namespace Engine.Tests;

public class AssetTests : LoopTest
{
    const string Svg = "<svg xmlns='http://www.w3.org/2000/svg' width='10' height='10'>";

    [Theory]
    [InlineData("art/Bad.svg", Svg + "\n<g></svg>", "art/Bad.svg", "Line 2")]
    [InlineData("art/Bad.png", "no picture", "art/Bad.png", "")]
    [InlineData("sounds/Bad.ogg", "no sound", "sounds/Bad.ogg", "")]
    [InlineData("fonts/Nunito-800.ttf", "no font", "Nunito-800.ttf", "")]
    [InlineData("theme/Styles.xml", "<Styles>\n<Colors ink='blue'/></Styles>", "theme/Styles.xml:2", "blue")]
    [InlineData("templates/Other.xml", "<Image>", "templates/Other.xml", "Line 1")]
    public void A_broken_file_is_named_once_and_the_game_goes_on(string file, string content, string name, string place)
    {
        WriteAsset("art/Good.svg", Svg + "<rect width='10' height='10'/></svg>");
        WriteAsset("fonts/Nunito-800.ttf", "no font");
        WriteAsset("templates/Screen.xml", "<Image sprite='Good' with='Canvas'><Image name='Picture' sprite='Bad'/><Label text='Hello'/></Image>");
        WriteAsset(file, content);
        Assets.Instantiate("Screen");
        Assets.Instantiate("Other");
        Audio.Channel(0).PlayOnce("Bad");
        for (var i = 0; i < 3; i++) Drawing.SavePicture(Path.Combine(DataFolder, "picture.png"), 100);

        Assert.Contains(name, Assert.Single(Errors, error => error.Contains(name) && error.Contains(place)));
        Assert.Equal("Good", (Drawing.Quads[0].Texture as Sprite)?.Name);
        Errors.Clear();
    }

    [Fact]
    public void What_is_missing_is_said_once()
    {
        var lines = new List<string>();
        Log.Written += line => lines.Add(line.Text);
        for (var i = 0; i < 2; i++)
        {
            Assert.Null(Assets.Sprite("Nowhere"));
            Audio.Channel(0).PlayOnce("Silence");
        }
        Assert.Equal(["There is no Sprite 'Nowhere'", "There is no AudioClip 'Silence'"], lines);
    }

    [Theory]
    [InlineData("art theme", "svg png")]
    [InlineData("templates theme", "xml")]
    [InlineData("sounds", "ogg")]
    [InlineData("animations", "xml")]
    public void Every_asset_of_the_game_has_a_name_of_its_own(string folders, string kinds)
    {
        // The parts of a sprite library are found by its name and theirs.
        var parts = Assets.Names<SpriteLibrary>().ToHashSet();
        // Small pictures of the emblems are asked for together with their folder.
        parts.Add("Mini");
        var names = Assets.Files
            .Where(file => kinds.Split(' ').Contains(file.Extension) && folders.Split(' ').Any(file.IsBelow) && !parts.Contains(file.Folder.Split('/')[^1]))
            .GroupBy(file => file.Name, StringComparer.OrdinalIgnoreCase);

        Assert.Empty(names.Where(same => same.Count() > 1).Select(same => string.Join(", ", same.Select(file => file.Relative))));
    }
}
