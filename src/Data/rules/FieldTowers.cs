namespace Game;

/// <summary>The old tower in the middle of a field helps everybody whose base stands there. The three kinds take turns.</summary>
public static class FieldTowers
{
    const int Kinds = 3;

    /// <summary>The share of the time that it saves.</summary>
    public static float Help => DataRepository.Instance.Tribes.FieldTowerHelp;

    public static TribeStructureType On(int field) => TribeStructureType.BreedingBuffTower + (field > TribeFields.Closed ? field - 2 : field - 1) % Kinds;

    /// <summary>What a tower of this kind saves the player; 0 for those who live on a field with another one, or nowhere.</summary>
    public static float HelpOf(TribeStructureType tower, User player) =>
        player.UserField.BaseLocation is { } home && TribeFields.IsOpen(home.FieldIndex) && On(home.FieldIndex) == tower ? Help : 0;
}
