namespace Game;

/// <summary>Runes in a grid, the rarest first. A button for each grade shows only that one, and a second tap all again.</summary>
public abstract class RuneList_Popup : AltarPopup
{
    public enum Buttons { NormalBtn, RareBtn, EpicBtn, UniqueBtn, LegendaryBtn }

    protected readonly record struct Entry(int Id, int Level, int Count, RuneGrade Grade);

    /// <summary>From the middle of a cell to where its mark stands.</summary>
    const float MarkDepth = 90;

    protected List<Entry> _filterRunes { get; set; } = [];
    protected RuneGrade? _filterGrade { get; private set; }
    protected RecyclingList _runeScroll { get; private set; } = null!;
    protected SceneObject _scrollContent => _runeScroll.View.Content;

    /// <summary>All that there is to choose from, in order.</summary>
    protected abstract List<Entry> AllRunes { get; }

    protected abstract void OnFill(int index, SceneObject cell);

    public override void FirstSetting()
    {
        base.FirstSetting();
        _runeScroll = Part<RecyclingList>("RuneScroll");
        _runeScroll.Fill += OnFill;
        foreach (var grade in Enum.GetValues<RuneGrade>()) GetButton((Buttons)grade).AddButtonEvent(() => OnFiltering(grade));
    }

    protected static List<Entry> Sort(IEnumerable<Entry> runes) => [.. runes.OrderByDescending(rune => rune.Grade).ThenBy(rune => rune.Id)];

    /// <summary>What the player owns, as far as the tables know it.</summary>
    protected static List<Entry> Owned(Func<Rune, bool> which) => Sort(
        from rune in Me.Runes
        where Services.Rune.IsKnown(rune.Key) && which(rune.Value)
        select new Entry(rune.Key, rune.Value.Level, rune.Value.Count, Services.Rune.GetRuneGrade(rune.Key)));

    public virtual void OnFiltering(RuneGrade grade)
    {
        _filterGrade = _filterGrade == grade ? null : grade;
        ShowGrades(other => _filterGrade is null || _filterGrade == other);
        Filter();
        RefreshUI(false);
    }

    protected void Filter() => _filterRunes = AllRunes.FindAll(rune => _filterGrade is null || rune.Grade == _filterGrade);

    protected void ShowGrades(Func<RuneGrade, bool> isOn)
    {
        foreach (var grade in Enum.GetValues<RuneGrade>())
            GetButton((Buttons)grade).Get<Image>()!.Sprite = Pictures.Load<Sprite>($"AltarFilterBtn_{(int)grade}{(isOn(grade) ? "" : "_Disable")}");
    }

    /// <param name="isKeep">Stays where the player has scrolled to.</param>
    public void RefreshUI(bool isKeep)
    {
        _runeScroll.RecycleAll();
        if (isKeep) _runeScroll.Refresh(_filterRunes.Count);
        else _runeScroll.Init(_filterRunes.Count);
    }

    protected static UI_RuneSlot SlotOf(SceneObject cell) => cell.GetInChildren<UI_RuneSlot>(inactive: true)!;

    // --- One of them

    /// <summary>There is none for a rune that is not listed or has been scrolled away.</summary>
    protected SceneObject? CellOf(int id) => _runeScroll.LiveRows.FirstOrDefault(row => _filterRunes[row.Index].Id == id)?.Object;

    protected SceneObject? ScrollTo(int id)
    {
        if (_filterRunes.FindIndex(rune => rune.Id == id) is >= 0 and var index) _runeScroll.ScrollTo(index);
        return CellOf(id);
    }

    /// <summary>The mark scrolls with its cell.</summary>
    protected void Mark(Image check, SceneObject cell)
    {
        check.Object.SetParent(_scrollContent, keepWorld: false);
        check.Object.SetAsLastSibling();
        var middle = (cell.Rect!.Min + cell.Rect.Max) / 2 - new Vector2(0, MarkDepth);
        check.Object.LocalPosition = cell.LocalPosition + new Vector3(middle, 0);
        check.Object.LocalScale = Vector3.One;
        check.Object.Active = true;
    }
}
