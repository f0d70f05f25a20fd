namespace Game;

/// <summary>A member: look, strength and role.</summary>
public class UI_TribeMemberProfileButton : Component
{
    public UI_UnitImage UnitImage { get; set; } = null!;
    public Label Power { get; set; } = null!;
    public Label IncuLevel { get; set; } = null!;
    public Label NameText { get; set; } = null!;
    public Label PowerText { get; set; } = null!;
    public Label IncubatorLevelText { get; set; } = null!;
    public Label LastUpdateDateText { get; set; } = null!;
    public Image RoleMark { get; set; } = null!;

    public void SetMemberInfo(TribeMemberInfo info, bool isShowLastUpdatedTime)
    {
        UnitImage.SetUnitInfo(info.Skin);
        NameText.Text = info.UserName;
        Power.SayWords(Words.Heading("power"));
        PowerText.Text = $"{info.BestLevel}";
        IncuLevel.SayWords(Words.Heading("incubator_level"));
        IncubatorLevelText.Text = info.DisplayIncubatorLevel;
        RoleMark.Sprite = Pictures.Load<Sprite>($"Tribe_Role_Icon_{(int)info.Role}");
        ShowLastSeen(LastUpdateDateText, info, isShowLastUpdatedTime);
    }

    /// <summary>Nothing for somebody who was never here.</summary>
    public static void ShowLastSeen(Label text, TribeMemberInfo info, bool isWanted)
    {
        text.Object.Active = isWanted && info.LastActiveDate.Year > 1;
        if (!text.Object.Active) return;
        var (unit, number) = TextUtils.GetMemberLastTimeValue((int)(TimeManager.CurrentTime - info.LastActiveDate).TotalMinutes);
        text.SayWords(Words.GetText("tribe_last_active_time") + Words.Colon
            + Words.GetDynamicText("last_update_date", Words.GetDynamicText(unit, $"{number}")));
    }
}
