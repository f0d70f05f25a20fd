namespace Game;

/// <summary>What the player's place in a ranking has brought. It lies in the mailbox already.</summary>
public class Event_Ranking_Claim_Popup : UI_Popup
{
    public enum Images { TouchGuard, EventIcon }
    public enum Texts { EventNameText }
    public enum Buttons { ClaimBtn }

    SceneObject _rewardContent = null!;
    Item[] _items = [];

    protected override SceneObject Panel => Part("Panel");

    public override void FirstSetting()
    {
        base.FirstSetting();
        _rewardContent = Part("RewardContent");
        GetButton(Buttons.ClaimBtn).AddButtonEvent(Claim);
    }

    public void SetReward(EventType eventType, Item[] items, int rank)
    {
        Show(eventType, items, items.Where(item => item.Type != Define.ItemType.Medal));
        var medal = items.OfType<MedalItem>().FirstOrDefault();
        if (FindChild<Image>("MedalIcon") is not { } picture) return;
        picture.Object.Active = medal != null;
        if (medal != null) picture.Sprite = Pictures.GetMedalData(medal.MedalType)?.GetIcon((int)medal.Tier);
    }

    /// <param name="shown">Those with a picture in the row.</param>
    protected void Show(EventType eventType, Item[] items, IEnumerable<Item> shown)
    {
        _items = items;
        var look = Pictures.GetEventSchedule(DataRepository.Event.GetEventInValid(eventType));
        if (look != null) GetTextMesh(Texts.EventNameText).Say(look.NameKey);
        GetImage(Images.EventIcon).Sprite = look?.MainIcon;
        EventPrizes.ShowWon(_rewardContent, shown);
    }

    void Claim()
    {
        foreach (var item in _items)
            if (item.Type != Define.ItemType.Medal) UI.StartNewsLetterEffect(item);
        Exit();
    }

    /// <summary>There is no other way past it than to take what it shows.</summary>
    public override void OnEscape() => Press(GetButton(Buttons.ClaimBtn));
}
