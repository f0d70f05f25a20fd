namespace Game;

/// <summary>The dice board with its shops, quests and pass.</summary>
public class BoardReward_Main_Popup : EventPopup
{
    public enum Buttons { RankBtn }
    public new enum Images { QuestClose }

    public override EventType Event => EventType.BoardReward;

    static BoardRewardUser? Mine => UserEvent.Instance.BoardReward;

    bool IsOver => Running?.Phase != EventPhase.OnGoing;

    protected override void InitTab()
    {
        Tabs.SetAction("BoardBtn", () => ShowPanel<BoardReward_Board>().SetMain(this, Tabs));
        Tabs.SetAction("CoinShopBtn", () => ShowPanel<BoardReward_CoinShop>().SetMain(this, Tabs));
        Tabs.SetAction("IAPShopBtn", () => ShowPanel<BoardReward_IAPShop>());
        Tabs.SetAction("PassBtn", () => ShowPanel<BoardReward_Pass>());
        Tabs.SetAction("QuestBtn", () => ShowPanel<BoardReward_Quest>(), block: () =>
        {
            if (IsOver) UI.ShowTextNotify("event_content_invalid");
            return IsOver;
        });
        Watch("BoardBtn", (mine, _) => mine.Dice > 0);
        Watch("IAPShopBtn", (mine, running) => mine.RollingIAP.IsClaimable(running.MetaData.RollingIAPData, mine));
        Watch("QuestBtn", (mine, running) => !IsOver && new[] { true, false }.Any(isDaily => HasNews(mine, running, isDaily)));
        Watch("PassBtn", (mine, _) => mine.Milestone.LevelPass?.IsClaimable() == true);
    }

    void Watch(string tab, Func<BoardRewardUser, Event, bool> hasNews) => Tabs.GetButton(tab).Get<UIRedDotHandler>()!.Init(
        () => Mine is { } mine && Running is { } running && hasNews(mine, running), GameObserverType.Event.ON_DATA_UPDATE);

    /// <summary>Some quest of the list can be collected.</summary>
    public static bool HasNews(BoardRewardUser mine, Event running, bool isDaily) =>
        mine.Milestone.GetClaimableQuest(Me, running.Id, running.MetaData.MilestoneData, isDaily) is { Count: > 0 };

    public override void Init()
    {
        base.Init();
        GetImage(Images.QuestClose).Object.Active = IsOver;
    }
}
