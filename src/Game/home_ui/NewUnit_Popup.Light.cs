namespace Game;

/// <summary>The light in which a new creature stands. The rarer its looks, the more of it.</summary>
public partial class NewUnit_Popup
{
    const float SoftRays = 0.3f;

    /// <summary>How large an egg is in the close-up, and how high it lies there.</summary>
    const float NestScale = 1.36f, EggInNest = 230;

    static readonly Color Gold = Color.Parse("#FFE27A"), Night = Color.Parse("#1B1030");

    Color _glow = Color.White;

    /// <summary>The rarest thing that it wears.</summary>
    Define.CollectionTierType _rarest;

    Image Sky => field ??= Part<Image>("Sky");

    Image Rays => field ??= Part<Image>("Rays");

    Image InnerLight => field ??= Part<Image>("InnerLight");

    Image Flash => field ??= Part<Image>("Flash");

    SceneObject Creature => field ??= Part("Creature");

    SceneObject EggStage => field ??= Part("EggStage");

    bool IsLegendary => _rarest >= Define.CollectionTierType.Legendary;

    /// <summary>Seconds in which nothing covers a creature that makes one stop.</summary>
    float Awe => IsLegendary ? 1 : 0;

    Color LightColor => Services.Collection.GetTierColor(_rarest);

    void PrepareLight(Skin skin)
    {
        _rarest = Looks.GetTraits(skin).Max(trait => Looks.GetTier(trait.Type, trait.Id));
        var (high, low) = (Color.Lerp(LightColor, Night, IsLegendary ? 0.35f : 0.1f), Color.Lerp(LightColor, Night, IsLegendary ? 0.9f : 0.6f));
        Sky.CornerColors = [high, high, low, low];
        Sky.Color = Color.White.SetAlpha(0);
        Rays.Color = (IsLegendary ? Gold : Color.White).SetAlpha(0);
        InnerLight.Color = _glow.SetAlpha(0);
        Part("Stars").Active = Part("Crown").Active = false;
    }

    /// <summary>The egg is the one that lay in the nest a moment ago: it starts from there, as large as it was, and leaves the nest behind.</summary>
    void LeaveNest(float seconds)
    {
        EggStage.LocalScale = new Vector3(NestScale);
        EggStage.Rect!.AnchoredPosition = new Vector2(0, EggInNest - GetImage(Images.Shadow).Object.Rect!.AnchoredPosition.Y - NestScale * ShellPlace.Y);
        EggStage.ScaleTo(1, seconds).Ease(Ease.OutSine);
        EggStage.Rect.AnchorY(0, seconds).Ease(Ease.OutSine);
        Part<Image>("NestGlow").Color = _glow;
        foreach (var part in new[] { "NestBack", "NestFront" })
        {
            var nest = Part<Group>(part);
            nest.Alpha = 1;
            nest.FadeTo(0, 0.35f);
        }
    }

    void HideCreature()
    {
        Creature.Active = false;
        ShowPieces(true);
        GetImage(Images.EggImage).Object.Active = false;
    }

    /// <summary>The shell glows from within, brighter with every crack, and begins to tremble.</summary>
    void LightThroughCracks(float share)
    {
        InnerLight.FadeTo(share, 0.12f);
        InnerLight.Object.ScaleTo(0.7f + 0.8f * share, 0.12f);
        Rays.FadeTo(SoftRays * share, 0.2f);
        if (share > 0) EggStage.Shake(0.12f, 14 * share, 40);
    }

    /// <summary>It bounces out of the shell in a flash of light.</summary>
    void ShowCreature()
    {
        Creature.Active = true;
        Creature.LocalScale = new Vector3(0.5f, 0.35f, 1);
        Tweens.Sequence(Creature)
            .Append(Creature.ScaleTo(new Vector3(0.92f, 1.12f, 1), 0.16f).Ease(Ease.OutQuad))
            .Append(Creature.ScaleTo(new Vector3(1.06f, 0.94f, 1), 0.1f).Ease(Ease.InOutSine))
            .Append(Creature.ScaleTo(1, 0.14f).Ease(Ease.OutBack));
        Flash.Color = Color.White.SetAlpha(IsLegendary ? 1 : 0.55f);
        Flash.FadeTo(0, IsLegendary ? 0.6f : 0.35f);
        GetImage(Images.Shadow).FadeTo(0, 0.2f);
        Sky.FadeTo(1, 0.25f);
        InnerLight.Color = Color.White;
        InnerLight.FadeTo(0.6f, 0.8f);
        Rays.FadeTo(IsLegendary ? 0.9f : SoftRays, 0.3f);
        Part("Burst").Active = true;
        if (!IsLegendary) return;
        Managers.Global.Sound.Play("legend", 0.8f);
        Part("Stars").Active = Part("Crown").Active = true;
        Part("Embers").Active = _rarest == Define.CollectionTierType.Legendary;
        Object.Child(0)!.Shake(0.5f, 26, 24);
    }
}
