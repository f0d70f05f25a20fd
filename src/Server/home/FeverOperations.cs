namespace Server;

/// <summary>Boosts of half an hour, by ticket or video.</summary>
public static class FeverOperations
{
    static readonly TimeSpan _length = TimeSpan.FromMinutes(FeverTime.BoostMinutes);

    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["user/fever"] = call =>
        {
            if (call.Body.Bool("useTicket")) Purse.Take(call, Define.ItemType.GoldTicket, 1);
            Start(call, call.Body.Enum<Define.FeverType>("type"));
        };
        api["user/inventory-use"] = UseItem;
    }

    static void UseItem(Call call)
    {
        var (type, fever) = (call.Body.Enum<Define.ItemType>("type"), call.Player.Fever);
        switch (type)
        {
            case Define.ItemType.IceBox: IceBoxOperations.Extend(call); break;
            case Define.ItemType.CoolTimeFever: UseFever(call, type, Define.FeverType.CoolTime, fever.IsCoolTimeFever_Ever); break;
            case Define.ItemType.MutationRateFever: UseFever(call, type, Define.FeverType.Mutation, fever.IsMutationRateFever_Ever); break;
            default: throw Refusal.Wrong($"nothing happens with {type}");
        }
    }

    static void UseFever(Call call, Define.ItemType item, Define.FeverType type, bool isForGood)
    {
        Purse.Take(call, item, 1);
        if (isForGood) Purse.Give(call.Player, Define.ItemType.Bone, DataRepository.Instance.ConstantsData.BonesForBoost);
        else Start(call, type);
    }

    static void Start(Call call, Define.FeverType type)
    {
        var fever = call.Player.Fever;
        switch (type)
        {
            case Define.FeverType.Mutation: fever.UntilMutationRate = Later(fever.UntilMutationRate); break;
            case Define.FeverType.Incubator: fever.UntilIncubator = Later(fever.UntilIncubator); break;
            case Define.FeverType.CoolTime: fever.UntilCoolTime = Later(fever.UntilCoolTime); break;
            case Define.FeverType.Food: fever.UntilFood = Later(fever.UntilFood); break;
            case Define.FeverType.MovingSpeed: fever.UntilMovingSpeed = Later(fever.UntilMovingSpeed); break;
            case Define.FeverType.Recovery:
                Feeding.Heal(call);
                // On screen they have healed already.
                call.LeaveOut("ChangedCharacters");
                fever.UntilRecovery = Later(fever.UntilRecovery);
                break;
            default: throw Refusal.Wrong($"nobody starts a fever of type {type}");
        }
        if (type == Define.FeverType.Incubator) Warm(call.Player.EggDatas);
        if (type == Define.FeverType.Mutation) DrawAgain(call);

        DateTimeOffset Later(DateTimeOffset end) => (end > call.Now ? end : call.Now) + _length;
    }

    /// <summary>The screen promises the doubled chance for every egg that is still to come.</summary>
    static void DrawAgain(Call call)
    {
        foreach (var nest in call.Player.NestDatas)
            if (!Nesting.IsLaid(nest, call.Now) && Nesting.Pair(call.Player, nest) is { } pair) Nesting.Breed(call, nest, pair);
    }

    /// <summary>Eggs that are in the incubator already save half of their time, as far as the fever lasts.</summary>
    static void Warm(List<EggStatus> eggs)
    {
        foreach (var egg in eggs)
        {
            egg.BoostValue += Math.Min(egg.GetRemainingTime() / 2, (int)_length.TotalSeconds);
            egg.FeverEffect |= FeverEffectType.Incubating_Fever;
        }
    }
}
