using System.Globalization;

namespace Game;

/// <summary>What a member has given so far.</summary>
public class UI_TribeMemberDonationItem : Component
{
    public UI_UnitImage UnitImage { get; set; } = null!;
    public Label TotalPoints { get; set; } = null!;
    public Label LastAttendance { get; set; } = null!;
    public Label NameText { get; set; } = null!;
    public Label PointsText { get; set; } = null!;
    public Label LastDonationDateText { get; set; } = null!;
    public Label LastUpdateDateText { get; set; } = null!;
    public Image RoleMark { get; set; } = null!;

    public void SetMemberInfo(TribeMemberInfo info, bool isShowLastUpdatedTime)
    {
        UnitImage.SetUnitInfo(info.Skin);
        NameText.Text = info.UserName;
        TotalPoints.SayWords(Words.Heading("donation_total_points"));
        PointsText.Text = UI_DonationSetter.Points(info.Points);
        LastAttendance.SayWords(Words.Heading("tribe_attendance"));
        LastDonationDateText.Text = info.AttendanceDate == default ? "" : info.AttendanceDate.ToString("yyyy/MM/dd", CultureInfo.InvariantCulture);
        RoleMark.Sprite = Pictures.Load<Sprite>($"Tribe_Role_Icon_{(int)info.Role}");
        UI_TribeMemberProfileButton.ShowLastSeen(LastUpdateDateText, info, isShowLastUpdatedTime);
    }
}
