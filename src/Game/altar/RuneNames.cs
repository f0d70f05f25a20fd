namespace Game;

/// <summary>Runes by name, on any label.</summary>
public static class RuneNames
{
    /// <summary>The level is what players see: one more than the stored one.</summary>
    public static void SetRuneName(this Label label, int id, int? level = null)
    {
        var rune = Services.Rune.GetRuneData(id);
        var name = rune.NameKey == "" ? "" : Words.GetText(rune.NameKey);
        label.SayWords(level is not { } value ? name
            : Words.IsArabic ? $"{name} <size=80%>{Words.Embed($"Lv{value + 1}")}</size>"
            : $"<size=80%>Lv{value + 1}</size> {name}");
    }
}
