namespace Game;

/// <summary>What a rune does at one level, as high as its words.</summary>
public class UI_RuneDetailInfo : Component
{
    const float Margin = 40;

    RectParts? _parts;

    sealed record RectParts(Label LevelText, Label InfoText, Image InfoBG);

    RectParts Parts => _parts ??= new(
        Part<Label>("LevelText"), Part<Label>("InfoText"), Part<Image>("InfoBG"));

    public void SetInfo(int level, string text)
    {
        Parts.LevelText.Text = $"Lv{level}";
        Parts.InfoText.SayWords(text);
        var height = Parts.InfoText.PreferredHeight;
        Parts.InfoBG.Object.Rect!.Height = height + Margin;
        Object.Rect!.Height = height;
    }

    public float GetSizeDeltaY() => Object.Rect!.Height;
}
