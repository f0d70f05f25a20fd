namespace Game;

/// <summary>An arrow on a HUD that leads to a place in the world. It covers neither the buttons along the edges nor the chat.</summary>
public static class PingArrow
{
    /// <summary>Where it may stand, as shares of the screen.</summary>
    const float Left = 0.18f, Right = 0.82f, Top = 0.85f;

    /// <summary>From its middle to its tip, and a little more.</summary>
    public const float Reach = 105;

    /// <summary>Its body pops up.</summary>
    public static SceneObject? Show(string template, SceneObject hud)
    {
        var arrow = Pictures.Instantiate(template, hud);
        arrow?.Child(0)!.LocalScale = Vector3.Zero;
        arrow?.Child(0)!.ScaleTo(1, 0.3f).Ease(Ease.OutBack);
        return arrow;
    }

    /// <summary>Turned to its goal, and as near to its place as the edges allow.</summary>
    /// <param name="foot">The upper edge of what lies below.</param>
    public static void Place(SceneObject arrow, Vector2 at, Vector2 goal, float foot)
    {
        var place = Vector2.Clamp(at, new(Left * Screen.Width, foot + Reach * HudGrows.Share), new(Right * Screen.Width, Top * Screen.Height));
        arrow.Position = new Vector3(place, arrow.Position.Z);
        var angle = MathF.Atan2(goal.Y - place.Y, goal.X - place.X) * 180 / MathF.PI;
        arrow.Child(0)!.Child(0)!.LocalAngles = new Vector3(0, 0, angle);
    }
}
