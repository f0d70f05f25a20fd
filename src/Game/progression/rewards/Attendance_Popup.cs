namespace Game;

/// <summary>Gifts for the first days in the game.</summary>
public class Attendance_Popup : UI_Popup;
