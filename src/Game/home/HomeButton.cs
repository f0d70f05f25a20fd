using static Game.UI_GameScene_Home;

namespace Game;

/// <summary>
/// A button of the home HUD in one row: from when on it is there, where it leads, and when its red dot tells of news.
/// </summary>
public sealed record HomeButton(Buttons Control, UserPlayPhase From = UserPlayPhase.EARLY_TUTORIAL)
{
    public required Action Press { get; init; }

    public bool HasSound { get; init; } = true;

    /// <summary>What else must hold for the button to show.</summary>
    public Func<bool>? IsOffered { get; init; }

    public Func<bool>? HasNews { get; init; }

    /// <summary>Until it is so, the button is grey, and a tap tells what is missing.</summary>
    public Func<bool>? IsReady { get; init; }

    /// <summary>The red dot, where it is not the first child.</summary>
    public Images? Dot { get; init; }

    /// <summary>Whatever can change what <see cref="HasNews"/> and <see cref="IsOffered"/> say.</summary>
    public Enum[] ChangedBy { get; init; } = [];

    public bool IsShown => Me.PlayPhase >= From && IsOffered?.Invoke() != false;
}

/// <summary>The buttons of one area. Every class of this kind is found by itself.</summary>
public abstract class HomeButtons
{
    public static readonly HomeButton[] All = [.. Util.AllOf<HomeButtons>().SelectMany(area => area.Rows)];

    public abstract HomeButton[] Rows { get; }

    protected static void Open<T>() where T : UI_Popup => UI.ShowPopupUI<T>();
}
