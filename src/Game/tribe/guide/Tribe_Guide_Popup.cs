namespace Game;

/// <summary>Teaches the tribe map: eleven topics with a few pages each.</summary>
public class Tribe_Guide_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, LeftBtn, RightBtn, EN_Btn, JP_Btn, KR_Btn, TW_Btn }
    public enum Images { SelectImage, TouchGuard, GuideImage }
    public enum Texts { GuideTitleText, DescText }

    const int PointTab = 10, DotWidth = 50;

    static readonly string[] _titleTextKey =
    [
        "neutral_spawn_portal", "move", "occupy", "attack", "neutral_buff_tower", "resource_storage", "crafting_station",
        "wall", "catapult", "tribe_portal", "point",
    ];

    /// <summary>Each followed by the number of its page.</summary>
    static readonly string[] _descTextKey =
    [
        "tribe_tip_neutral_portal", "tribe_tip_move", "tribe_tip_occupy", "tribe_tip_battle", "tribe_tip_neutral_buff", "tribe_tip_storage",
        "tribe_tip_crafting", "tribe_tip_wall", "tribe_tip_catapult", "tribe_tip_tribeportal",
    ];

    static readonly int[] _guideCount = [4, 5, 4, 4, 2, 4, 2, 1, 4, 1, 3];

    static readonly Dictionary<Buttons, string> _films = new()
    {
        [Buttons.EN_Btn] = "/video/EN_Portrait.mp4",
        [Buttons.JP_Btn] = "/video/JP_Portrait.mp4",
        [Buttons.KR_Btn] = "/video/KR_Portrait.mp4",
        [Buttons.TW_Btn] = "/video/TW_Portrait.mp4",
    };

    SceneObject _buttonSet = null!, _pageSet = null!;
    SceneObject[] _pointPages = [];
    Image[] _pageSlotImages = [];
    Vector3[] _buttonPos = [];
    int _tabIndex, _pageIndex;

    public override void FirstSetting()
    {
        base.FirstSetting();
        (_buttonSet, _pageSet) = (Part("ButtonSet"), Part("PageSet"));
        _pointPages = [.. Enumerable.Range(0, _guideCount[PointTab]).Select(i => Part($"PointGuide_{i}"))];
        _pageSlotImages = [.. _pageSet.Children.Select(dot => dot.Get<Image>()!)];
        foreach (var (i, tab) in _buttonSet.Children.Index()) tab.Get<Button>()!.AddButtonEvent(() => ChangeTab(i));
        GetButton(Buttons.LeftBtn).AddButtonEvent(() => NextPage(-1));
        GetButton(Buttons.RightBtn).AddButtonEvent(() => NextPage(1));
        Part("Films").Active = Servers.Films != "";
        foreach (var (button, film) in _films) GetButton(button).AddButtonEvent(() => ShowGuideVideo(Servers.Films + film));
    }

    public override void Init()
    {
        base.Init();
        _buttonSet.Rect!.Rebuild();
        _buttonPos = [.. _buttonSet.Children.Select(tab => _buttonSet.LocalPosition + tab.LocalPosition)];
        ChangeTab(0);
    }

    public void ChangeTab(int index)
    {
        _tabIndex = index;
        GetImage(Images.SelectImage).Object.LocalPosition = _buttonPos[index];
        GetTextMesh(Texts.GuideTitleText).SayWords($"{Words.GetText(_titleTextKey[index])} {Words.GetText("guide")}");
        ShowPage(0);
    }

    public void NextPage(int dir)
    {
        var target = Math.Clamp(_pageIndex + dir, 0, _guideCount[_tabIndex] - 1);
        if (target != _pageIndex) ShowPage(target);
    }

    void ShowPage(int index)
    {
        _pageIndex = index;
        ShowPageSlot();
        ActivePageSlot();
        var isPoint = _tabIndex == PointTab;
        if (isPoint) ShowPointGuide(index);
        else OffPointGuide();
        GetImage(Images.GuideImage).Object.Active = GetTextMesh(Texts.DescText).Object.Active = !isPoint;
        if (isPoint) return;
        // Some pages share the picture of the one before.
        GetImage(Images.GuideImage).Sprite = Enumerable.Range(0, index + 1).Reverse().Select(page => $"Tribe_Tip_{_tabIndex}_{page}")
            .Where(name => Assets.Find<Sprite>(name) != null).Select(Pictures.Load<Sprite>).FirstOrDefault();
        GetTextMesh(Texts.DescText).Say($"{_descTextKey[_tabIndex]}_{index}");
    }

    /// <summary>Pages about points are laid out whole.</summary>
    void ShowPointGuide(int index)
    {
        foreach (var (i, page) in _pointPages.Index()) page.Active = i == index;
    }

    void OffPointGuide() => ShowPointGuide(-1);

    /// <summary>A dot for each page.</summary>
    void ShowPageSlot()
    {
        var count = _guideCount[_tabIndex];
        foreach (var (i, dot) in _pageSlotImages.Index()) dot.Object.Active = i < count;
        _pageSet.Rect!.SizeDelta = new((count + 1) * DotWidth, DotWidth);
    }

    void ActivePageSlot()
    {
        foreach (var (i, dot) in _pageSlotImages.Index()) dot.Color = i == _pageIndex ? Color.White : new(0.5f, 0.5f, 0.5f);
    }

    static void ShowGuideVideo(string url) => UI.ShowPopupUI<VideoPlayer_Popup>().SetURL(url);
}
