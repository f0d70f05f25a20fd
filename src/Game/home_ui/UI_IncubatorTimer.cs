namespace Game;

/// <summary>How long an egg still takes, or that it is ready.</summary>
public class UI_IncubatorTimer : Component
{
    int _neededTime;

    public Label TimerText { get; set; } = null!;

    public Image TimerGauge { get; set; } = null!;

    /// <summary>Shown while the egg still takes time.</summary>
    public SceneObject Active { get; set; } = null!;

    /// <summary>Shown when the egg can hatch.</summary>
    public SceneObject Ready { get; set; } = null!;

    public void Setting(int remaining, int need)
    {
        _neededTime = need;
        Timer(remaining);
    }

    public void Timer(int remaining)
    {
        Ready.Active = remaining < 1;
        Active.Active = !Ready.Active;
        // The lines below it lift the word onto the face of its button.
        if (Ready.Active) TimerText.SayWords(Words.GetText("hatch") + "\n\n ");
        else TimerText.SayNumber(Util.ToTimerTextFormat(remaining));
        TimerGauge.Fill = 1 - (float)remaining / _neededTime;
    }

    public void ColorSetting(Color color) => TimerGauge.Color = color;
}
