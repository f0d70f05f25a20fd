namespace Game;

/// <summary>How far the first thing of a line is.</summary>
static class CraftingClock
{
    internal static void Show(List<CraftingInfo>? line, Image timer, Label label)
    {
        var (share, left) = (0d, TimeSpan.Zero);
        if (line is [{ StartTime: { } start } first, ..] && DataRepository.Instance.TribeData.CraftTable.TryGetValue(first.ItemType, out var recipe))
        {
            var passed = TimeManager.CurrentTime - start;
            share = Math.Clamp(passed / recipe.Time, 0, 1);
            if (passed < recipe.Time) left = recipe.Time - passed;
        }
        (timer.Fill, label.Text) = ((float)share, line is [_, ..] ? StructureState.Write(left) : "");
    }
}
