namespace Game;

/// <summary>
/// What the player is asked, or picks creatures for: the words, what a yes does, how many may come and where they go. The rows
/// stand in the areas that they belong to.
/// </summary>
public sealed class ChoosePurpose
{
    static readonly ChoosePurpose None = new();

    static readonly Dictionary<Define.ChooseType, ChoosePurpose> All = Util.AllOf<ChoosePurposes>().SelectMany(area => area.Rows).ToDictionary();

    public static ChoosePurpose Of(Define.ChooseType type) => All.GetValueOrDefault(type, None);

    // --- The question

    /// <summary>Nothing where the caller words the question.</summary>
    public Func<string?> Question { get; init; } = () => null;

    public string Yes { get; init; } = "yes";
    public string No { get; init; } = "no";

    /// <summary>A yes destroys something, so it is the red one.</summary>
    public bool IsDanger { get; init; }

    /// <summary>The goods that a yes uses up; their picture stands on the question.</summary>
    public Define.ItemType? Item { get; init; }

    /// <summary>A yes destroys, pays or uses something up, and a key is pressed too easily for that.</summary>
    public bool WantsTap { get => field || IsDanger || Item != null; init; }

    /// <summary>Usually the question goes, and what the caller wanted happens.</summary>
    public Action<SelectQ_Popup> OnYes { get; init; } = question => question.GoOn();

    // --- The picker

    public Func<int> Limit { get; init; } = () => 0;

    /// <summary>Offers to pick the highest or the lowest levels.</summary>
    public bool AutoSelects { get; init; }

    public Func<int> AutoSelectCount { get => field ?? Limit; init; }

    /// <summary>Lower levels are not even listed.</summary>
    public int MinLevel { get; init; }

    /// <summary>Said when nobody else fits in; none for the usual words.</summary>
    public string? FullText { get; init; }

    /// <summary>What the members do while they are away. They can be chosen again as long as their group is set up.</summary>
    public Define.StateType? MembersAre { get; init; }

    /// <summary>Nobody has to leave what they are doing.</summary>
    public bool TakesTheBusy { get; init; }

    /// <summary>Who sits in a nest is no way into it.</summary>
    public bool PassesNests { get; init; }

    /// <summary>A favourite comes along without another question.</summary>
    public bool TakesFavorites { get; init; }

    /// <summary>Ids of those whom the calling screen holds already; none where it holds nobody.</summary>
    public Func<IEnumerable<int>>? Members { get; init; }

    public Func<Unit, bool> IsListed { get; init; } = _ => true;

    /// <summary>What happens with a single creature that was tapped; most are asked about.</summary>
    public Action<Unit>? Pick { get; init; }

    public Action<IReadOnlyList<int>> HandBack { get; init; } = _ => { };

    public bool IsHeld(Unit unit) => Members?.Invoke().Contains(unit.UnitId) == true;
}

/// <summary>The purposes of one area. Every class of this kind is found by itself.</summary>
public abstract class ChoosePurposes
{
    public abstract Dictionary<Define.ChooseType, ChoosePurpose> Rows { get; }

    protected static Func<string?> Text(string key) => () => Words.GetText(key);

    /// <summary>Creatures that go out together.</summary>
    protected static int GroupSize => Util.SafeGet(Constants.GroupUnitCount, Me.IncubatorLevel);

    /// <summary>A group that is being set up on a screen of its own.</summary>
    protected static ChoosePurpose Group(Func<int> limit, Func<UnitSetting_Popup?> popup, Define.StateType? members = null, bool autoSelects = true,
        int level = 0, string? full = null, bool isAsked = true) => new()
    {
        Question = isAsked ? Text("selectq_1") : () => null,
        OnYes = question =>
        {
            if (!isAsked) return;
            question.Close(UI.UnitChoose);
            popup()?.SetUnit(question.Unit!);
        },
        Limit = limit,
        AutoSelects = autoSelects,
        MinLevel = level,
        FullText = full,
        MembersAre = members,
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
