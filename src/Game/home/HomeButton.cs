using static Game.UI_GameScene_Home;

namespace Game;

/// <summary>
/// A button of the home HUD in one row: from when on it is there, where it leads, and when its red dot tells of news. As long
/// as its screen has no template, the button stays away; it comes by itself with the template.
/// </summary>
public sealed record HomeButton(Buttons Control, UserPlayPhase From = UserPlayPhase.EARLY_TUTORIAL)
{
    /// <summary>The template of the screen or HUD that it leads to.</summary>
    public required string Opens { get; init; }

    /// <summary>Instead of simply opening the screen.</summary>
    public Action? Press { get; init; }

    public bool HasSound { get; init; } = true;

    /// <summary>It also shows a number, so it stays without a screen.</summary>
    public bool IsCounter { get; init; }

    /// <summary>What else must hold for the button to show.</summary>
    public Func<bool>? IsOffered { get; init; }

    public Func<bool>? HasNews { get; init; }

    /// <summary>The red dot, where it is not the first child.</summary>
    public Images? Dot { get; init; }

    /// <summary>Whatever can change what <see cref="HasNews"/> and <see cref="IsOffered"/> say.</summary>
    public Enum[] ChangedBy { get; init; } = [];

    public bool IsShown => Me.PlayPhase >= From && (IsCounter || Assets.HasTemplate(Opens)) && IsOffered?.Invoke() != false;
}

/// <summary>The buttons of one area. Every class of this kind is found by itself.</summary>
public abstract class HomeButtons
{
    public static readonly HomeButton[] All = [.. Util.AllOf<HomeButtons>().SelectMany(area => area.Rows)];

    public abstract HomeButton[] Rows { get; }
}
