namespace Game;

/// <summary>What the player gains flies to where it is counted.</summary>
public partial class UIManager
{
    public void StartDirectEffect(Define.ItemType type, Define.EggType eggType = Define.EggType.NORMAL, int emojiId = 0, Action? action = null) { }

    public void StartNewsLetterEffect(Define.ItemType type, Define.EggType eggType = Define.EggType.NORMAL, Action? action = null) { }

    public void ShowAddUnitCountUIEffect() { }
}
