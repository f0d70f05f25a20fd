namespace Game;

/// <summary>Fields into which a whole number is typed.</summary>
static class NumberField
{
    /// <summary>The zero that stood there gives way to what is typed, and comes back when that is no number.</summary>
    /// <param name="typed">Called once the field holds the number.</param>
    public static void TakeDigits(this TextInput field, Action? typed = null)
    {
        field.Filler = "0";
        field.Changed += text =>
        {
            var number = string.Concat(text.Where(char.IsAsciiDigit)).TrimStart('0');
            field.SetQuietly(text == "" ? "" : number == "" ? "0" : number);
            typed?.Invoke();
        };
    }
}
