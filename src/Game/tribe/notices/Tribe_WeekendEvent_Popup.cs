namespace Game;

/// <summary>From when to when the weekend lasts where the player is.</summary>
public class Tribe_WeekendEvent_Popup : TribeNews
{
    public enum Texts { DateText }

    // Any Friday and Monday will do.
    static readonly DateTimeOffset _friday = new(2024, 10, 11, 0, 0, 0, TimeSpan.Zero), _monday = new(2024, 10, 7, 0, 0, 0, TimeSpan.Zero);

    public override void FirstSetting()
    {
        base.FirstSetting();
        var date = GetTextMesh(Texts.DateText);
        date.SayWords(Engine.Texts.Adopt($"{Write(_friday)} {Words.To} {Write(_monday)}"));
    }

    static string Write(DateTimeOffset moment) => moment.ToLocalTime().ToString("ddd HH:mm", TextUtils.DateForm);
}
