namespace Game;

/// <summary>The next level of the incubator.</summary>
public class IncubatorUpgrade_Popup : UpgradePopup
{
    public enum Buttons { BGExitBtn, UpgradeBtn }
    public enum Images { TouchGuard, IncubatorImage, BG }
    public enum Texts { LevelText, PopulationText, NestCountText, GroupCountText, BoostText }

    /// <summary>From here on, a new level only hatches faster.</summary>
    const int LastWithRoom = 5;

    static Incubator Incubator => Services.Breed.Incubator;

    static int Level => Me.IncubatorLevel;

    protected override IReadOnlyDictionary<Define.ItemType, int> Costs => Constants.IncubatorUpgradeItemValue[Level + 1];

    protected override bool IsPossible => Incubator.IsPossibleUpgrade();

    protected override void Upgrade() => Incubator.Upgrade();

    protected override void ShowLevels()
    {
        GetImage(Images.IncubatorImage).Sprite = Pictures.Load<Sprite>($"Incubator_{Level + 1}");
        GetTextMesh(Texts.LevelText).Text = Words.Growth($"Lv{Level + 1}", $"Lv{Level + 2}");

        ShowChange(Texts.PopulationText, "base_population", Constants.BaseUnitCount);
        ShowChange(Texts.NestCountText, "maximum_nest", Constants.IncubatorMaxEggCount);
        ShowChange(Texts.GroupCountText, "group_unit_count", Constants.GroupUnitCount);
        GetTextMesh(Texts.BoostText).SayWords(
            Words.GetText("hatching_boost") + Words.Colon + Boost(Constants.IncubatorLevelBoostValue, Level + 1)
            + (Level == 0 ? $"<br><color=#A8E9E8>{Words.GetText("incubator_upgrade_info")}</color>" : ""));
    }

    void ShowChange(Texts text, string key, int[] values)
    {
        var label = GetTextMesh(text);
        label.Object.Active = Level < LastWithRoom;
        if (Level < LastWithRoom) label.SayWords(Room(key, values, Level + 1));
    }
}
