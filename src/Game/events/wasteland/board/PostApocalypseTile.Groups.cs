using static Game.PostApocalypseDefine;

namespace Game;

/// <summary>Who stands on the tile, and where.</summary>
public sealed partial class PostApocalypseTile
{
    const float StepSeconds = 0.2f, SecondRow = -2.2f, Elbowroom = 0.7f, BesiegerRoom = 0.9f;

    /// <summary>In the order of their coming.</summary>
    public List<PostApocalypseUnitGroup> CurUnitGroupInfoList { get; } = [];

    List<PostApocalypseUnitGroup> CurNotMovingGroupList => CurUnitGroupInfoList.FindAll(group => !group.IsMoving);

    IEnumerable<PostApocalypseUnitGroup> On(PostApocalypseGroupData.GroupType type) =>
        CurUnitGroupInfoList.Where(group => group.Data.type == type && group.CheckOnCurrentTile(this));

    public bool IsHasPlayerUnit => On(PostApocalypseGroupData.GroupType.Player).Any();

    public PostApocalypseUnitGroup? GetEnemyGroup() => CurUnitGroupInfoList.Find(group => !group.IsMyGroup);

    public void AddGroup(PostApocalypseUnitGroup group)
    {
        if (!CurUnitGroupInfoList.Contains(group)) CurUnitGroupInfoList.Add(group);
        group.ActiveGroup(IsVisibleTile);
        CheckTile();
    }

    public void RemoveGroup(PostApocalypseUnitGroup group) => CurUnitGroupInfoList.Remove(group);

    /// <summary>Somebody has come: a portal opens, a duel begins, or a structure is set upon.</summary>
    public void CheckTile()
    {
        if (IsHasPlayerUnit) Portal?.TryActivePortal();
        if (IsHasPlayerUnit && On(PostApocalypseGroupData.GroupType.Enemy).Any()) UnitBattle();
        else if (currentStructure != null)
            foreach (var group in On(PostApocalypseGroupData.GroupType.Player).ToList()) group.CheckBattle();
    }

    /// <summary>They fight for the tile's structure, or the boss beside it.</summary>
    public bool IsAttackStructureOrBoss =>
        CurUnitGroupInfoList.Count > 0 && GetEnemyGroup() == null && (currentStructure != null || Field.GetNeighbors(this).Any(near => near.boss != null));

    /// <summary>Those who rest share the tile: one in its middle, two side by side, three in a triangle. More are not seen.</summary>
    public void SetGroupPos()
    {
        if (IsBattle) return;
        var resting = CurNotMovingGroupList;
        if (IsAttackStructureOrBoss)
        {
            SetAttackStructurePos(resting);
            return;
        }
        var first = resting.Count switch { 1 => 0, 2 => 1, _ => 3 };
        foreach (var (i, group) in resting.Index())
        {
            ResetGroup(group);
            if (first + i < UnitPos.Count) SetActiveAndMoveGroup(group, first + i);
            else HideGroup(group);
        }
    }

    static void ResetGroup(PostApocalypseUnitGroup group)
    {
        Tweens.Kill(group.Object);
        group.DoAnim("Idle");
        group.SortingSprites();
    }

    void SetActiveAndMoveGroup(PostApocalypseUnitGroup group, int positionIndex)
    {
        group.Object.Active = true;
        group.Object.LocalScale = Vector3.One;
        group.Object.MoveTo(Position + Lean(UnitPos[positionIndex]), StepSeconds).Ease(Ease.OutCubic).OnComplete(group.SortingSprites);
        group.StepAside(Elbowroom * new Vector2(UnitPos[positionIndex].X, UnitPos[positionIndex].Y));
    }

    void HideGroup(PostApocalypseUnitGroup group) => group.Object.ScaleTo(0, StepSeconds).Ease(Ease.OutCubic).OnComplete(() =>
    {
        if (group.IsMoving) return;
        group.Object.Active = false;
        group.Object.Position = Position;
    });

    /// <summary>A place beside the middle, on the leaning ground.</summary>
    static Vector3 Lean(Vector3 offset) => new(offset.X, offset.Y * MoveOffSet.Y, offset.Y * MoveOffSet.Z);

    /// <summary>Besiegers stand in a row before what they fight.</summary>
    void SetAttackStructurePos(List<PostApocalypseUnitGroup> groups)
    {
        foreach (var (i, group) in groups.Index())
        {
            Tweens.Kill(group.Object);
            group.Object.Active = true;
            group.Object.LocalScale = Vector3.One;
            var place = groups.Count switch { 1 => 0, 2 => 1 - 2 * i, _ => 4f * i / (groups.Count - 1) - 2 };
            group.Object.Position = Position + new Vector3(place, 0, 0);
            group.StepAside(new(place * BesiegerRoom, (i & 1) == 0 ? 0 : SecondRow));
            group.SortingSprites();
        }
    }
}
