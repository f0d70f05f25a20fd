namespace Game;

/// <summary>Everything on the open tab at once.</summary>
public partial class FieldInbox_Popup
{
    /// <summary>Something that the server is to know. What members have read of their tribe's only their device knows.</summary>
    bool HasWork => (IsLeader || _currentType != TabType.Tribe) && _currentMessages.Exists(message => !message.IsRead || message.IsClaimable());

    void ShowClaimAllInfo_Tribe()
    {
        if (HasWork) ShowClaimAllInfo();
        else MarkSeen();
    }

    void ShowClaimAllInfo()
    {
        if (!HasWork) return;
        var (filter, isTribe) = (GetFilter(), _currentType == TabType.Tribe);
        NetworkRequest Send() => isTribe ? Api.ClaimAllFieldInbox_Tribe() : Api.ClaimReadAllFieldInbox(filter);
        List<Item> rewards = [.. _currentMessages.Where(message => message.IsClaimable()).SelectMany(message => message.GetRewards())];
        if (rewards.Count > 0)
        {
            ClaimAll_Popup.Ask(rewards, Send, (claimed, _) =>
            {
                foreach (var item in claimed) Show(item);
                Take(filter, isTribe);
            });
            return;
        }
        KeepGuard(true);
        Send().OnResult((ok, _) =>
        {
            if (IsAlive) KeepGuard(false);
            if (ok) Take(filter, isTribe);
        });
    }

    void MarkSeen()
    {
        FieldInboxReddotController.MarkMailsAsRead(_currentMessages.Select(message => message.InboxId));
        SelectTab(_currentType, true);
    }

    void Take(IReadOnlyList<FieldInboxType> filter, bool isTribe)
    {
        List<FieldInboxMessage> taken = Me.FieldInboxMessages.FindAll(message => filter.Contains(message.InboxType));
        foreach (var message in taken) message.IsRead = message.IsClaimed = true;
        if (isTribe) FieldInboxReddotController.MarkMailsAsRead(taken.Select(message => message.InboxId));
        if (IsAlive) SelectTab(_currentType, true);
    }

    /// <summary>The tribe's goods fly as what they are.</summary>
    public static void Show(Item item)
    {
        if (item is TribeGoods) UI.StartSpriteEffect(Pictures.GetItemSprite(item), Screen.Size / 2);
        else UI.StartDirectEffect(item);
    }

    static bool IsDone(FieldInboxMessage message) => message is { IsRead: true, IsClaimed: true };

    void DeleteAll()
    {
        if (!_currentMessages.Exists(IsDone)) return;
        var (filter, isTribe) = (GetFilter(), _currentType == TabType.Tribe);
        KeepGuard(true);
        (isTribe ? Api.DeleteAllFieldInbox_Tribe() : Api.DeleteAllFieldInbox(filter)).OnResult((ok, _) =>
        {
            if (IsAlive) KeepGuard(false);
            if (!ok) return;
            Me.FieldInboxMessages.RemoveAll(message => filter.Contains(message.InboxType) && IsDone(message));
            if (!IsAlive) return;
            SelectTab(_currentType, true);
        });
    }
}
