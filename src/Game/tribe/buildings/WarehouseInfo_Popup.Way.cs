namespace Game;

/// <summary>The way to it, also from other fields.</summary>
public partial class WarehouseInfo_Popup
{
    public static void Visit(TabType tab)
    {
        if (!Services.Tribe.HasTribe) UI.ShowTextNotify("can_after_join_tribe");
        else if (Services.TribeBuild.GetMyWareHouseInField() is { } warehouse) UI.ShowPopupUI<WarehouseInfo_Popup>().SetUI(warehouse, tab);
        else Api.GetWarehouseData().OnResult((ok, reply) =>
        {
            if (ok) GoThere(reply, tab);
        });
    }

    static void GoThere(string reply, TabType tab)
    {
        var place = reply is "" or "null" ? null : Json.ReadObject(reply);
        if (!int.TryParse($"{place?["fieldIndex"]}", out var field))
        {
            UI.ShowPopupUI<WarehouseBuildinfo_Popup>();
            return;
        }
        var server = $"{place!["serverName"]}";
        UI.ShowPopupUI<MoveField_Popup>().SetData(new() { Server = server == "" ? "001" : server, FieldIndex = field }, isBaseMove: false,
            () => UI.ShowPopupUI<WarehouseInfo_Popup>().SetUI(Services.TribeBuild.GetMyWareHouseInField(), tab));
    }
}
