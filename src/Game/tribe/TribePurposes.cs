namespace Game;

/// <summary>The creature that goes out onto the tribe map.</summary>
sealed class TribePurposes : ChoosePurposes
{
    public override Dictionary<Define.ChooseType, ChoosePurpose> Rows => new()
    {
        [Define.ChooseType.Tribe] = Group(() => 1, () => UI.TribeUnitSetting, Define.StateType.Tribe, level: TribeData.LeastLevel, full: "choose_only_one_unit",
            isAsked: false),
    };
}
