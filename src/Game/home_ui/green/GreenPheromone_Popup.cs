namespace Game;

/// <summary>Two creatures, and trait by trait the one of them that hands it on to an egg.</summary>
public class GreenPheromone_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, StatusBtn, ColorBtn, SkinBtn, UseBtn }
    public enum Texts { GreenPheromoneText }
    public enum Images { TouchGuard }
    public enum TabType { Status, Color, Skin }

    /// <summary>A trait of its page, with a number or a picture for each of the two.</summary>
    sealed record Trait(string Name, TabType Page, Func<Status, int>? Value, Action<Skin, Skin>? Copy = null);

    /// <summary>In the order in which the request names them.</summary>
    static readonly Trait[] Traits =
    [
        new("Damage", TabType.Status, status => status.Damage), new("Hp", TabType.Status, status => status.Hp),
        new("Speed", TabType.Status, status => status.Speed),
        new("BodyColor", TabType.Color, null, (from, to) => to.BodyColorNum = from.BodyColorNum),
        new("BellyColor", TabType.Color, null, (from, to) => to.BellyColorNum = from.BellyColorNum),
        new("Pattern", TabType.Color, null, CopyPattern), new("PatternColor", TabType.Color, null, CopyPattern),
        new("BodySkin", TabType.Skin, null, (from, to) => to.Skin_0 = from.Skin_0), new("HeadSkin", TabType.Skin, null, (from, to) => to.Skin_1 = from.Skin_1),
        new("LegSkin", TabType.Skin, null, (from, to) => to.Skin_2 = from.Skin_2),
    ];

    static readonly (TabType Type, Buttons Tab, string Page)[] Pages =
        [(TabType.Status, Buttons.StatusBtn, "PageStatus"), (TabType.Color, Buttons.ColorBtn, "PageColor"), (TabType.Skin, Buttons.SkinBtn, "PageSkin")];

    readonly Unit?[] _unitInfos = new Unit?[2];

    /// <summary>By trait, the id of the creature that gives it.</summary>
    readonly Dictionary<Trait, int> _choices = [];

    TabType _currentTab;
    int _selectIndex;

    static void CopyPattern(Skin from, Skin to) => (to.PatternNum, to.PatternColorNum) = (from.PatternNum, from.PatternColorNum);

    SceneObject Slot(int slot) => Part($"Slot{slot}");

    /// <summary>The trait as one of the two has it: a button.</summary>
    SceneObject Side(Trait trait, int slot) => Part($"{trait.Name}Row").Part($"Side{slot}");

    public override void FirstSetting()
    {
        base.FirstSetting();
        for (var i = 0; i < _unitInfos.Length; i++)
        {
            var (slot, on) = (i, Slot(i));
            on.Part<Button>("SlotBtn").AddButtonEvent(() => Choose(slot));
            on.Part<Button>("OutBtn").AddButtonEvent(() =>
            {
                _selectIndex = slot;
                SetUnit(null);
            });
            on.Part<Button>("InfoBtn").AddButtonEvent(() => ShowInfo(slot));
            foreach (var trait in Traits) Side(trait, slot).Get<Button>()!.AddButtonEvent(() => Select(trait, slot));
        }
        foreach (var (type, tab, _) in Pages) GetButton(tab).AddButtonEvent(() => ShowTab(type));
        GetButton(Buttons.UseBtn).AddButtonEvent(Use);
    }

    public override void Init()
    {
        base.Init();
        RefreshUnitSlot();
        ShowTab(TabType.Status);
        RefreshItem();
        this.SetListener(GameObserverType.Data.Inventory, RefreshItem);
        this.SetListener(GameObserverType.Data.UnitDatas, DropTheGone);
    }

    public void RefreshItem() => GetTextMesh(Texts.GreenPheromoneText).Text = $"{Me.GetItem(Define.ItemType.GreenPheromone)}";

    // --- The two

    void Choose(int slot)
    {
        _selectIndex = slot;
        var picker = UI.ShowPopupUI<UnitChoose_Popup>();
        picker.SetChooseType(Define.ChooseType.GreenPheromone);
        picker.SetChooseMode(false);
    }

    void ShowInfo(int slot)
    {
        if (_unitInfos[slot] is not { } unit) return;
        unit.ShowUnit();
        UI.ShowPopupUI<UnitInfo_Popup>().SetUnitInfo(unit);
    }

    /// <summary>A new pair chooses anew.</summary>
    public void SetUnit(Unit? unit)
    {
        _unitInfos[_selectIndex] = unit;
        _choices.Clear();
        RefreshUnitSlot();
        ShowTab(_currentTab);
    }

    /// <summary>Its card can banish it.</summary>
    void DropTheGone()
    {
        for (var i = 0; i < _unitInfos.Length; i++)
        {
            if (_unitInfos[i] is not { Info: null }) continue;
            _selectIndex = i;
            SetUnit(null);
        }
    }

    public void RefreshUnitSlot()
    {
        for (var i = 0; i < _unitInfos.Length; i++)
        {
            var (slot, info) = (Slot(i), _unitInfos[i]?.Info);
            slot.Part("ActiveSet").Active = info != null;
            slot.Part("PlusImage").Active = info == null;
            if (info == null) continue;
            slot.Part<Label>("LevelText").Text = $"Lv{info.GetLevel()}";
            slot.GetInChildren<UI_UnitImage>()!.SetUnitInfo(info.Status.Skin);
        }
    }

    // --- The traits

    public void ShowTab(TabType type)
    {
        _currentTab = type;
        foreach (var (page, _, name) in Pages) Part(name).Active = page == type;
        Object.GetInChildren<UITabController>()!.Refresh(Pages.First(page => page.Type == type).Tab.ToString());
        foreach (var trait in Traits.Where(trait => trait.Page == type))
            for (var i = 0; i < _unitInfos.Length; i++) Show(trait, Side(trait, i), _unitInfos[i]?.Info);
    }

    void Show(Trait trait, SceneObject side, UnitInfo? info)
    {
        if (trait.Value != null) side.Part<Label>("Value").Text = $"{(info == null ? 0 : trait.Value(info.Status))}";
        else
        {
            var look = new Skin();
            if (info != null) trait.Copy!(info.Status.Skin, look);
            side.GetInChildren<UI_UnitImage>()!.SetUnitInfo(look);
        }
        side.Part("Check").Active = info != null && _choices.GetValueOrDefault(trait) == info.Id;
    }

    void Select(Trait trait, int slot)
    {
        if (_unitInfos[slot] is not { } unit) return;
        _choices[trait] = unit.UnitId;
        ShowTab(_currentTab);
    }

    public void Use()
    {
        if (_unitInfos is not [{ } one, { } two]) UI.ShowTextNotify("green_pheromone_notselect");
        else if (one.UnitId == two.UnitId) UI.ShowTextNotify("green_pheromone_same");
        else if (_choices.Count < Traits.Length) UI.ShowTextNotify("green_pheromone_notselect");
        else if (Me.GetItem(Define.ItemType.GreenPheromone) < 1) UI.ShowTextNotify("noti_text_7");
        else
        {
            var chosen = Traits.Select(trait => _choices[trait]).ToArray();
            if (chosen is [var damage, var hp, var speed, var body, var belly, var pattern, var patternColor, var bodySkin, var headSkin, var legSkin])
                UI.ShowPopupUI<GreenPheromone_Confirm_Popup>()
                    .SetInfo(one.UnitId, two.UnitId, damage, hp, speed, body, belly, pattern, patternColor, bodySkin, headSkin, legSkin);
        }
    }
}
