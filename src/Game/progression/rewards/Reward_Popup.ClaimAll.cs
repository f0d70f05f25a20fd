namespace Game;

/// <summary>All mails of the open tab at once.</summary>
public partial class Reward_Popup
{
    void ShowClaimAllInfo()
    {
        if (_focusType == FocusType.Field) ClaimAll([.. Me.RewardDatas.SelectMany(ItemsOf)], Api.ClaimAllFieldReward, AfterFieldClaim);
        else ClaimAll([.. Me.OtherRewardDatas.Select(ItemOf)], Api.ClaimAllOtherReward, AfterOtherClaim);
    }

    /// <summary>What a full incubator leaves in the mailbox does not fly.</summary>
    void ClaimAll(List<Item> items, Func<NetworkRequest> send, Action<string, List<OtherRewardData>> after)
    {
        var (wasFull, expired) = (false, new List<OtherRewardData>());
        ClaimAll_Popup.Ask(items, () =>
        {
            wasFull = Me.EggDatas.Count >= Breeding.MaxEggCount(Me);
            expired = Me.OtherRewardDatas.FindAll(mail => mail.ExpiredAt < TimeManager.CurrentTime);
            return send();
        }, (claimed, reply) =>
        {
            foreach (var item in claimed.Where(item => !(item.ExpiredAt < TimeManager.CurrentTime) && !(wasFull && item.Type == Define.ItemType.Egg)))
                if (item.Type is Define.ItemType.CoolTimeFever or Define.ItemType.MutationRateFever) UI.StartInventoryEffect(item.Type);
                else UI.StartDirectEffect(item);
            if (IsAlive) AfterClaimAllAction();
            after(reply, expired);
        });
    }

    void AfterClaimAllAction()
    {
        Util.Haptic(2);
        SettingSlotButtons(FocusType.None);
    }

    static void AfterFieldClaim(string reply, List<OtherRewardData> expired)
    {
        if (Me.RewardDatas.Count > 0) UI.ShowTextNotify("noti_text_1");
    }

    static void AfterOtherClaim(string reply, List<OtherRewardData> expired)
    {
        if (DataManager.ReplacedItems(reply) is { } replaced)
            UI.ShowPopupUI<RewardReplace_Popup>().SetItems([.. expired.Select(mail => new Item((Define.ItemType)mail.RewardType, mail.RewardValue))], replaced);
        if (Me.OtherRewardDatas.Exists(mail => mail.RewardEgg != null)) UI.ShowTextNotify("noti_text_1");
    }

    // --- Mails as things

    static IEnumerable<Item> ItemsOf(RewardData mail) => mail.RewardItemList.Select(item => (Define.ItemType)item.Key switch
    {
        Define.ItemType.RaidItem => new RaidHideItem(mail.TargetImageData.FirstOrDefault()),
        Define.ItemType.Egg => new EggItem(mail.RewardEgg?.SpecialEgg ?? Define.EggType.NORMAL),
        var type => new Item(type, item.Value),
    });

    static Item ItemOf(OtherRewardData mail)
    {
        var type = (Define.ItemType)mail.RewardType;
        Item item = mail switch
        {
            { RewardEgg: { } egg } => new EggItem(egg.SpecialEgg),
            { FeverType: not Define.FeverType.None } => new FeverItem { Type = type, Amount = 1, FeverType = mail.FeverType },
            _ => new Item(type, mail.RewardValue),
        };
        item.ExpiredAt = mail.ExpiredAt;
        return item;
    }
}
