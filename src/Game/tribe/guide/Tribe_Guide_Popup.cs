namespace Game;

/// <summary>Teaches the tribe map: eleven topics with a few pages each.</summary>
public class Tribe_Guide_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, LeftBtn, RightBtn, EN_Btn, JP_Btn, KR_Btn, TW_Btn }
    public enum Images { SelectImage, TouchGuard, GuideImage }
    public enum Texts { GuideTitleText, DescText }

    const int PointTab = 10, DotWidth = 50;

    static readonly (string Title, string Text, int Pages)[] _topics =
    [
        ("neutral_spawn_portal", "tribe_tip_neutral_portal", 4), ("move", "tribe_tip_move", 5), ("occupy", "tribe_tip_occupy", 4), ("attack", "tribe_tip_battle", 4),
        ("neutral_buff_tower", "tribe_tip_neutral_buff", 2), ("resource_storage", "tribe_tip_storage", 4), ("crafting_station", "tribe_tip_crafting", 2), ("wall", "tribe_tip_wall", 1),
        ("catapult", "tribe_tip_catapult", 4), ("tribe_portal", "tribe_tip_tribeportal", 1), ("point", "", 3),
    ];

    SceneObject _buttonSet = null!, _pageSet = null!;
    SceneObject[] _pointPages = [];
    int _tabIndex, _pageIndex;

    public override void FirstSetting()
    {
        base.FirstSetting();
        (_buttonSet, _pageSet) = (Object.FindChild("ButtonSet")!, Object.FindChild("PageSet")!);
        _pointPages = [.. Enumerable.Range(0, _topics[PointTab].Pages).Select(i => Object.FindChild($"PointGuide_{i}")!)];
        foreach (var (i, tab) in _buttonSet.Children.Index()) tab.Get<Button>()!.AddButtonEvent(() => ChangeTab(i));
        GetButton(Buttons.LeftBtn).AddButtonEvent(() => NextPage(-1));
        GetButton(Buttons.RightBtn).AddButtonEvent(() => NextPage(1));
    }

    public override void Init()
    {
        base.Init();
        _buttonSet.Rect!.Rebuild();
        ChangeTab(0);
    }

    public void ChangeTab(int index)
    {
        _tabIndex = index;
        GetImage(Images.SelectImage).Object.LocalPosition = _buttonSet.LocalPosition + _buttonSet.Child(index)!.LocalPosition;
        GetTextMesh(Texts.GuideTitleText).RightToLeft = Words.IsArabic;
        GetTextMesh(Texts.GuideTitleText).Text = $"{Words.GetText(_topics[index].Title)} {Words.GetText("guide")}";
        ShowPage(0);
    }

    public void NextPage(int dir)
    {
        var target = Math.Clamp(_pageIndex + dir, 0, _topics[_tabIndex].Pages - 1);
        if (target != _pageIndex) ShowPage(target);
    }

    void ShowPage(int index)
    {
        _pageIndex = index;
        ShowPageSlot();
        var isPoint = _tabIndex == PointTab;
        foreach (var (i, page) in _pointPages.Index()) page.Active = isPoint && i == index;
        GetImage(Images.GuideImage).Object.Active = GetTextMesh(Texts.DescText).Object.Active = !isPoint;
        if (isPoint) return;
        // Some pages share the picture of the one before.
        GetImage(Images.GuideImage).Sprite = Enumerable.Range(0, index + 1).Reverse().Select(page => $"Tribe_Tip_{_tabIndex}_{page}").Where(name => Assets.Find<Sprite>(name) != null).Select(Pictures.Load<Sprite>).FirstOrDefault();
        GetTextMesh(Texts.DescText).Say($"{_topics[_tabIndex].Text}_{index}");
    }

    void ShowPageSlot()
    {
        var count = _topics[_tabIndex].Pages;
        foreach (var (i, dot) in _pageSet.Children.Index())
        {
            dot.Active = i < count;
            dot.Get<Image>()!.Color = i == _pageIndex ? Color.White : new(0.5f, 0.5f, 0.5f);
        }
        _pageSet.Rect!.SizeDelta = new((count + 1) * DotWidth, DotWidth);
    }
}
