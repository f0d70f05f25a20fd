namespace Game;

/// <summary>Groups for hunts, loot and raids.</summary>
sealed class FieldPurposes : ChoosePurposes
{
    public override Dictionary<Define.ChooseType, ChoosePurpose> Rows => new()
    {
        [Define.ChooseType.Hunt] = Group(() => GroupSize, () => UI.HuntSetting, autoSelects: false),
        [Define.ChooseType.Loot] = Group(() => GroupSize, () => UI.LootSetting, Define.StateType.Loot),
        [Define.ChooseType.Raid] = Group(() => 2 * GroupSize, () => UI.RaidSetting, Define.StateType.Raid),
    };
}
