namespace Game;

/// <summary>How the tribe has done in a season, and what each member gets for it.</summary>
public class Tribe_RankReward_Popup : UI_Popup
{
    public enum Buttons { ExitBtn }
    public enum Images { TouchGuard, AnimEggA, AnimEggB, AnimSelection, AnimEggAorB, GradeEggSelection, Icebox, Pheromone, GoldTicket }
    public enum Texts { TribeNameTagText, RankingText, PointText }

    List<Item> _prizes = [];
    Define.EggType _rewardEggType;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ExitBtn).AddButtonEvent(Exit);
    }

    /// <param name="place">The one that the prizes are for, if not the ranking itself.</param>
    public void SetData(int ranking, int points, Define.EggType egg, int? place = null)
    {
        (_prizes, _rewardEggType) = (TribeSeasons.PrizesOf(place ?? ranking, egg), egg);
        var tribe = Services.Tribe.Data;
        Object.GetInChildren<UI_TribeSymbol>(inactive: true)!.SetSymbolData(tribe?.Symbol);
        GetTextMesh(Texts.TribeNameTagText).Text = $"[{tribe?.Tag}]<br>{TextUtils.Unmarked(tribe?.Name ?? "")}";
        GetTextMesh(Texts.RankingText).Text = $"{ranking}";
        GetTextMesh(Texts.PointText).Text = TextUtils.FormatWithCommas(points);

        foreach (var item in _prizes) ActiveRewardItem(PictureOf(item), item.Amount);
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
        foreach (var item in _prizes)
            // The voucher is for one of the animated eggs.
            if (item.Type == Define.ItemType.AnimationSkinABSelection) UI.StartNewsLetterEffect(Define.ItemType.Egg, _rewardEggType);
            else UI.StartNewsLetterEffect(item.Type, item is EggItem egg ? egg.EggType : Define.EggType.NORMAL);
        base.Exit();
    }
}
