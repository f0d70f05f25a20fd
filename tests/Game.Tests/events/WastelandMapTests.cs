using Engine;

namespace Game.Tests;

/// <summary>Maps of the wasteland, from the file to the board and back.</summary>
public class WastelandMapTests : HomeTest
{
    static PostApocalypseFieldManager Field => Game.postApocalypseField;

    [Fact]
    public void Every_map_is_written_as_it_was_read_and_has_nothing_to_mend()
    {
        foreach (var map in PostApocalypseMapEditor.GetMapList())
        {
            Assert.Equal(File.ReadAllLines(Path.Combine(Assets.Root, "stages", map.Name + ".txt")), map.Write());
            Assert.Equal((map.Name, 0), (map.Name, new PostApocalypseMapEditor(map).FixMap()));
            Assert.All(Field.Tiles.Where(tile => map.IsTaken(tile.Pos.X, tile.Pos.Y)),
                tile => Assert.NotNull(Field.FindPath(Field.Tiles[map.portalTileNums[0]], tile)));
        }
    }

    /// <summary>A portal without a number, and a meadow behind the woods.</summary>
    [Fact]
    public void What_the_painter_forgot_is_mended()
    {
        var rows = Enumerable.Repeat(new string('T', 30), 30).ToArray();
        rows[3] = "TT0...PTT..T" + rows[3][12..];
        var map = PostApocalypseMapData.Read("Sketch", ["A thought.", "", .. rows]);
        Assert.Equal(2, new PostApocalypseMapEditor(map).FixMap());
        Assert.Equal("TT0...1TTTTT", map.Write().ElementAt(5)[..12]);
        Assert.Equal([0, 1], Field.Tiles.Where(tile => tile.Portal != null).Select(tile => tile.Portal!.portalTileNum));
        Assert.Equal("A thought.", map.Write().First());
    }

    [Fact]
    public void A_map_with_a_row_too_many_is_refused() =>
        Assert.Throws<InvalidDataException>(() => PostApocalypseMapData.Read("Long", Enumerable.Repeat(new string('T', 30), 31)));
}
