namespace Game;

public enum PostApocalypseUnitType { Player = 0, Enemy = 1 }

/// <summary>
/// A group on the board, shown as one creature. It walks from tile to tile, fights whom it meets, and sets upon walls,
/// catapults and the boss by itself.
/// </summary>
public partial class PostApocalypseUnitGroup : Component, IPostApocalypseHitCasting, IPostApocalypseInfoable
{
    public PostApocalypseGroupData Data { get; private set; } = new([]);

    /// <summary>In whole numbers, of one member.</summary>
    public int AvgSpeed { get; private set; }

    public int TotalHP { get; private set; }

    /// <summary>Of one blow. It does not fall with the members.</summary>
    public int TotalDamage { get; private set; }

    public int TotalHurt { get; private set; }

    /// <summary>It fights another group, or waits for its turn.</summary>
    public bool IsAttackingUnit { get; set; }

    /// <summary>It is one of the two who fight.</summary>
    public bool IsDueling { get; set; }

    public bool IsAttackingStructure { get; private set; }

    public bool isAttackingBoss { get; private set; }

    public int currentHurt { get; set; }

    /// <summary>Whoever falls lives.</summary>
    public bool isBubble { get; private set; }

    /// <summary>The tiles among which an enemy wanders.</summary>
    List<PostApocalypseTile> patrolableTiles = [];

    public int CastOrder => 1001;

    public PostApocalypseUnitType unitType => (PostApocalypseUnitType)Data.type;

    public bool IsMyGroup => unitType == PostApocalypseUnitType.Player;

    public bool IsDead => Data.IsDead();

    /// <summary>Free for an order.</summary>
    public bool IsFree => !IsMoving && !IsAttackingUnit && !isAttackingBoss;

    /// <summary>Among the player's, from 1.</summary>
    public int GetGroupIndex() => Stage.playerUnitGroups.IndexOf(this) + 1;

    static PostApocalypseManager Stage => Services.postApocalypse;

    static PostApocalypseFieldManager Field => Services.postApocalypseField;

    public void ResetHurt() => currentHurt = 0;

    /// <summary>Also after each wound.</summary>
    public void SetGroupData(PostApocalypseGroupData data)
    {
        Data = data;
        var all = data.GetTotalStat();
        (TotalHP, TotalDamage, TotalHurt) = (all.Hp, all.Damage, all.Hurt);
        AvgSpeed = data.units.Count == 0 ? 0 : all.Speed / data.units.Count;
        _calculatedMoveTime = PostApocalyperUnitGroupUtil.CalculateMoveTime(data.type);
    }

    public void SetTileData(PostApocalypseTile tile, bool patrol)
    {
        TargetTile = tile;
        SetCurTile(tile);
        Object.Position = tile.Position;
        RestCollider();
        if (patrol) patrolableTiles = [.. Field.GetNeighbors(tile).Where(near => near.TileState != PostApocalypseDefine.TileState.Impassable)];
        tile.AddGroup(this);
        tile.SetGroupPos();
    }

    public void ShowUnitGroup() => UI.ShowPopupUI<PostApocalypseUnitGroup_Popup>().Init(this);
}

public static class PostApocalyperUnitGroupUtil
{
    /// <summary>Seconds from one tile to the next.</summary>
    public static float CalculateMoveTime(PostApocalypseGroupData.GroupType type)
    {
        var data = DataRepository.Event.PostApocalypseData;
        return type == PostApocalypseGroupData.GroupType.Player ? data.playerGroupMoveSpeed : data.enemyGroupMoveSpeed;
    }
}
