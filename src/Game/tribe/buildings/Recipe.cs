namespace Game;

/// <summary>What it takes to make one thing.</summary>
public class Recipe : Component
{
    /// <summary>Whether there is a recipe.</summary>
    public bool Show(TribeItemType item)
    {
        var materials = DataRepository.Instance.TribeData.CraftTable.GetValueOrDefault(item)?.Materials;
        if (materials == null) Log.Warning($"Crafting data not found for itemType: {item}");
        var needs = materials?.ToList() ?? [];
        foreach (var (i, row) in Object.GetAllInChildren<TribeMaterials>(inactive: true).Index())
        {
            row.Object.Active = i < needs.Count;
            if (i < needs.Count) row.SetMaterial(needs[i].Key, needs[i].Value);
        }
        return materials != null;
    }
}
