namespace Game;

/// <summary>One kind of ranking and who leads in it. A tap shows the whole list.</summary>
public class UI_RankingProfileItem : UI_Base
{
    public enum Texts { Title, UserName, TribeTag, TribeName }
    public enum Images { Icon, TitleSlot }

    UI_TribeSymbol _symbol = null!;
    UI_UnitImage _unit = null!;

    /// <summary>By the sort of ranking.</summary>
    public List<Color> normalTitleColors { get; set; } = [];

    /// <summary>By season.</summary>
    public List<Color> themaTitleColors { get; set; } = [];

    protected override void OnCreate()
    {
        base.OnCreate();
        _symbol = Object.GetInChildren<UI_TribeSymbol>(inactive: true)!;
        _unit = Object.GetInChildren<UI_UnitImage>(inactive: true)!;
    }

    void Show(bool isTribe, string title, Sprite? flag, Color color, Action open)
    {
        Get<Button>()!.AddButtonEvent(open);
        GetTextMesh(Texts.Title).Say(title);
        GetImage(Images.Icon).Sprite = flag;
        GetImage(Images.TitleSlot).Color = color;
        Part("Personal").Active = !isTribe;
        Part("Tribe").Active = isTribe;
    }

    public void SettingPersonalRank(Define.RankingType type, UserRanking? first)
    {
        var sort = Constants.rankingSortType.GetValueOrDefault(type);
        Show(false, $"rankingprofile_{type}", Pictures.GetRankingPlag(sort), normalTitleColors[(int)sort],
            () => UI.ShowPopupUI<RankingList_Popup>().Setting(type));
        _unit.Object.Active = first != null;
        if (first == null) return;
        GetTextMesh(Texts.UserName).Text = first.UserName;
        _unit.SetUnitInfo(first.Zorvik);
    }

    public void SettingTribeRank(Define.TribeLeaderBoardType type, TribeRanking? first)
    {
        var color = Constants.rankingTribeThema.TryGetValue(type, out var season)
            ? themaTitleColors[(int)season] : normalTitleColors[(int)Constants.rankingTribeSortType.GetValueOrDefault(type)];
        Show(true, $"rankingprofiletribe_{type}", UIManager.GetTribeRankingPlagImamge(type), color,
            () => UI.ShowPopupUI<RankingTribeList_Popup>().Setting(type));
        _symbol.Object.Active = first != null;
        GetTextMesh(Texts.TribeName).Quote(first?.Name, "no_tribe");
        GetTextMesh(Texts.TribeTag).Text = first == null ? "" : $"[{first.Tag}]";
        if (first != null) _symbol.SetSymbolData(first.Symbol);
    }
}
