namespace Game;

/// <summary>How much of each kind of ammunition there is.</summary>
static class AmmoCounts
{
    internal static readonly TribeAmmoType[] Kinds = [TribeAmmoType.AmmoClaw, TribeAmmoType.AmmoStone, TribeAmmoType.AmmoMetal, TribeAmmoType.AmmoRealMetal];

    /// <param name="first">The label of the first kind; the others follow it in the same list.</param>
    internal static void ShowAmmo(this UI_Base screen, Enum first, Func<TribeAmmoType, int> count)
    {
        var place = Convert.ToInt32(first, System.Globalization.CultureInfo.InvariantCulture);
        foreach (var (i, kind) in Kinds.Index()) screen.GetTextMesh((Enum)Enum.ToObject(first.GetType(), place + i)).Text = $"{count(kind)}";
    }
}
