using System.Collections;

namespace Game;

/// <summary>The board itself: dice to roll, stones to land on, and the task that brings golden dice.</summary>
public class BoardReward_Board : UI_Page
{
    public enum Buttons { NormalRollBtn, FixedRollBtn, DiceShopBtn, GoldDiceShopBtn, FixedStoneClaimBtn }
    public enum Texts { DiceCountText, CoinCount, FixedDiceCountText, LapText, BankText, FixedStoneTitleText, FixedStoneProgressText }
    public enum Images { FixedStoneGauge }

    UI_Board _board = null!;
    SceneObject _fixedStoneFinish = null!;
    Routine? _rollCoroutine;
    BoardReward_Main_Popup _mainPopup = null!;
    UITabController _tabController = null!;

    /// <summary>An ordinary die is on its way, or the creature that it moves.</summary>
    public bool IsRolling => _rollCoroutine != null;

    /// <summary>Of the task's button: still ahead, and ready.</summary>
    public Sprite[] ClaimSprites { get; set; } = [];

    static BoardRewardUser? Mine => UserEvent.Instance.BoardReward;

    static Event? Running => DataRepository.Event.GetEventInValid(EventType.BoardReward);

    static QuestItem? GoldQuest => Mine?.Milestone.PeriodQuest?.Find(quest => quest.Id == BoardRewardData.GOLDDICE_QUEST_ID);

    public override void FirstSetting()
    {
        base.FirstSetting();
        _board = Object.GetInChildren<UI_Board>(inactive: true)!;
        _fixedStoneFinish = Part("FixedStoneFinish");
        GetTextMesh(Texts.FixedStoneTitleText).Say("quest_title_boardmove");
        ButtonEvents();
        GetButton(Buttons.NormalRollBtn).Get<UIRedDotHandler>()!.Init(() => Mine?.Dice > 0, GameObserverType.Event.ON_DATA_UPDATE);
        GetButton(Buttons.FixedRollBtn).Get<UIRedDotHandler>()!.Init(() => Mine?.GoldDice > 0, GameObserverType.Event.ON_DATA_UPDATE);
    }

    void ButtonEvents()
    {
        GetButton(Buttons.NormalRollBtn).AddButtonEvent(Roll);
        GetButton(Buttons.FixedRollBtn).AddButtonEvent(ShowGoldDice);
        GetButton(Buttons.FixedStoneClaimBtn).AddButtonEvent(ClaimFixedStone);
        GetButton(Buttons.DiceShopBtn).AddButtonEvent(() => OpenShop(BoardReward_IAPShop.PageType.Shop));
        GetButton(Buttons.GoldDiceShopBtn).AddButtonEvent(() => OpenShop(BoardReward_IAPShop.PageType.Rolling));
    }

    void OpenShop(BoardReward_IAPShop.PageType page)
    {
        _tabController.Action("IAPShopBtn");
        _mainPopup.GetPanel<BoardReward_IAPShop>()?.ShowPage(page);
    }

    public override void Init()
    {
        base.Init();
        _board.Init();
        foreach (var index in DataRepository.Event.BoardRewardData.BoardEventTileDatas.Keys)
            _board.GetTile(index).Get<Button>()!.AddButtonEvent(() => UI.ShowPopupUI<BoardReward_TileInfo_Popup>().Show(_board.GetTile(index), index));
        Refresh();
        this.SetListener(GameObserverType.Event.ON_DATA_UPDATE, Refresh);
    }

    public void SetMain(BoardReward_Main_Popup mainPopup, UITabController tabController) => (_mainPopup, _tabController) = (mainPopup, tabController);

    public override void Close() => this.RemoveListener(GameObserverType.Event.ON_DATA_UPDATE);

    /// <summary>The numbers are the server's, so they are ahead of the creature.</summary>
    void Refresh()
    {
        if (Mine is not { } mine || Running is not { } running) return;
        GetTextMesh(Texts.LapText).Say("boardreward_laps", $"{mine.Lap}");
        GetTextMesh(Texts.BankText).Say("boardreward_bank", $"{mine.Bank}");
        GetTextMesh(Texts.DiceCountText).Text = $"{mine.Dice}";
        GetTextMesh(Texts.FixedDiceCountText).Text = $"{mine.GoldDice}";
        GetTextMesh(Texts.CoinCount).Text = $"{mine.ShopPoint}";

        if (GoldQuest is not { } quest) return;
        var clear = running.MetaData.MilestoneData.PeriodQuestClearData!;
        // After the last step its goal stays.
        var goals = clear[quest.Id].ClearValues;
        var (progress, goal) = (quest.GetProgress(clear, mine.EventId), goals[Math.Min(quest.Level, goals.Length - 1)]);
        GetTextMesh(Texts.FixedStoneProgressText).Text = $"{progress}/{goal}";
        GetImage(Images.FixedStoneGauge).Fill = Math.Min(1, (float)progress / goal);
        GetButton(Buttons.FixedStoneClaimBtn).Get<Image>()!.Sprite = Util.SafeGet(ClaimSprites, IsClaimable(quest, running) ? 1 : 0);
        _fixedStoneFinish.Active = quest.IsClaim;
    }

    static bool IsClaimable(QuestItem quest, Event running) =>
        !quest.IsClaim && quest.IsClear(running.MetaData.MilestoneData.PeriodQuestClearData!, running.Id);

    // --- Dice

    void Roll()
    {
        if (Mine is not { Dice: > 0 }) UI.ShowTextNotify("boardreward_notice_empty_roll");
        else _rollCoroutine ??= StartRoutine(RollOnce());
    }

    IEnumerator RollOnce()
    {
        yield return _board.Play(0, _ => { });
        _rollCoroutine = null;
    }

    void ShowGoldDice()
    {
        if (Mine is not { GoldDice: > 0 }) UI.ShowTextNotify("boardreward_notice_empty_roll");
        else UI.ShowPopupUI<BoardReward_GoldSelect_Popup>().SetBoard(_board);
    }

    void ClaimFixedStone()
    {
        if (Running is not { } running || GoldQuest is not { } quest || !IsClaimable(quest, running)) return;
        var prize = quest.GetRewardData(running.MetaData.MilestoneData.PeriodQuestRewardData!)!.Items[0];
        Api.ClaimEventQuest(running.Id, quest.Id).OnResult((ok, _) =>
        {
            if (ok) UI.StartClaimEffect(prize);
        });
    }
}
