namespace Server;

/// <summary>One thing on the tribe map: a group, a structure, a node. Its records are those that travel to the players.</summary>
public sealed class Thing(EntityData data, ComponentData kind)
{
    public EntityData Data => data;
    public ComponentData Kind => kind;
    public StatusComponentData? Status { get; set; }
    public StructureComponentData? Structure { get; set; }
    public RuneComponentData? Runes { get; set; }
    public CombatTurnBasedComponentData? Duel { get; set; }

    /// <summary>What nobody but the server knows.</summary>
    public ThingNotes Notes { get; init; } = new();

    public int Id => data.EntityId;
    public TilePosition Place => data.Position;
    public string Owner => data.UserId ?? "";

    /// <summary>Empty for whoever has no tribe.</summary>
    public string Tribe => data.TribeId ?? "";

    /// <summary>Who fights for whom. Without a tribe everybody stands alone.</summary>
    public string Side => Tribe == "" ? Owner : Tribe;

    /// <summary>What belongs to nobody is foreign to nobody.</summary>
    public bool IsForeignTo(Thing other) => Side != "" && Side != other.Side;

    public bool IsGroup => kind is UnitGroupComponentData or DefenceUnitGroupComponentData or NPCUnitGroupComponentData;
    public bool IsDefender => kind is DefenceUnitGroupComponentData;
    public bool IsWalking => Notes.Way.Count > 1;

    /// <summary>Neither walks nor defends.</summary>
    public bool IsStanding => IsGroup && !IsDefender && !IsWalking;
    public bool IsFighting => Duel is { IsTasking: true };

    public float Hp
    {
        get => Status?.Hp ?? 0;
        set => Status!.Hp = value;
    }

    public int Level => kind switch
    {
        UnitGroupComponentData group => group.Level,
        DefenceUnitGroupComponentData guard => guard.Level,
        NPCUnitGroupComponentData beast => beast.Level,
        BossComponentData boss => boss.Level,
        _ => 0,
    };

    public SkinInfo? Skin => kind switch
    {
        UnitGroupComponentData group => group.Skin,
        DefenceUnitGroupComponentData guard => guard.Skin,
        NPCUnitGroupComponentData beast => beast.Skin,
        _ => null,
    };

    public TribeStructureType StructureType => Structure?.StructureType ?? TribeStructureType.None;

    /// <summary>With all buffs; worked out anew when one of them changes.</summary>
    public StatusData Final => _final ??= GroupStatus.Final(Status!, RuneBook.BuffsOf);
    StatusData? _final;

    public float MostHp => Final.Hp!.Get();

    public void Reckon() => _final = null;

    /// <summary>All that a player who arrives now must know of it.</summary>
    public IEnumerable<ComponentData> Components()
    {
        yield return kind;
        if (Status is not null) yield return Status;
        if (Structure is not null) yield return Structure;
        if (Runes is not null) yield return Runes;
        if (Duel is not null) yield return Duel;
        if (IsWalking) yield return new MovementComponentData { EntityId = Id, Path = [.. Notes.Way] };
    }
}

/// <summary>What the server remembers of a thing beside its records.</summary>
public sealed class ThingNotes
{
    /// <summary>When it came to where it is.</summary>
    public DateTimeOffset Since { get; set; }

    /// <summary>Where it came from.</summary>
    public TilePosition? Before { get; set; }

    /// <summary>When each of its alarms rings, by name.</summary>
    public Dictionary<string, DateTimeOffset> Alarms { get; set; } = [];

    /// <summary>From the tile whose centre it left last to where it goes. One tile or none: it stands.</summary>
    public List<TilePosition> Way { get; set; } = [];

    /// <summary>Where it turns to at the next centre.</summary>
    public TilePosition? Turn { get; set; }

    /// <summary>What it does where it stands, and with which thing.</summary>
    public string Work { get; set; } = "";
    public int WorkOn { get; set; }

    /// <summary>The creature itself, as long as it guards a base and belongs to nobody's herd.</summary>
    public UnitInfo? Creature { get; set; }

    /// <summary>Who drew its next blow.</summary>
    public int DrawnBy { get; set; }

    /// <summary>Its hit points when its last duel began.</summary>
    public float HpBefore { get; set; }

    /// <summary>Its blows so far, for runes that count them.</summary>
    public int Blows { get; set; }

    /// <summary>By rune: when its buff ends.</summary>
    public Dictionary<int, DateTimeOffset> BuffEnds { get; set; } = [];

    /// <summary>By user: the damage done to it.</summary>
    public Dictionary<string, float> Damage { get; set; } = [];

    /// <summary>When it last acted: fired, or told of itself.</summary>
    public DateTimeOffset Acted { get; set; }

    /// <summary>When a player put it there.</summary>
    public DateTimeOffset Placed { get; set; }

    /// <summary>When the player whose base it is came to the map, wherever it has stood since.</summary>
    public DateTimeOffset Arrived { get; set; }

    /// <summary>The last run of a scarecrow.</summary>
    public ScarecrowResult? Result { get; set; }

    /// <summary>Up to when the field has lived.</summary>
    public DateTimeOffset Clock { get; set; }

    /// <summary>The last number that a thing of the field was given.</summary>
    public int LastId { get; set; }

    /// <summary>What will come back to the field, and when.</summary>
    public List<Comeback> Comebacks { get; set; } = [];

    /// <summary>The number of the boss that is there now.</summary>
    public int Boss { get; set; }

    /// <summary>How strong the next boss is.</summary>
    public int BossLevel { get; set; } = 1;

    /// <summary>How the field was, hour by hour.</summary>
    public List<FieldHour> Hours { get; set; } = [];
}

/// <summary>One hour of a field, for those who choose where to go.</summary>
public sealed class FieldHour
{
    public DateTimeOffset At { get; set; }
    public float EmptyLand { get; set; }
    public int Deaths { get; set; }
    public int Players { get; set; }
}

/// <summary>Something that returns after a while.</summary>
public sealed class Comeback
{
    public DateTimeOffset At { get; set; }

    /// <summary>The name of what knows how to bring it back.</summary>
    public string What { get; set; } = "";
    public int Number { get; set; }
    public string Who { get; set; } = "";
}
