namespace Game;

/// <summary>News of the contest, in one line.</summary>
public class Contest_Text_Popup : UI_Popup
{
    public enum Buttons { OkBtn }
    public enum Images { DayIcon }
    public enum Texts { InfoText }

    const float CameraDepth = -20;

    static readonly Dictionary<DayOfWeek, (string Text, string Icon)> _news = new()
    {
        [DayOfWeek.Sunday] = ("contest_noti_sun_info", "Contest_Ticket_Icon"),
        [DayOfWeek.Monday] = ("contest_noti_mon_info", "Application_Icon"),
        [DayOfWeek.Tuesday] = ("contest_noti_tue_info", "Round_1_Icon"),
        [DayOfWeek.Wednesday] = ("contest_noti_wed_info", "Round_2_Icon"),
        [DayOfWeek.Thursday] = ("contest_noti_thu_info", "Round_3_Icon"),
        [DayOfWeek.Friday] = ("contest_noti_fri_info", "Round_4_Icon"),
        [DayOfWeek.Saturday] = ("contest_noti_sat_info", "Round_Final_Icon"),
    };

    /// <summary>What the day asks of everybody.</summary>
    public static string TextOf(DayOfWeek day) => _news[day].Text;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.OkBtn).AddButtonEvent(Exit);
    }

    public void SetString(string key, params string[] arguments)
    {
        GetTextMesh(Texts.InfoText).Say(key, arguments);
        GetImage(Images.DayIcon).Object.Active = false;
    }

    /// <summary>What a day brings. The button leads to the stage.</summary>
    public void SetDayNotiStringAndIcon(DayOfWeek day)
    {
        var (text, icon) = _news[day];
        SetString(text);
        GetImage(Images.DayIcon).Sprite = Pictures.Load<Sprite>(icon);
        GetImage(Images.DayIcon).Object.Active = true;
        GetButton(Buttons.OkBtn).AddButtonEvent(() =>
        {
            Exit();
            if (SceneObject.Find(nameof(Contest)) is { } stage) Services.Input.MainCamTr.MoveTo(stage.Position with { Z = CameraDepth }, 0.2);
        });
    }

    /// <summary>Whatever it was shown over goes too.</summary>
    public override void Exit() => Exit(UI.CloseAllPopupUI);
}
