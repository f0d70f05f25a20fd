namespace Game;

/// <summary>Whose land, or whose building, the chosen tile holds.</summary>
public class EnemyTribeInfo_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn }
    public enum Images { TouchGuard }
    public enum Texts { EnemyTribeName }

    public override void Init()
    {
        base.Init();
        var tile = Services.TribeField.SelectedTile!;
        var tribe = tile.Info.IsOccupied ? tile.Info.OccupyingTribeID : (Services.TribeBuild.GetStructureOnTile(tile.Info.Pos) as TribeStructure)?.EntityData.TribeId;
        ShowTribe(tribe).Forget();
    }

    async Task ShowTribe(string? tribeId)
    {
        Show("LoadingImage");
        TribeInfo? tribe = null;
        try
        {
            if (!string.IsNullOrEmpty(tribeId) && Services.Tribe.Handler.Sender is { } hub) tribe = await hub.GetTribeInfoAsync(tribeId);
        }
        catch (Exception failure)
        {
            Log.Warning($"No word of tribe {tribeId}: {failure.Message}");
        }
        if (!IsAlive) return;
        Show(tribe == null ? "SubSet" : "MainSet");
        if (tribe == null) return;
        Object.GetInChildren<UI_TribeSymbol>(inactive: true)!.SetSymbolData(tribe.TribeSymbol ?? new());
        GetTextMesh(Texts.EnemyTribeName).Text = $"[{tribe.TribeTag}]{tribe.TribeName}";
    }

    void Show(string part)
    {
        foreach (var name in new[] { "MainSet", "SubSet", "LoadingImage" }) Object.FindChild(name)!.Active = name == part;
    }
}
