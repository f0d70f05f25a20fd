namespace Game;

/// <summary>What the coins of the board buy, and the way to the two emojis of the event.</summary>
public class BoardReward_CoinShop : EventCoinShop
{
    public enum Buttons { EmojiBtn }
    public enum Images { AnimateEmoji1, AnimateEmoji2 }

    BoardReward_Main_Popup _mainPopup = null!;
    UITabController _tabController = null!;

    protected override EventType Event => EventType.BoardReward;

    protected override void Dress(UI_ShopStockItem item) => item.SetDesign("#A8D3E3", "#FFFFFF", "#75AABE", Pictures.Load<Sprite>("BDR_Coin_Icon"));

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.EmojiBtn).AddButtonEvent(ShowTheWay);
    }

    public override void Init()
    {
        base.Init();
        Pictures.ApplyEmojiImage(GetImage(Images.AnimateEmoji1), GetEmojiId(isPass: true), -1);
        Pictures.ApplyEmojiImage(GetImage(Images.AnimateEmoji2), GetEmojiId(isPass: false), -1);
    }

    public void SetMain(BoardReward_Main_Popup mainPopup, UITabController tabController) => (_mainPopup, _tabController) = (mainPopup, tabController);

    /// <summary>The emoji of the pass, or that of the chain of offers; 0 when there is none.</summary>
    public int GetEmojiId(bool isPass)
    {
        if (DataRepository.Event.GetEventInValid(Event) is not { MetaData: var design }) return 0;
        var items = isPass
            ? design.MilestoneData.LevelPassData!.SelectMany(tier => tier.RewardTable).SelectMany(level => level)
            : design.RollingIAPData.Products.SelectMany(step => step.Items);
        return items.OfType<EmojiItem>().FirstOrDefault()?.EmojiId ?? 0;
    }

    void ShowTheWay()
    {
        if (!Me.Emojis.Contains(GetEmojiId(isPass: true))) _tabController.Action("PassBtn");
        else if (Me.Emojis.Contains(GetEmojiId(isPass: false))) UI.ShowTextNotify("emoji_already_all");
        else
        {
            _tabController.Action("IAPShopBtn");
            _mainPopup.GetPanel<BoardReward_IAPShop>()?.ShowPage(BoardReward_IAPShop.PageType.Rolling);
        }
    }
}
