using System.Globalization;

namespace Game;

/// <summary>The chance of one rune.</summary>
public class UI_RuneProbItem : Component
{
    public Image _panel { get; set; } = null!;
    public Image _iconImage { get; set; } = null!;
    public Label _nameText { get; set; } = null!;
    public Label _probText { get; set; } = null!;

    /// <summary>Rows take turns.</summary>
    public Color[] PanelColors { get; set; } = [];

    public void Init((int Id, RuneData Data) rune, float rate, int index)
    {
        _panel.Color = PanelColors[index % PanelColors.Length];
        _iconImage.Sprite = Pictures.GetRuneSprite(rune.Id);
        _nameText.SetRuneName(rune.Id);
        _probText.Text = $"{rate.ToString("F3", CultureInfo.CurrentCulture)}%";
    }
}
