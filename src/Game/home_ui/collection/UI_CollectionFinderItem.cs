namespace Game;

/// <summary>One who wears the look, and where to find it.</summary>
public class UI_CollectionFinderItem : UI_Base
{
    public enum Images { LocatedIcon }
    public enum Texts { Name }
    public enum Buttons { SelectBtn }

    const float IceIcon = 55, NestIcon = 50;

    /// <param name="locate">"Ice", "Nest", or nothing for those who walk about.</param>
    public void Setting(UnitInfo unit, string locate)
    {
        Object.GetInChildren<UI_UnitImage>()!.SetUnitInfo(unit.Status.Skin);
        GetTextMesh(Texts.Name).Text = unit.Name;
        var (icon, isIced) = (GetImage(Images.LocatedIcon), locate == "Ice");
        icon.Object.Active = locate != "";
        icon.Sprite = Pictures.Load<Sprite>(isIced ? "Icebox_Mini_Icon" : "NestSprite");
        icon.Object.Rect!.Size = new Vector2(isIced ? IceIcon : NestIcon);

        var select = GetButton(Buttons.SelectBtn);
        select.ClearListeners();
        select.Clicked += isIced ? OpenIceBox : () => ShowUnitInfo(Services.Unit.GetUnit(unit.Id));
    }

    static void OpenIceBox()
    {
        if (Constants.IceBoxAvailable != 0) UI.ShowPopupUI<IceBox_Popup>();
        else UI.ShowTextNotify("icebox_unabilable");
    }

    /// <summary>Somebody on the road cannot be looked at, nor who has left since.</summary>
    static void ShowUnitInfo(Unit? unit)
    {
        if (unit is null or { IsHatchNow: true } or { IsAtHome: false, UnitState: not Define.StateType.Nest })
        {
            UI.ShowTextNotify("noti_text_10");
            return;
        }
        unit.ShowUnit();
        UI.ShowPopupUI<UnitInfo_Popup>().SetUnitInfo(unit);
    }
}
