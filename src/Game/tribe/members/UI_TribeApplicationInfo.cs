namespace Game;

/// <summary>Who asks to join, and why.</summary>
public class UI_TribeApplicationInfo : Component
{
    public Label _nameText { get; set; } = null!;
    public Label _powerText { get; set; } = null!;
    public Label _incubatorLevelText { get; set; } = null!;
    public Label _applicationInfoText { get; set; } = null!;
    public UI_UnitImage _unitImage { get; set; } = null!;
    public Button _refuseBtn { get; set; } = null!;
    public Button _approveBtn { get; set; } = null!;

    public void SetApplicationInfo(TribeApplicationForm form)
    {
        _nameText.Text = form.UserName;
        _powerText.Text = $"{form.BestLevel}";
        _incubatorLevelText.Text = form.GetIncubatorLevelToString();
        _applicationInfoText.Quote(form.Contents, "tribe_application_info_none");
        _unitImage.SetUnitInfo(form.Skin);
        _refuseBtn.AddButtonEvent(() => UI.ShowPopupUI<Tribe_ApproveCheck_Popup>().SetApplicationForm(form, false));
        _approveBtn.AddButtonEvent(() => UI.ShowPopupUI<Tribe_ApproveCheck_Popup>().SetApplicationForm(form, true));
    }
}
