namespace Game;

/// <summary>How one crosses the wasteland.</summary>
public class PostApocalypse_Tip_Field_Popup : HelpPopup
{
    public enum Texts { Q_Text4 }

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetTextMesh(Texts.Q_Text4).Say("postapocalypse_tip_field_4", $"{PostApocalypseDefine.MaxStage}");
    }
}

/// <summary>What can be had there.</summary>
public class PostApocalypse_Tip_Shop_Popup : HelpPopup
{
    public new enum Images { EggSkinImage }

    public override void FirstSetting()
    {
        base.FirstSetting();
        var prize = DataRepository.Event.GetEventInValid(EventType.PostApocalypse)?.MetaData.ShopData.GachaItems.FirstOrDefault();
        if (prize is not (null or HomeSkinItem)) return;
        var look = prize is HomeSkinItem skin ? Pictures.GetHomeSkinData(skin.homeSkinType, skin.homeSkinId)?.icon : null;
        GetImage(Images.EggSkinImage).Sprite = look ?? Pictures.GetEggSprite(Define.EggType.NORMAL);
    }
}
