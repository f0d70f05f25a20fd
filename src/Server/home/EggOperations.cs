namespace Server;

/// <summary>The incubator: eggs come in from the nests and leave it as creatures.</summary>
public static class EggOperations
{
    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["user/egg-save"] = call => Save(call, call.Body.Ints("ids"));
        api["user/egg-save-tutorial"] = call => Save(call, [call.Body.Int("id")]);
        api["user/egg-hatch"] = Hatch;
        api["user/use-golden-hammer"] = UseGoldenHammer;
        api["user/incubator-upgrade"] = Upgrade;
    }

    static void Save(Call call, int[] nests)
    {
        var eggs = nests.Select(id => Nesting.Collect(call, Nesting.Get(call, id))).OfType<EggStatus>().ToList();
        if (call.Player.EggDatas.Count > Breeding.MaxEggCount(call.Player)) throw Refusal.Short("the incubator is full");
        call.LeaveOut(nameof(User.EggDatas));
        call.Send("AddedEggs", eggs);
        // Also one from which another window has taken the egg.
        call.Send("UpdatedNests", nests.Select(id => Nesting.Get(call, id)));
    }

    /// <summary>Null for an egg that has hatched already: a second tap is no mistake. Nor is one for which there is no place left.</summary>
    static EggStatus? Get(Call call)
    {
        var id = call.Body.Int("id");
        if (id < 1 || id > call.Player.EggCounter) throw Refusal.Wrong($"there never was an egg {id}");
        return call.Player.EggDatas.Find(egg => egg.Id == id) is { } egg && !Herd.IsTooLate(call) ? egg : null;
    }

    static void Hatch(Call call)
    {
        if (Get(call) is not { } egg) return;
        if (egg.GetRemainingTime() >= 1) throw Refusal.Short($"egg {egg.Id} needs {egg.GetRemainingTime()} s more");
        Hatch(call, egg);
    }

    static void UseGoldenHammer(Call call)
    {
        if (Get(call) is not { } egg) return;
        // It may be ready by now, and then it costs nothing.
        if (egg.GetRemainingTime() >= 1) Purse.Take(call, Define.ItemType.GoldenHammer, 1);
        Hatch(call, egg);
    }

    static void Hatch(Call call, EggStatus egg)
    {
        var player = call.Player;
        player.EggDatas.Remove(egg);
        var unit = egg.UnitInfo;
        unit.Id = ++player.UnitCounter;
        InviteOperations.Thank(call.Desk, call.Document!);
        player.UnitDatas.Add(unit);
        Feeding.Begin(call, unit, unit.Id <= Define.LessonCreatures ? Growth.FirstGift : 0);
        Note(player, egg);

        call.Send("AddedCharacter", unit);
        // The client takes the egg away and adds the creature by itself.
        call.LeaveOut(nameof(User.EggDatas));
        call.Include(nameof(User.Collections));
    }

    /// <summary>What a hatch adds to records, collection, quests and medals.</summary>
    static void Note(User player, EggStatus egg)
    {
        Counters.Add(player, QuestConditionType.EGG_HATCH);
        if (egg.Mutation.StatValue > 0)
        {
            player.MutationNumber++;
            player.Record.MutationCount++;
            Counters.Add(player, QuestConditionType.MUTATION);
        }
        Looks.Collect(player, egg.UnitInfo.Status.Skin);

        var level = egg.UnitInfo.GetLevel();
        if (level <= player.Record.BestLevel) return;
        Counters.Add(player, QuestConditionType.LEVEL_NEW);
        for (var medal = player.Record.BestLevel / Medal.LevelsForOne; medal < level / Medal.LevelsForOne; medal++)
            Goods.GiveMedal(player, new Medal { Type = Medal.FirstOfLevels + medal, Tier = MedalTier.Gold });
        player.Record.BestLevel = level;
        LevelPasses.Follow(player);
    }

    static void Upgrade(Call call)
    {
        Purse.Pay(call, DataRepository.Instance.ConstantsData.IncubatorUpgradeItemValue, call.Player.IncubatorLevel + 1);
        call.Player.IncubatorLevel++;
    }
}
