namespace Game;

public class Tip_DailySupply_Popup : HelpPopup;
