namespace Game;

/// <summary>Fields into which a whole number is typed.</summary>
static class NumberField
{
    /// <summary>The zero that stood there gives way to what is typed.</summary>
    /// <param name="typed">Called once the field holds the number.</param>
    public static void TakeDigits(this TextInput field, Action? typed = null) => field.Changed += text =>
    {
        var digits = string.Concat(text.Where(char.IsAsciiDigit));
        field.SetQuietly(digits.TrimStart('0') is { Length: > 0 } number ? number : digits == "" ? "" : "0");
        typed?.Invoke();
    };
}
