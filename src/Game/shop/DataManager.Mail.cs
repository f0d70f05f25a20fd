using Newtonsoft.Json.Linq;

namespace Game;

/// <summary>Mails that the player opens one by one.</summary>
public partial class DataManager
{
    /// <summary>Eggs for which the buyer chose the strength.</summary>
    const string EggPack = "zorvik_eggpack";

    /// <summary>An egg needs a place in the incubator. Without one the player hears so.</summary>
    static bool HasRoomFor(EggStatus? egg)
    {
        if (egg == null || !Services.Breed.Incubator.IsFull()) return true;
        UI.ShowPopupUI<TextNoti_Popup>().SetStringType(0, isAutoClose: true);
        return false;
    }

    static Define.EggType KindOf(EggStatus? egg) => egg?.SpecialEgg ?? Define.EggType.NORMAL;

    /// <summary>The report of a battle.</summary>
    public void GetReward(RewardData reward)
    {
        if (!HasRoomFor(reward.RewardEgg)) return;
        Api.ClaimFieldReward(reward.Id).OnResult((ok, _) =>
        {
            if (!ok) return;
            foreach (var (type, _) in reward.RewardItemList) UI.StartDirectEffect((Define.ItemType)type, KindOf(reward.RewardEgg));
            Util.Haptic(2);
        });
    }

    public void GetOtherReward(OtherRewardData reward)
    {
        if (!HasRoomFor(reward.RewardEgg)) return;
        var type = (Define.ItemType)reward.RewardType;
        Api.ClaimOtherReward(reward.Id).OnSuppress(code => TakeIfGone(code, reward)).OnResult((ok, reply) =>
        {
            if (!ok) return;
            if (ReplacedItems(reply) is { } replaced)
                UI.ShowPopupUI<RewardReplace_Popup>().SetItems([new Item(type, reward.RewardValue)], replaced);
            else if (!(reward.ExpiredAt <= TimeManager.CurrentTime))
            {
                if (reward.FeverType != Define.FeverType.None) UI.StartInventoryEffect(type);
                else UI.StartDirectEffect(type, KindOf(reward.RewardEgg));
                Util.Haptic(2);
            }
        });
    }

    /// <summary>What the server gave in place of gifts that were left too long.</summary>
    public static Item[]? ReplacedItems(string reply) =>
        Json.ReadObject(reply)["ReplacedItems"] is JArray items ? Json.Read<Item[]>(items.ToString()) : null;

    static bool TakeIfGone(int code, OtherRewardData reward)
    {
        if (code != (int)NetworkErrorCode.InboxNotFound) return false;
        UI.ShowTextNotify("already_process");
        if (Me.OtherRewardDatas.RemoveAll(mail => mail.Id == reward.Id) == 0) return true;
        UI.Reward?.SettingSlotButtons(Reward_Popup.FocusType.Other);
        Managers.ThrowSlackError($"InboxNotFound{reward.Id}", "", "", "", Define.ClientUrl);
        return true;
    }

    /// <summary>A purchase that waited.</summary>
    public void GetIAPReward(IAPRewardData reward)
    {
        // Once it is open, its boosts may be owned, and would look like a second time.
        var contents = Purchases.ContentsOf(Me, reward.Key, Me.IapRewardDatas.IndexOf(reward));
        Api.IAP_Claim(reward.Id).OnResult((ok, _) =>
        {
            if (!ok) return;
            if (reward.Key.StartsWith(EggPack, StringComparison.Ordinal)) UI.StartNewsLetterEffect(Define.ItemType.Egg, Define.EggType.STAT);
            else UI.StartDirectEffect(contents);
            Util.Haptic(2);
        });
    }

    public int GetIAPBoneTotalValue(string key, int index) => Purchases.BonesOf(Me, key, index);
}
