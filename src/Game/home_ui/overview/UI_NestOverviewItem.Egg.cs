namespace Game;

/// <summary>The egg in the nest, and the star that says how much likelier a mutation is.</summary>
public partial class UI_NestOverviewItem
{
    /// <summary>So long the pair courts before the egg lies there.</summary>
    const float Courting = 2;

    static readonly Vector3 eggGlowEffectScale = new(1.07f, 1.07f, 1);

    /// <summary>The egg lies still and can be taken.</summary>
    bool isValidEggTouch;

    /// <summary>The egg is just leaving.</summary>
    bool eggTouchGuard;

    Tween? _eggTw, _glowTw, _mutationRateTw;
    Sequence? _mutationRateSplashSeq;

    static void RecountEggs() => Managers.Game?.UI.nestOverview?.CheckClaimableEggCount();

    void ShowEgg()
    {
        if (_nest == null) return;
        var egg = GetImage(Images.EggImage).Object;
        _eggTw?.Kill();
        eggTouchGuard = false;
        isValidEggTouch = !_nest.PickupEgg && Data.EggStatus is { } status && status.CreatedTime.AddSeconds(Courting) <= TimeManager.CurrentTime;
        egg.Active = isValidEggTouch;
        egg.LocalScale = Vector3.One;
        if (isValidEggTouch) ShowGlow();
    }

    void ShowGlow()
    {
        var level = Data.EggStatus?.GlowLevel ?? -1;
        GetImage(Images.EggMutationGlow).Enabled = level >= 0;
        if (level >= 0) ShowEggGlow(level);
    }

    public void ShowEggGlow(int colorIndex)
    {
        var glow = GetImage(Images.EggMutationGlow);
        _glowTw?.Kill();
        glow.Enabled = true;
        glow.Color = Util.SafeGet(Define.EggGlowColors, colorIndex);
        glow.Object.LocalScale = eggGlowEffectScale;
        _glowTw = glow.Object.ScaleTo(1.13f, 0.6f).Ease(Ease.InSine).Loops(-1, thereAndBack: true);
    }

    public void SetEggSkin()
    {
        if (_nest != null && Data.EggStatus is { } egg) Pictures.ApplyEggSprite(egg.SpecialEgg, GetImage(Images.Egg));
    }

    /// <summary>Hands the egg to the incubator and says whether it went.</summary>
    public bool TryGetEgg()
    {
        if (_nest is not { IsEmptyEgg: false } || !isValidEggTouch || eggTouchGuard || _nest.Object.GetInChildren<Egg>() is not { } egg) return false;
        if (!Services.Breed.SetEggStatusToIncubator(egg)) return false;
        eggTouchGuard = true;
        var picture = GetImage(Images.EggImage).Object;
        _eggTw = picture.ScaleTo(1.15f, 0.2f).OnComplete(() => _eggTw = picture.ScaleTo(0, 0.3f).OnComplete(() =>
        {
            isValidEggTouch = eggTouchGuard = false;
            RecountEggs();
        }));
        return true;
    }

    /// <summary>It was laid a moment ago.</summary>
    public void SpawnEgg()
    {
        SetEggSkin();
        ShowGlow();
        var egg = GetImage(Images.EggImage).Object;
        egg.Active = true;
        egg.LocalScale = Vector3.Zero;
        _eggTw = egg.ScaleTo(1, 0.3f).Ease(Ease.OutBack).OnComplete(() =>
        {
            (isValidEggTouch, eggTouchGuard) = (true, false);
            RecountEggs();
        });
    }

    // --- The star

    /// <param name="splashEffect">A pheromone has just been given.</param>
    public void CheckMutationRate(bool splashEffect)
    {
        if (_nest == null) return;
        if (Me.IncubatorLevel == 0)
        {
            GetObject(Transforms.MutationEffectSet).Active = false;
            return;
        }
        unit1.SetTimerColor();
        unit2.SetTimerColor();
        if (Me.GetUnit(Data.Slot1UnitId) is not { } one || Me.GetUnit(Data.Slot2UnitId) is not { } two
            || !(PairView.HasMutationBoost(_nest, one) && PairView.HasMutationBoost(_nest, two)) && !Services.Fever.IsMutationRateFever)
        {
            CloseMutationRateEffect();
            return;
        }

        GetObject(Transforms.MutationEffectSet).Active = true;
        var rate = Services.Breed.GetMutationRate(_nest);
        var (pivot, splash, text) = (GetImage(Images.MutationEffectPivot).Object, GetImage(Images.MutationEffectSplash), GetTextMesh(Texts.MutationRateText));
        text.Text = $"x{rate}";
        GetImage(Images.MutationEffect).Color = splash.Color = PairView.MutationColor(rate);
        splash.Object.LocalScale = Vector3.Zero;
        if (!splashEffect && _mutationRateTw is { IsPlaying: true }) return;
        _mutationRateTw?.Kill();
        if (!splashEffect)
        {
            Pulse(pivot);
            return;
        }
        pivot.LocalScale = new Vector3(3);
        _mutationRateTw = pivot.ScaleTo(1, 0.3f).Ease(Ease.Linear).OnComplete(() =>
        {
            _mutationRateSplashSeq?.Kill();
            splash.Object.LocalScale = Vector3.One;
            _mutationRateSplashSeq = Tweens.Sequence(splash)
                .Append(splash.Object.ScaleTo(2, 0.3f).Ease(Ease.OutCirc)).Join(splash.FadeTo(0, 0.3f).Ease(Ease.OutCirc));
            Pulse(pivot);
        });
    }

    void Pulse(SceneObject pivot)
    {
        pivot.LocalScale = Vector3.One;
        _mutationRateTw = pivot.ScaleTo(1.15f, 0.6f).Ease(Ease.InOutSine).Loops(-1, thereAndBack: true);
    }

    public void CloseMutationRateEffect()
    {
        _mutationRateTw?.Kill();
        _mutationRateTw = null;
        _mutationRateSplashSeq?.Kill();
        GetObject(Transforms.MutationEffectSet).Active = false;
    }

    /// <summary>Those who have just moved in give a small hop.</summary>
    public void ZorvikPopTween(int nestId, Unit? first, Unit? second)
    {
        if (_nest?.NestId != nestId) return;
        if (first != null && _nest.GetSlotUnit(1)?.UnitId == first.UnitId) unit1.ZorvikImagePopTween();
        if (second != null && _nest.GetSlotUnit(2)?.UnitId == second.UnitId) unit2.ZorvikImagePopTween();
    }
}
