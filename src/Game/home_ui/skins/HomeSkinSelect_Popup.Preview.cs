namespace Game;

/// <summary>How the chosen skin looks where it will stand.</summary>
public partial class HomeSkinSelect_Popup
{
    public enum BackGroundType { None, Tribe, Home, Background }

    /// <summary>What stands on the ground of the home, and what in a nest. Eggs are seen in both places.</summary>
    static readonly HomeSkinType[]
        homeSkin = [HomeSkinType.egg, HomeSkinType.icebox, HomeSkinType.foodspot, HomeSkinType.mbr, HomeSkinType.tomb, HomeSkinType.dailysupply],
        tribeSkin = [HomeSkinType.egg, HomeSkinType.nest],
        backgroundSkin = [HomeSkinType.background];

    /// <summary>Plate of the name and colour of the words, on dark pictures and on bright ones.</summary>
    static readonly Color[]
        eggTapPresets = [Color.Black with { A = 168 / 255f }, Color.Parse("#EEEEEE")],
        defaultTapPresets = [Color.Black with { A = 128 / 255f }, Color.Parse("#3A3A3A")];

    static readonly Images[] Places = [Images.BG_Tribe, Images.BG_Home, Images.BG_bgSkin];

    BackGroundType currentBackGroundType;

    void ShowPreview()
    {
        var sprite = Selected?.spriteGroups.FirstOrDefault()?.sprite;
        var (egg, nest) = (GetImage(Images.EggSkin), GetImage(Images.NestSkin));
        switch (selectedSkinType)
        {
            case HomeSkinType.background:
                GetImage(Images.BG_bgSkin).Sprite = sprite;
                break;
            case HomeSkinType.nest:
                nest.Sprite = sprite;
                Pictures.ApplyEggSprite(Define.EggType.NORMAL, egg);
                break;
            case HomeSkinType.egg:
                Pictures.ApplyHomeSkinImage(egg, HomeSkinType.egg, selectedSkinId, 0);
                nest.Sprite = Me.HomeSkin.GetData(HomeSkinType.nest)?.spriteGroups.FirstOrDefault()?.sprite;
                break;
            default:
                Pictures.ApplyHomeSkinImage(GetImage(Images.HomeSkin), selectedSkinType, selectedSkinId, 0, isIcon: true);
                break;
        }
        SetObjectActiveState(selectedSkinType);
    }

    void SetObjectActiveState(HomeSkinType type)
    {
        SetBGTypeBtnActive(type);
        var isInNest = tribeSkin.Contains(type);
        GetImage(Images.EggSkin).Object.Active = GetImage(Images.NestSkin).Object.Active = isInNest;
        GetImage(Images.HomeSkin).Object.Active = !isInNest && homeSkin.Contains(type);
        OnClickBGTypeBtn(isInNest ? BackGroundType.Tribe : backgroundSkin.Contains(type) ? BackGroundType.Background : BackGroundType.Home);
    }

    void SetBGTypeBtnActive(HomeSkinType type)
    {
        GetButton(Buttons.TribeBtn).Object.Active = tribeSkin.Contains(type);
        GetButton(Buttons.HomeBtn).Object.Active = homeSkin.Contains(type);
    }

    void OnClickBGTypeBtn(BackGroundType type)
    {
        currentBackGroundType = type;
        for (var i = 0; i < Places.Length; i++) GetImage(Places[i]).Object.Active = i == (int)type - 1;
        ChangeBackgroundType(type);
    }

    void ChangeBackgroundType(BackGroundType type)
    {
        var colors = type is BackGroundType.Tribe or BackGroundType.Background ? eggTapPresets : defaultTapPresets;
        GetImage(Images.SkinName).Color = colors[0];
        GetTextMesh(Texts.SelectedSkinDescText).Color = colors[1];
    }
}
