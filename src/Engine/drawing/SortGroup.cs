namespace Engine;

/// <summary>Gives the whole subtree one place in the drawing order, so that no neighbour comes between its parts.</summary>
public sealed class SortGroup : Component
{
    public int SortingLayer { get; set; }

    public int Order { get; set; }
}
