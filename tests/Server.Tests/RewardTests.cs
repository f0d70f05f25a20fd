namespace Server.Tests;

[Collection(nameof(TimeManager))]
public class RewardTests
{
    readonly Workshop _home = new();

    User Player => _home.Player;

    int MailId => Player.RewardCounter;

    void SendMail(OtherRewardData mail)
    {
        mail.Id = ++Player.RewardCounter;
        Player.OtherRewardDatas.Add(mail);
    }

    static EggStatus Egg(int id) => new() { Id = id };

    /// <summary>The second tap of a hasty finger, or a claim that was repeated after a new start.</summary>
    [Fact]
    public void Whatever_is_claimed_twice_pays_once()
    {
        (string Path, object Body)[] claims =
        [
            ("user/mailbox-field-claim", new { id = 71 }), ("user/mailbox-field-claim-all", new { }),
            ("user/mailbox-claim-all", new { }), ("user/iap-claim", new { id = 72 }),
            ("user/quest-claim", new { id = 0 }), ("user/quest-claim", new { id = 1900 }), ("user/quest-claim-all", new { }),
            ("user/quest-bonus-claim", new { daily = true }), ("user/quest-bonus-claim", new { daily = false }),
            ("user/attendance-claim", new { type = 1, isContinuous = false }), ("user/attendance-claim", new { type = 1, isContinuous = true }),
            ("user/free-promotion-claim", new { id = 0 }), ("user/free-promotion-claim", new { id = 20 }),
            ("event/pass-claim-all", new { eventId = 0, passType = 1 }), ("event/pass-claim-all", new { eventId = 0, passType = 200 }),
        ];
        foreach (var (path, body) in claims)
        {
            var home = new Workshop();
            var player = home.Player;
            player.RewardDatas.Add(new RewardData { Id = 71, RewardItemList = [new(1, 30)] });
            player.OtherRewardDatas.Add(new OtherRewardData { Id = 70, RewardType = (int)Define.ItemType.Bone, RewardValue = 30 });
            player.IapRewardDatas.Add(new IAPRewardData { Id = 72, Key = "zorvik_bone_pack_1" });
            player.IapHistory["zorvik_bone_pack_1"] = 1;
            player.IapCounter = 1;
            player.UnitCounter = 12;
            foreach (var quest in player.Quests.Daily.Concat(player.Quests.Weekly).Skip(1)) quest.IsClaim = true;
            player.DailyCount.DailyQuestProgress.AddProgress(QuestConditionType.LOGIN, 1);
            (player.Attendance.NewUser!.AccumulatedDays, player.Attendance.NewUser.MaxContinuousDays) = (8, 8);
            player.Quests.LevelPass.Level = player.LevelPassData[LevelPassType.GROWTH].Level = 3;

            string Worth() => $"{player.RewardCounter} mails, {player.EggDatas.Count} eggs, {player.Food} food, {Records.Write(player.Inventory)}";
            var before = Worth();
            home.Do(path, body);
            var after = Worth();
            Assert.True(before != after, $"{path} gave nothing");
            home.Do(path, body);
            Assert.True(after == Worth(), $"{path} paid twice: {after}, then {Worth()}");
        }
    }

    /// <summary>At once for those who get the last look; with the next day for those whose looks open a land since an update.</summary>
    [Theory]
    [InlineData(2, true, false)]
    [InlineData(3, true, true)]
    [InlineData(3, false, false)]
    [InlineData(4, false, true)]
    public void Enough_looks_open_their_land(int owned, bool getsOneMore, bool isOpen)
    {
        var (land, looks) = DataRepository.Instance.ConstantsData.homeSkinSet.Single();
        Player.HomeSkin.HomeSkins = [.. looks.Take(owned).Select(id => new HomeSkinInfo(id, null))];
        if (getsOneMore) Mail.Send(_home.Document, [new HomeSkinItem(looks[^1], HomeSkinType.nest, 0)]);
        else
        {
            Player.Quests.DailyLastUpdateTime = TimeManager.CurrentTime.AddDays(-1);
            _home.Arrive();
        }
        Assert.Equal(isOpen, Player.IsClaimedHomeSkin(land));
    }

    [Fact]
    public void A_mail_that_is_gone_says_so() => Assert.Equal("10700", _home.Refuse("user/mailbox-claim", new { id = 5 }));

    [Fact]
    public void An_egg_without_room_waits_in_the_mailbox_with_all_that_came_along()
    {
        var room = Breeding.MaxEggCount(Player);
        Player.EggDatas = [.. Enumerable.Range(1, room - 1).Select(Egg)];
        foreach (var id in new[] { 101, 102 })
        {
            Player.RewardDatas.Add(new RewardData
            {
                Id = id, RewardEgg = Egg(id), RewardItemList = [new((int)Define.ItemType.Egg, 4), new((int)Define.ItemType.Bone, 50)],
            });
            SendMail(new OtherRewardData { RewardType = (int)Define.ItemType.Egg, RewardValue = 1, RewardEgg = Egg(id + 100) });
        }
        SendMail(new OtherRewardData { RewardType = (int)Define.ItemType.Bone, RewardValue = 7 });

        _home.Do("user/mailbox-field-claim-all", new { });
        Assert.Equal([102], Player.RewardDatas.Select(mail => mail.Id));
        _home.Do("user/mailbox-claim-all", new { });
        Assert.Equal([201, 202], Player.OtherRewardDatas.Select(mail => mail.RewardEgg?.Id));
        Assert.Equal((room, 57), (Player.EggDatas.Count, Player.GetItem(Define.ItemType.Bone)));
        Assert.Contains(Player.EggDatas, egg => egg.Id == 101);
    }

