using System.Collections;

namespace Game;

/// <summary>Where an adventure begins: the next board and its price, the pass, and the gift for playing every day.</summary>
public class Adventure_Event_Popup : EventScreen
{
    public enum Buttons { ExitBtn, Background, PlayBtn, RankBtn, ShopBtn, PassBtn, DailyRewardBtn, TipFieldBtn, TipTripleBtn, TipRankingBtn }
    public new enum Images { PassLevelGauge, PassReddot, PlayReddot, DailyReddot, PassExpEffect, DailyRewardValueGauge }
    public enum Texts { CoinText, PassLevelText, StageText, PassExpCountText, DailyRewardTitleText, DailyRewardValueText }

    /// <summary>A game is being started. Nothing else may begin meanwhile.</summary>
    bool _isStarting;

    /// <summary>For an ordinary board, and for the last one.</summary>
    public Sprite[] PlayIconSprites { get; set; } = [];

    public override EventType Event => EventType.Adventure;

    static AdventureUser? Mine => UserEvent.Instance.Adventure;

    static AdventureData Rules => DataRepository.Event.MiniGameData;

    static int Coins => Me.GetItem(Define.ItemType.MiniGameCoin);

    static bool IsLastStage => Mine?.Stage == Rules.TripleTileMaxStage;

    static bool IsCostly => Mine?.IsCostly(Rules) == true;

    static bool IsAllClear => Mine?.IsAllClear(Rules) == true;

    static int Price => Mine?.GetPrice(Rules) ?? 1;

    MilestoneModuleData Data => Running!.MetaData.MilestoneData;

    static QuestItem? DailyQuest => Mine?.Milestone?.DailyQuest?.Find(quest => quest.Id == AdventureData.ITEM_QUEST_ID);

    SceneObject OnPlay(string name) => GetButton(Buttons.PlayBtn).Object.Part(name);

    public override void FirstSetting()
    {
        base.FirstSetting();
        Object.GetInChildren<UI_EventPhaseTag>(inactive: true)!.Init(Running);
        GetButton(Buttons.PlayBtn).AddButtonEvent(Play);
        GetButton(Buttons.ShopBtn).AddButtonEvent(() => UI.ShowPopupUI<Adventure_Shop_Popup>());
        GetButton(Buttons.PassBtn).AddButtonEvent(() => UI.ShowPopupUI<Adventure_Pass_Popup>());
        GetButton(Buttons.DailyRewardBtn).AddButtonEvent(ClaimDaily);
        GetButton(Buttons.TipFieldBtn).AddButtonEvent(() => UI.ShowPopupUI<Event_Tip_Adventure_Field_Popup>());
        GetButton(Buttons.TipTripleBtn).AddButtonEvent(() => UI.ShowPopupUI<Event_Tip_Adventure_Triple_Popup>());
        GetButton(Buttons.TipRankingBtn).AddButtonEvent(() =>
        {
            if (Running is { } running) UI.ShowPopupUI<Tip_Ranking_Popup>().SetEvent(running.Id);
        });
    }

    public override void Init()
    {
        base.Init();
        OnEventUpdate();
        this.SetListener(GameObserverType.Data.Inventory, RefreshCoin);
        this.SetListener(GameObserverType.Event.ON_DATA_UPDATE, OnEventUpdate);
    }

    protected override void OnLoaded() => OnEventUpdate();

    /// <summary>Straight home, whatever it was opened from.</summary>
    public override void Exit()
    {
        while (UI.PopupBelow(this) is { } below) UI.ClosePopupUI(below);
        base.Exit();
    }

    void OnEventUpdate()
    {
        if (Running == null) return;
        RefreshCoin();
        RefreshPass();
        RefreshDaily();
    }

    /// <summary>The price stands on the button, and whether it can be paid.</summary>
    void RefreshCoin()
    {
        GetTextMesh(Texts.CoinText).Text = $"{Coins}";
        RefreshPlayBtn();
    }

    void RefreshPlayBtn()
    {
        var isOpen = DataRepository.Event.IsOngoing(Event) && !IsAllClear;
        GetButton(Buttons.PlayBtn).ShowReady(isOpen);
        OnPlay("Coin").Active = false;
        GetImage(Images.PlayReddot).Object.Active = isOpen && Coins >= Price;
        OnPlay("PlayCountText").Active = IsLastStage && !IsAllClear;
        OnPlay("PlayCountText").Get<Label>()!.Text = $"{Math.Min(Mine?.FinalTry ?? 0, Rules.FinalTryMaxCount)}/{Rules.FinalTryMaxCount}";
        (OnPlay("PlayText").Active, OnPlay("MoreCoin").Active) = (!IsCostly || IsAllClear, IsCostly && !IsAllClear);
        OnPlay("PlayText").Get<Label>()!.Say(IsAllClear ? "noti_text_4" : "event_play");
        OnPlay("Icon").Get<Image>()!.Sprite = Util.SafeGet(PlayIconSprites, IsLastStage ? 1 : 0);
        GetTextMesh(Texts.StageText).Say("minigame_stage", $"{(Mine?.Stage ?? 0) + 1}");
    }

