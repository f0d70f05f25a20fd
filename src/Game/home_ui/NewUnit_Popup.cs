namespace Game;

/// <summary>Shows a creature that has just hatched.</summary>
public class NewUnit_Popup : UI_Popup
{
    public void SetUnit(Unit unit, bool isMutation) { }

    public void SettingNewBestLevel(int before, int now) { }

    public void ShowNewStat(Define.StatType type, int value) { }

    public void ShowStatEgg(EggStatus egg) { }

    public void ShowNewSkinUnit() { }

    public void ShowBestStatUnit(Define.EggType type) { }
}
