namespace Game;

/// <summary>The name of a tier on its colour.</summary>
public class UI_Collection_TierTag : UI_Base
{
    public enum Texts { TierTagText }
    public enum Images { TierColor }

    public void Setting(Define.CollectionTierType tier)
    {
        GetTextMesh(Texts.TierTagText).Say(TextUtils.GetCollectionType(tier));
        GetImage(Images.TierColor).Color = Services.Collection.GetTierColor(tier);
    }
}
