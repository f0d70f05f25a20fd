namespace Game;

/// <summary>Who stands on the tile.</summary>
public class TribeTileGroup_Popup : TilePopup
{
    public enum Buttons { BGExitBtn }
    public enum Texts { UnitCountText }
    public enum Images { BG, TouchGuard }
    public enum GameObjects { Content }

    List<TribeUnitGroup> _groups = [];
    RecyclingList _scroll = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _scroll = Object.GetInChildren<RecyclingList>(inactive: true)!;
        _scroll.Fill += OnFill;
    }

    public override void Init()
    {
        base.Init();
        _groups = Services.TribeGroup.GetUnitsExcludingDefenders(Tile.Pos);
        GetTextMesh(Texts.UnitCountText).Text = $"{_groups.Count}";
        _scroll.Init(_groups.Count);
    }

    /// <summary>Whoever has left meanwhile leaves an empty row.</summary>
    void OnFill(int index, SceneObject row)
    {
        row.Part("Row").Active = _groups[index].IsAlive;
        if (_groups[index].IsAlive) row.GetInChildren<TileGroupInfo>(inactive: true)!.SetUnitGroupInfo(_groups[index]);
    }

    /// <summary>Back to the menu of the tile, which glows again.</summary>
    public override void Exit()
    {
        ClosePopupUI();
        if (UI.GetCurrentPopup<TribeTile_Popup>() != null) Tile.SelectTileColor();
    }
}
