namespace Game;

/// <summary>Who stands on the tile: in a row, in a fight, or around something to strike or to gather.</summary>
public sealed partial class TribeTile
{
    /// <summary>So many groups have room on a tile; two where they fight.</summary>
    const int Seen = 3, Fighters = 2;

    /// <summary>What names need above the heads: levels, names with their tag, and points above them.</summary>
    const float LevelHeight = 0.6f, NameHeight = 1, PointsHeight = 0.45f;

    const float StructureAttackSoundGapSeconds = 2.5f, FighterDistance = 1.5f, StepSeconds = 0.2f;

    /// <summary>By tile, when a blow on a structure was last to be heard.</summary>
    static readonly Dictionary<TilePosition, float> _lastStructureAttackSoundTime = [];

    TribeTileUnitCount? _unitCount;

    static TribeGroupManager Groups => Services.TribeGroup;

    TribeEntity? Thing => Services.TribeBuild.GetStructureOnTile(Pos);

    TribeStructure? Structure => Thing as TribeStructure;

    /// <summary>Nobody and nothing stands here.</summary>
    public bool IsEmpty => Thing == null && !Groups.GetAllUnitsOnTile(Pos).Any();

    /// <summary>Two sides have met here.</summary>
    public bool IsBattleTile
    {
        get
        {
            // Most tiles hold nobody, and this is asked often.
            var groups = Groups.GetAllUnitsOnTile(Pos).ToList();
            if (groups.Count < 2) return false;
            if (Structure is TribeBase { IsBubble: true }) groups.RemoveAll(group => group.IsDefender);
            var hasTribes = groups.Exists(group => !string.IsNullOrEmpty(group.EntityData.TribeId));
            return groups.Select(group => hasTribes ? group.EntityData.TribeId : group.EntityData.UserId).Distinct().Count() > 1;
        }
    }

    /// <summary>Somebody of another side is at its structure.</summary>
    public bool IsAttackStructure
    {
        get
        {
            if (Structure is not { } structure
                || structure is Tribe_FieldBuffTower or GatheringNode or PointTower or TribeBossSummonStone or TribeBase { IsBubble: true })
                return false;
            var owner = structure.EntityData;
            return structure is TribeBase && string.IsNullOrEmpty(owner.TribeId)
                ? Groups.GetAllUnitsOnTile(Pos).Any(group => !string.IsNullOrEmpty(group.EntityData.UserId) && group.EntityData.UserId != owner.UserId)
                : Groups.GetAllUnitsOnTile(Pos).Any(group => string.IsNullOrEmpty(group.EntityData.TribeId) || group.EntityData.TribeId != owner.TribeId);
        }
    }

    /// <summary>Everybody who stands here finds a place; the fastest come first, and only three are seen.</summary>
    public void SetTileGroupPos()
    {
        var isBattle = IsBattleTile;
        ShowUnitCount(isBattle ? Fighters : Seen);
        Thing?.Crowd = 0;
        if (isBattle) return;
        if (IsAttackStructure) SetAttackPos();
        else if (Services.TribeBuild.GetGatheringNodeOnTile(Pos) is { } node) SetGatheringPos(node);
        else
        {
            var standing = Groups.GetNonMovingUnitsOnTile(Pos);
            foreach (var group in standing) group.ResetUnit();
            Arrange(standing.OrderByDescending(group => group.StatusData[RuneBuffType.Speed].Get()), TribeDefine.TribeUnitPos);
        }
    }

    public void SetAttackPos() => ApplyUnitGroupPositions(Groups.GetNonMovingUnitsOnTile(Pos));

    void SetGatheringPos(GatheringNode node)
    {
        var standing = Groups.GetNonMovingUnitsOnTile(Pos).ToLookup(group => node.IsGatheringUnit(group.Id));
        ApplyUnitGroupPositions(standing[true]);
        foreach (var group in standing[true]) group.DoAnim("Eat");
        foreach (var group in standing[false]) HideGroup(group);
    }

    /// <summary>How many there are, when not all can be seen.</summary>
    void ShowUnitCount(int seen)
    {
        var count = Groups.GetNonMovingUnitsOnTile(Pos).Count;
        if (count > seen && _unitCount is not { IsAlive: true })
        {
            _unitCount = Pictures.Instantiate(nameof(TribeTileUnitCount), Services.TribeField.Things)?.Get<TribeTileUnitCount>();
            _unitCount?.Place(Position);
        }
        if (_unitCount is not { IsAlive: true } number) return;
        if (count > seen) number.SetUnitCountText(count);
        else Pictures.Destroy(number.Object);
    }

    void ApplyUnitGroupPositions(IEnumerable<TribeUnitGroup> groups) =>
        Arrange(groups.OrderByDescending(group => group.StatusData[RuneBuffType.Speed].Value), TribeDefine.TribeUnitPosOnStructure, isAround: true);

