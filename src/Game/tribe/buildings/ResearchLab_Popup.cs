namespace Game;

/// <summary>What a tribe will learn one day. Nothing can be begun yet.</summary>
public class ResearchLab_Popup : UI_Popup
{
    public enum Buttons
    {
        BGExitBtn, TileMaxBtn, CraftingLineBtn, WallBtn, CatapultBtn, CatapultProjectileBtn, CatapultSpeedBtn, StructureUpgradeTimeBtn,
        StructureUpgradeCostBtn, StructureBuildingCostBtn, StructureRepairCostBtn, AtkBuffTowerMaxLevelBtn, DefBuffTowerMaxLevelBtn,
        DonationShopDiscountBtn, HQhpBtn, CapacityBtn, AtkBuffHourBtn, DefBuffHourBtn, RewardBtn, EditProfileTicketBtn, MoveTileTicketBtn, ResearchBtn,
    }

    public enum Images { Timer, SelectResearchImg, CurrentResearchImg }
    public enum GameObjects { LoadingImage, TouchGuard }
    public enum Texts { TimerText, CurrentResearchNameText, CurrentResearchInfoText, SelectResearchNameText, SelectResearchInfoText }

    /// <summary>Its picture has a number, its words bear its name. Two have neither yet.</summary>
    static readonly Dictionary<Buttons, (TribeResearchType Research, int? Picture)> _selectableButtons = new()
    {
        [Buttons.TileMaxBtn] = (TribeResearchType.TileMax, 0),
        [Buttons.CraftingLineBtn] = (TribeResearchType.CraftingLine, 1),
        [Buttons.WallBtn] = (TribeResearchType.Wall, 2),
        [Buttons.CatapultBtn] = (TribeResearchType.Catapult, 3),
        [Buttons.CatapultProjectileBtn] = (TribeResearchType.CatapultProjectile, 5),
        [Buttons.CatapultSpeedBtn] = (TribeResearchType.CatapultSpeed, 4),
        [Buttons.StructureUpgradeTimeBtn] = (TribeResearchType.StructureUpgradeTime, 6),
        [Buttons.StructureUpgradeCostBtn] = (TribeResearchType.StructureUpgradeCost, 8),
        [Buttons.StructureBuildingCostBtn] = (TribeResearchType.StructureBuildingCost, 7),
        [Buttons.StructureRepairCostBtn] = (TribeResearchType.StructureRepairCost, 9),
        [Buttons.AtkBuffTowerMaxLevelBtn] = (TribeResearchType.AtkBuffTowerMaxLevel, 10),
        [Buttons.DefBuffTowerMaxLevelBtn] = (TribeResearchType.DefBuffTowerMaxLevel, 11),
        [Buttons.DonationShopDiscountBtn] = (TribeResearchType.DonationShopDiscount, 12),
        [Buttons.HQhpBtn] = (TribeResearchType.HQhp, 13),
        [Buttons.AtkBuffHourBtn] = (TribeResearchType.AtkBuffHour, 14),
        [Buttons.DefBuffHourBtn] = (TribeResearchType.DefBuffHour, 15),
        [Buttons.RewardBtn] = (TribeResearchType.Reward, null),
        [Buttons.EditProfileTicketBtn] = (TribeResearchType.EditProfileTicket, null),
        [Buttons.MoveTileTicketBtn] = (TribeResearchType.MoveTileTicket, 16),
    };

    Button? _currentSelectedButton;

    public override void FirstSetting()
    {
        base.FirstSetting();
        foreach (var (button, _) in _selectableButtons) GetButton(button).AddButtonEvent(() => SelectItem(button));
        GetButton(Buttons.ResearchBtn).AddButtonEvent(ComingSoon);
        TribeBattleReceiver.OnInventoryUpdated.Listen(this, InventoryUpdate);
    }

    public override void Init()
    {
        base.Init();
        GetObject(GameObjects.LoadingImage).Active = false;
        SelectItem(Buttons.TileMaxBtn);
    }

    void SelectItem(Buttons button)
    {
        _currentSelectedButton?.Get<Image>()!.Sprite = Pictures.Load<Sprite>("Tribe_Btn_Craft");
        _currentSelectedButton = GetButton(button);
        _currentSelectedButton.Get<Image>()!.Sprite = Pictures.Load<Sprite>("Tribe_Btn_Craft_Select");
        if (_selectableButtons[button] is not (var research, { } picture)) return;
        var words = $"tribe_research_{research}".ToLowerInvariant();
        GetImage(Images.SelectResearchImg).Sprite = Pictures.Load<Sprite>($"ResearchLab_{picture}");
        GetTextMesh(Texts.SelectResearchNameText).Say(words);
        GetTextMesh(Texts.SelectResearchInfoText).Say($"{words}_info");
    }

    static void ComingSoon() => UI.ShowTextNotify("comingsoon");

    static void InventoryUpdate() => TribeStock.Refresh();
}
