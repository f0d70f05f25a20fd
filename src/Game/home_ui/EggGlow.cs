namespace Game;

/// <summary>The light around an egg that will hatch a mutant. Its colour tells how much there is to expect.</summary>
static class EggGlow
{
    public static Tween Pulse(SceneObject glow, int level)
    {
        glow.Active = true;
        glow.LocalScale = Vector3.One;
        glow.Get<Image>()!.Color = Util.SafeGet(Define.EggGlowColors, level);
        return glow.ScaleTo(1.05f, 0.5f).Ease(Ease.InSine).Loops(-1, thereAndBack: true);
    }
}
