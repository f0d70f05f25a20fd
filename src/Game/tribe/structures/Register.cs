namespace Game;

/// <summary>Who and where a thing is, and how it fares. What kind it is, a record of its own says.</summary>
public sealed record Site(EntityData EntityData, StatusComponentData? StatusData = null, StructureComponentData? StructureComponentData = null);

/// <summary>All things of one kind on the map, by entity id.</summary>
public sealed class Register<T> : Dictionary<int, T>, IRegister where T : TribeEntity
{
    IEnumerable<TribeEntity> IRegister.Things => Values;

    TribeEntity? IRegister.Find(int entityId) => this.GetValueOrDefault(entityId);
}

/// <summary>Things of any kind.</summary>
public interface IRegister
{
    IEnumerable<TribeEntity> Things { get; }

    TribeEntity? Find(int entityId);

    bool Remove(int entityId);

    void Clear();
}