    /// <param name="isAround">They have their eyes on what is in their middle.</param>
    void Arrange(IOrderedEnumerable<TribeUnitGroup> groups, IReadOnlyList<Vector3> places, bool isAround = false)
    {
        var inOrder = groups.ThenByDescending(group => group.Level).ToList();
        var first = Math.Min(inOrder.Count, Seen) switch { Seen => 3, 2 => 1, _ => 0 };
        // A base says whose it is, and so are they.
        var owner = (Thing as TribeBase)?.EntityData.UserId;
        foreach (var (i, group) in inOrder.Index())
        {
            group.IsNamed = group.EntityData.UserId != owner && !inOrder.Take(i).Any(before => before.EntityData.UserId == group.EntityData.UserId);
            if (i >= Seen)
            {
                HideGroup(group);
                continue;
            }
            SetGroupPos(group, places[first + i]);
            group.Side = Math.Sign(places[first + i].X);
            if (isAround && places[first + i].X != 0) group.SetUnitsRotation(Position - places[first + i]);
        }
        if (inOrder.Count == 0) return;
        foreach (var group in inOrder) group.Front = default;
        Thing?.Crowd = inOrder.Take(Seen).Max(HeightOfNames);
        if (inOrder.Count < Seen) return;
        // The first of three stands between the others, and its names above theirs.
        var (middle, front) = (inOrder[0], inOrder.Skip(1).Take(Seen - 1).Max(HeightOfNames));
        middle.Front = (front, Lean(places[first] - places[first + 1]).Y);
        Thing?.Crowd = front + HeightOfNames(middle);
    }

    static float HeightOfNames(TribeUnitGroup group) =>
        !group.IsNamed ? LevelHeight : DataRepository.Event.IsOngoing(EventType.TribalClash) ? NameHeight + PointsHeight : NameHeight;

    void SetGroupPos(TribeUnitGroup group, Vector3 offset)
    {
        Tweens.Kill(group.Object);
        group.ActiveGroup(true);
        group.Object.MoveTo(On(offset), StepSeconds).Ease(Ease.OutCubic).OnComplete(group.SortingSprites);
    }

    void HideGroup(TribeUnitGroup group)
    {
        Tweens.Kill(group.Object);
        group.Object.ScaleTo(0, StepSeconds).Ease(Ease.OutCubic).OnComplete(() =>
        {
            group.Object.Position = Position;
            group.ActiveGroup(false);
        });
    }

    /// <summary>A place beside the middle.</summary>
    Vector3 On(Vector3 offset) => Position + Lean(offset);

    /// <summary>As the board leans.</summary>
    public static Vector3 Lean(Vector3 offset) => new(offset.X, offset.Y * Define.TribeMoveOffSet.Y, offset.Y * Define.TribeMoveOffSet.Z);

    // --- Duels

    /// <summary>Shows a duel that was on before the player came.</summary>
    public void OnBattlePos()
    {
        AllUnitsArriveOnTile();
        var fighters = Groups.GetUnitsExcludingDefenders(Pos).FindAll(group => group.CombatTurnBasedComponentData?.IsTasking == true);
        if (fighters is not [var first, var second]) return;
        Face(first, second);
        first.Object.Position = Position - new Vector3(FighterDistance, 0, 0);
        second.Object.Position = Position + new Vector3(FighterDistance, 0, 0);
    }

    /// <summary>Two step forward, one from each side.</summary>
    public void StartDuel(TribeUnitGroup first, TribeUnitGroup second)
    {
        AllUnitsArriveOnTile();
        if (IsNearCamera) Managers.Global.Sound.Play("battle start");
        Face(first, second);
        first.Object.MoveTo(Position - new Vector3(FighterDistance, 0, 0), 0.5f).Ease(Ease.OutCubic);
        second.Object.MoveTo(Position + new Vector3(FighterDistance, 0, 0), 0.5f).Ease(Ease.OutCubic);
    }

    static void Face(TribeUnitGroup first, TribeUnitGroup second)
    {
        first.BattleStart();
        second.BattleStart();
        first.LookRight();
        second.LookLeft();
        (first.Side, second.Side) = (-1, 1);
    }

    public void AllUnitsArriveOnTile()
    {
        foreach (var group in Groups.GetUnitsExcludingDefenders(Pos)) group.BattleReady();
    }

    // --- Blows on a structure

    /// <summary>One blow is heard, and the next one only after a pause.</summary>
    public void TryPlayStructureAttackStartSound(float volume)
    {
        if (!IsNearCamera) return;
        var now = (float)Time.Now;
        if (!_lastStructureAttackSoundTime.TryGetValue(Pos, out var last) || now - last > StructureAttackSoundGapSeconds)
            Managers.Global.Sound.Play("AttackStructure", volume);
        _lastStructureAttackSoundTime[Pos] = now;
    }
}
