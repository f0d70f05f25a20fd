namespace Game;

/// <summary>What a line of a tribe's history tells of a member.</summary>
public enum TribeLogType_Member
{
    Join, Quit, Banish, Role_Normal, Role_Recruiter, Role_Crafter, Role_Builder, Role_SubMaster, Role_Master,
}

/// <summary>One line of a tribe's history.</summary>
public class UI_TribeLogSlot : Component
{
    static readonly Vector2 _signSize = new(128), _roleSize = new(91.5f, 120);

    public Image Icon { get; set; } = null!;
    public Label LogText { get; set; } = null!;
    public Label DateText { get; set; } = null!;

    public void InitLog(TribeLogData data)
    {
        DateText.Text = TextUtils.GetUTCFormat(DateTimeOffset.FromUnixTimeMilliseconds(data.TimeStamp));
        Icon.Object.Active = LogText.Object.Active = data.Type == TribeLogType.Member;
        if (data.Type != TribeLogType.Member) return;
        var what = (TribeLogType_Member)data.InfoTypeIndex;
        var (sprite, size, key) = what switch
        {
            TribeLogType_Member.Join => ("Tribe_Info_Icon-Member", _signSize, "tribe_log_member_join"),
            TribeLogType_Member.Quit => ("Tribe_Info_Icon-Leave", _signSize, "tribe_log_member_quit"),
            >= TribeLogType_Member.Role_Normal and <= TribeLogType_Member.Role_Master =>
                ($"Tribe_Role_Icon_{TribeLogType_Member.Role_Master - what}", _roleSize, "tribe_log_member_change_role"),
            _ => ("Tribe_Info_Icon-Leave", _signSize, "tribe_log_member_banish"),
        };
        Icon.Sprite = Pictures.Load<Sprite>(sprite);
        Icon.Object.Rect!.SizeDelta = size;
        LogText.SayWords($"<color=#006DE7>{Words.Embed(data.UserName)}</color> {Words.GetText(key)}");
    }
}
