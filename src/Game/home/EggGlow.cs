namespace Game;

/// <summary>The light around eggs that will hatch mutants. Its colour tells how much there is to expect.</summary>
sealed class EggGlow
{
    readonly Stack<Tween> _glowTweenerStack = [];

    /// <summary>Lights an egg, or puts its light out when there is nothing to expect.</summary>
    public void OnMutationGlowEffect(SceneObject glow, int level)
    {
        glow.Active = level >= 0;
        if (glow.Active) _glowTweenerStack.Push(Pulse(glow, level));
    }

    public void Stop()
    {
        while (_glowTweenerStack.TryPop(out var pulse)) pulse.Kill();
    }

    public static Tween Pulse(SceneObject glow, int level)
    {
        glow.LocalScale = Vector3.One;
        var color = Util.SafeGet(Define.EggGlowColors, level);
        if (glow.Get<Image>() is { } onCard) onCard.Color = color;
        else glow.Get<SpriteView>()!.Color = color;
        return glow.ScaleTo(1.05f, 0.5f).Ease(Ease.InSine).Loops(-1, thereAndBack: true);
    }
}
