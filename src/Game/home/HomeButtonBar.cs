using static Game.UI_GameScene_Home;

namespace Game;

/// <summary>Keeps the buttons of the home HUD as their rows say.</summary>
public class HomeButtonBar : Component
{
    UI_GameScene_Home _hud = null!;

    public void Bind(UI_GameScene_Home hud)
    {
        _hud = hud;
        foreach (var row in HomeButtons.All)
            hud.GetSceneButton(row.Control).AddButtonEvent(row.Press, row.HasSound);
        foreach (var change in HomeButtons.All.SelectMany(row => row.ChangedBy).Distinct())
            this.SetListener(change, () => Refresh(HomeButtons.All.Where(row => row.ChangedBy.Contains(change))));
    }

    public void Refresh() => Refresh(HomeButtons.All);

    public void Refresh(Buttons control) => Refresh(HomeButtons.All.Where(row => row.Control == control));

    void Refresh(IEnumerable<HomeButton> rows)
    {
        foreach (var row in rows)
        {
            var button = _hud.GetSceneButton(row.Control).Object;
            button.Active = row.IsShown;
            if (row.IsReady is { } isReady) button.Get<Image>()!.Sprite = Assets.Sprite(isReady() ? "button-yellow" : "button-off");
            if (row.HasNews is { } hasNews && button.Active) DotOf(row, button).Active = hasNews();
        }
        _hud.ShowDock();
    }

    SceneObject DotOf(HomeButton row, SceneObject button) => row.Dot is { } dot ? _hud.GetImage(dot).Object : button.Child(0)!;
}