    [Fact]
    public void What_was_left_too_long_turns_into_bones()
    {
        SendMail(new OtherRewardData { RewardType = (int)Define.ItemType.GoldTicket, RewardValue = 3, ExpiredAt = TimeManager.CurrentTime });
        var tickets = Player.GetItem(Define.ItemType.GoldTicket);
        var replaced = _home.Do("user/mailbox-claim", new { id = MailId })["ReplacedItems"]!;
        Assert.Equal((1, 10), ((int)replaced[0]!["Type"]!, (int)replaced[0]!["Amount"]!));
        Assert.Equal((tickets, 10, 0), (Player.GetItem(Define.ItemType.GoldTicket), Player.GetItem(Define.ItemType.Bone), Player.OtherRewardDatas.Count));
    }

    /// <summary>A mail tells minutes, and the inventory holds pieces of half an hour.</summary>
    [Fact]
    public void Boosts_travel_as_minutes()
    {
        var quests = DataRepository.Instance.QuestData;
        quests.DailyClearReward = new(0, 0,
            [new Item(Define.ItemType.CoolTimeFever, 2), new FeverItem { Type = Define.ItemType.Fever, FeverType = Define.FeverType.Food, Day = 1 }]);
        foreach (var quest in Player.Quests.Daily) quest.IsClaim = true;
        _home.Do("user/quest-bonus-claim", new { daily = true });
        Assert.Equal((60, Define.FeverType.CoolTime), (Player.OtherRewardDatas[^1].RewardValue, Player.OtherRewardDatas[^1].FeverType));
        Assert.Equal(24 * 3600, Player.Fever.GetRemainingTime(Define.FeverType.Food), 10d);
        _home.Do("user/mailbox-claim", new { id = MailId });
        Assert.Equal(2, Player.GetItem(Define.ItemType.CoolTimeFever));
    }

    [Fact]
    public void Collecting_all_quests_takes_the_bonus_of_the_day_along()
    {
        foreach (var quest in Player.Quests.Daily) quest.IsClaim = true;
        var bonus = DataRepository.Instance.QuestData.DailyClearReward.Items.Select(item => (int)item.Type);
        Assert.Equal(bonus, _home.Do("user/quest-claim-all", new { })["QuestRewards"]!.Select(type => (int)type).TakeLast(bonus.Count()));
        Assert.True(Player.Quests.IsDailyClearClaim);
        Assert.True((bool)_home.Do("user/quest-bonus-claim", new { daily = true })["GaveNothing"]!);
    }

    [Fact]
    public void An_emoji_that_the_player_has_already_is_worth_emeralds()
    {
        var emoji = new EmojiItem { Type = Define.ItemType.Emoji, EmojiId = 6 };
        DataRepository.Instance.QuestData.DailyClearReward = new(0, 0, [emoji, emoji]);
        foreach (var quest in Player.Quests.Daily) quest.IsClaim = true;
        _home.Do("user/quest-bonus-claim", new { daily = true });
        Assert.Equal((1, 100), (Player.Emojis.Count, Player.GetItem(Define.ItemType.Emerald)));
    }

    [Fact]
    public void Vouchers_become_what_was_chosen()
    {
        Player.Inventory[Define.ItemType.CollectionEggSelection] = 3;
        Assert.Equal("10500", _home.Refuse("user/selection-item-use", new { usetype = 10002, index = 1, amount = 4 }));
        _home.Do("user/selection-item-use", new { usetype = 10002, index = 1, amount = 2 });
        Assert.Equal([Define.EggType.PATTERN, Define.EggType.PATTERN], Player.OtherRewardDatas.Select(mail => mail.RewardEgg!.SpecialEgg));
        Assert.Equal(1, Player.GetItem(Define.ItemType.CollectionEggSelection));
    }

    /// <summary>Bought rows pay for the levels that were reached before, too.</summary>
    [Fact]
    public void Owners_of_both_rows_of_a_pass_get_both()
    {
        var pass = Player.Quests.LevelPass;
        pass.Level = 2;
        _home.Do("event/pass-claim-all", new { eventId = 0, passType = 1 });
        var free = Player.OtherRewardDatas.Count;
        pass.Tier = LevelPassTierType.Tier2 | LevelPassTierType.Tier3;
        _home.Do("event/pass-claim-all", new { eventId = 0, passType = 1 });
        Assert.Equal((2, 2, 2), pass.ClaimMarks);
        Assert.Equal((2, 4), (free, Player.OtherRewardDatas.Count - free));
    }
}
