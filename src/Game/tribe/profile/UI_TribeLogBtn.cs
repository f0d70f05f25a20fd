namespace Game;

/// <summary>A line of what has happened on the tribe's land.</summary>
public class UI_TribeLogBtn : Component
{
    public Image StateLogImg { get; set; } = null!;
    public Label TribeLogText { get; set; } = null!;
    public Label DateLogText { get; set; } = null!;
    public Label TilePosLogText { get; set; } = null!;
}
