using Engine;

namespace Game.Tests;

[PlainNumbers]
public class UI_MapUnitSlotGroupTests : HomeTest
{
    const int FirstRow = -210, RowStep = 220;

    /// <summary>The places row by row, as far as they stand from the middle.</summary>
    [Theory]
    [InlineData(3, "-290 0 290")]
    [InlineData(4, "-360 -120 120 360")]
    [InlineData(5, "-290 0 290 | -120 120")]
    [InlineData(7, "-360 -120 120 360 | -290 0 290")]
    [InlineData(10, "-360 -120 120 360 | -360 -120 120 360 | -120 120")]
    [InlineData(9, "-290 0 290 | -290 0 290 | -290 0 290")]
    public void Places_stand_in_even_rows(int size, string expected)
    {
        var group = Assets.Instantiate(nameof(UI_MapUnitSlotGroup), UI.Root)!.Get<UI_MapUnitSlotGroup>()!;
        for (var i = 0; i < size; i++) Assets.Instantiate(nameof(UI_MapUnitSlotBtn), group.Content.Object);
        group.SettingContentSize(size);
        group.ResetPosition();

        var places = group.Content.Object.Children.Select(place => place.Rect!.AnchoredPosition).ToList();
        var rows = places.GroupBy(place => place.Y).Select(row => string.Join(' ', row.Select(place => place.X))).ToList();
        Assert.Equal(expected, string.Join(" | ", rows));
        Assert.Equal(rows.Select((_, row) => (float)FirstRow - row * RowStep), places.Select(place => place.Y).Distinct());

        // However long it is, it begins at the upper edge of the view.
        var further = rows.Count - 1;
        Assert.Equal((340 + further * RowStep, -further * RowStep / 2), (group.Content.Size.Y, group.Content.AnchoredPosition.Y));
    }
}
