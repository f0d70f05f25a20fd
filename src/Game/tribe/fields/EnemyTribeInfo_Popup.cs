namespace Game;

/// <summary>Whose land, or whose building, the chosen tile holds.</summary>
public class EnemyTribeInfo_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn }
    public enum Images { TouchGuard }
    public enum Texts { EnemyTribeName }

    TribeInfo? _tribeInfo;
    SceneObject _mainSet = null!, _subSet = null!, _loadingImage = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        (_mainSet, _subSet, _loadingImage) = (Part("MainSet"), Part("SubSet"), Part("LoadingImage"));
    }

    public override void Init()
    {
        base.Init();
        var tile = Services.TribeField.SelectedTile!;
        var tribe = tile.Info.IsOccupied
            ? tile.Info.OccupyingTribeID
            : (Services.TribeBuild.GetStructureOnTile(tile.Info.Pos) as TribeStructure)?.EntityData.TribeId;
        ShowTribe(tribe).Forget();
    }

    async Task ShowTribe(string? tribeId)
    {
        Show(_loadingImage);
        try
        {
            if (!string.IsNullOrEmpty(tribeId) && Services.Tribe.Handler.Sender is { } hub) _tribeInfo = await hub.GetTribeInfoAsync(tribeId);
        }
        catch (Exception failure)
        {
            Log.Warning($"No word of tribe {tribeId}: {failure.Message}");
        }
        if (!IsAlive) return;
        Show(_tribeInfo == null ? _subSet : _mainSet);
        if (_tribeInfo is not { } tribe) return;
        Object.GetInChildren<UI_TribeSymbol>(inactive: true)!.SetSymbolData(tribe.TribeSymbol ?? new());
        GetTextMesh(Texts.EnemyTribeName).Text = $"[{tribe.TribeTag}] {tribe.TribeName}";
    }

    void Show(SceneObject part)
    {
        foreach (var other in new[] { _mainSet, _subSet, _loadingImage }) other.Active = other == part;
    }
}
