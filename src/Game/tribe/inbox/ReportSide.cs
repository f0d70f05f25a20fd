namespace Game;

/// <summary>One side of a fight in a report: who it was, and which creature fought with which runes.</summary>
public class ReportSide : Component
{
    public Label NameText { get; set; } = null!;
    public Label PowerText { get; set; } = null!;
    public UI_TribeSymbol Symbol { get; set; } = null!;
    public UI_UnitImage UnitImage { get; set; } = null!;
    public SceneObject RuneSet { get; set; } = null!;

    /// <summary>The creature with all that belongs to it.</summary>
    public SceneObject Unit => UnitImage.Object.Parent!;

    public void ShowName(IReadOnlyDictionary<string, string> data, string prefix)
    {
        var name = data.GetValueOrDefault($"{prefix}User.Name", "");
        NameText.Text = data.TryGetValue($"{prefix}TribeTag", out var tag) ? $"[{tag}]<br>{name}" : name;
        Symbol.Object.Active = data.TryGetValue($"{prefix}TribeSymbol", out var symbol);
        if (symbol != null) Symbol.SetSymbolData(TribeSymbol.FromBase64(symbol));
    }

    public void ShowUnit(IReadOnlyDictionary<string, string> data, string prefix)
    {
        Unit.Active = RuneSet.Active = true;
        PowerText.Text = $"Lv{data.GetValueOrDefault($"{prefix}UnitGroup.Level", "")}";
        if (data.TryGetValue($"{prefix}UnitGroup.Skin", out var skin)) UnitImage.SetUnitInfo(Skin.FromBase64ToSkin(skin));
        var runes = GetRunes(data, prefix);
        foreach (var (i, slot) in RuneSet.GetAllInChildren<UI_RuneSlot>(inactive: true).Index())
        {
            if (i >= runes.Count || runes[i].RuneId <= 0)
            {
                slot.SetEmpty();
                continue;
            }
            slot.SetRuneInfo_LevelIcon(runes[i].RuneId, runes[i].RuneLevel);
            slot.OnActiveRuneInfoUI();
        }
    }

    public static List<RuneInfo> GetRunes(IReadOnlyDictionary<string, string> data, string prefix) =>
        data.TryGetValue($"{prefix}Rune", out var text) ? Json.Read<List<RuneInfo>>(text) ?? [] : [];

    public void HideUnit()
    {
        Unit.Active = RuneSet.Active = false;
        PowerText.Text = "";
    }
}
