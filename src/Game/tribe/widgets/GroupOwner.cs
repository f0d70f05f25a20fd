namespace Game;

/// <summary>Whose group it is, in a row about it: the emblem and tag of the tribe, and the name in the colour of its side.</summary>
static class GroupOwner
{
    public static void Show(SceneObject row, TribeUnitGroup group)
    {
        row.GetInChildren<UI_UnitImage>(inactive: true)!.SetTribeUnitInfo(group.Skin);
        var (name, tag) = (row.Part<Label>("NameText"), row.Part<Label>("TribeTagText"));
        row.Part<Label>("LvText").Text = $"Lv{group.Level}";
        TribeNames.PaintOnPaper(name, group.EntityData);
        TribeNames.PaintOnPaper(tag, group.EntityData);
        name.Text = "";
        row.Part("TribeSymbol").Active = tag.Object.Active = false;
        Ask(row, group, name, tag).Forget();
    }

    static async Task Ask(SceneObject row, TribeUnitGroup group, Label name, Label tag)
    {
        // A row of a list may show somebody else by then.
        bool IsStillHere() => row.IsAlive && row.GetInChildren<IAboutOneGroup>()?.Group == group;

        if (await TribeDataManager.GetTribeInfoAsync(group.EntityData.TribeId) is { } tribe && IsStillHere())
        {
            row.Part("TribeSymbol").Active = tag.Object.Active = true;
            row.Part<UI_TribeSymbol>("TribeSymbol").SetSymbolData(tribe.TribeSymbol);
            tag.Text = $"[{tribe.TribeTag}]";
        }
        if (string.IsNullOrEmpty(group.EntityData.UserId)) return;
        if (await TribeDataManager.GetPlayerAsync(group.EntityData.UserId) is { } owner && IsStillHere()) name.Text = owner.Name ?? "";
    }
}

/// <summary>A row about one group.</summary>
interface IAboutOneGroup
{
    TribeUnitGroup? Group { get; }
}
