using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Game;

/// <summary>Takes the tile for the tribe.</summary>
public class TribeOccupy_Popup : TileQuestion
{
    public enum Buttons { OccupyBtn, BGExitBtn }
    public enum Images { BG, TouchGuard }
    public enum Texts { CurOccupyText }

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.OccupyBtn).AddButtonEvent(OccupyBtn);
    }

    public override void Init()
    {
        base.Init();
        if (Services.TribeBuild.GetMyWareHouseInField() is { } warehouse)
            GetTextMesh(Texts.CurOccupyText).Text = $"{warehouse.Data.OccupyTiles?.Count ?? 0}/{DataRepository.Instance.TribeData.MaxTile}";
    }

    void OccupyBtn() => AsBuilder(() =>
    {
        Services.Tribe.Order(new OccupyCommandWrapper { Command = new() { Position = Tile.Pos } });
        Managers.Global.Sound.Play("Occupy", 1);
    });
}
