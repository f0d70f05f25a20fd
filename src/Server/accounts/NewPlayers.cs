using System.Security.Cryptography;

namespace Server;

/// <summary>Makes the record of somebody who has just arrived.</summary>
public static class NewPlayers
{
    const string CodeLetters = "ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789";

    static readonly TimeSpan _passLength = TimeSpan.FromDays(28);

    public static User Make(string id, string? name, Envelope sender)
    {
        var now = TimeManager.CurrentTime;
        var code = RandomNumberGenerator.GetString(CodeLetters, 8);
        var player = new User
        {
            Id = id,
            UserName = name ?? code,
            DeviceId = sender.DeviceId,
            SignUpVersion = sender.Version,
            CreatedDate = now,
            Inventory = new(DataRepository.Instance.ConstantsData.StartItems),
            Skin = new Skin(),
            IceUnitDatas = [null, null, null, null],
            TipRewardData = new bool[Enum.GetValues<Define.TipRewardType>().Length],
            IsNoBanner = true,
            PushOption = PushCategoryType.TRIBE,
            Collections = new Collection(),
            FavoriteUnitList = [],
            Medals = [],
            SelectMedals = [],
            AddedNotice = [],
            TribeId = "",
            InviteCode = code,
            InviteUser = "",
            Runes = [],
            RuneSlots = [.. Enumerable.Range(0, Runes.Presets).Select(_ => new RuneSlot { Slots = [.. Enumerable.Repeat(-1, Runes.Slots)] })],
            UserFieldQuest = new UserFieldQuest { UserId = id },
            Quests = Quests(now),
            LevelPassData = new[] { LevelPassType.NORMALMBR1, LevelPassType.NORMALMBR2, LevelPassType.NORMALMBR3, LevelPassType.GROWTH }
                .ToDictionary(type => type, _ => new LevelPass()),
        };
        player.Attendance.NewUser = new AttendanceData(AttendanceType.NEW, now, now + _passLength);
        player.Map.LootPoints = LootPoints.MakeAll(player);
        player.DailyCount.SupplyClaimedTime = Calendar.DayOf(now);
        AmmoniteShop.Fill(player.UserShop.AmmoniteDailyShop, ShopContainerType.AmmoniteDaily);
        AmmoniteShop.Fill(player.UserShop.AmmoniteWeeklyShop, ShopContainerType.AmmoniteWeekly);
        AmmoniteShop.Fill(player.UserShop.AmmoniteMonthlyShop, ShopContainerType.AmmoniteMonthly);
        Settle(player);
        return player;
    }

    /// <summary>Home as on the first day: one nest, and two eggs that are ready to hatch.</summary>
    public static void Settle(User player)
    {
        var rules = DataRepository.Instance.ConstantsData;
        player.Food = rules.StartFood + rules.NestBuildFoodBaseCost;
        player.Inventory[Define.ItemType.Thatch] = rules.NestBuildThatchCost;
        player.NestDatas = [new NestData { Id = 1 }];
        player.EggDatas = [new EggStatus { Id = 1 }, new EggStatus { Id = 2 }];
        player.UnitDatas = [];
        (player.NestCounter, player.EggCounter, player.UnitCounter) = (1, 2, 0);
    }

    static QuestContainer Quests(DateTimeOffset now)
    {
        var quests = new QuestContainer
        {
            Support = [.. DataRepository.Instance.QuestData.ClearData.Keys.Where(id => id is >= 1900 and < 2000).Order().Select(id => new QuestItem(id))],
            LevelPass = Calendar.NewQuestPass(now),
            DailyLastUpdateTime = now,
            WeeklyLastUpdateTime = now,
        };
        quests.FollowSheet();
        return quests;
    }
}
