using System.Text.RegularExpressions;

namespace Game;

/// <summary>
/// Names that players give have letters of any script, digits and underscores. Anything else vanishes as it is typed, with a word
/// about it.
/// </summary>
public static partial class NameField
{
    [GeneratedRegex(@"[^\w\d]")]
    private static partial Regex NoLetter { get; }

    /// <param name="warn">Tells the player, where toasts do not.</param>
    public static void TakeNames(this TextInput field, IReadOnlyList<char>? forbidden = null, Action<string>? warn = null)
    {
        field.Limit = Define.LongestName;
        field.Changed += text =>
        {
            var name = Clean(text, forbidden);
            field.SetQuietly(name);
            if (name.Length == text.Length) return;
            if (warn != null) warn(Words.GetText("name_letters"));
            else if (!UI.IsShowPopup<TextNoti_Popup>()) UI.ShowTextNotify("name_letters");
        };
    }

    public static string Clean(string text, IReadOnlyList<char>? forbidden = null) =>
        string.Concat(NoLetter.Replace(text, "").Where(letter => forbidden?.Contains(letter) != true)).WithoutTowers();
}