    void RefreshPass()
    {
        if (Mine?.Milestone?.LevelPass is not { } pass || Data.LevelPassExpData is not { Count: > 0 } levels) return;
        GetImage(Images.PassReddot).Object.Active = pass.IsClaimable();
        GetTextMesh(Texts.PassLevelText).Text = $"Lv{pass.Level}";
        GetImage(Images.PassLevelGauge).Fill = pass.Level >= levels.Count ? 1 : (float)pass.Exp / levels[pass.Level];
    }

    // --- The gift of the day

    void RefreshDaily()
    {
        var target = Data.DailyQuestClearData![AdventureData.ITEM_QUEST_ID].ClearValues[0];
        GetTextMesh(Texts.DailyRewardTitleText).Say("quest_title_event_minigame", $"{target}");
        var progress = Math.Min(target, DailyQuest?.GetProgress(Me, Data.DailyQuestClearData, Running!.Id) ?? 0);
        GetImage(Images.DailyRewardValueGauge).Fill = (float)progress / target;
        GetTextMesh(Texts.DailyRewardValueText).Text = $"{progress}/{target}";
        GetButton(Buttons.DailyRewardBtn).Object.Part("Check").Active = DailyQuest?.IsClaim == true;
        GetImage(Images.DailyReddot).Object.Active = progress == target && DailyQuest is { IsClaim: false };
    }

    void ClaimDaily()
    {
        if (Running is not { } running || DailyQuest is not { IsClaim: false } quest || !quest.IsClear(Me, Data.DailyQuestClearData!, running.Id)) return;
        var items = quest.GetRewardData(Data.DailyQuestRewardData!)!.Items;
        Api.ClaimEventQuest(running.Id, quest.Id).OnResult((ok, _) =>
        {
            if (!ok) return;
            foreach (var item in items) UI.StartClaimEffect(item);
        });
    }

    // --- The way in

    void Play()
    {
        if (_isStarting) return;
        if (!DataRepository.Event.IsOngoing(Event)) UI.ShowTextNotify("event_period_expired");
        else if (IsAllClear) UI.ShowTextNotify("event_minigame_allclear");
        else if (Coins < Price)
            UI.ShowPopupUI<TextNoti_Popup>().SetText_Action(Words.GetText("event_minigame_nocoin"), () => UI.ShowPopupUI<Event_Tip_Adventure_Field_Popup>());
        else if (IsCostly) UI.ShowPopupUI<Adventure_FinalTry_Popup>().SetCoinCountAndAction(Coins, StartGame);
        else if (Mine is { } && !IsLastStage) PlayCoinTween();
        else StartGame();
    }

    /// <summary>The coin is put down, then it begins.</summary>
    void PlayCoinTween()
    {
        SetStarting(true);
        var coin = OnPlay("Coin");
        coin.Active = true;
        coin.LocalScale = Vector3.Zero;
        coin.Rect!.AnchoredPosition = Vector2.Zero;
        Tweens.Sequence(coin)
            .Append(coin.ScaleTo(1, 0.3f).Ease(Ease.OutBack))
            .Append(coin.Rect!.AnchorX(-80, 0.3f).Ease(Ease.InBack))
            .Wait(0.2f).OnComplete(StartGame);
    }

    void SetStarting(bool isStarting)
    {
        if (isStarting == _isStarting) return;
        _isStarting = isStarting;
        KeepGuard(isStarting);
    }

    void StartGame()
    {
        SetStarting(true);
        StartRoutine(PlayCoroutine());
    }

    /// <summary>A refusal leaves the screen as it was.</summary>
    IEnumerator PlayCoroutine()
    {
        var start = Api.MiniGameStart(Mine?.Stage ?? 0);
        yield return start;
        SetStarting(false);
        if (start.IsSuccess)
        {
            UI.CloseAllPopupUI();
            Services.Game.ChangePlayMode(Define.PlayType.Adventure);
        }
        else OnEventUpdate();
    }

    /// <summary>What the last game has won flies to the pass.</summary>
    public void ShowPassExpEffect()
    {
        var won = Session.ReadData<int>(UI_Adventure_TripleTile.WonExp);
        if (won < 1) return;
        GetTextMesh(Texts.PassExpCountText).Text = $"+{won}";
        var effect = GetImage(Images.PassExpEffect).Object;
        effect.LocalScale = Vector3.Zero;
        effect.Rect!.AnchoredPosition = Vector2.Zero;
        Tweens.Sequence(effect).Wait(0.5f)
            .Append(effect.ScaleTo(1, 0.5f).Ease(Ease.OutBack))
            .Append(effect.MoveTo(GetButton(Buttons.PassBtn).Object.Position, 0.6f).Ease(Ease.InBack))
            .Join(effect.ScaleTo(0, 0.6f).Ease(Ease.InQuint))
            .Append(GetButton(Buttons.PassBtn).Object.ScaleTo(1.1f, 0.2f).Loops(2, thereAndBack: true));
    }
}

/// <summary>How coins are found.</summary>
public class Event_Tip_Adventure_Field_Popup : HelpPopup;

/// <summary>How the game of tiles goes.</summary>
public class Event_Tip_Adventure_Triple_Popup : HelpPopup;
