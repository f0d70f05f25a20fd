namespace Server;

/// <summary>What becomes of a thing that the player gets at once.</summary>
public static class Goods
{
    /// <summary>Food, and whatever lies in the inventory by the piece.</summary>
    public static bool IsCountable(Item item) =>
        item is not (EggItem or FeverItem or HomeSkinItem or ProfileSkinItem or EmojiItem or MedalItem or LevelPassItem)
        && item.Type != Define.ItemType.VIP && !EventCoins.Are(item.Type);

    public static void Give(PlayerDocument to, Item item)
    {
        var player = to.Player;
        item = Purchases.Exchange(player, item);
        switch (item)
        {
            case FeverItem fever: Warm(player.Fever, fever); break;
            case HomeSkinItem skin: GiveLook(player, skin); break;
            case ProfileSkinItem skin: GiveLook(player, skin); break;
            case EmojiItem emoji: player.Emojis.Add(emoji.EmojiId); break;
            case MedalItem medal: GiveMedal(player, medal.CreateMedal()); break;
            case LevelPassItem pass: Passes.Open(player, pass); break;
            case { Type: Define.ItemType.VIP }: player.Vip.UntilTime = Later(player.Vip.UntilTime, TimeSpan.FromDays(item.Amount)); break;
            case { Type: Define.ItemType.GoldenItemSet }:
                foreach (var part in new[] { Define.ItemType.GoldenHammer, Define.ItemType.GoldenMeat, Define.ItemType.GoldenPheromone })
                    Purse.Give(player, part, item.Amount);
                break;
            case var coin when EventCoins.Are(coin.Type): EventCoins.Give(to.Notes, coin); break;
            default: Purse.Give(player, item.Type, item.Amount); break;
        }
    }

    /// <summary>Screens find a medal by its place in the list, so none ever leaves it.</summary>
    public static void GiveMedal(User player, Medal medal)
    {
        medal.Id = player.Medals.Count + 1;
        player.Medals.Add(medal);
    }

    static DateTimeOffset Later(DateTimeOffset end, TimeSpan time) => (end > TimeManager.CurrentTime ? end : TimeManager.CurrentTime) + time;

    /// <summary>Without a length it stays for good.</summary>
    static void Warm(FeverTime fever, FeverItem item)
    {
        var length = new TimeSpan(item.Day, item.Hour, item.Minute, 0);
        var isForGood = length == TimeSpan.Zero;
        switch (item.FeverType)
        {
            case Define.FeverType.Mutation:
                fever.UntilMutationRate = Later(fever.UntilMutationRate, length);
                fever.IsMutationRateFever_Ever |= isForGood;
                break;
            case Define.FeverType.CoolTime:
                fever.UntilCoolTime = Later(fever.UntilCoolTime, length);
                fever.IsCoolTimeFever_Ever |= isForGood;
                break;
            case Define.FeverType.Food:
                fever.UntilFood = Later(fever.UntilFood, length);
                fever.IsFoodFever_Ever |= isForGood;
                break;
            case Define.FeverType.MovingSpeed:
                fever.UntilMovingSpeed = Later(fever.UntilMovingSpeed, length);
                fever.IsMovingSpeedFever_Fever |= isForGood;
                break;
            case Define.FeverType.Incubator: fever.UntilIncubator = Later(fever.UntilIncubator, length); break;
            case Define.FeverType.Recovery: fever.UntilRecovery = Later(fever.UntilRecovery, length); break;
        }
    }

    // --- Looks, lent or for good

    static void GiveLook(User player, HomeSkinItem item)
    {
        if (player.HomeSkin.GetHomeSkinInfo(item.homeSkinId) is { } owned) owned.ExpiresAt = Extend(owned.ExpiresAt, End(item));
        else player.HomeSkin.HomeSkins.Add(new HomeSkinInfo(item.homeSkinId, End(item)));
        OpenLands(player);
    }

    /// <summary>A land belongs to whoever has enough of its looks, whichever way they came.</summary>
    public static void OpenLands(User player)
    {
        var (looks, rules) = (player.HomeSkin, DataRepository.Instance.ConstantsData);
        foreach (var (land, members) in rules.homeSkinSet)
            if (!looks.IsHasHomeSkin(land) && members.Count(looks.IsHasHomeSkin) >= rules.GetHomeSkinSetRequireCount(land))
                looks.HomeSkins.Add(new HomeSkinInfo(land, null));
    }

    static DateTimeOffset? End(HomeSkinItem item) => item.limitDataDay > 0 ? TimeManager.CurrentTime.AddDays(item.limitDataDay) : null;

    static void GiveLook(User player, ProfileSkinItem item)
    {
        var owned = player.ProfileSkin.GetProfileSkinInfo(item.ProfileSkinId, item.ProfileSkinType);
        if (owned is not null) owned.ExpiresAt = Extend(owned.ExpiresAt, item.ExpiresAt);
        else player.ProfileSkin.ProfileSkins.Add(new ProfileSkinInfo(item.ProfileSkinId, item.ProfileSkinType, item.ExpiresAt));
    }

    static DateTimeOffset? Extend(DateTimeOffset? owned, DateTimeOffset? given) => given is null ? null : owned > given ? owned : given;
}
