namespace Game;

/// <summary>
/// The camera over a board that leans back. It follows the finger, swings on a little when let go, and flies to whatever the
/// player wants to see.
/// </summary>
public class BoardCamera(float farthest, float nearest)
{
    /// <summary>The board rises by so much for each unit that it goes back.</summary>
    public const float Slope = 1.192f;

    /// <summary>From what the player wants to see.</summary>
    public const float FollowDistance = 45;

    const float _drag = 4, SwingOut = 15, FollowSeconds = 0.2f;

    Vector3 _velocity;
    Tween? _fieldCamTween;

    /// <summary>How far it goes to each side.</summary>
    public Box Limits { get; set; } = Box.Everywhere;

    static SceneObject MainCamTr => Services.Input.MainCamTr;

    /// <summary>Makes a drag over the same share of the screen the same way on the board.</summary>
    static float Offset => 2778 / Screen.Height;

    public float Far(float height) => height / Slope - farthest;

    public float Near(float height) => height / Slope - nearest;

    /// <summary>As near as wanted, or as it may be.</summary>
    public void MoveDepth(float z)
    {
        var at = MainCamTr.Position;
        MainCamTr.Position = at with { Z = Math.Clamp(z, Far(at.Y), Near(at.Y)) };
    }

    /// <summary>As high over the board as before, but within the limits.</summary>
    public void ComeInside()
    {
        var at = MainCamTr.Position;
        var inside = Vector2.Clamp(new(at.X, at.Y), Limits.Min, Limits.Max);
        MainCamTr.Position = new(inside, at.Z + (inside.Y - at.Y) / Slope);
    }

    bool CamPosLimitCheck(Vector3 position) => Limits.Contains(new(position.X, position.Y));

    /// <param name="way">From where the finger is to where it was, in pixels.</param>
    public void Drag(Vector2 way, float scrollSpeed)
    {
        CheckAndKillCamTween();
        way *= scrollSpeed * Offset;
        var (at, step) = (MainCamTr.Position, Define.TribeMoveOffSet * new Vector3(way.X, way.Y, way.Y));
        if (at.X + step.X < Limits.Min.X || at.X + step.X > Limits.Max.X) step.X = 0;
        if (at.Y + step.Y < Limits.Min.Y || at.Y + step.Y > Limits.Max.Y) step.Y = step.Z = 0;
        _velocity = step * Offset * SwingOut;
        MainCamTr.Position = at + step;
    }

    /// <summary>The board goes on a little when the finger has left it.</summary>
    public void HandleVelocity()
    {
        if (_velocity.Length() <= 0.1f) return;
        _velocity *= 1 - Math.Clamp(_drag * (float)Time.Delta, 0, 1);
        var next = MainCamTr.Position + _velocity * (float)Time.Delta;
        if (CamPosLimitCheck(next)) MainCamTr.Position = next;
        else _velocity = default;
    }

    /// <summary>A finger holds the board.</summary>
    public void Hold() => _velocity = default;

    public void CheckAndKillCamTween()
    {
        Hold();
        _fieldCamTween?.Kill();
    }

    public void CamFollowTarget(Vector3 target, Action whenThere)
    {
        CheckAndKillCamTween();
        _fieldCamTween = MainCamTr.MoveTo(target - new Vector3(0, 0, FollowDistance), FollowSeconds).Ease(Ease.InSine).OnComplete(whenThere);
    }
}
