namespace Game;

/// <summary>Anything that stands on one tile of the map and does not walk.</summary>
public abstract class TribeEntity : Component
{
    public EntityData EntityData { get; protected set; } = new();

    /// <summary>What it is.</summary>
    public abstract ComponentData Kind { get; }

    public int Id => EntityData.EntityId;

    public TribeTile? CurTile => Services.TribeField.GetTile(EntityData.Position);

    /// <summary>So high are the names of those who stand here. Its own name and bar stand above them.</summary>
    public float Crowd { get; set; }

    /// <summary>Up to here it hides what lies behind.</summary>
    public float Height => Object.Child("Marks")?.Child("HPBar")?.LocalPosition.Y ?? 0;

    public bool IsMine => EntityData.UserId == Me.Id;

    /// <summary>What belongs to a tribe tells others no more than whose it is.</summary>
    public virtual bool IsOpenToMe => true;

    /// <summary>Opens the screen about it.</summary>
    public abstract void ShowInfo();

    /// <summary>Takes the records that say what it is.</summary>
    public abstract void Init(Site site, ComponentData data);
}
