namespace Server;

/// <summary>Skins of the home base, personal offers, and the gifts of lessons and tips.</summary>
public static class HomeOperations
{
    const int Looting = 3;

    /// <summary>Lessons learnt, by the kind that is reported.</summary>
    static readonly Dictionary<int, int> _lessons = new()
    {
        [0] = Define.TutorialEndCount[0], [1] = Define.SecondNestStep, [2] = Define.TutorialEndCount[1], [4] = Define.TutorialEndCount[2],
        [3] = Define.TutorialEndCount[3],
    };

    static ConstantsData Rules => DataRepository.Instance.ConstantsData;

    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["user/home-skin-change"] = ChangeSkin;
        api["user/user-promotion"] = AddPromotion;
        api["user/tutorial-claim"] = EndLesson;
        api["user/reward-claim"] = ClaimHatchGift;
        api["user/tip-reward-claim"] = ClaimTip;
        api["event/lost-mutation"] = LostMutation.Revive;
    }

    static void ChangeSkin(Call call)
    {
        var (type, id) = (call.Body.Enum<HomeSkinType>("type"), call.Body.Int("id"));
        var skins = Rules.HomeSkinData;
        // A lent one may have run out while the player looked at it. It is worn by nobody then.
        if (id != 0 && (!call.Player.HomeSkin.IsHasHomeSkin(id) || skins.GetValueOrDefault(id) != type))
            throw Refusal.Wrong($"skin {id} does not fit {type}");
        call.Player.HomeSkin.Slots[type] = id;
        call.Include(nameof(User.HomeSkin));
    }

    static void AddPromotion(Call call)
    {
        var type = call.Body.Enum<Define.UserPromotionType>("type");
        call.Include(nameof(User.UserPromotion));
        if (call.Player.UserPromotion.Any(offer => offer.PromotionType == type)) return;
        var data = DataRepository.Instance.IAPData.IAPUserPromotionDatas[type];
        call.Player.UserPromotion.Add(new UserPromotionData
        {
            PromotionType = type,
            EndDate = call.Now.AddHours(data.ValidHours),
            MaxPurchaseCount = data.MaxPurchaseCount,
            CanDisplayMultipleTimes = data.CanDisplayMultipleTimes,
        });
    }

    static void EndLesson(Call call)
    {
        var kind = call.Body.Int("type");
        if (!_lessons.TryGetValue(kind, out var count)) throw Refusal.Wrong($"no lesson {kind}");
        call.Include(nameof(User.TutorialCount));
        if (kind == Looting)
        {
            // The lesson goes on with a ticket, which newcomers do not have.
            call.Player.Inventory[Define.ItemType.LootFastMoveTicket] = Math.Max(1, call.Player.GetItem(Define.ItemType.LootFastMoveTicket));
            call.Include(nameof(User.Inventory));
            // It comes last; before its turn it would open a lesson without steps.
            if (call.Player.TutorialCount < _lessons[4]) return;
        }
        call.Player.TutorialCount = Math.Max(call.Player.TutorialCount, count);
    }

    static void ClaimHatchGift(Call call)
    {
        call.Include(nameof(User.OtherRewardDatas));
        if (call.Notes.HasHatchGift || call.Player.UnitCounter < ConstantsData.HatchesForFood) return;
        call.Notes.HasHatchGift = true;
        Mail.Send(call.Player, Define.ItemType.Food, Rules.FoodForHatches);
    }

    static void ClaimTip(Call call)
    {
        var id = call.Body.Int("id");
        if (id < 0 || id >= call.Player.TipRewardData.Length) throw Refusal.Wrong($"no tip {id}");
        call.Include(nameof(User.TipRewardData), nameof(User.OtherRewardDatas));
        if (call.Player.TipRewardData[id]) return;
        call.Player.TipRewardData[id] = true;
        Mail.Send(call.Player, Define.ItemType.Food, Rules.FoodForTip);
    }
}
