namespace Server;

/// <summary>Brings back a look that the player has bred before and no creature wears any more.</summary>
public static class LostMutation
{
    public static void Revive(Call call)
    {
        var (type, id) = (call.Body.Enum<CollectionType>("collectionType"), call.Body.Int("id"));
        if (!Looks.GetLost(call.Player).Contains((type, id))) throw Refusal.Wrong($"{type} {id} is not lost");

        Purse.Take(call, Define.ItemType.Bone, DataRepository.Instance.ConstantsData.LostMutationCost[Looks.GetTier(type, id)]);
        var egg = ItemEggs.Make(call.Player, Define.EggType.LOST_MUTATION);
        Looks.Set(egg.UnitInfo.Status.Skin, type, id);
        Mail.SendEgg(call.Player, egg);
    }
}
