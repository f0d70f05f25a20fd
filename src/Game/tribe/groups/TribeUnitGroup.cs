namespace Game;

/// <summary>
/// A group of creatures on the tribe map, shown as one. Where it is and how it fares, the server decides; here it glides
/// between the tiles that the server names.
/// </summary>
public partial class TribeUnitGroup : TribeFieldUnitGroup
{
    public EntityData EntityData { get; private set; } = new();

    /// <summary>With all that helps it.</summary>
    public StatusData StatusData { get; private set; } = new();

    /// <summary>As the server keeps it, with the hit points that are left.</summary>
    public StatusComponentData StatusComponentData { get; private set; } = new();

    // What kind of group it is: one of these three.
    public UnitGroupComponentData? UnitGroupComponentData { get; private set; }
    public DefenceUnitGroupComponentData? DefenceUnitGroupComponentData { get; private set; }
    public NPCUnitGroupComponentData? NPCUnitGroupComponentData { get; private set; }

    public RuneComponentData RuneComponentData { get; private set; } = new();

    /// <summary>Its side of a duel.</summary>
    public CombatTurnBasedComponentData? CombatTurnBasedComponentData { get; set; }

    /// <summary>Its work on a structure.</summary>
    public CombatIntervalBasedComponentData? CombatIntervalBasedComponentData { get; set; }

    public SkinInfo? Skin { get; private set; }

    public int Level { get; private set; }

    public int Id => EntityData.EntityId;

    public TribeTile? CurTile => Services.TribeField.GetTile(EntityData.Position);

    public bool IsMyGroup => EntityData.UserId == Me.Id;

    public bool IsMyTribeGroup => EntityData.TribeId == Services.Tribe.Data?.Id;

    public bool IsDefender => DefenceUnitGroupComponentData != null;

    /// <summary>It belongs to nobody.</summary>
    public bool IsWild => NPCUnitGroupComponentData != null;

    public bool IsBattle => CurTile?.IsBattleTile == true || CombatTurnBasedComponentData?.IsTasking == true;

    public float Hp => StatusComponentData.Hp;

    public float MaxHp => StatusData[RuneBuffType.Hp].Get();

    /// <param name="kind">Says whose group it is: a player's, one that defends a base, or a wild one.</param>
    public void SetData(EntityData entity, ComponentData kind, StatusComponentData? status, RuneComponentData? runes, CombatTurnBasedComponentData? duel)
    {
        (EntityData, StatusComponentData, RuneComponentData, CombatTurnBasedComponentData) = (entity, status ?? new(), runes ?? new(), duel);
        UnitGroupComponentData = kind as UnitGroupComponentData;
        DefenceUnitGroupComponentData = kind as DefenceUnitGroupComponentData;
        NPCUnitGroupComponentData = kind as NPCUnitGroupComponentData;
        (Skin, Level) = kind switch
        {
            UnitGroupComponentData group => (group.Skin, group.Level),
            DefenceUnitGroupComponentData group => (group.Skin, group.Level),
            NPCUnitGroupComponentData group => (group.Skin, group.Level),
            _ => (null, 0),
        };
        CalculateFinalStatus();
    }

    /// <summary>A percentage of speed helps in duels only, not on the way.</summary>
    public void CalculateFinalStatus()
    {
        StatusData = GroupStatus.Final(StatusComponentData, rune => Services.Rune.GetRuneBuffData(rune.RuneId, rune.RuneLevel) ?? []);
        _moveTime = TribeUnitGroupUtil.GetLegTime(StatusData[RuneBuffType.Speed].Value);
    }

    public void TakeBuffs(List<RuneBuffInfo>? runes, List<TowerBuffInfo>? towers, List<VipBuffInfo>? vip, float hpAdjust)
    {
        (StatusComponentData.RuneBuffs, StatusComponentData.TowerBuffs, StatusComponentData.VipBuffs) = (runes, towers, vip);
        CalculateFinalStatus();
        StatusComponentData.Hp += hpAdjust;
    }

    // --- Fights

    public void Hit(float damage) => StatusComponentData.Hp -= damage;

    public void Heal(float value) => StatusComponentData.Hp = Math.Min(Hp + value, MaxHp);

    public int TotalHurt => (int)(MaxHp - Hp);

    /// <summary>Enemies are on its tile. It waits out of sight until its turn comes.</summary>
    public void BattleReady()
    {
        ResetUnit();
        ActiveGroup(false);
    }

    public void BattleStart()
    {
        ResetUnit();
        ActiveGroup(true);
        (IsNamed, Front) = (true, default);
        DoAnim("Roar");
        ShowHPBar();
    }

    public void ShowTribeUnitGroup() => UI.ShowPopupUI<TribeUnitGroup_Popup>().Init(this);
}

/// <summary>A popup about one group.</summary>
public interface IAboutGroup
{
    void Init(TribeUnitGroup group);

    /// <summary>The group has left the map.</summary>
    void CheckClose(int entityId);
}
