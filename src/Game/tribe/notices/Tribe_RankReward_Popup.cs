namespace Game;

/// <summary>How the tribe has done in a season, and what each member gets for it.</summary>
public class Tribe_RankReward_Popup : UI_Popup
{
    public enum Buttons { ExitBtn }
    public enum Images { TouchGuard, AnimEggA, AnimEggB, AnimSelection, AnimEggAorB, GradeEggSelection, Icebox, Pheromone, GoldTicket }
    public enum Texts { TribeNameTagText, RankingText, PointText }

    /// <summary>Up to this place there is so much. A count of 0 shows a thing without a number.</summary>
    sealed record Prize(int UpTo, (Images Thing, int Count)[] Extras, int IceBoxes, int Rest);

    /// <summary>Stands for the animated egg of the season.</summary>
    const Images SeasonEgg = Images.AnimEggAorB;

    const int LastWithAnimatedEgg = 100;

    static readonly Prize[] _prizes =
    [
        new(0, [], 0, 0),
        new(1, [(Images.AnimEggA, 0), (Images.AnimEggB, 0)], 50, 500),
        new(3, [(Images.AnimSelection, 1)], 40, 300),
        new(10, [(SeasonEgg, 0)], 40, 300),
        new(50, [(SeasonEgg, 2)], 30, 200),
        new(100, [(SeasonEgg, 1)], 20, 150),
        new(200, [(Images.GradeEggSelection, 3)], 15, 100),
        new(500, [(Images.GradeEggSelection, 2)], 10, 80),
        new(1000, [(Images.GradeEggSelection, 1)], 5, 40),
        new(int.MaxValue, [], 3, 20),
    ];

    int _myRank;
    Define.EggType _rewardEggType;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ExitBtn).AddButtonEvent(Exit);
    }

    public void SetData(int ranking, int points, Define.EggType egg)
    {
        (_myRank, _rewardEggType) = (ranking, egg);
        var tribe = Services.Tribe.Data;
        Object.GetInChildren<UI_TribeSymbol>(inactive: true)!.SetSymbolData(tribe?.Symbol);
        GetTextMesh(Texts.TribeNameTagText).Text = $"[{tribe?.Tag}]<br>{TextUtils.Unmarked(tribe?.Name ?? "")}";
        GetTextMesh(Texts.RankingText).Text = $"{ranking}";
        GetTextMesh(Texts.PointText).Text = TextUtils.FormatWithCommas(points);

        var prize = _prizes.First(prize => ranking <= prize.UpTo);
        foreach (var (thing, count) in prize.Extras) ActiveRewardItem(thing == SeasonEgg ? egg == Define.EggType.ANIMATION_10000 ? Images.AnimEggA : Images.AnimEggB : thing, count);
        ActiveRewardItem(Images.Icebox, prize.IceBoxes);
        ActiveRewardItem(Images.Pheromone, prize.Rest);
        ActiveRewardItem(Images.GoldTicket, prize.Rest);
    }

    void ActiveRewardItem(Images thing, int count)
    {
        var picture = GetImage(thing).Object;
        picture.Active = true;
        if (count > 0) picture.Children[^1].Get<Label>()!.Text = $"{count}";
    }

    public override void Exit()
    {
        foreach (var item in new[] { Define.ItemType.IceBox, Define.ItemType.Pheromone, Define.ItemType.GoldTicket }) UI.StartNewsLetterEffect(item, Define.EggType.NORMAL);
        if (_myRank > LastWithAnimatedEgg) UI.StartNewsLetterEffect(Define.ItemType.GradeEggSelection, Define.EggType.NORMAL);
        else if (_myRank > 1) UI.StartNewsLetterEffect(Define.ItemType.Egg, _rewardEggType);
        else if (_myRank == 1)
            foreach (var egg in new[] { Define.EggType.ANIMATION_10000, Define.EggType.ANIMATION_10001 }) UI.StartNewsLetterEffect(Define.ItemType.Egg, egg);
        base.Exit();
    }
}
