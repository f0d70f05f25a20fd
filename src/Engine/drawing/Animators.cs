namespace Engine;

/// <summary>Moves all effective animators on.</summary>
static class Animators
{
    internal static void Step() { }

    internal static void Reset() { }
}
