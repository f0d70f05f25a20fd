namespace Game;

/// <summary>Stands the places of a group in rows of equal length; what is left over makes a shorter one below.</summary>
public class UI_MapUnitSlotGroup : Component
{
    const int Longest = 4, ContentWidth = 1000;

    /// <summary>A lower view has no room to spare above the first row.</summary>
    const int LowView = 350, OffsetInLowView = 10, Offset = -40;

    /// <summary>By how many places a row is short of the longest one.</summary>
    static readonly int[] _startPosX = [-360, -290, -120, 0], _posXAddValue = [240, 290, 240, 0];
    const int _posY = -220;

    Vector2 _contentStartPos;

    /// <summary>Holds the places, in their order.</summary>
    public Rect Content { get; private set; } = null!;

    protected override void OnCreate()
    {
        Content = Object.Child(0)!.Rect!;
    }

    /// <summary>Five stand as three and two, and threes make a square better than fours do.</summary>
    static int RowLength(int groupSize) => groupSize is 3 or 5 or 6 or 9 ? 3 : Longest;

    public static int Rows(int groupSize) => (groupSize + RowLength(groupSize) - 1) / RowLength(groupSize);

    public void SettingContentSize(int groupSize)
    {
        var (length, height) = (RowLength(groupSize), Object.Rect!.Size.Y);
        var (full, rest) = Math.DivRem(groupSize, length);
        var top = height < LowView ? OffsetInLowView : Offset;
        for (var i = 0; i < groupSize; i++)
        {
            var (row, place) = Math.DivRem(i, length);
            var missing = Longest - (row < full ? length : rest);
            Content.Object.Child(i)!.Rect!.AnchoredPosition = new(_startPosX[missing] + _posXAddValue[missing] * place, top + _posY * (row + 1));
        }
        var further = Math.Max(0, full + Math.Sign(rest) - 1);
        _contentStartPos = new(0, further * _posY / 2f);
        Content.Size = new(ContentWidth, height - further * _posY);
    }

    /// <summary>Back to the first row.</summary>
    public void ResetPosition() => Content.AnchoredPosition = _contentStartPos;
}
