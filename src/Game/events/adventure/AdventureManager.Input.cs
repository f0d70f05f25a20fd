namespace Game;

/// <summary>Fingers on the pieces of a game.</summary>
public partial class AdventureManager
{
    /// <summary>So soon, and so near, a second tap belongs to the first: nobody has seen yet what that one has uncovered.</summary>
    const double DoubleTap = 0.25;
    const float DoubleTapReach = 24;

    SpriteButton? _selectedButton;
    double _clickedAt = double.NegativeInfinity;
    Vector2 _clickPoint;

    bool IsSecondTap => Time.RealNow - _clickedAt < DoubleTap && Vector2.Distance(_clickPoint, Input.Position) < DoubleTapReach;

    protected override void OnUpdate()
    {
        if (Input.Down)
        {
            // A press on the HUD is none on the tile behind it.
            _selectedButton = UI.IsUITouch() || IsSecondTap ? null : FirstCast();
            _selectedButton?.OnPress?.Invoke();
        }
        if (!Input.Up || _selectedButton is not { } pressed) return;
        _selectedButton = null;
        if (!pressed.IsAlive) return;
        if (FirstCast() != pressed || UI.IsUITouch())
        {
            pressed.OnRelease?.Invoke();
            return;
        }
        (_clickedAt, _clickPoint) = (Time.RealNow, Input.Position);
        pressed.OnClick?.Invoke();
    }

    static SpriteButton? FirstCast() =>
        Picking.All(Input.Position).Select(hit => hit.Object.Get<SpriteButton>()).OfType<SpriteButton>().MaxBy(button => button.GetRenderer().Order);
}
