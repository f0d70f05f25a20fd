namespace Game;

/// <summary>Says why a list is empty, in the place of its rows.</summary>
public class EmptyListNote : Component
{
    public RecyclingList List { set => value.InsteadOfRows = Object; }
}
