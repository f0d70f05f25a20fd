namespace Game;

/// <summary>A short film about the game. Whoever leaves it early has not seen it.</summary>
public class AdFilm : ServiceSheet
{
    const float Length = 5;

    Action<bool>? _onClosed;
    bool _hasEnded;

    public Image Progress { get; set; } = null!;
    public Label Caption { get; set; } = null!;

    /// <summary>Says at the end whether the player has seen all of it.</summary>
    public void Play(Action<bool> onClosed)
    {
        _onClosed = onClosed;
        Scenes.Keep(Object);
        CancelBtn.Clicked += Close;
        Progress.FillTo(1, Length).Ease(Ease.Linear).Real().OnComplete(End);
    }

    void End()
    {
        _hasEnded = true;
        Caption.Say("ad_film_end");
    }

    void Close()
    {
        Object.Destroy();
        _onClosed?.Invoke(_hasEnded);
        _onClosed = null;
    }
}
