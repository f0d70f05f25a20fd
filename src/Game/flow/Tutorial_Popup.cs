namespace Game;

/// <summary>The first lessons.</summary>
public class Tutorial_Popup : UI_Popup;
