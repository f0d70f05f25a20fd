namespace Game;

/// <summary>Somebody who takes part in a battle on the field, on either side.</summary>
public abstract class Fighter : Component
{
    /// <summary>The light comes from the side.</summary>
    const float ShadowX = 0.092f;

    /// <summary>Runs to where it will fight.</summary>
    public void GoTo(Vector3 place)
    {
        DoAnim("Run");
        SetShadow(isBattle: true);
        Object.MoveTo(place, 1).Ease(Ease.Linear).OnComplete(() =>
        {
            SortingSprites();
            DoAnim("Idle");
        });
    }

    public abstract void DoAnim(string anim);

    /// <summary>In a battle its colour tells the side.</summary>
    public abstract void SetShadow(bool isBattle);

    public abstract void SortingSprites();

    protected static void Turn(SceneObject figure, SceneObject shadow, bool isRight)
    {
        figure.LocalAngles = new(0, isRight ? 0 : 180, 0);
        shadow.LocalPosition = shadow.LocalPosition with { X = isRight ? ShadowX : -ShadowX };
    }
}
