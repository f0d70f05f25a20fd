namespace Game;

/// <summary>A post of the operators in the list of news.</summary>
public class UI_AnnouncementSlot : Component
{
    Label TitleText = null!, ShortInfoText = null!, TimeText = null!;
    SceneObject Reddot = null!;
    Button MoreInfoBtn = null!;
    Action? _reddotAction;

    protected override void OnCreate()
    {
        TitleText = Object.Child(0)!.Get<Label>()!;
        ShortInfoText = Object.Child(1)!.Get<Label>()!;
        TimeText = Object.Child(2)!.Get<Label>()!;
        Reddot = Object.Child(3)!;
        MoreInfoBtn = Get<Button>()!;
    }

    public void SetInfo(AnnouncementData data)
    {
        TitleText.SayWords(data.ContentTitle ?? "");
        ShortInfoText.SayWords(data.ContentShortInfo ?? "");
        TimeText.Text = TextUtils.GetUTCFormat(data.PostDate);
        Reddot.Active = !Settings.IsCheckedAnnouncement(data.Id);
        MoreInfoBtn.AddButtonEvent(() => Open(data));
    }

    /// <summary>Called when the player has read it.</summary>
    public void ReddotAction(Action action) => _reddotAction = action;

    void Open(AnnouncementData data)
    {
        UI.ShowPopupUI<AnnouncementMoreInfo_Popup>().SetInfo(data);
        if (!Settings.IsCheckedAnnouncement(data.Id)) Settings.CheckedAnnouncementIds = $"{data.Id}";
        Reddot.Active = false;
        _reddotAction?.Invoke();
    }
}
