namespace Play;

public class LicenceTests
{
    static string Read(string file) => File.ReadAllText(Path.Combine(AppContext.BaseDirectory, file));

    /// <summary>Whoever gives the game away has to bring them along, also after an update.</summary>
    [Fact]
    public void Each_library_of_the_game_stands_among_the_licences_with_its_version()
    {
        var libraries = (JObject)JObject.Parse(Read("zorvik.deps.json"))["libraries"]!;
        var named = Read("LICENCES.txt");
        foreach (var library in libraries.Properties().Where(library => (string?)library.Value["type"] == "package"))
            Assert.Contains($"\n{library.Name.Replace('/', ' ')}:", named);
    }
}
