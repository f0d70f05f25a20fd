namespace Game;

/// <summary>How far a player has come: by lessons, by creatures hatched, then by the best level.</summary>
public enum UserPlayPhase
{
    EARLY_TUTORIAL, AFTER_TUTORIAL, AFTER_HATCH20_MAP, AFTER_HATCH30_QUEST, AFTER_HATCH40_NEW, AFTER_HATCH50_CONTEST,
    AFTER_HATCH60_SHOP, AFTER_HATCH70_EVENT, AFTER_LEVEL20_PTERA, AFTER_LEVEL50_TRIBE,
}
