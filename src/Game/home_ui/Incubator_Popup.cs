namespace Game;

/// <summary>The eggs in the incubator.</summary>
public class Incubator_Popup : UI_Popup;
