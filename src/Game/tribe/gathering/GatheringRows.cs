using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Game;

/// <summary>What the two popups about gathering share: their rows, and what they ask and order.</summary>
static class GatheringRows
{
    /// <summary>Null when the server does not know the node, or does not answer.</summary>
    internal static async Task<GatheringNodeComponentData?> Ask(int node)
    {
        try
        {
            if (Services.Tribe.Handler.Sender is not { } hub) return null;
            if (await hub.RequestDataAsync(new GatheringNodeDataRequest { NodeEntityId = node }) is GatheringNodeDataResponse answer)
                return answer.GatheringNodeComponentData;
            Log.Warning("GatheringNodeDataResponse가 아님");
        }
        catch (Exception failure)
        {
            Log.Warning($"No word of node {node}: {failure.Message}");
        }
        return null;
    }

    /// <summary>One row for each group on the map; those that are there already stay.</summary>
    internal static void Show(SceneObject place, IReadOnlyList<(GatherData Gather, GatheringType Type)> gatherings)
    {
        var rows = place.Children.Select(child => child.Get<GatheringUnit>()!).Where(row => row.Group != null).DistinctBy(row => row.Group!.Id)
            .ToDictionary(row => row.Group!.Id);
        foreach (var (gather, type) in gatherings)
        {
            if (Services.TribeGroup.GetTribeUnitGroup(gather.EntityId) == null) continue;
            if (!rows.Remove(gather.EntityId, out var row)) row = Pictures.Instantiate(nameof(GatheringUnit), place)!.Get<GatheringUnit>()!;
            row.SetUnit(gather, type);
        }
        foreach (var old in rows.Values) Pictures.Destroy(old.Object);
    }

    internal static void Claim(int node, int group) =>
        Services.Tribe.Order(new ClaimGatheredCommandWrapper { Command = new() { TargetNodeEntityId = node, UnitGroupEntityId = group } });
}
