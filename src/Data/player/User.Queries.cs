using Newtonsoft.Json;

namespace Game;

/// <summary>What is asked about a player.</summary>
public partial class User
{
    /// <summary>Days of the calendar in which a player is new, the first one included.</summary>
    public const int NewcomerDays = 7;

    const int LevelForPtera = 20;

    static readonly (int Hatched, UserPlayPhase Phase)[] _phases =
    [
        (70, UserPlayPhase.AFTER_HATCH70_EVENT),
        (60, UserPlayPhase.AFTER_HATCH60_SHOP),
        (50, UserPlayPhase.AFTER_HATCH50_CONTEST),
        (40, UserPlayPhase.AFTER_HATCH40_NEW),
        (30, UserPlayPhase.AFTER_HATCH30_QUEST),
        (20, UserPlayPhase.AFTER_HATCH20_MAP),
    ];

    /// <summary>How far the player has come. Parts of the game open with it.</summary>
    [JsonIgnore]
    public UserPlayPhase PlayPhase
    {
        get
        {
            if (Record.BestLevel >= TribeData.LeastLevel) return UserPlayPhase.AFTER_LEVEL50_TRIBE;
            if (Record.BestLevel >= LevelForPtera) return UserPlayPhase.AFTER_LEVEL20_PTERA;
            foreach (var (hatched, phase) in _phases)
                if (UnitCounter >= hatched) return phase;
            return IsFirstLessonOver ? UserPlayPhase.AFTER_TUTORIAL : UserPlayPhase.EARLY_TUTORIAL;
        }
    }

    /// <summary>Creatures that one hatches to come so far.</summary>
    public static int HatchesFor(UserPlayPhase phase) => _phases.First(step => step.Phase == phase).Hatched;

    [JsonIgnore]
    public bool IsFirstLessonOver => TutorialCount >= Define.TutorialEndCount[0];

    /// <summary>The second nest stands. From now on nests have their full price, and tips a reward to show.</summary>
    [JsonIgnore]
    public bool IsNestLessonOver => TutorialCount >= Define.TutorialEndCount[1];

    [JsonIgnore]
    public bool IsNewcomer => (TimeManager.CurrentTime.UtcDateTime.Date - CreatedDate.UtcDateTime.Date).Days < NewcomerDays;

    public int GetItem(Define.ItemType type) => Inventory.GetValueOrDefault(type);

    public bool IsGetTipReward(int type) => type < TipRewardData.Length && TipRewardData[type];

    /// <summary>The mailbox holds no more battle reports: nothing new is begun or claimed until it is emptied.</summary>
    [JsonIgnore]
    public bool IsMailboxFull => RewardDatas.Count >= Define.NewsLetterLimitValue;

    /// <summary>Where each creature stood when it was last looked for. Every list of a large herd asks for all of them.</summary>
    readonly Dictionary<int, int> _places = [];

    public UnitInfo? GetUnit(int id)
    {
        if (_places.TryGetValue(id, out var place) && place < UnitDatas.Count && UnitDatas[place].Id == id) return UnitDatas[place];
        if (UnitDatas.Find(unit => unit.Id == id) is not { } found) return null;
        _places.Clear();
        foreach (var (at, unit) in UnitDatas.Index()) _places.TryAdd(unit.Id, at);
        return found;
    }

    public UnitInfo? GetDeadUnit(int unitId) => DeadUnitDatas.Find(unit => unit.Id == unitId);

    public UnitInfo? GetIceUnit_UnitId(int unitId) => IceUnitDatas.Find(unit => unit?.Id == unitId);

    public UnitInfo? GetIceUnit_IceBoxIndex(int index) => index < IceUnitDatas.Count ? IceUnitDatas[index] : null;

    /// <summary>The creature's place in the ice box, or -1.</summary>
    public int GetIceBoxIndex(int unitId) => IceUnitDatas.FindIndex(unit => unit?.Id == unitId);

    /// <summary>The first free place in the ice box, or -1.</summary>
    public int GetEmptyIceBoxIndex() => IceUnitDatas.FindIndex(unit => unit is null);

