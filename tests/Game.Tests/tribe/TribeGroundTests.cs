using Engine;
using Zorvik.Tribe.Battle.Shared.Enums;
using Zorvik.Tribe.Battle.Shared.Models;

namespace Game.Tests;

/// <summary>The ground of a field: painted by hand, loaded from a file, and left for another one.</summary>
public class TribeGroundTests : TribeScreenTest
{
    static TribeTile Tile(int x, int y) => Game.TribeField.GetTile(new(x, y))!;

#if DEBUG
    static void HoldKey(Key key)
    {
        Input.Move(Camera.Main!.WorldToScreen(Tile(48, 47).Position));
        Input.Hold(key);
        Input.Strike(key);
        Loop.Step(1 / 60d);
    }

    [Fact]
    public void A_held_number_paints_the_tile_below_the_pointer_unless_somebody_types()
    {
        Arrive();
        HoldKey(Key.Four);
        Assert.Equal((TileState.Water, TileFlag.None, TileTint.Water), (Tile(48, 47).Info.TileState, Tile(48, 47).Info.Flag, Tile(48, 47).Tint));
        HoldKey(Key.Three);
        Assert.Equal(TileState.Tree, Tile(48, 47).Info.TileState);

        Do(() => UI.GetSceneUI<UI_GameScene_Tribe>().EnableChatbox(true));
        Do(() => UI.GetSceneUI<UI_GameScene_Tribe>().Object.GetInChildren<TextInput>()!.Edit());
        HoldKey(Key.One);
        Assert.Equal((TileState.Tree, false), (Tile(48, 47).Info.TileState, Game.TribeInput.IsEditor));
    }
#endif

    [Fact]
    public void A_stored_map_gives_each_tile_its_ground()
    {
        Arrive();
        var map = new TribeTileMapData();
        map.Initialize(60, 60);
        map.SetTileStateAndFlag(59, 2, TileState.Water, TileFlag.None);
        map.SetTileStateAndFlag(60, 2, TileState.Stone, TileFlag.None);
        Assets.Register<TribeTileMapData>(() => [("Pond", map)]);

        Do(() => Game.TribeField.LoadTribeMap("Pond", 11));
        Assert.Equal((12, TileState.Water, TileState.Grass), (Game.TribeField.FieldIndex, Tile(59, 2).Info.TileState, Tile(60, 2).Info.TileState));
        Assert.Equal((-1, 0), (map.GetTileIndex(-1, 5), map.GetTileIndex(5, 5)));
    }

    [Fact]
    public void A_season_that_begins_while_somebody_looks_shows_at_once()
    {
        static List<string> Seen()
        {
            List<string> names = [];
            foreach (var quad in Drawing.Quads)
                if (quad.Texture is Sprite { Name: var name }) names.Add(name);
            return names;
        }
        Arrive();
        Do(() => Tile(48, 47).SetTileState(TileState.Tree, TileFlag.None));
        Assert.Contains("Tribe_Tree_Winter", Seen());

        Clock.Set("2027-01-01T00:00:01Z");
        Advance(2);
        Assert.Contains("Tribe_Tree_Forest", Seen());
        Assert.DoesNotContain(Seen(), name => name.EndsWith("_Winter", StringComparison.Ordinal));
    }

    [Fact]
    public void Nobody_comes_down_over_the_field_in_the_middle()
    {
        Arrive();
        var eye = Game.TribeInput.MainCamTr;
        void Rise(float away)
        {
            // Fields lie around the middle of the world, five in a row.
            eye.Position = Tile(50, 50).Position - Game.TribeField.TribeMap!.Position + new Vector3(10000, 0, -away);
            Game.TribeInput.RefreshZoomState();
        }
        Do(() => Rise(500));
        Do(() => Rise(120));
        Assert.True(Comes(() => UI.GetCurrentPopup<Tribe13Field_Popup>() != null));
        Advance(1);
        Assert.Equal((0f, 1), (Game.TribeInput.GetCurrentZoomRatio(), Ends.Count));
        Assert.NotNull(Game.TribeField.WideMap);
    }

    /// <summary>Or a hand that trembles would cut off its own way to the next field.</summary>
    [Fact]
    public void Nobody_zooms_while_a_field_is_on_its_way()
    {
        Arrive();
        float Turn()
        {
            var before = Game.TribeInput.GetCurrentZoomRatio();
            Input.Move(Screen.Size / 2);
            Input.Scroll(-3);
            Loop.Advance(0.2);
            return before - Game.TribeInput.GetCurrentZoomRatio();
        }
        Game.Tribe.IsConnecting = true;
        Assert.Equal(0, Turn());
        Game.Tribe.IsConnecting = false;
        Assert.NotEqual(0, Turn());
    }

    [Fact]
    public void Whoever_comes_down_beside_the_field_lands_on_it()
    {
        Arrive();
        var (eye, beside) = (Game.TribeInput.MainCamTr, Tile(0, 50).Position - new Vector3(1, 0, 0));
        foreach (var away in new[] { 500, 120 })
            Do(() =>
            {
                eye.Position = beside - new Vector3(0, 0, away);
                Game.TribeInput.RefreshZoomState();
            });
        Assert.Null(Game.TribeField.WideMap);
        Assert.NotNull(Game.TribeField.GetTileAt(Screen.Size / 2));
    }

    /// <summary>Also when the player has looked around up there, over another field.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Escape_and_a_tap_on_the_own_field_lead_down_from_the_world_map(bool isKey)
    {
        Arrive();
        var (eye, before) = (Game.TribeInput.MainCamTr, Tile(20, 30).Position);
        Do(() =>
        {
            eye.Position = before - new Vector3(0, 0, 500);
            Game.TribeInput.RefreshZoomState();
        });
        var own = Game.TribeField.WideMap!.Object.GetAllInChildren<WideMapBtn>().Single(field => field.FieldIndex == Game.TribeField.FieldIndex);
        eye.Position += new Vector3(310, 0, 0);
        if (isKey) Input.Strike(Key.Escape);
        else Do(own.Join);
        Advance(1);
        Assert.Equal((null, 1), (Game.TribeField.WideMap, Ends.Count));
        Assert.Equal(new TilePosition(20, 30), Game.TribeField.GetTileAt(Screen.Size / 2)?.Pos);
    }

    /// <summary>Too far to make out anything, and too near for the world map.</summary>
    [Fact]
    public void Escape_leads_closer_where_there_are_no_buttons()
    {
        Arrive();
        Do(() =>
        {
            Game.TribeInput.MainCamTr.Position = Tile(20, 30).Position - new Vector3(0, 0, 150);
            Game.TribeInput.RefreshZoomState();
        });
        Assert.Equal((null, true), (Game.TribeField.WideMap, Game.TribeInput.IsFar));
        Input.Strike(Key.Escape);
        Advance(1);
        Assert.Equal((false, Define.PlayType.Tribe), (Game.TribeInput.IsFar, Game.Game.PlayType));
    }

    [Fact]
    public void Who_comes_into_sight_later_has_its_colours()
    {
        Arrive();
        var duel = Game.TribeGroup.TribeGroups.Values.First(group => group.IsBattle);
        Do(() => Game.TribeInput.CamFollowTarget(duel.Object.Position));
        var figures = Game.TribeGroup.TribeGroups.Values.Select(group => group.Object.GetInChildren<ZorvikBase>()).OfType<ZorvikBase>().ToList();
        Assert.NotEmpty(figures);
        Assert.All(figures, figure => Assert.True(figure.IsCorrectBodyColor()));
    }
}
