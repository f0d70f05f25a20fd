namespace Server;

/// <summary>Runes and hearts at the altar. What is asked for a second time, by a hasty finger or after a lost answer, changes nothing more.</summary>
public static class RuneOperations
{
    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["user/rune-equip"] = Equip;
        api["user/rune-slot-unlock"] = UnlockSlot;
        api["user/rune-activate"] = Activate;
        api["user/rune-lock"] = Lock;
        api["user/rune-create"] = Create;
        api["user/rune-upgrade"] = Upgrade;
        api["user/rune-grind"] = Grind;
        api["user/rune-grinds"] = GrindMany;
        api["user/rune-gacha"] = Summon;
        api["user/heart-create"] = MakeHearts;
        api["user/heart-change"] = ChangeHearts;
    }

    /// <summary>Screens wait for word of both.</summary>
    static void Answer(Call call) => call.Include(nameof(User.Runes), nameof(User.Inventory));

    // --- Slots

    static void Equip(Call call)
    {
        Answer(call);
        var (player, preset, slot, id) = (call.Player, call.Body.Int("preset"), call.Body.Int("slot"), call.Body.Int("id"));
        if (player.RuneSlots.ElementAtOrDefault(preset)?.Slots is not { } slots || slot < 0 || slot >= slots.Length || slots[slot] < 0)
            throw Refusal.Wrong($"slot {slot} of set {preset} is not open");
        if (slots[slot] == id) return;
        if (id != 0)
        {
            if (!player.IsActiveRune(id)) throw Refusal.Wrong($"rune {id} is not active");
            if (slots.Contains(id)) throw Refusal.Wrong($"set {preset} has rune {id} already");
            if (Define.RunePairDic.TryGetValue(id, out var partner) && slots.Contains(partner))
                throw Refusal.Wrong($"runes {id} and {partner} never go together");
        }
        slots[slot] = id;
    }

    /// <summary>In all sets at once.</summary>
    static void UnlockSlot(Call call)
    {
        Answer(call);
        var (player, slot) = (call.Player, call.Body.Int("slot"));
        if (Define.RuneUnlockLevel.ElementAtOrDefault(slot) is not (> 0 and var level)) throw Refusal.Wrong($"there is no slot {slot}");
        if (player.RuneSlots[0].Slots[slot] >= 0) return;
        if (player.Record.BestLevel < level || player.RuneSlots[0].Slots.Take(slot).Any(value => value < 0))
            throw Refusal.Wrong($"slot {slot} cannot open yet");
        foreach (var set in player.RuneSlots) set.Slots[slot] = 0;
        Purse.Give(player, Define.ItemType.RuneSummonTicket, Runes.TicketsOfSlot);
    }

    // --- One rune

    static Rune Find(Call call) => call.Player.Runes.GetValueOrDefault(call.Body.Int("id")) ?? throw Refusal.Wrong("the player has no such rune");

    static int Count(Call call) => call.Body.Int("count") is > 0 and var count ? count : throw Refusal.Wrong("nothing to count");

    /// <summary>So many times a price, which may be more than anybody can have.</summary>
    static int Times(int count, int price) => (long)count * price is <= int.MaxValue and var sum ? (int)sum : throw Refusal.Short($"{count} times {price}");

    static void Take(Rune rune, int copies) =>
        rune.Count = rune.Count >= copies ? rune.Count - copies : throw Refusal.Short($"{copies} copies needed, {rune.Count} there");

    static void Give(User player, int id, int copies)
    {
        if (!player.Runes.TryGetValue(id, out var rune)) player.Runes[id] = rune = new Rune { Level = -1 };
        rune.Count += copies;
    }

    static void Activate(Call call)
    {
        Answer(call);
        var rune = Find(call);
        if (rune.Level >= 0) return;
        Take(rune, 1);
        rune.Level = 0;
    }

    static void Lock(Call call)
    {
        Answer(call);
        Find(call).IsLock = call.Body.Bool("locked");
    }

    static void Create(Call call)
    {
        Answer(call);
        var (id, count) = (call.Body.Int("id"), Count(call));
        if (!DataRepository.Instance.ConstantsData.RuneDatas.ContainsKey(id)) throw Refusal.Wrong($"there is no rune {id}");
        Purse.Take(call, Define.ItemType.RunePowder, Times(count, Runes.CreateCost(id)));
        Give(call.Player, id, count);
    }

    /// <summary>The request names the level that is left, so that the same step is never paid twice.</summary>
    static void Upgrade(Call call)
    {
        Answer(call);
        var (id, rune) = (call.Body.Int("id"), Find(call));
        if (rune.Level < 0 || rune.Level >= Runes.MaxLevel || rune.Level != call.Body.Int("level")) return;
        var cost = Runes.UpgradeCost(id, rune.Level);
        Take(rune, cost.Rune);
        Purse.Take(call, Define.ItemType.RunePowder, cost.Powder);
        Purse.Take(call, Define.ItemType.Heart, cost.Heart);
        rune.Level++;
    }

    // --- Powder

    static void Grind(Call call)
    {
        Answer(call);
        var (id, rune, count) = (call.Body.Int("id"), Find(call), Count(call));
        if (rune.IsLock) throw Refusal.Wrong($"rune {id} is locked");
        Grind(call.Player, id, rune, count);
    }

    static void GrindMany(Call call)
    {
        Answer(call);
        foreach (var id in call.Body.Ints("ids").Distinct())
            if (call.Player.Runes.GetValueOrDefault(id) is { IsLock: false } rune) Grind(call.Player, id, rune, rune.Count);
    }

    static void Grind(User player, int id, Rune rune, int copies)
    {
        Take(rune, copies);
        Purse.Give(player, Define.ItemType.RunePowder, Times(copies, Runes.GrindValue(id)));
    }

    // --- Calls and hearts

    static void Summon(Call call)
    {
        Answer(call);
        if (Count(call) is not (<= Runes.MostCalled and var count)) throw Refusal.Wrong($"at most {Runes.MostCalled} runes come at once");
        Purse.Take(call, Define.ItemType.RuneSummonTicket, count);
        int[] runes = [.. Enumerable.Range(0, count).Select(_ => Runes.Draw(Random.Shared))];
        foreach (var id in runes) Give(call.Player, id, 1);
        call.Send("results", runes);
    }

    static void MakeHearts(Call call)
    {
        Answer(call);
        var count = Count(call);
        Purse.Take(call, Define.ItemType.HeartShard, Times(count, Define.HeartCreateCost));
        Purse.Give(call.Player, Define.ItemType.Heart, count);
    }

    static void ChangeHearts(Call call)
    {
        Answer(call);
        var (grade, count) = (call.Body.Enum<RuneGrade>("grade"), Count(call));
        if (Runes.HeartPrice(grade) is not { } price) throw Refusal.Wrong($"hearts buy no rune that is {grade}");
        if (count > Runes.MostCalled) throw Refusal.Wrong($"at most {Runes.MostCalled} runes come at once");
        Purse.Take(call, Define.ItemType.Heart, Times(count, price));
        for (var i = 0; i < count; i++) Give(call.Player, Runes.Draw(grade, Random.Shared), 1);
    }
}
