namespace Engine;

/// <summary>Keys that the game listens to. Letters arrive as typed text.</summary>
public enum Key
{
    // None of these writes a letter.
    Escape, Enter, Tab, Space, Backspace, Delete, Insert, Left, Right, Up, Down, Home, End, PageUp, PageDown,
    Shift, Control, Alt, Command, A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    One, Two, Three, Four, Five, Six, Seven, Eight,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
}
