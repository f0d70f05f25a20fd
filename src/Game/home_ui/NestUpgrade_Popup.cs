namespace Game;

/// <summary>The next level of a nest.</summary>
public class NestUpgrade_Popup : UpgradePopup
{
    public enum Buttons { BGExitBtn, UpgradeBtn, TipBtn }
    public enum Images { TouchGuard, NestImage, BG }
    public enum Texts { LevelText, InfoText }

    static Nest Nest => Services.Breed.CurrentNest!;

    protected override IReadOnlyDictionary<Define.ItemType, int> Costs => Constants.NestUpgradeItemValue[Nest.GetNestLevel() + 1];

    protected override bool IsPossible => Nest.IsPossibleUpgrade();

    protected override void Upgrade() => Nest.Upgrade();

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.TipBtn).AddTipEvent<Tip_NestBuild_Popup>();
    }

    protected override void ShowLevels()
    {
        var (words, boost, level) = (Words, Constants.NestLevelBoostValue, Nest.GetNestLevel());
        GetTextMesh(Texts.LevelText).Text = words.Growth($"Lv{level + 1}", $"Lv{level + 2}");
        GetTextMesh(Texts.InfoText).Text = words.GetCheckArabicText("mating_boost") + " "
            + words.Growth(words.Plus(TextUtils.FormatPercent(boost[level])), TextUtils.FormatPercent(boost[level + 1]));

        var nest = GetImage(Images.NestImage);
        nest.Sprite = Pictures.Load<Sprite>($"Nest_{level + 1}");
        nest.Object.SetPositionY(level switch { 0 => 18, < 5 => 30, < 9 => 50, _ => 60 });
    }
}
