namespace Engine;

/// <summary>Finds room for pictures on the pages of one texture array.</summary>
static class Atlas
{
    internal const int PageSide = 2048;

    /// <summary>Room for the edge that keeps neighbours from shining through.</summary>
    internal const int LargestSide = PageSide - 2;
}
