namespace Game;

/// <summary>A list within a list. A drag that it cannot follow itself moves the list around it.</summary>
public class DoubleScrollView : ScrollView
{
    /// <summary>The drag under way belongs to the lists around this one.</summary>
    public bool routeToParent => PassesDrag;
}
