namespace Game;

/// <summary>One to five stars. They stay on this device.</summary>
public class ReviewSheet : ServiceSheet<int>
{
    public List<Button> Stars { get; set; } = [];

    /// <summary>0 when the player does not want to say.</summary>
    public static Task<int> Ask() => Ask<ReviewSheet>(sheet =>
    {
        foreach (var (i, star) in sheet.Stars.Index()) star.AddButtonEvent(() => sheet.Answer(i + 1));
    });
}
