using System.Text.RegularExpressions;

namespace Game;

/// <summary>The name or the tag of a tribe while it is typed: which letters may stand in it, and whether another tribe has it.</summary>
sealed partial class NameRules
{
    static readonly (Color Rule, Color Fault) _checkColor = (Color.Parse("#0059FF"), Tones.Bad);

    [GeneratedRegex("[^a-zA-Z0-9]")]
    private static partial Regex NoTagLetter { get; }

    readonly TextInput _field;
    readonly Label _count, _check;
    readonly Action _changed;
    string _own = "";

    public required Func<string, string> Clean { get; init; }

    /// <summary>The key of what is wrong, as far as the game can tell.</summary>
    public required Func<string, string?> FindFault { get; init; }
    public required Func<string, NetworkRequest> AskServer { get; init; }
    public required string Rule { get; init; }
    public required string Taken { get; init; }

    /// <summary>Short enough to be asked for with each letter.</summary>
    bool IsAskedWhileTyping { get; init; }

    /// <summary>The server has found nothing against the text that stands there now.</summary>
    public bool IsValid { get; private set; }

    public string Text => _field.Text;

    NameRules(TextInput field, Label count, Label check, int limit, Action changed)
    {
        (_field, _count, _check, _changed) = (field, count, check, changed);
        field.Limit = limit;
        field.Changed += typed =>
        {
            field.SetQuietly(Clean!(typed));
            Count();
            Judge(false, null);
            if (IsAskedWhileTyping) Check();
        };
        field.Ended += _ =>
        {
            field.SetQuietly(Text.TrimEnd());
            Count();
            if (!IsValid) Check();
        };
    }

    void Count() => _count.Text = $"{Text.Length}/{_field.Limit}";

    /// <param name="hasSpaces">A name may have several words.</param>
    public static NameRules Name(TextInput field, Label count, Label check, Action changed, bool hasSpaces = true) =>
        new(field, count, check, TribeData.LongestName, changed)
        {
            Rule = "tribename_rule", Taken = "tribename_in_use", AskServer = Api.CheckSameTribeName,
            Clean = hasSpaces ? Writing.Title : Writing.Name,
            FindFault = text => text == "" ? "tribename_empty" : FindBannedWord(text),
        };

    public static NameRules Tag(TextInput field, Label count, Label check, Action changed) => new(field, count, check, TribeData.LongestTag, changed)
    {
        Rule = "tribetag_rule", Taken = "tribetag_in_use", AskServer = Api.CheckSameTribeTag, IsAskedWhileTyping = true,
        Clean = text => NoTagLetter.Replace(text, ""),
        FindFault = text => text == "" ? "tribetag_empty" : text.Length < TribeData.ShortestTag ? "tribe_tag_enter_info" : FindBannedWord(text),
    };

    static string? FindBannedWord(string text) => TextUtils.CheckBanWord(text) ? null : "tribe_invalid_word";

    /// <param name="own">What the tribe is called now. It may stay.</param>
    public void Begin(string own)
    {
        _own = own;
        // Older names may have letters that a new one may not. They stay until somebody types.
        _field.SetQuietly(own);
        Count();
        _check.Object.Active = true;
        _check.Say(Rule);
        _check.Color = _checkColor.Rule;
        IsValid = own != "";
        _changed();
    }

    /// <summary>Somebody else may have been faster.</summary>
    public void Check()
    {
        var text = Text;
        if (_own != "" && text == _own) Judge(true, null);
        else if (FindFault(text) is { } fault) Judge(false, fault);
        else AskServer(text).OnResult((ok, reply) =>
        {
            if (ok && _field.IsAlive && Text == text && (bool?)Json.ReadObject(reply)["valid"] is { } isFree) Judge(isFree, isFree ? null : Taken);
        });
    }

    void Judge(bool isValid, string? fault)
    {
        IsValid = isValid;
        _check.Object.Active = fault != null;
        if (fault != null) _check.Say(fault);
        _check.Color = _checkColor.Fault;
        _changed();
    }
}
