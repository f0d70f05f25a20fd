namespace Game;

/// <summary>What it costs to mend a structure of the tribe map.</summary>
public static class Repairs
{
    /// <summary>The share of the recipe that is lost with the hit points. Something of each material is always needed.</summary>
    public static Dictionary<TribeItemType, int> GetCost(TribeProperty rules, TribeItemType structure, float hp, float most)
    {
        if (!rules.CraftTable.TryGetValue(structure, out var recipe)) return [];
        var share = (1 - hp / most) * rules.StructureRepairCost;
        return recipe.Materials.ToDictionary(material => material.Key, material => Math.Max(1, (int)MathF.Ceiling(share * material.Value)));
    }
}
