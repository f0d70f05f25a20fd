namespace Game;

/// <summary>Somebody whose wounds are reported to the server.</summary>
public interface IPostApocalypseInfoable
{
    /// <summary>Taken since the last report.</summary>
    int currentHurt { get; set; }

    void ResetHurt();
}
