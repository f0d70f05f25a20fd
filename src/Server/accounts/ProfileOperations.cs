namespace Server;

/// <summary>What a player tells others about herself, and her settings.</summary>
public static class ProfileOperations
{
    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["user/name-change"] = Rename;
        api["user/att-save"] = SaveTracking;
        api["user/set-push"] = SetPush;
        api["user/vip-chatshow"] = call => call.Player.Vip.Show = call.Body.Bool("isShow");
        api["user/toggle-gift-name"] = call => call.Player.HideNameOnGift = !call.Player.HideNameOnGift;
        api["user/myzorvik-set"] = ShowCreature;
        api["user/medal-select"] = SelectMedals;
        api["user/add-representativemedal"] = call => { if (FindMedal(call) is { } medal) Select(call, [.. call.Player.SelectMedals, medal.Id]); };
        api["user/remove-representativemedal"] = call => Select(call, call.Player.SelectMedals.Where(id => id != FindMedal(call)?.Id));
        api["user/profile-skin-change"] = ChangeSkin;
        api["user/profile-skin-purchase"] = BuySkin;
        api["user/get-user"] = call => ShowPlayer(call, FindAnybody(call, call.Body.Text("id")));
    }

    static void Rename(Call call)
    {
        var name = Names.ReadPlayer(call, "name");
        if (call.Player.Record.RenamingCost is > 0 and var cost) Purse.Take(call, Define.ItemType.GoldTicket, cost);
        call.Player.Record.ChangeName++;
        call.Player.UserName = name;
        call.Include(nameof(User.UserName));
    }

    static void SaveTracking(Call call)
    {
        call.Player.IDFA = call.Body.TextOrNull("idfa");
        call.Player.IDFV = call.Body.TextOrNull("idfv");
        call.Player.ATT_Autho = call.Body.Int("att_Autho");
    }

    static void SetPush(Call call)
    {
        var type = (PushCategoryType)call.Body.Int("type");
        if (call.Body.Bool("isActive")) call.Player.PushOption |= type;
        else call.Player.PushOption &= ~type;
    }

    /// <summary>Number 0 is nobody: the player then looks like anybody who has just come.</summary>
    static void ShowCreature(Call call)
    {
        var id = call.Body.Int("id");
        var unit = call.Player.GetUnit(id) ?? call.Player.GetIceUnit_UnitId(id) ?? (id == 0 ? null : throw Refusal.Wrong($"no creature {id}"));
        call.Player.MyZorvik = id;
        call.Player.Skin = unit?.Status.Skin ?? new();
        call.Include(nameof(User.MyZorvik), nameof(User.Skin));
    }

    static void SelectMedals(Call call) => Select(call, call.Body.Ints("ids"));

    static void Select(Call call, IEnumerable<int> ids)
    {
        call.Player.SelectMedals = [.. ids.Where(id => call.Player.GetMedal(id) is not null).Distinct().Take(Define.RepresentativeBadgeMaxCount)];
        call.Include(nameof(User.SelectMedals));
    }

    static Medal? FindMedal(Call call) =>
        call.Player.Medals.Find(medal => medal.Type == call.Body.Int("type") && (int)medal.Tier == call.Body.Int("tier"));

    static void ChangeSkin(Call call)
    {
        var (type, id) = (call.Body.Enum<ProfileSkinType>("type"), call.Body.Int("id"));
        var skin = call.Player.ProfileSkin.GetProfileSkinInfo(id, type);
        if (id != 0 && skin is null) throw Refusal.Wrong($"skin {id} of {type} is not the player's");
        // A lent one may have run out while the player looked at it.
        if (call.IsTooLate(skin?.IsExpired() == true)) return;
        call.Player.ProfileSkin.Slots[type] = id;
        call.Include(nameof(User.ProfileSkin));
    }

    static void BuySkin(Call call)
    {
        var (type, id) = (call.Body.Enum<ProfileSkinType>("type"), call.Body.Int("id"));
        call.Include(nameof(User.ProfileSkin), nameof(User.Inventory));
        if (id == 0 || call.Player.ProfileSkin.GetProfileSkinInfo(id, type) is not null) return;
        var tier = ProfileLooks.TierOf(id) ?? throw Refusal.Wrong($"no profile skin {id}");
        if (tier == Define.CollectionTierType.Limited) throw Refusal.Wrong($"profile skin {id} is not for sale");
        Purse.Take(call, Define.ItemType.Emerald, DataRepository.Instance.ShopData.ProfileSkinCost.GetValueOrDefault((int)tier));
        call.Player.ProfileSkin.ProfileSkins.Add(new ProfileSkinInfo(id, type, null));
    }

    static User? FindAnybody(Call call, string id) => Neighbours.Find(World.Of(call.Desk), id, call.Now)?.Player ?? call.Find(id);

    /// <summary>Nested, since at top level another player's members would overwrite one's own.</summary>
    static void ShowPlayer(Call call, User? other)
    {
        other ??= new User { Id = call.Body.Text("id") };
        call.Send("otherUser", new Dictionary<string, object?>
        {
            [nameof(User.Id)] = other.Id, [nameof(User.UserName)] = other.UserName, [nameof(User.Record)] = other.Record,
            [nameof(User.UnitCounter)] = other.UnitCounter, [nameof(User.MutantBossData)] = other.MutantBossData, [nameof(User.Skin)] = other.Skin,
            [nameof(User.Medals)] = other.Medals, [nameof(User.SelectMedals)] = other.SelectMedals, [nameof(User.TribeId)] = other.TribeId,
        });
        if (Belonging.FindTribe(call.Desk, other.Id) is { Data: var data })
            call.Send("userTribe", new TribeData { Id = data.Id, Tag = data.Tag, Name = data.Name, Symbol = data.Symbol });
    }
}
