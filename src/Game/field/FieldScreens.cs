namespace Game;

/// <summary>The field's HUD, and the groups that are being set up for the field.</summary>
public static class FieldScreens
{
    extension(UIManager ui)
    {
        public UI_GameScene_Field? FieldHud => ui.GetSceneUI<UI_GameScene_Field>();
        public HuntSetting_Popup? HuntSetting => ui.Slot<HuntSetting_Popup>();
        public LootSetting_Popup? LootSetting => ui.Slot<LootSetting_Popup>();
        public RaidSetting_Popup? RaidSetting => ui.Slot<RaidSetting_Popup>();
    }
}
