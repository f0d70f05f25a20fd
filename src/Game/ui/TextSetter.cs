namespace Game;

/// <summary>Shows a text of the display language on its label.</summary>
public class TextSetter : Component
{
    /// <summary>The label beside it, unless the template says otherwise.</summary>
    public Label? Text { get; set; }

    public string KeyString { get; set; } = "";

    /// <summary>Keeps running from left to right in Arabic.</summary>
    public bool IsPassRTL { get; set; }

    protected override void OnCreate()
    {
        if ((Text ??= Get<Label>()) is not { } label) return;
        label.Text = Words.GetText(KeyString);
        if (Words.IsArabic && !IsPassRTL) label.RightToLeft = true;
    }
}
