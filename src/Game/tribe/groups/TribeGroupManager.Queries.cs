using System.Diagnostics.CodeAnalysis;
using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Game;

/// <summary>Who is where, and sending the player's own.</summary>
public partial class TribeGroupManager
{
    public TribeUnitGroup? GetTribeUnitGroup(int groupId) => TribeGroups.GetValueOrDefault(groupId);

    public bool TryGetTribeUnitGroup(int id, [NotNullWhen(true)] out TribeUnitGroup? group) => TribeGroups.TryGetValue(id, out group);

    /// <summary>The player's, without those that defend a base.</summary>
    public List<TribeUnitGroup> GetMyGroups() => [.. TribeGroups.Values.Where(group => group is { IsMyGroup: true, IsDefender: false })];

    /// <summary>Higher VIP levels may send more.</summary>
    public int GetMaxUnitGroup() => TribeRules.MostGroups(Me);

    public IEnumerable<TribeUnitGroup> GetAllUnitsOnTile(TilePosition tilePos) => TribeGroups.Values.Where(group => group.EntityData.Position == tilePos);

    public List<TribeUnitGroup> GetUnitsExcludingDefenders(TilePosition tilePos) => [.. GetAllUnitsOnTile(tilePos).Where(group => !group.IsDefender)];

    public List<TribeUnitGroup> GetNonMovingUnitsOnTile(TilePosition tilePos) =>
        [.. GetAllUnitsOnTile(tilePos).Where(group => group is { IsDefender: false, IsMoving: false })];

    /// <summary>Who else is on the same stretch of way.</summary>
    public List<TribeUnitGroup> GetCompany(TribeUnitGroup group) =>
        [.. TribeGroups.Values.Where(other => other != group && other.IsMoving && other.StartTile == group.StartTile && other.TargetTile == group.TargetTile)];

    public bool IsNonMovingMyGroupOnTile(TilePosition tilePos) => GetNonMovingUnitsOnTile(tilePos).Exists(group => group.IsMyGroup);

    public bool IsMyGroupOnTile(TilePosition tilePos) => GetAllUnitsOnTile(tilePos).Any(group => group.IsMyGroup);

    public bool IsMyOrMyTribeUnitOnTile(TilePosition tilePos) =>
        GetUnitsExcludingDefenders(tilePos).Exists(group => group.IsMyGroup || Services.Tribe.HasTribe && group.EntityData.TribeId == Me.TribeId);

    /// <param name="id">Of the player's tribe, or of the player where there is none.</param>
    public bool IsEnemyUnitOnTile(TilePosition tilePos, string id, bool shouldCheckTribeId) =>
        GetAllUnitsOnTile(tilePos).Any(group => (shouldCheckTribeId ? group.EntityData.TribeId : group.EntityData.UserId) != id);

    public bool IsUnitGathering(TribeUnitGroup group) =>
        Services.TribeBuild.GetGatheringNodeOnTile(group.EntityData.Position)?.IsGatheringUnit(group.Id) == true;

    // --- Orders

    List<TribeUnitGroup> FreeFor(TribeTile tile) => GetMyGroups().FindAll(group =>
        !group.IsMoving && !group.IsBattle && group.CurTile is { IsAttackStructure: false } at && at != tile && !IsUnitGathering(group));

    /// <summary>Sends the nearest one that has nothing to do.</summary>
    public void MoveClosestGroup(TribeTile tribeTile) =>
        Send(tribeTile, free => [free.MinBy(group => Vector3.Distance(group.Object.Position, tribeTile.Position))!]);

    public void MoveAllGroups(TribeTile tribeTile) => Send(tribeTile, free => free);

    void Send(TribeTile tile, Func<List<TribeUnitGroup>, List<TribeUnitGroup>> choose)
    {
        if (GetMyGroups().Count == 0) return;
        tile.UnSelectedTile();
        if (FreeFor(tile) is not { Count: > 0 } free)
        {
            UI.ShowTextNotify("tribe_donthavemovefastgroup");
            return;
        }
        var chosen = choose(free);
        foreach (var group in chosen)
            Services.Tribe.Order(new MovementCommandWrapper { Command = new() { EntityId = group.Id, TargetPos = tile.Pos } });
        if (chosen.Count > 1 || Util.InCameraTransform(chosen[0].Object)) Managers.Global.Sound.Play("ZorvikMove", 0.05f);
    }
}
