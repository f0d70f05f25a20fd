namespace Game;

/// <summary>What the next level of something brings, and what it costs.</summary>
public abstract class UpgradePopup : UI_Popup
{
    SceneObject _itemListParent = null!;

    protected abstract IReadOnlyDictionary<Define.ItemType, int> Costs { get; }

    protected abstract bool IsPossible { get; }

    protected abstract void Upgrade();

    /// <summary>The levels now and next, in words and pictures.</summary>
    protected abstract void ShowLevels();

    /// <summary>How many there is room for, before this level and from it on.</summary>
    public static string Room(string key, IReadOnlyList<int> values, int level) =>
        $"{Words.GetText(key)}{Words.Colon}{Growth($"{values[level - 1]}", $"{values[level]}")}";

    /// <summary>By how much something is faster, before this level and from it on.</summary>
    public static string Boost(IReadOnlyList<float> values, int level) =>
        Words.Plus(Growth(TextUtils.FormatPercent(values[level - 1]), TextUtils.FormatPercent(values[level])));

    static string Growth(string before, string after) => Words.Growth(Words.Embed(before), Words.Embed(after));

    public override void FirstSetting()
    {
        base.FirstSetting();
        _itemListParent = Part("ItemList");
        Part<Button>("UpgradeBtn").AddButtonEvent(() =>
        {
            if (IsPossible) Upgrade();
            else UI.ShowTextNotify("noti_text_7");
        });
    }

    public override void Init()
    {
        base.Init();
        foreach (var (type, amount) in Costs)
            if (amount != 0) AddCost(type, amount);
        ShowLevels();
        Part("BG").Rect!.Rebuild();
    }

    void AddCost(Define.ItemType type, int amount)
    {
        var item = Pictures.Instantiate("UpgradeItemIconBtn", _itemListParent)!.Get<UpgradeItemIconBtn>()!;
        if (type == Define.ItemType.RaidItem) item.SetRaidItemInfo(Me.IncubatorLevel);
        else item.SetInfo(type, Me.GetItem(type), amount);
    }
}
