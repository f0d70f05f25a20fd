namespace Server;

/// <summary>The dead can come back for a while, once for food and once for a ticket.</summary>
public static class CemeteryOperations
{
    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["user/character-revive"] = ReviveOne;
        api["user/character-revive-all"] = call => ReviveAll(call, Define.CharacterRevive.Meat);
        api["user/character-revive-all-goldticket"] = call => ReviveAll(call, Define.CharacterRevive.GoldTicket);
    }

    static void ReviveOne(Call call)
    {
        var way = call.Body.Int("type") switch
        {
            0 => Define.CharacterRevive.Meat,
            1 => Define.CharacterRevive.GoldTicket,
            var type => throw Refusal.Wrong($"no way {type} to revive"),
        };
        var unit = call.Player.GetDeadUnit(call.Body.Int("id")) ?? throw Refusal.Wrong("nobody dead has this id");
        if ((unit.ReviveCount & way) != 0) throw Refusal.Short($"creature {unit.Id} cannot return this way again");
        if (!call.IsTooLate(!unit.IsRevivable()) && !Herd.IsTooLate(call)) Revive(call, unit, way);
    }

    static bool CanReturn(UnitInfo unit, Define.CharacterRevive way) => unit.IsRevivable() && (unit.ReviveCount & way) == 0;

    static bool CanPay(Call call, UnitInfo unit, Define.CharacterRevive way) => way == Define.CharacterRevive.Meat
        ? call.Player.Food >= unit.GetRevivalCost()
        : call.Player.GetItem(Define.ItemType.GoldTicket) > 0;

    static void Revive(Call call, UnitInfo unit, Define.CharacterRevive way)
    {
        if (way == Define.CharacterRevive.Meat) Purse.TakeFood(call, unit.GetRevivalCost());
        else Purse.Take(call, Define.ItemType.GoldTicket, 1);
        unit.ReviveCount |= way;
        unit.RevivableTime = null;
        unit.Status.Hurt = 0;
        call.Player.DeadUnitDatas.Remove(unit);
        call.Player.UnitDatas.Add(unit);
        Counters.Add(call.Player, QuestConditionType.UNIT_REVIVE);
    }

    /// <summary>In the order asked for, as far as goods and room last.</summary>
    static void ReviveAll(Call call, Define.CharacterRevive way)
    {
        var revived = new List<int>();
        foreach (var unit in call.Body.Ints("ids").Distinct().Select(call.Player.GetDeadUnit).OfType<UnitInfo>())
        {
            if (!CanReturn(unit, way) || !Herd.HasRoom(call.Player) || !CanPay(call, unit, way)) continue;
            Revive(call, unit, way);
            revived.Add(unit.Id);
        }
        call.Send("ReviveCharacters", revived);
    }
}
