namespace Game;

/// <summary>The star that says how much likelier a mutation is.</summary>
public partial class Nest_Popup
{
    Tween? _mutationRateTw;
    Sequence? _mutationRateSplashSeq;

    SceneObject MutationSet => GetImage(Images.MutationEffectPivot).Object.Parent!;

    public void ShowMutationRVImages()
    {
        if (_currentNest is { } nest && (Pair.Any(unit => PairView.HasMutationBoost(nest, unit)) || Services.Fever.IsMutationRateFever))
            ShowMutationRateEffect();
        else CloseMutationRateEffect();
    }

    public void ShowMutationRateEffect()
    {
        if (!IsPair || _currentNest?.GetNestData().EggStatus == null) return;
        StopMutationTweens();
        var rate = Services.Breed.GetMutationRate(_currentNest);
        var (text, pivot, splash) = (GetTextMesh(Texts.MutationRateText), GetImage(Images.MutationEffectPivot).Object, GetImage(Images.MutationEffectSplash));
        text.Text = $"x{rate}";
        text.Object.Active = splash.Object.Active = false;
        GetImage(Images.MutationEffect).Color = splash.Color = PairView.MutationColor(rate);

        MutationSet.Active = true;
        pivot.LocalScale = new Vector3(3);
        _mutationRateTw = pivot.ScaleTo(1, 0.3f).Ease(Ease.Linear).OnComplete(() =>
        {
            splash.Object.Active = text.Object.Active = true;
            splash.Object.LocalScale = Vector3.One;
            _mutationRateSplashSeq = Tweens.Sequence(splash)
                .Append(splash.Object.ScaleTo(2, 0.3f).Ease(Ease.OutCirc)).Join(splash.FadeTo(0, 0.3f).Ease(Ease.OutCirc));
            _mutationRateTw = pivot.ScaleTo(1.15f, 0.6f).Ease(Ease.InOutSine).Loops(-1, thereAndBack: true);
        });
    }

    public void CloseMutationRateEffect()
    {
        StopMutationTweens();
        MutationSet.Active = false;
        GetImage(Images.MutationEffectSplash).Object.Active = false;
    }

    void StopMutationTweens()
    {
        _mutationRateTw?.Kill();
        _mutationRateSplashSeq?.Kill();
    }
}
