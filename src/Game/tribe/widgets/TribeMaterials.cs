namespace Game;

/// <summary>What a repair takes of one material, and what there is of it.</summary>
public class TribeMaterials : Component
{
    public void SetMaterial(Sprite? sprite, int materialCount, int curMaterialCount)
    {
        Object.FindChild("MaterialImg")!.Get<Image>()!.Sprite = sprite;
        Object.FindChild("MaterialCountText")!.Get<Label>()!.Text = $"{materialCount}";
        Object.FindChild("CurMaterialCountText")!.Get<Label>()!.Text = $"{curMaterialCount}";
    }
}
