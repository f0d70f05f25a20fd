namespace Game;

/// <summary>The eggs in the incubator, and how long each of them takes.</summary>
public class Incubator_Popup : UI_Popup
{
    public enum Buttons { Incubator_ExitBtn, FeverBtn, UpgradeBtn, TipBtn }
    public enum Images { RVIcon, GoldTicketIcon, TimeFeverIcon, VipIcon }
    public enum Texts { EggCountText, FeverTimerText, BoostText }

    const int TicketCost = 1, LockedPlaces = 3;
    static readonly Color PlainGauge = Color.Parse("#ACDAD8"), BoostedGauge = Color.Parse("#FEBC49");

    readonly List<UI_IncubatorTimer> _timerList = [];
    readonly List<Button> _eggButtonList = [];
    readonly List<Image> _eggImageList = [];
    readonly EggGlow _glow = new();
    int _maxEggCount = 9;
    bool _isFever;
    ScrollView _scrollRect = null!;
    SceneObject _contentTr = null!;

    static List<EggStatus> Eggs => Me.EggDatas;

    static int Tickets => Me.GetItem(Define.ItemType.GoldTicket);

    public override bool HidesCounters => true;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.FeverBtn).AddButtonEvent(StartFever);
        GetButton(Buttons.Incubator_ExitBtn).AddButtonEvent(Exit);
        GetButton(Buttons.UpgradeBtn).AddButtonEvent(() => UI.ShowPopupUI<IncubatorUpgrade_Popup>());
        GetButton(Buttons.TipBtn).AddTipEvent<Tip_Incubator_Popup>();

        _maxEggCount = Define.IncubatorEggMaxCount;
        _scrollRect = Object.GetInChildren<ScrollView>(inactive: true)!;
        _contentTr = _scrollRect.Content;
        FitPlaces();
        if (Me.IncubatorLevel < Define.MapMaxLevel)
            for (var i = 0; i < LockedPlaces; i++) AddLockedPlace();
    }

    public override void Init()
    {
        base.Init();
        Me.SortingEggDatas();
        if (Services.Fever.Incu_Time < 1) CloseFeverEffect();
        else ShowFeverEffect();
        var isOpen = Me.PlayPhase > UserPlayPhase.AFTER_HATCH30_QUEST;
        GetButton(Buttons.UpgradeBtn).Object.Active = isOpen && CanUpgrade;
        GetButton(Buttons.FeverBtn).Object.Active = isOpen;
        GetImage(Images.VipIcon).Sprite = Pictures.GetCurrentVIPIcon();
        SettingEggs();
        Timer();
        _scrollRect.Position01 = Vector2.One;
        this.SetListener(GameObserverType.Data.EggDatas, SettingEggs);
        this.SetListener(GameObserverType.Data.IncubatorLevel, ChangeSprite);
    }

    public override void Reset()
    {
        Services.Game.RemoveTimerListener(Timer);
        _glow.Stop();
    }

    static bool CanUpgrade => Me.IncubatorLevel < Constants.IncubatorUpgradeItemValue.Count;

    // --- Places

    void AddPlace()
    {
        var place = Pictures.Instantiate("Incubator_EggButton", _contentTr)!;
        place.SiblingIndex = _eggButtonList.Count;
        _eggButtonList.Add(place.Get<Button>()!);
        _eggImageList.Add(place.Child(1)!.Get<Image>()!);
        _timerList.Add(place.Child(2)!.Get<UI_IncubatorTimer>()!);
    }

    /// <summary>Shows what a bigger incubator will hold.</summary>
    void AddLockedPlace()
    {
        var place = Pictures.Instantiate("Incubator_EggLockButton", _contentTr)!;
        place.Get<Button>()!.AddButtonEvent(() =>
        {
            place.LocalScale = Vector3.One;
            place.ScaleTo(0.9f, 0.08f).Ease(Ease.Linear).Loops(2, thereAndBack: true);
            UI.ShowTextNotify("noti_text_17");
        });
    }

    void FitPlaces()
    {
        while (_eggButtonList.Count < _maxEggCount) AddPlace();
        while (_eggButtonList.Count > _maxEggCount)
        {
            Pictures.Destroy(_eggButtonList[^1].Object);
            _eggButtonList.RemoveAt(_eggButtonList.Count - 1);
            _eggImageList.RemoveAt(_eggImageList.Count - 1);
            _timerList.RemoveAt(_timerList.Count - 1);
        }
    }

    /// <summary>The incubator has grown while its card is open.</summary>
    public void ChangeSprite()
    {
        GetButton(Buttons.UpgradeBtn).Object.Active = CanUpgrade;
        if (Me.IncubatorLevel >= Define.MapMaxLevel)
            foreach (var locked in _contentTr.Children.Skip(_eggButtonList.Count).ToArray()) Pictures.Destroy(locked);
        _maxEggCount = Define.IncubatorEggMaxCount;
        FitPlaces();
        SettingEggs();
        _contentTr.Rect!.Rebuild();
        _scrollRect.Position01 = Vector2.One;
    }

    // --- Eggs

    public void SettingEggs()
    {
        _glow.Stop();
        for (var i = 0; i < _maxEggCount; i++)
        {
            if (i < Eggs.Count) ShowEgg(i, Eggs[i]);
            else ShowEmpty(i);
        }
        GetTextMesh(Texts.EggCountText).Text = $"{Eggs.Count}/{_maxEggCount}";
        Services.Game.AddTimerListener(Timer);
    }

    void ShowEgg(int i, EggStatus egg)
    {
        Pictures.ApplyEggSprite(egg.SpecialEgg, _eggImageList[i]);
        _eggButtonList[i].AddButtonEvent(() =>
        {
            // One that is hatching has left the list before it leaves the card.
            if (Eggs.FindIndex(other => other.Id == egg.Id) is >= 0 and var place) UI.ShowPopupUI<IncubatorCloseUp_Popup>().SettingPopup(place);
        });
        _timerList[i].Object.Active = true;
        _timerList[i].Setting(egg.GetRemainingTime(), egg.GetNeedTime());
        _timerList[i].ColorSetting(Breeding.IsEggBoost(Me, egg) ? BoostedGauge : PlainGauge);
        _glow.OnMutationGlowEffect(_eggButtonList[i].Object.Child(0)!, egg.GlowLevel);
    }

    void ShowEmpty(int i)
    {
        Pictures.StopHomeSkinAnimation(_eggImageList[i]);
        _eggImageList[i].Sprite = Pictures.Load<Sprite>("EggEmpty");
        _eggButtonList[i].ClearListeners();
        _eggButtonList[i].Object.Child(0)!.Active = false;
        _timerList[i].Object.Active = false;
    }

    public void Timer()
    {
        for (var i = 0; i < Math.Min(Eggs.Count, _maxEggCount); i++) _timerList[i].Timer(Eggs[i].GetRemainingTime());
        if (_isFever)
        {
            GetTextMesh(Texts.FeverTimerText).Text = Util.ToTimerTextFormat(Services.Fever.Incu_Time);
            if (Services.Fever.Incu_Time < 1) CloseFeverEffect();
        }
        GetImage(Images.TimeFeverIcon).Object.Active = _isFever || Services.Fever.IsCoolTimeFever;
        GetImage(Images.VipIcon).Object.Active = Me.Vip is { IsApply: true, HasIncubatingBoost: true };
    }

    // --- Faster for a while

    void StartFever()
    {
        if (Tickets < TicketCost) Services.Game.Delay_ShowRewarded(() => RV_FeverAction(false));
        else UI.ShowPopupUI<RVTicketQ_Popup>().SetRewardAction(() => RV_FeverAction(true), () => RV_FeverAction(false), TicketCost);
    }

    void RV_FeverAction(bool isUseGoldTicket) => Api.SetFever(Define.FeverType.Incubator, isUseGoldTicket).OnResult((ok, _) =>
    {
        Services.Game.IsWaitingReward = false;
        if (!ok) return;
        Me.SortingEggDatas();
        if (!IsAlive) return;
        ShowFeverEffect();
        SettingEggs();
        Timer();
    });

    void ShowFeverEffect() => ShowFever(true);

    void CloseFeverEffect() => ShowFever(false);

    void ShowFever(bool isRunning)
    {
        _isFever = isRunning;
        var button = GetButton(Buttons.FeverBtn);
        button.Interactable = !isRunning;
        button.Object.Part("FeverEffect").Active = isRunning;
        GetTextMesh(Texts.FeverTimerText).Object.Active = isRunning;
        GetTextMesh(Texts.BoostText).Object.Active = !isRunning;
        GetImage(Images.GoldTicketIcon).Object.Active = !isRunning && Tickets > 0;
        GetImage(Images.RVIcon).Object.Active = !isRunning && Tickets == 0;
    }

    public override void Exit()
    {
        ClosePopupUI();
        UI.GetSceneUI<UI_GameScene_Home>().CheckEnoughFood();
    }
}
