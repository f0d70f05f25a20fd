using static Game.Define;

namespace Game;

/// <summary>Things for every day: passes that bring something each morning, and boosts.</summary>
public class IAP_NormalShop_Popup : ShopFrame
{
    public new enum Buttons { RVTicketBtn, PheromoneBtn, EggPassBtn, RedPheromoneBtn, LootRefreshTicketBtn, MutationFeverBtn, CooltimeFeverBtn, MapFeverBtn }
    public enum Texts { RefreshTimerText }

    const int None = -1;

    /// <summary>A tab, its page, and the passes that it sells.</summary>
    static readonly (Buttons Button, string Page, PassType[] Passes)[] Tabs =
    [
        (Buttons.RVTicketBtn, nameof(IAP_GoldTicket_Popup), [PassType.GoldTicketPass, PassType.GoldTicketPass_30]),
        (Buttons.PheromoneBtn, nameof(IAP_Pheromone_Popup), [PassType.PheromonePass, PassType.PheromonePass_30]),
        (Buttons.EggPassBtn, nameof(IAP_EggPass_Popup),
        [
            PassType.ColorEggPass, PassType.ColorEggPass_14, PassType.ColorEggPass_28,
            PassType.PatternEggPass, PassType.PatternEggPass_14, PassType.PatternEggPass_28,
            PassType.SkinEggPass, PassType.SkinEggPass_14, PassType.SkinEggPass_28,
            PassType.RandomEggPass, PassType.RandomEggPass_14, PassType.RandomEggPass_28,
        ]),
        (Buttons.RedPheromoneBtn, nameof(IAP_RedPheromone_Popup), [PassType.RedPheromone, PassType.RedPheromone_30]),
        (Buttons.LootRefreshTicketBtn, nameof(IAP_LootRefreshTicket_Popup), [PassType.LootRefreshTicket, PassType.LootRefreshTicket_30]),
        (Buttons.MutationFeverBtn, nameof(IAP_MutationFever_Popup), []),
        (Buttons.CooltimeFeverBtn, nameof(IAP_CoolTimeFever_Popup), []),
        (Buttons.MapFeverBtn, nameof(IAP_MapFever_Popup), []),
    ];

    int _popupIndex = None;
    ScrollView _scrollRect = null!;
    DateTimeOffset _midnight;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _scrollRect = Part<ScrollView>("ScrollRect");
        foreach (var (index, tab) in Tabs.Index())
            GetButton(tab.Button).AddButtonEvent(() => ChangeShowPopup(index));
    }

    public override void Init()
    {
        base.Init();
        _midnight = TimeManager.Instance.GetToday().AddDays(1);
        foreach (var tab in Tabs) ShowPassDot(tab.Button);
        ShowReddot_RV();
        Count();
        this.SetListener(GameObserverType.Game.TIMER, Count);
        this.SetListener(GameObserverType.Data.PassData, () =>
        {
            // On another tab a dot may stand for a film.
            foreach (var (index, tab) in Tabs.Index())
                if (index == _popupIndex || !DotOf(tab.Button).Active) ShowPassDot(tab.Button);
        });
    }

    /// <summary>Opens the shop on a tab.</summary>
    public void FirstShowPopup(int index)
    {
        _scrollRect.Content.Rect!.Rebuild();
        if (index == 0) _scrollRect.Position01 = Vector2.Zero;
        else if (index >= Tabs.Length - 1) _scrollRect.Position01 = Vector2.UnitX;
        Select(index);
    }

    public void ChangeShowPopup(int index)
    {
        if (index == _popupIndex) return;
        Util.Haptic(1);
        Select(index);
    }

    void Select(int index)
    {
        _popupIndex = index;
        Raise(GetButton(Tabs[index].Button));
        ShowPage<UI_Popup>(Tabs[index].Page);
    }

    void Count() => GetTextMesh(Texts.RefreshTimerText).Text = Util.ToTimerTextFormat(Math.Max(0, (int)(_midnight - TimeManager.CurrentTime).TotalSeconds));

    public override void Exit()
    {
        UI.GetSceneUI<UI_GameScene_Home>().ShowReddot_NormalShop_Pass();
        base.Exit();
    }

    // --- Red dots

    public void ShowReddot_GoldTicket() => ShowPassDot(Buttons.RVTicketBtn);
    public void ShowReddot_Pheromone() => ShowPassDot(Buttons.PheromoneBtn);
    public void ShowReddot_EggPass() => ShowPassDot(Buttons.EggPassBtn);
    public void ShowReddot_RedPheromone() => ShowPassDot(Buttons.RedPheromoneBtn);
    public void ShowReddot_LootRefreshTicket() => ShowPassDot(Buttons.LootRefreshTicketBtn);

    void ShowPassDot(Buttons button) => DotOf(button).Active = Tabs[(int)button].Passes.Any(Managers.Global.Data.IsCanClaimPass);

    SceneObject DotOf(Buttons button) => GetButton(button).Object.Child(0)!;

    /// <summary>A film a day is worth a look: once, when the shop first opens that day.</summary>
    void ShowReddot_RV()
    {
        if (Settings.IsShowRVReddot != 0) return;
        Settings.IsShowRVReddot = 1;
        if (Me.DailyCount.GoldTicket < Constants.RVGoldTicketLimit) DotOf(Buttons.RVTicketBtn).Active = true;
        if (Me.DailyCount.Pheromone < Constants.RVPheromoneLimit) DotOf(Buttons.PheromoneBtn).Active = true;
    }
}
