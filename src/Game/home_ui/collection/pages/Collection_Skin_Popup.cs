namespace Game;

/// <summary>Every skin has three places, one for each of its parts.</summary>
public class Collection_Skin_Popup : UI_CollectionPopup
{
    public enum Images_Skin { Normal_BG, Rare_BG, Epic_BG, Unique_BG, Legendary_BG, Mystery_BG, Limited_BG, Eternal_BG }

    public new enum Texts
    {
        Normal_CountText, Rare_CountText, Epic_CountText, Unique_CountText, Legendary_CountText, Mystery_CountText, Limited_CountText, Eternal_CountText,
    }

    static readonly CollectionType[] Parts = [CollectionType.SkinBody, CollectionType.SkinHead, CollectionType.SkinLeg];

    protected override IEnumerable<(CollectionType Type, int Id)> Entries =>
        Define.CollectionSkinTier.Keys.SelectMany(_ => Parts, (id, part) => (part, id));

    protected override int TabIndex => 3;

    protected override Image LabelOf(Define.CollectionTierType tier) => GetImage((Images_Skin)tier);

    protected override Label CountOf(Define.CollectionTierType tier) => GetTextMesh((Texts)tier);

    protected override Sprite? Outline(CollectionType type, int id) => SkinPartView.Still(SkinPartView.PartOf(type), id);

    protected override void Draw(UI_CollectZorvik place, CollectionType type, int id) => place.SetSkin(SkinPartView.PartOf(type), id);
}
