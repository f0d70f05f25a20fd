using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Game;

/// <summary>Gives the tile up.</summary>
public class TribeNonOccupy_Popup : TileQuestion
{
    public enum Buttons { NonOccupyBtn, BGExitBtn }
    public enum Images { BG, TouchGuard }

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.NonOccupyBtn).AddButtonEvent(NonOccupyBtn);
    }

    void NonOccupyBtn() => AsBuilder(() => Services.Tribe.Order(new NeutralizationCommandWrapper { Command = new() { Position = Tile.Pos } }));
}
