namespace Game;

/// <summary>Fingers on the pieces of a game.</summary>
public partial class AdventureManager
{
    SpriteButton? _selectedButton;

    protected override void OnUpdate()
    {
        if (Input.Down)
        {
            // A press on the HUD is none on the tile behind it.
            _selectedButton = UI.IsUITouch() ? null : FirstCast();
            _selectedButton?.OnPress?.Invoke();
        }
        if (!Input.Up || _selectedButton is not { } pressed) return;
        _selectedButton = null;
        if (!pressed.IsAlive) return;
        if (FirstCast() == pressed) pressed.OnClick?.Invoke();
        else pressed.OnRelease?.Invoke();
    }

    static SpriteButton? FirstCast() => Picking.All(Input.Position).Select(hit => hit.Object.Get<SpriteButton>()).OfType<SpriteButton>().MaxBy(button => button.GetRenderer().Order);
}
