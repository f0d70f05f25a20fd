using System.Globalization;

namespace Game;

/// <summary>A page of the altar, or a dialog above it. What it asks within itself lies on a button that takes the question back.</summary>
public abstract class AltarPopup : UI_Popup
{
    SceneObject? _question;

    /// <summary>The frame around a page.</summary>
    public Altar_Base_Popup? _basePopup { get; set; }

    /// <summary>Pages stand at once, and leave with their frame.</summary>
    protected virtual bool IsPage => false;

    public void SetBasePopup(Altar_Base_Popup? popup) => _basePopup = popup;

    protected override void Open()
    {
        if (!IsPage) base.Open();
    }

    public override void Exit()
    {
        if (IsPage) ClosePopupUI();
        else base.Exit();
    }

    public override void OnEscape()
    {
        if (IsPage && !IsGuarded) _basePopup?.Exit();
        else base.OnEscape();
    }

    // --- Questions within the popup

    protected void OpenInner(Button question)
    {
        _question = question.Object;
        OpenInnerPopup(_question);
    }

    public void CloseInner()
    {
        if (_question is not { } question) return;
        _question = null;
        CloseInnerPopup(question);
    }

    /// <summary>Asks the server once: fingers have to wait for the answer, and a popup that has gone meanwhile hears nothing.</summary>
    protected void Ask(NetworkRequest request, Action<bool, string> answer)
    {
        KeepGuard(true);
        request.OnResult((ok, text) =>
        {
            if (!IsAlive) return;
            KeepGuard(false);
            // A double click does not do the same again.
            Touches.Answer();
            answer(ok, text);
        });
    }

    // --- What all of them show

    protected static void SetGrade(RuneGrade grade, params ReadOnlySpan<Image> papers)
    {
        foreach (var paper in papers) paper.Sprite = Pictures.Load<Sprite>($"RuneInfo_{grade}");
    }

    protected static void SetDescription(Label label, int id, int level)
    {
        label.SayWords(TextUtils.DescribeRune(id, level));
    }

    /// <summary>Keeps the digits of a count, between 1 and the most there can be.</summary>
    protected static int ReadCount(TextInput input, int most)
    {
        var digits = string.Concat(input.Text.Where(char.IsAsciiDigit));
        var count = int.TryParse(digits, CultureInfo.InvariantCulture, out var typed) ? Math.Clamp(typed, 1, most) : 1;
        input.SetQuietly($"{count}");
        return count;
    }
}
