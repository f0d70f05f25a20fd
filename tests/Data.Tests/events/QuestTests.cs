using Game;

namespace Data.Tests;

public class QuestTests
{
    const QuestConditionType Hatch = QuestConditionType.EGG_HATCH;

    readonly User _player = new() { UnitCounter = 7, Quests = new() };
    readonly Dictionary<int, QuestRepository.QuestClearData> _sheet = [];

    QuestItem Quest(int id, QuestConditionType type = Hatch, Define.ItemType? item = null)
    {
        _sheet[id] = new(type, [3, 10], item);
        return new(id);
    }

    [Theory]
    [InlineData(5, null, 1)]
    [InlineData(150, null, 3)]
    [InlineData(205, null, 2)]
    [InlineData(350, null, 4)]
    [InlineData(500, null, 0)]
    [InlineData(2000, 77, 5)]
    [InlineData(2000, 78, 0)]
    [InlineData(2000, null, 7)]
    public void Each_range_of_quests_reads_its_own_counter(int id, int? eventId, int progress)
    {
        _player.DailyCount.DailyQuestProgress.AddProgress(Hatch, 1);
        _player.DailyCount.WeeklyQuestProgress.AddProgress(Hatch, 2);
        _player.UserFieldQuest = new();
        _player.UserFieldQuest.QuestCounter.DailyQuestProgress.AddProgress(Hatch, 3);
        _player.UserFieldQuest.QuestCounter.WeeklyQuestProgress.AddProgress(Hatch, 4);
        _player.DailyCount.EventQuestProgress[77] = new() { Progress = { [Hatch] = 5 } };

        Assert.Equal(progress, Quest(id).GetProgress(_player, _sheet, eventId));
    }

    [Fact]
    public void Tribe_quests_about_the_shop_count_at_home()
    {
        _player.DailyCount.DailyQuestProgress.AddProgress(QuestConditionType.TRIBE_PURCHASE_SHOP, 6);
        Assert.Equal(6, Quest(150, QuestConditionType.TRIBE_PURCHASE_SHOP).GetProgress(_player, _sheet));
    }

    [Fact]
    public void A_claimed_quest_shows_as_complete_except_on_the_tribe_field()
    {
        var (daily, field) = (Quest(5), Quest(150));
        daily.IsClaim = field.IsClaim = true;
        Assert.Equal((10, 0), (daily.GetProgress(_player, _sheet), field.GetProgress(_player, _sheet)));
    }

    [Theory]
    [InlineData(5_000_000_000, int.MaxValue)]
    [InlineData(-1, 0)]
    public void Food_eaten_is_counted_as_far_as_a_quest_can_count(long eaten, int progress)
    {
        _player.Record.UseFood = eaten;
        Assert.Equal(progress, Quest(1500, QuestConditionType.USE_ITEM, Define.ItemType.Food).GetProgress(_player, _sheet));
    }

    [Fact]
    public void A_days_bonus_counts_quests_with_any_goal_reached()
    {
        DataRepository.Use(new() { QuestData = new() { ClearData = _sheet, RequiredDailyClear = 3 } });
        _player.DailyCount.DailyQuestProgress.AddProgress(Hatch, 4);
        var (clear, started, claimed) = (Quest(1), Quest(2, QuestConditionType.LOGIN), Quest(3, QuestConditionType.LOGIN));
        started.Level = 1;
        _player.Quests!.Daily.AddRange([clear, started, claimed]);

        Assert.False(_player.Quests.IsReadyDailyReward(_player));
        Assert.Equal([clear], _player.Quests.GetClaimableQuest(_player));
        claimed.IsClaim = true;
        Assert.True(_player.Quests.IsReadyDailyReward(_player));
    }
}
