namespace Game;

/// <summary>The first thing that a tribe builds on a field. It costs nothing.</summary>
public class BuildWareHouse_Popup : UI_Popup
{
    public enum Buttons { YBtn, NBtn, BGExitBtn }
    public enum Images { BG }

    TribeTile _tile = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.YBtn).AddButtonEvent(BuildWareHousePopup);
        GetButton(Buttons.NBtn).AddButtonEvent(Exit);
    }

    public override void Init()
    {
        base.Init();
        _tile = Services.TribeField.SelectedTile!;
    }

    void BuildWareHousePopup()
    {
        TribeBuild_Popup.Send(_tile, TribeStructureType.StructureWarehouse);
        Exit();
    }

    public override void Exit()
    {
        Services.TribeField.SelectedTile?.UnSelectedTile();
        ClosePopupUI();
    }
}

/// <summary>Tells that the tribe has no warehouse anywhere.</summary>
public class WarehouseBuildinfo_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn }
    public enum Images { TouchGuard }
}
