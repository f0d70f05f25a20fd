namespace Game;

/// <summary>Crossed blades over an opponent that a group has reached. A tap begins the battle.</summary>
public abstract class BattleButton : Component, IHitCasting
{
    const float Swing = 10, SwingSeconds = 0.8f;

    Tween? _knifeTw;

    /// <summary>Before whatever it hangs over.</summary>
    public int CastOrder => 10;

    public void StartTween()
    {
        var knife = Object.Child(1)!;
        knife.LocalAngles = new(0, 0, Swing);
        _knifeTw = knife.TurnTo(new(0, 0, -Swing), SwingSeconds).Ease(Ease.InOutSine).Loops(-1, thereAndBack: true);
    }

    public void StartBattle()
    {
        _knifeTw?.Kill();
        Begin();
        Managers.Global.Sound.Play("battle start");
    }

    protected abstract void Begin();

    public void Hit() => StartBattle();
}
