namespace Game;

/// <summary>The HUD of the adventure. Showing it begins a game.</summary>
public class UI_GameScene_Adventure : UI_Scene
{
    UI_Adventure[] _games = [];

    protected override void OnCreate()
    {
        base.OnCreate();
        _games = [.. Enum.GetNames<MiniGameType>().Select(name => Part<UI_Adventure>(name))];
    }

    public override void Show()
    {
        base.Show();
        foreach (var game in _games) game.Object.Active = false;
        Services.Adventure.NewStage(MiniGameType.TripleTile);
    }

    public override void Hide()
    {
        base.Hide();
        foreach (var game in _games) game.Hide();
    }

    public UI_Adventure Init(MiniGameType type)
    {
        var game = _games[(int)type];
        game.Object.Active = true;
        game.Init();
        return game;
    }
}
