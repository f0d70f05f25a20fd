namespace Game;

/// <summary>Lost looks of one tier, with the price that all of them share.</summary>
public class LostMutation_TierGroup : UI_Base
{
    public enum Texts { RequestBoneText }
    public enum Transforms { Content }

    public void Setting(Define.CollectionTierType tier, IEnumerable<(CollectionType Type, int Id)> looks)
    {
        Object.GetInChildren<UI_Collection_TierTag>()!.Setting(tier);
        GetTextMesh(Texts.RequestBoneText).Text = $"{Constants.LostMutationCost[tier]}";
        foreach (var (type, id) in looks)
        {
            var card = Pictures.Instantiate("LostMutation_Item", GetObject(Transforms.Content))!.Get<UI_Collection_Item>()!;
            card.Setting(type, id);
        }
    }
}
