namespace Game;

/// <summary>More loot, in the week of resources.</summary>
public class ResourceWeek_Boost_Popup : UI_Popup;
