namespace Server;

/// <summary>Level passes: rows that are bought, and rewards that are claimed all at once.</summary>
public static class Passes
{
    public static void AddTo(IDictionary<string, Operation> api) => api["event/pass-claim-all"] = ClaimAll;

    static void ClaimAll(Call call)
    {
        var type = call.Body.Enum<LevelPassType>("passType");
        if (type == LevelPassType.EVENT)
        {
            EventMilestones.ClaimPass(call);
            return;
        }
        if (LevelPasses.Of(call.Player, type) is not { } pass) throw Refusal.Wrong($"no pass {type}");
        HandOver(call, Take(pass, LevelPasses.DataOf(type)), LevelPasses.NameOf(type));
        call.Include(type == LevelPassType.QUEST ? nameof(User.Quests) : nameof(User.LevelPassData), nameof(User.OtherRewardDatas));
    }

    /// <summary>What somebody collects. It may be gone by now.</summary>
    public static void HandOver(Call call, IReadOnlyCollection<Item> items, string from = "")
    {
        if (items.Count == 0) call.GiveNothing();
        Mail.Send(call.Document!, items, from);
    }

    /// <summary>All that waits on a pass, which then waits no more.</summary>
    public static List<Item> Take(LevelPass? pass, List<LevelPassData>? rows)
    {
        if (pass is null || rows is null || !pass.IsClaimable()) return [];
        var items = LevelPasses.Waiting(pass, rows);
        pass.MarkAll();
        return items;
    }

    /// <summary>A purchase brings a row, or one level more.</summary>
    public static void Open(User player, LevelPassItem item)
    {
        if (LevelPasses.Of(player, item.LevelPassType) is not { } pass) return;
        if (item.LevelUp) pass.Level = Math.Min(pass.Level + 1, LevelPasses.DataOf(item.LevelPassType)[0].RewardTable.Length);
        else pass.Tier |= item.Tier;
    }
}
