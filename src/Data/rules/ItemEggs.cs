namespace Game;

/// <summary>Eggs that nobody laid: prizes, purchases and gifts.</summary>
public static class ItemEggs
{
    const int FirstOfTiers = (int)Define.EggType.RANDOM_NORMAL_COLOR;
    const int KindStep = Define.EggType.RANDOM_NORMAL_PATTERN - Define.EggType.RANDOM_NORMAL_COLOR;

    /// <summary>Up to here a strong egg equals the player's best. Half of it would be the weakest creature there is.</summary>
    const int NewcomersBest = 10;

    public static EggStatus Make(User player, EggItem item)
    {
        if (item.EggType == Define.EggType.STAT) return MakeStrong(player, item);
        var egg = Make(player, item.EggType);
        AddLook(player, egg.UnitInfo.Status.Skin, item.EggType);
        return egg;
    }

    /// <summary>A plain creature half as strong as the player's best.</summary>
    public static EggStatus Make(User player, Define.EggType type) => Make(type, player.Record.BestLevel / 2);

    /// <summary>A creature of this level that looks like any other.</summary>
    public static EggStatus MakePlain(int level) => Make(Define.EggType.NORMAL, level);

    static EggStatus Make(Define.EggType type, int level) => new()
    {
        SpecialEgg = type,
        UnitInfo = new() { Status = Spread(Math.Max(level, new Status().Level)) },
    };

    static Status Spread(int level) => new() { Damage = level / 3, Speed = level / 3, Hp = Status.HpModifier * (level - level / 3 * 2) };

    /// <summary>As strong as the item says, or else the stronger the brighter it glows.</summary>
    static EggStatus MakeStrong(User player, EggItem item)
    {
        var best = player.Record.BestLevel;
        var egg = Make(item.EggType, Math.Max(best * (50 + 10 * item.GlowLevel) / 100, Math.Min(best, NewcomersBest)));
        egg.GlowLevel = item.GlowLevel;
        if (item.Hp > 0) egg.UnitInfo.Status = new() { Hp = item.Hp, Damage = item.Damage, Speed = item.Speed };
        return egg;
    }

    /// <summary>What was won or bought is seen at once.</summary>
    static void AddLook(User player, Skin skin, Define.EggType type)
    {
        switch (type)
        {
            case Define.EggType.COLOR: Looks.Mutate(skin, 0, isStriking: true); break;
            case Define.EggType.PATTERN: Looks.Mutate(skin, 1); break;
            case Define.EggType.SKIN: Looks.Mutate(skin, 2, isStriking: true); break;
            case >= Define.EggType.RANDOM_NORMAL_COLOR and <= Define.EggType.RANDOM_LEGENDARY_SKIN:
                var number = (int)type - FirstOfTiers;
                Looks.Mutate(skin, number / KindStep, (Define.CollectionTierType)(number % KindStep), isStriking: true);
                break;
            case >= Define.EggType.CHRISTMAS and <= Define.EggType.AMMONITE: Looks.Part(skin, Define.CollectionTierType.Limited); break;
            case Define.EggType.DAILY_SUPPLY: Looks.SetPart(skin, Random.Shared.Next(3), Looks.OfSupply); break;
            case Define.EggType.INVITE_FRIEND: Looks.SetPart(skin, FriendInvite.GetSkinPart(player.FriendInvite.ClaimedReward), Looks.OfFriends); break;
            case Define.EggType.ANIMATION_10000 or Define.EggType.ANIMATION_10001:
                for (var part = 0; part < 3; part++) Looks.SetPart(skin, part, (int)type);
                break;
        }
    }
}