    public bool IsIcedUnit(int unitId) => GetIceUnit_UnitId(unitId) is not null;

    public UnitInfo? GetMyZorvik() => GetUnit(MyZorvik) ?? GetIceUnit_UnitId(MyZorvik);

    public bool IsFavoriteUnit(int id) => FavoriteUnitList.Contains(id);

    public string GetTagName(int id) => Tags.TryGetValue(id, out var name) ? name : $"Group{id + 1}";

    public static int GetTagCount() => Define.DefaultTagCount;

    /// <summary>The creatures of a group on the field, wherever it is going.</summary>
    public List<int>? GetGroupUnits(int groupId) =>
        Map.LootingData.Find(trip => trip.GroupId == groupId)?.UnitIds
        ?? Map.HuntingData.Find(trip => trip.GroupId == groupId)?.UnitIds
        ?? (Map.RaidData?.GroupId == groupId ? Map.RaidData.UnitIds : null)
        ?? Map.ReturnData.Find(trip => trip.GroupId == groupId)?.UnitIds;

    public int GetHuntingUnitGroupCount() =>
        Map.HuntingData.Count + Map.ReturnData.Count(trip => trip.ReturnType == ReturnType.HUNT);

    /// <summary>Whether one of these creatures is looting, hunting or raiding. Those on their way home do not count.</summary>
    public bool IsContainFieldUnits(List<int> units) =>
        Map.LootingData.SelectMany(trip => trip.UnitIds)
            .Concat(Map.HuntingData.SelectMany(trip => trip.UnitIds))
            .Concat(Map.RaidData?.UnitIds ?? [])
            .Any(units.Contains);

    /// <summary>On a trip, on its way home, or on the tribe map.</summary>
    public bool IsAway(int unitId) =>
        IsContainFieldUnits([unitId])
        || Map.ReturnData.Exists(trip => trip.UnitIds.Contains(unitId))
        || UserField.UnitGroupIds.Contains(unitId);

    public NestData? GetNest(int id) => NestDatas.Find(nest => nest.Id == id);

    public Medal? GetMedal(int id) => Medals.Find(medal => medal.Id == id);

    public List<Medal> GetSelectedMedalList() => Medals.FindAll(medal => SelectMedals.Contains(medal.Id));

    public bool IsOwnedRune(int runeId) => Runes.ContainsKey(runeId);

    public bool IsActiveRune(int runeId) => Runes.TryGetValue(runeId, out var rune) && rune.Level >= 0;

    public bool IsLockRune(int runeId) => Runes.TryGetValue(runeId, out var rune) && rune.IsLock;

    /// <summary>Whether one of the player's sets holds the rune.</summary>
    public bool IsEquippedRune(int runeId, int preset) => RuneSlots.ElementAtOrDefault(preset)?.IsEquipped(runeId) ?? false;

    public int GetCurrentHomeSkinId(int type) => HomeSkin.GetSlotSkin((HomeSkinType)type);

    /// <summary>Skin 0 is the plain look, which everybody has.</summary>
    public bool IsClaimedHomeSkin(int id) => id == 0 || HomeSkin.GetHomeSkinInfo(id)?.IsExpired() == false;

    public static HomeSkinType GetHomeSkinType(int id) =>
        DataRepository.Instance.ConstantsData.HomeSkinData.TryGetValue(id, out var type)
            ? type
            : throw new KeyNotFoundException($"키 '{id}'가 딕셔너리에 없습니다.");

    /// <summary>The steps of an offer share the beginning of their keys.</summary>
    public bool HasIAPPurchasedThisWeekWithMainKey(string mainKey) => CountWeeklyPurchases(mainKey) > 0;

    public int CountWeeklyPurchases(string mainKey) =>
        DailyCount.WeeklyIapPurchase.Keys.Count(key => key.Contains(mainKey, StringComparison.Ordinal));

    /// <summary>Eggs that hatch sooner come first; those that hatch together keep their order.</summary>
    public void SortingEggDatas() => EggDatas = [.. EggDatas.OrderBy(egg => egg.GetRemainingTime())];
}
