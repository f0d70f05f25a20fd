namespace Server;

/// <summary>Gifts wait in the mailbox until the player takes them.</summary>
public static class Mail
{
    public static void Send(User player, Define.ItemType type, int amount) =>
        Add(player, new OtherRewardData { RewardType = (int)type, RewardValue = amount });

    /// <summary>The egg gets its number now, so that it is the same one when it reaches the incubator.</summary>
    public static void SendEgg(User player, EggStatus egg)
    {
        egg.Id = ++player.EggCounter;
        Add(player, new OtherRewardData { RewardType = (int)Define.ItemType.Egg, RewardValue = 1, RewardEgg = egg });
    }

    static void Add(User player, OtherRewardData mail)
    {
        mail.Id = ++player.RewardCounter;
        player.OtherRewardDatas.Add(mail);
    }
}
