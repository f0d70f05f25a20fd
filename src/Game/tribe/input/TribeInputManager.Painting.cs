namespace Game;

/// <summary>For developers: while a key from 1 to 8 is held, the pointer paints the ground. Nobody else sees it, and no player can.</summary>
public partial class TribeInputManager
{
    const TileFlag Land = TileFlag.Walkable | TileFlag.Occupiable;

    /// <summary>Where two are pressed at once, the first counts.</summary>
    static readonly (Key Key, TileState State, TileFlag Flag)[] Paints =
    [
        (Key.One, TileState.Grass, Land), (Key.Two, TileState.Sand, Land),
        (Key.Three, TileState.Tree, TileFlag.None), (Key.Four, TileState.Water, TileFlag.None), (Key.Five, TileState.Stone, TileFlag.None),
        (Key.Six, TileState.Sand, TileFlag.Walkable), (Key.Seven, TileState.Grass, TileFlag.Walkable),
        (Key.Eight, TileState.TempleStone, TileFlag.None),
    ];

    /// <summary>The map is being painted, and neither moves nor listens to taps.</summary>
    public bool IsEditor { get; private set; }

    public TileState SelectedTileState { get; private set; } = TileState.Grass;

    public TileFlag SelectedTileFlag { get; private set; } = Land;

    partial void HandleTileSelectionInput();

#if DEBUG
    partial void HandleTileSelectionInput()
    {
        var isTyping = TextInput.IsAnyEditing;
        if (!isTyping && Array.Find(Paints, paint => Input.KeyDown(paint.Key)) is { Key: >= Key.One } chosen) (SelectedTileState, SelectedTileFlag) = (chosen.State, chosen.Flag);
        IsEditor = !isTyping && Array.Exists(Paints, paint => Input.KeyHeld(paint.Key));
        if (IsEditor) Services.TribeField.GetTileAt(Input.Position)?.SetTileState(SelectedTileState, SelectedTileFlag);
    }
#endif
}
