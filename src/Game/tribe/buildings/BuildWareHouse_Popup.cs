namespace Game;

/// <summary>The first thing that a tribe builds on a field. It costs nothing.</summary>
public class BuildWareHouse_Popup : TilePopup
{
    public enum Buttons { YBtn, NBtn, BGExitBtn }
    public enum Images { BG }

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.YBtn).AddButtonEvent(BuildWareHousePopup);
        GetButton(Buttons.NBtn).AddButtonEvent(Exit);
    }

    void BuildWareHousePopup()
    {
        TribeBuild_Popup.Send(Tile, TribeStructureType.StructureWarehouse);
        Exit();
    }
}

/// <summary>Tells that the tribe has no warehouse anywhere.</summary>
public class WarehouseBuildinfo_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn }
    public enum Images { TouchGuard }
}
