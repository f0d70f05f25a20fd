namespace Game;

/// <summary>A report in the list. A tap opens it.</summary>
public class UI_FieldInboxItem : Component
{
    public Image _typeIcon { get; set; } = null!;
    public SceneObject _rewardIcon { get; set; } = null!;
    public Label _titleText { get; set; } = null!;
    public Label _dateText { get; set; } = null!;
    public SceneObject _reddot { get; set; } = null!;

    public void SetInfo(FieldInboxMessage message)
    {
        _typeIcon.Sprite = Pictures.Load<Sprite>($"{message.InboxType}_Icon");
        _rewardIcon.Active = message.IsClaimable();
        _titleText.Say(message.TitleKey);
        _dateText.Text = message.GetDateText();
        _reddot.Active = FieldInboxReddotController.IsUnread(message);
        Get<Button>()!.AddButtonEvent(() => UI.ShowPopupUI<FieldInboxDetail_Popup>().SetMessageData(message));
    }
}
