namespace Game;

/// <summary>A tower that strengthens the tribe's groups, by damage or by hit points.</summary>
public class TribeBuffTowerInfo_Popup : StructureInfo_Popup<TribeBuffTower>
{
    public enum Buttons { BGExitBtn, DestroyBtn, RepairBtn, UpgradeBtn }
    public enum Images { TouchGuard, StructureImg, HP }
    public enum Texts { HPText, StructureName, BuffTowerInfoText, Bufftext, RepairText, DestroyText }

    public override void SetUI(TribeBuffTower structure)
    {
        base.SetUI(structure);
        if (StructureWords.Find(structure.GetStructureType()) is not { } words) return;
        GetImage(Images.StructureImg).Sprite = Pictures.GetTribeItemSprite(structure.GetStructureType());
        GetTextMesh(Texts.StructureName).Say(words);
        GetTextMesh(Texts.Bufftext).Say(words);
        GetTextMesh(Texts.BuffTowerInfoText).Say($"{words}info");
    }
}
