using System.Text.RegularExpressions;

namespace Game;

/// <summary>Only a name, for a tribe that is founded elsewhere.</summary>
public partial class CreateTribe_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, CreateTribeBtn }
    public enum Images { BG }

    const int LongestName = 15;

    [GeneratedRegex("[^0-9a-zA-Zㄱ-힣]")]
    private static partial Regex NoLetter { get; }

    public override void FirstSetting()
    {
        base.FirstSetting();
        var _tribeNameInputField = Part<TextInput>("ChatInputField");
        _tribeNameInputField.Limit = LongestName;
        _tribeNameInputField.Changed += text => _tribeNameInputField.SetQuietly(NoLetter.Replace(text, "_"));
    }
}
