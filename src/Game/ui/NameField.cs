namespace Game;

/// <summary>A field for a name that a player gives. What may not stand in one vanishes as it is typed, with a word about it.</summary>
public static class NameField
{
    /// <param name="warn">Tells the player, where toasts do not.</param>
    public static void TakeNames(this TextInput field, Action<string>? warn = null)
    {
        field.Limit = Define.LongestName;
        field.Changed += text =>
        {
            var name = Writing.Name(text);
            field.SetQuietly(name);
            if (name.Length == text.Length) return;
            if (warn != null) warn(Words.GetText("name_letters"));
            else if (!UI.IsShowPopup<TextNoti_Popup>()) UI.ShowTextNotify("name_letters");
        };
    }
}
