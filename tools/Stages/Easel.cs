namespace Stages;

/// <summary>
/// A map in a window. Whatever sign is typed is the brush, the arrows and the wheel move the view, and each stroke is saved.
/// 1 to 4 take away the walls, catapults, enemies or the boss until the next stroke, 0 all of them, so that one sees the ground.
/// </summary>
sealed class Easel : Component
{
    const float Speed = 60;

    PostApocalypseMapData _map = null!;
    PostApocalypseMapEditor _editor = null!;
    SceneObject _view = null!;
    char _brush = '.';

    internal static bool Run(string name)
    {
        Loop.Reset();
        return Window.Run(new() { Title = $"Wasteland: {name}" }, () =>
        {
            Explorer.Prepare();
            Managers.Game!.UI.Root.Active = false;
            new SceneObject("Easel").Add<Easel>().Begin(PostApocalypseMapEditor.GetMapList().First(map => map.Name.Contains(name)));
        });
    }

    void Begin(PostApocalypseMapData map)
    {
        (_map, _editor) = (map, new(map));
        _view = new SceneObject("Above") { Position = new(1150, -185, -380) };
        _view.Add<Camera>().Background = PostApocalypseDefine.FieldBGColors[0];
        Show();
    }

    void Show()
    {
        _editor.LoadMap(0);
        _editor.GenerateStageObjects();
    }

    protected internal override void OnUpdate()
    {
        if (Input.Typed is [.., var sign]) Type(sign);
        _view.Position += Time.Delta * Speed * new Vector3(Way(Key.Left, Key.Right), Way(Key.Down, Key.Up), 0) + new Vector3(0, 0, Input.Pinch / 10);
        if (Input.Held && Managers.Game!.postApocalypseField.GetTileAt(Input.Position) is { } tile && SignOf(tile) != _brush)
        {
            _map.Paint(tile.Pos.X, tile.Pos.Y, _brush);
            Show();
        }
        if (Input.Up) _editor.SaveMap();
    }

    void Type(char sign)
    {
        switch (sign)
        {
            case '0': _editor.DeleteStageObjects(); break;
            case '1': _editor.DeleteWalls(); break;
            case '2': _editor.DeleteCatapaults(); break;
            case '3': _editor.DeleteTempUnits(); break;
            case '4': _editor.DeleteTempBosses(); break;
            default:
                if (PostApocalypseMapData.Signs.Contains(sign)) _brush = sign;
                break;
        }
    }

    char SignOf(PostApocalypseTile tile) => _map.SignOf(tile.Pos.X, tile.Pos.Y) is var sign && char.IsDigit(sign) ? PostApocalypseMapData.Portal : sign;

    static int Way(Key back, Key forth) => (Input.KeyHeld(forth) ? 1 : 0) - (Input.KeyHeld(back) ? 1 : 0);
}
