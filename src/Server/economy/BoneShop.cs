namespace Server;

/// <summary>Bones buy a draw, or ten at once. After so many draws the rarest prize is certain.</summary>
public static class BoneShop
{
    public static void AddTo(IDictionary<string, Operation> api) => api["user/boneshop-gacha"] = Draw;

    static void Draw(Call call)
    {
        var sheet = DataRepository.Instance.GachaData;
        var count = call.Body.Bool("multiple") ? GachaRepository.ManyDraws : 1;
        Purse.Take(call, Define.ItemType.Bone, sheet.BoneGachaCost * count);
        var prizes = Enumerable.Range(0, count).Select(_ => DrawOne(call.Player, sheet)).ToList();
        Mail.Send(call.Document!, prizes, "help_boneshop");
        var rarest = Lottery.Rarest(sheet.BoneGachaItems);
        call.MainPrize = prizes.Find(prize => prize.IsSameItem(rarest));
        call.Send("results", prizes);
        call.Include(nameof(User.Inventory), nameof(User.BoneCeilingCounter), nameof(User.OtherRewardDatas));
    }

    static Item DrawOne(User player, GachaRepository sheet)
    {
        if (++player.BoneCeilingCounter < sheet.BoneGachaCeiling) return Lottery.Draw(sheet.BoneGachaItems);
        player.BoneCeilingCounter = 0;
        return Lottery.Rarest(sheet.BoneGachaItems);
    }
}
