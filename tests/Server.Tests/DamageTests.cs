using Microsoft.Data.Sqlite;

namespace Server.Tests;

/// <summary>Whatever happens to the data file, nobody loses a creature.</summary>
[Collection(nameof(TimeManager))]
public sealed class DamageTests
{
    readonly string _folder = TemporaryFolder.Make();

    string File => Path.Combine(_folder, "game.db");

    static User Player(int creatures) => new()
    {
        Id = "ada", UserName = "Ada", UnitDatas = [.. Enumerable.Range(1, creatures).Select(id => new UnitInfo { Id = id, Name = new string('a', 900) })],
    };

    async Task<Database> Open(int creatures)
    {
        var database = new Database(File);
        await Settings.TokenKey(database);
        await new Archive(database).Change(desk =>
        {
            desk.Add(new PlayerDocument(Player(creatures), "identity"));
            return true;
        });
        return database;
    }

    static void Flip(string file, double where)
    {
        var bytes = System.IO.File.ReadAllBytes(file);
        bytes[(int)(where * (bytes.Length - 1))] ^= 0x10;
        System.IO.File.WriteAllBytes(file, bytes);
    }

    static void Write(string file, string text) => System.IO.File.WriteAllText(file, text);

    static readonly Dictionary<string, Action<string>> _damages = new()
    {
        ["nothing"] = _ => { },
        ["missing"] = System.IO.File.Delete,
        ["empty"] = file => Write(file, ""),
        ["other text"] = file => Write(file, "hello"),
        ["half"] = file => System.IO.File.WriteAllBytes(file, System.IO.File.ReadAllBytes(file)[..^20000]),
        ["zeros at the front"] = file => System.IO.File.WriteAllBytes(file, [.. new byte[4096], .. System.IO.File.ReadAllBytes(file)[4096..]]),
        ["a bit at the front"] = file => Flip(file, 0.001),
        ["a bit at a quarter"] = file => Flip(file, 0.25),
        ["a bit in the middle"] = file => Flip(file, 0.5),
        ["a bit near the end"] = file => Flip(file, 0.9),
        ["foreign changes beside it"] = file => Write(file + "-wal", "rubbish"),
        ["no seal, and empty"] = file => { System.IO.File.Delete(file + ".seal"); Write(file, ""); },
        ["a broken seal"] = file => Write(file + ".seal", "\0\0"),
        ["no copy"] = file => System.IO.File.Delete(file + ".copy"),
        ["a broken copy"] = file => Flip(file + ".copy", 0.5),
        ["an old copy left half written"] = file => Write(file + ".copy.new", "half"),
    };

    public static TheoryData<string> Damages => [.. _damages.Keys];

    [Theory]
    [MemberData(nameof(Damages))]
    public async Task A_damaged_file_costs_nobody_a_creature(string damage)
    {
        await (await Open(creatures: 40)).DisposeAsync();
        _damages[damage](File);
        await using var database = new Database(File);
        Assert.Equal(40, new Desk(new Archive(database)).Find("ada")!.Player.UnitDatas.Count);
    }

    /// <summary>On a full disk there is no room for a journal, as here, where a folder stands in its place.</summary>
    [Fact]
    public async Task A_sound_file_that_does_not_open_now_is_not_taken_for_damaged()
    {
        await (await Open(creatures: 40)).DisposeAsync();
        Directory.CreateDirectory(File + "-wal");
        for (var start = 0; start < 2; start++) Assert.Throws<SqliteException>(() => new Database(File));
        Assert.False(System.IO.File.Exists(File + ".broken"));
    }

    /// <summary>In the first minutes there is no copy yet.</summary>
    [Theory]
    [InlineData("notes", 40)]
    [InlineData("document", null)]
    public async Task What_no_copy_knows_costs_as_little_as_can_be(string damaged, int? creatures)
    {
        await using var database = await Open(creatures: 40);
        await database.Write(sql => sql.Execute($"UPDATE player SET {damaged} = '[' || substr({damaged}, 2)"));
        Assert.Equal(creatures, new Desk(new Archive(database)).Find("ada")?.Player.UnitDatas.Count);

        // And whoever is gone may begin anew.
        if (creatures is null) await new Archive(database).Change(desk =>
        {
            desk.Add(new PlayerDocument(Player(2), "identity"));
            return true;
        });
        Assert.NotNull(new Desk(new Archive(database)).FindOf("identity"));
    }

    [Fact]
    public async Task A_damaged_row_comes_back_from_the_copy_and_heals()
    {
        await using var database = await Open(creatures: 40);
        database.Copy();
        await database.Write(sql => sql.Execute("UPDATE player SET document = replace(document, 'UnitDatas', 'UnitDataz')"));
        // A copy of the damage must not take the place of the good one.
        database.Copy();

        var archive = new Archive(database);
        var (creatures, from) = await archive.Change(desk => (desk.Find("ada")!.Player.UnitDatas.Count, desk.RestoredFrom(desk.Find("ada")!)));
        Assert.Equal(40, creatures);
        Assert.NotNull(from);
        Assert.Null(archive.RestoredFrom(new Desk(new Archive(database)).Find("ada")!));
    }
}
