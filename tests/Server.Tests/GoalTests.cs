namespace Server.Tests;

/// <summary>Whether a goal counts where it happens shows only when somebody reaches it by playing.</summary>
[Collection(nameof(TimeManager))]
public sealed class GoalTests : IDisposable
{
    const int Days = 14;

    readonly TestClock _clock = new();

    public void Dispose() => _clock.Dispose();

    [Fact]
    public void Every_quest_is_reached_by_playing()
    {
        var home = new Workshop();
        var keeper = new Keeper(home, _clock);
        var sheet = DataRepository.Instance.QuestData.ClearData;
        var open = sheet.Keys.Where(id => !IsLater(sheet[id].ConditionType)).ToHashSet();
        for (var end = _clock.GetUtcNow().AddDays(Days); open.Count > 0 && _clock.GetUtcNow() < end;)
        {
            keeper.Play();
            open.RemoveWhere(id => home.Player.Quests.FindQuestId(id) is { } quest && quest.IsAnyClear(home.Player, sheet));
        }
        Assert.True(open.Count == 0,
            $"Nobody counts this, or {nameof(Keeper)} never does it: {string.Join(", ", open.Select(id => $"{id} {sheet[id].ConditionType}"))}");
    }

    [Fact]
    public void Those_who_play_already_get_the_quests_of_an_update_on_the_next_day()
    {
        var home = new Workshop();
        var sheet = DataRepository.Instance.QuestData.ClearData;
        var news = new[] { 199, 399, 1899 };
        foreach (var id in news) sheet[id] = sheet[0];
        _clock.Advance(TimeSpan.FromDays(1));
        home.Arrive();
        Assert.All(news, id => Assert.NotNull(home.Player.Quests.FindQuestId(id)));
    }

    /// <summary>What waits for an account with an address, the raid and the tribe.</summary>
    static bool IsLater(QuestConditionType condition) =>
        condition is QuestConditionType.ACCOUNT_LINK or QuestConditionType.MBR_TRY or QuestConditionType.MBR_CLEAR or >= QuestConditionType.TRIBE_KILL_UNIT;
}
