using System.Globalization;

namespace Game;

/// <summary>The chance of one rune.</summary>
public class UI_RuneProbItem : Component
{
    static readonly Color Even = Color.Parse("#3C3C3C"), Odd = Color.Parse("#343434");

    public Image _panel { get; set; } = null!;
    public Image _iconImage { get; set; } = null!;
    public Label _nameText { get; set; } = null!;
    public Label _probText { get; set; } = null!;

    public void Init((int Id, RuneData Data) rune, float rate, int index)
    {
        _panel.Color = index % 2 == 0 ? Even : Odd;
        _iconImage.Sprite = Pictures.GetRuneSprite(rune.Id);
        _nameText.SetRuneName(rune.Id);
        _probText.Text = $"{rate.ToString("F3", CultureInfo.CurrentCulture)}%";
    }
}
