namespace Game;

/// <summary>What awaits the player in an event that has not begun.</summary>
public class Event_Info_Popup : UI_Popup
{
    public enum Images { TouchGuard, EventIcon, EventBackground }
    public enum Texts { TitleText }
    public enum Buttons { ExitBtn }

    public SceneObject[] Infos { get; set; } = [];

    /// <summary>Between them.</summary>
    public SceneObject[] Lines { get; set; } = [];

    protected override SceneObject Panel => Part("Page");

    protected override Group? Backdrop => Part("Background").Get<Group>();

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ExitBtn).AddButtonEvent(Exit);
        Part<Button>("Background").AddButtonEvent(Exit);
    }

    public void InitInfo(EventScheduleData data)
    {
        GetImage(Images.EventIcon).Sprite = data.MainIcon;
        GetImage(Images.EventBackground).Sprite = data.InfoSprite;
        GetTextMesh(Texts.TitleText).Say(data.NameKey);
        for (var i = 0; i < Infos.Length; i++)
        {
            Infos[i].Active = i < data.Infos.Count;
            if (!Infos[i].Active) continue;
            Infos[i].GetInChildren<Image>(inactive: true)!.Sprite = data.Infos[i].InfoIcon;
            Infos[i].GetInChildren<Label>(inactive: true)!.Say(data.Infos[i].TextKey);
        }
        for (var i = 0; i < Lines.Length; i++) Lines[i].Active = i < data.Infos.Count - 1;
    }
}
