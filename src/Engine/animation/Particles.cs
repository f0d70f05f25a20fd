namespace Engine;

/// <summary>Moves all particles on.</summary>
static class Particles
{
    internal static void Step() { }

    internal static void Reset() { }
}
