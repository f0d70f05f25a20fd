using System.Globalization;

namespace Game;

/// <summary>One prize of a draw and its chance.</summary>
public class UI_GachaProbItem : Component
{
    public Image Panel { get; set; } = null!;
    public Image IconImage { get; set; } = null!;
    public Label NameText { get; set; } = null!;
    public Label ProbText { get; set; } = null!;

    /// <summary>Rows take turns.</summary>
    public Color[] PanelColors { get; set; } = [];

    public void Init(Item item, int index)
    {
        Panel.Color = PanelColors[index % PanelColors.Length];
        Pictures.ApplyIconImage(IconImage, item);
        NameText.SayWords($"{Words.GetItemName(item)} {Words.Embed($"x{item.Amount}")}");
        ProbText.Text = string.Create(CultureInfo.InvariantCulture, $"{item.Prop:0.0##}%");
    }
}
