namespace Play;

/// <summary>Accidents between two starts of the game. None of them may cost anybody a creature.</summary>
public class DamageTests : PlayTest
{
    static string Place(string file) => Path.Combine(Device.DataFolder, file);

    static void Spoil(string file, Func<byte[], byte[]> how) => File.WriteAllBytes(Place(file), how(File.ReadAllBytes(Place(file))));

    static readonly (string What, Action Happens)[] Damage =
    [
        ("preferences gone", () => File.Delete(Place("preferences.json"))),
        ("preferences and their copy gone", () =>
        {
            File.Delete(Place("preferences.json"));
            File.Delete(Place("preferences.json.copy"));
        }),
        ("preferences empty", () => Spoil("preferences.json", _ => [])),
        ("preferences cut", () => Spoil("preferences.json", whole => whole[..(whole.Length / 2)])),
        ("preferences and their copy full of zeros", () =>
        {
            Spoil("preferences.json", whole => new byte[whole.Length]);
            Spoil("preferences.json.copy", whole => new byte[whole.Length]);
        }),
        ("preferences name somebody else", () => Prefs.SetString("UserId", Guid.NewGuid().ToString())),
        ("identity gone", () => File.Delete(Place("files/identity.json"))),
        ("identity empty", () => Spoil("files/identity.json", _ => [])),
        ("identity cut", () => Spoil("files/identity.json", whole => whole[..^30])),
        ("one letter of the identity changed", () => Spoil("files/identity.json", whole =>
        {
            whole[10] ^= 1;
            return whole;
        })),
        ("the copy of the identity gone", () => File.Delete(Place("files/identity.json.copy"))),
        ("the next identity half written", () => File.WriteAllText(Place("files/identity.json.new"), "{")),
        ("device empty", () => Spoil("device", _ => [])),
    ];

    [Fact]
    public void Damaged_files_cost_nobody_a_creature()
    {
        SignUp("Mira");
        var hatch = Api.HatchEgg(1);
        Until(() => !hatch.IsWaiting, "hatched");
        var id = User.Me.Id;

        foreach (var (what, happens) in Damage)
        {
            happens();
            Prefs.Save();
            StartGame();
            Until(() => Scenes.Current == "Game", $"came home with {what}");
            Assert.True(id == User.Me.Id && User.Me.UnitDatas.Count == 1, what);
            Errors.RemoveAll(line => line.Contains("is broken and now lies in"));
        }
    }

    /// <summary>Another program may hold it, or it is on a disk that is not there yet.</summary>
    [Theory]
    [InlineData("files/identity.json")]
    [InlineData("preferences.json")]
    public void A_file_that_cannot_be_read_is_left_alone_until_it_can(string file)
    {
        SignUp("Mira");
        var id = User.Me.Id;
        var kept = File.ReadAllText(Place(file));
        // The tests may run as somebody who can read everything, except a folder.
        File.Delete(Place(file));
        Directory.CreateDirectory(Place(file));

        StartGame();
        Until(() => Said.Contains(Place(file)), "heard which file it is");
        Tap("RestartBtn");
        Until(() => Said == "", "tried again");
        Until(() => Said.Contains(Place(file)), "heard that it is still so");
        Errors.Clear();

        Directory.Delete(Place(file));
        File.WriteAllText(Place(file), kept);
        Tap("RestartBtn");
        Until(() => Scenes.Current == "Game", "came home");
        Assert.Equal(id, User.Me.Id);
    }
}
