namespace Game;

/// <summary>What happens in the contest today.</summary>
public class Contest_Text_Popup : UI_Popup
{
    public void SetDayNotiStringAndIcon(DayOfWeek day) { }
}
