namespace Game;

/// <summary>A group is back from gathering. What it has brought stands below.</summary>
public class UI_FieldInbox_Gathering : UI_FieldInboxDetailSet;
