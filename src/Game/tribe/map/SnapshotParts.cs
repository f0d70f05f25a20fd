namespace Game;

/// <summary>The components of a field's picture, found by whom they belong to.</summary>
public sealed class SnapshotParts(FieldDetails field)
{
    readonly ILookup<int, ComponentData> _parts = (field.Components ?? []).Where(part => part != null).ToLookup(part => part.EntityId);

    public T? Of<T>(int entityId) where T : ComponentData => _parts[entityId].OfType<T>().FirstOrDefault();

    public Site SiteOf(EntityData entity) => new(entity, Of<StatusComponentData>(entity.EntityId), Of<StructureComponentData>(entity.EntityId));

    public IEnumerable<ComponentData> Of(int entityId) => _parts[entityId];
}
