namespace Game;

/// <summary>What the picker is opened for when it gathers several creatures: how many, who is among them already, and where they go.</summary>
public sealed class ChoosePurpose
{
    const int RaidParty = 40, TribeLevel = 50;

    static readonly ChoosePurpose None = new();

    static readonly Dictionary<Define.ChooseType, ChoosePurpose> All = new()
    {
        [Define.ChooseType.Hunt] = Group(() => GroupSize, () => UI.HuntSetting, autoSelects: false),
        [Define.ChooseType.Loot] = Group(() => GroupSize, () => UI.LootSetting),
        [Define.ChooseType.Raid] = Group(() => 2 * GroupSize, () => UI.RaidSetting),
        [Define.ChooseType.Tribe] = Group(() => 1, () => UI.TribeUnitSetting, level: TribeLevel, full: "choose_only_one_unit"),
        [Define.ChooseType.FreezeUnit] = new() { Limit = () => Me.IceBoxCount - Me.IceUnitDatas.Count(unit => unit != null), FullText = "freeze_max_noti" },
        [Define.ChooseType.MutantBossRaid] = new()
        {
            Limit = () => RaidParty,
            AutoSelects = true,
            FullText = "mbr_party_max",
            Members = () => Services.MutantBoss.GetSelectUnits().Select(unit => unit.UnitId),
            HandBack = ids =>
            {
                Services.MutantBoss.ClearUnitIdList();
                foreach (var id in ids) Services.MutantBoss.AddUnitId(id);
            },
        },
        [Define.ChooseType.PostApocalypse] = new()
        {
            Limit = () => GroupSize,
            AutoSelects = true,
            AutoSelectCount = () => PostApocalypseDefine.PostApocalypseGroupSize,
            Members = () => Services.postApocalypse.chooseUnitList,
            IsListed = unit => !Services.postApocalypse.CheckSpawnedUnit(unit.UnitId),
            HandBack = ids =>
            {
                Services.postApocalypse.chooseUnitList = [.. ids];
                UI.PostApocalypseSetUnit?.Reset();
                foreach (var id in ids) UI.PostApocalypseSetUnit?.SetUnit(new PostApocalypseUnitData(id));
            },
        },
    };

    /// <summary>Creatures that go out together.</summary>
    static int GroupSize => Util.SafeGet(Constants.GroupUnitCount, Me.IncubatorLevel);

    public Func<int> Limit { get; private init; } = () => 0;

    /// <summary>Offers to pick the highest or the lowest levels.</summary>
    public bool AutoSelects { get; private init; }

    public Func<int> AutoSelectCount { get => field ?? Limit; private init; }

    /// <summary>Lower levels are not even listed.</summary>
    public int MinLevel { get; private init; }

    /// <summary>Said when nobody else fits in; none for the usual words.</summary>
    public string? FullText { get; private init; }

    /// <summary>Ids of those whom the calling screen holds already; none where it holds nobody.</summary>
    public Func<IEnumerable<int>>? Members { get; private init; }

    public Func<Unit, bool> IsListed { get; private init; } = _ => true;

    public Action<IReadOnlyList<int>> HandBack { get; private init; } = _ => { };

    public static ChoosePurpose Of(Define.ChooseType type) => All.GetValueOrDefault(type, None);

    public bool IsHeld(Unit unit) => Members?.Invoke().Contains(unit.UnitId) == true;

    static ChoosePurpose Group(Func<int> limit, Func<UnitSetting_Popup?> popup, bool autoSelects = true, int level = 0, string? full = null) => new()
    {
        Limit = limit,
        AutoSelects = autoSelects,
        MinLevel = level,
        FullText = full,
        Members = () => popup()?.GetSelectUnits().Select(unit => unit.UnitId) ?? [],
        HandBack = ids =>
        {
            if (popup() is not { } group) return;
            group.Reset();
            foreach (var id in ids)
                if (Services.Unit.GetUnit(id) is { } unit) group.SetUnit(unit);
        },
    };
}
