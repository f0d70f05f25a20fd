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
        var level = Nest.GetNestLevel();
        GetTextMesh(Texts.LevelText).Text = Words.Growth($"Lv{level + 1}", $"Lv{level + 2}");
        GetTextMesh(Texts.InfoText).SayWords($"{Words.GetText("mating_boost")} {Boost(Constants.NestLevelBoostValue, level + 1)}");

        var nest = GetImage(Images.NestImage);
        nest.Sprite = Pictures.Load<Sprite>($"Nest_{level + 1}");
        nest.Object.SetPositionY(level switch { 0 => 18, < 5 => 30, < 9 => 50, _ => 60 });
    }
}
