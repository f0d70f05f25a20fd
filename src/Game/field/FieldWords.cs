namespace Game;

/// <summary>How strong somebody on the field is, and who it is.</summary>
public static class FieldWords
{
    public static void SayLevel(this Label label, int level, string key, string between = "  ")
    {
        label.SayWords($"{Words.Embed($"Lv{level}")}{between}{Words.GetText(key)}");
    }
}
