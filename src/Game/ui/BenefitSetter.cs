namespace Game;

/// <summary>Shows what an offer is worth against its price.</summary>
public class BenefitSetter : Component
{
    const int Fair = 100;

    /// <summary>The label beside it, unless the template says otherwise.</summary>
    public Label? Text { get; set; }

    public string IAPKey { get; set; } = "";

    protected override void OnCreate()
    {
        var product = DataRepository.Instance.IAPAdditionalRepository.IAPAdditionalDatas.GetValueOrDefault(IAPKey);
        (Text ??= Get<Label>())?.Text = $"{product?.Benefit ?? Fair}%";
    }
}
