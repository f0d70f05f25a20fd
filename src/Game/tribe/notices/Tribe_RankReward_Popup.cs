namespace Game;

/// <summary>How the tribe has done in a season, and what each member gets for it.</summary>
public class Tribe_RankReward_Popup : UI_Popup
{
    public enum Buttons { ExitBtn }
    public enum Images { TouchGuard, AnimEggA, AnimEggB, AnimSelection, AnimEggAorB, GradeEggSelection, Icebox, Pheromone, GoldTicket }
    public enum Texts { TribeNameTagText, RankingText, PointText }

    const int LastWithAnimatedEgg = 100;

    int _place;
    Define.EggType _rewardEggType;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ExitBtn).AddButtonEvent(Exit);
    }

    /// <param name="place">The one that the prizes are for, if not the ranking itself.</param>
    public void SetData(int ranking, int points, Define.EggType egg, int? place = null)
    {
        (_place, _rewardEggType) = (place ?? ranking, egg);
        var tribe = Services.Tribe.Data;
        Object.GetInChildren<UI_TribeSymbol>(inactive: true)!.SetSymbolData(tribe?.Symbol);
        GetTextMesh(Texts.TribeNameTagText).Text = $"[{tribe?.Tag}]<br>{TextUtils.Unmarked(tribe?.Name ?? "")}";
        GetTextMesh(Texts.RankingText).Text = $"{ranking}";
        GetTextMesh(Texts.PointText).Text = TextUtils.FormatWithCommas(points);

        foreach (var item in TribeSeasons.PrizesOf(_place, egg)) ActiveRewardItem(PictureOf(item), item.Amount);
    }

    static Images PictureOf(Item item) => item switch
    {
        EggItem { EggType: Define.EggType.ANIMATION_10000 } => Images.AnimEggA,
        EggItem => Images.AnimEggB,
        { Type: Define.ItemType.AnimationSkinABSelection } => Images.AnimSelection,
        { Type: Define.ItemType.GradeEggSelection } => Images.GradeEggSelection,
        { Type: Define.ItemType.IceBox } => Images.Icebox,
        { Type: Define.ItemType.Pheromone } => Images.Pheromone,
        _ => Images.GoldTicket,
    };

    void ActiveRewardItem(Images thing, int count)
    {
        var picture = GetImage(thing).Object;
        picture.Active = true;
        if (count > 0) picture.Children[^1].Get<Label>()!.Text = $"{count}";
    }

    public override void Exit()
    {
        foreach (var item in new[] { Define.ItemType.IceBox, Define.ItemType.Pheromone, Define.ItemType.GoldTicket }) UI.StartNewsLetterEffect(item, Define.EggType.NORMAL);
        if (_place is > LastWithAnimatedEgg and < TribeSeasons.NoPlace) UI.StartNewsLetterEffect(Define.ItemType.GradeEggSelection, Define.EggType.NORMAL);
        else if (_place is > 1 and <= LastWithAnimatedEgg) UI.StartNewsLetterEffect(Define.ItemType.Egg, _rewardEggType);
        else if (_place == 1)
            foreach (var egg in new[] { Define.EggType.ANIMATION_10000, Define.EggType.ANIMATION_10001 }) UI.StartNewsLetterEffect(Define.ItemType.Egg, egg);
        base.Exit();
    }
}
