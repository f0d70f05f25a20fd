namespace Game;

/// <summary>Names and tags can be seen by everybody.</summary>
public class Tribe_NameTagNotice_Popup : UI_Popup
{
    public enum Buttons { OkBtn }
    public enum Images { TouchGuard }
    public enum Texts { InfoText }

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.OkBtn).AddButtonEvent(Exit);
        GetTextMesh(Texts.InfoText).Say("tribe_name_tag_noti");
        GetTextMesh(Texts.InfoText).Text = GetTextMesh(Texts.InfoText).Text.Replace(". ", ". <br><br>");
    }
}
