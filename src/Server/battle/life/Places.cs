namespace Server;

/// <summary>Looks at a tile after something on it has changed: whether there is a fight, and what the others turn to.</summary>
public static class Places
{
    public static void Review(Field field, TilePosition place)
    {
        var isBattle = Duels.IsBattle(field, place);
        if (isBattle)
            foreach (var walker in field.GroupsAt(place).Where(group => group.IsWalking).ToList()) Walking.Hold(field, walker);
        foreach (var group in field.GroupsAt(place).Where(group => !group.IsWalking).ToList()) RuneEffects.Stand(field, group);
        if (isBattle)
        {
            foreach (var group in field.GroupsAt(place).ToList()) Works.Stop(field, group);
            Duels.Begin(field, place);
            return;
        }
        foreach (var group in field.GroupsAt(place).Where(group => group.IsStanding).ToList()) Works.Choose(field, group);
    }

    /// <summary>Whether strangers with a grudge stand on the tile.</summary>
    public static bool HasStranger(Field field, TilePosition place, string side) => field.GroupsAt(place).Any(group => group.Side != side);
}
