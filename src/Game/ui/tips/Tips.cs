namespace Game;

// Pages that only show what is in their templates, with the numbers under which the server rewards them.

public class Tip_Inventory_Popup() : Tip_Popup(2);
public class Tip_Map_Popup() : Tip_Popup(3);
public class Tip_Nest_Popup() : Tip_Popup(4);
public class Tip_UnitStatus_Popup() : Tip_Popup(6);
public class Tip_FoodValue_Popup() : Tip_Popup(7);
public class Tip_Breeding_Popup() : Tip_Popup(8);
public class Tip_LootPointInfo_Popup() : Tip_Popup(9);
public class Tip_RaidInfo_Popup() : Tip_Popup(10);
public class Tip_IceBox_Popup() : Tip_Popup(11);
public class Tip_MutantRaid_Popup() : Tip_Popup(12);
public class Tip_Looting_Popup() : Tip_Popup(13);
public class Tip_Contest_Popup() : Tip_Popup(14);
public class Tip_BoneShop_Popup() : Tip_Popup(15);
public class Tip_AmmoniteShop_Popup() : Tip_Popup(16);
public class Tip_InviteFriend_Popup() : Tip_Popup(19);
public class Tip_DeadUnitList_Popup() : Tip_Popup(20);
public class Tip_LostMutation_Popup() : Tip_Popup(22);
public class Tip_TribeLog_Popup : HelpPopup;
