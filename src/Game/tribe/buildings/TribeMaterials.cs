namespace Game;

/// <summary>One material: how much is needed, and how much there is.</summary>
public class TribeMaterials : Component
{
    public Image MaterialImg { get; set; } = null!;
    public Label MaterialCountText { get; set; } = null!;
    public Label CurMaterialCountText { get; set; } = null!;

    public void SetMaterial(TribeItemType material, int needed)
    {
        var stock = TribeStock.Count(material);
        MaterialImg.Sprite = Pictures.GetTribeItemSprite(material);
        MaterialCountText.Text = $"{needed}";
        CurMaterialCountText.Text = $"({stock})";
        CurMaterialCountText.Color = Color.Parse(stock < needed ? "#C4402F" : "#80604A");
    }
}
