using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Game;

/// <summary>One line of the workshop: what can be made, what it takes, and what is under way.</summary>
public class Crafting_Popup : UI_Popup
{
    public enum Buttons
    {
        BGExitBtn, WallBtn, CatapultBtn, TribePortalBtn, DamagebuffTowerBtn, HPbuffTower, AmmoDistributorBtn, AlarmTowerBtn,
        ClawAmmoBtn, StoneAmmoBtn, MetalAmmoBtn, RealMetalAmmoBtn,
        CraftingBtn, CraftingBtn1, CraftingBtn2, CraftingBtn3, CraftingBtn4, CraftingBtn5,
    }

    public enum Images { CraftingImg1, CraftingImg2, CraftingImg3, CraftingImg4, CraftingImg5, Timer, SelectStructureImg }
    public enum GameObjects { LoadingImage, TouchGuard }
    public enum Texts { TimerText, SelectNameText, SelectInfoText }

    const int Shown = 5;

    static readonly Dictionary<Buttons, TribeItemType> _items = new()
    {
        [Buttons.WallBtn] = TribeItemType.StructureWall,
        [Buttons.CatapultBtn] = TribeItemType.StructureCatapult,
        [Buttons.TribePortalBtn] = TribeItemType.StructureTunnel,
        [Buttons.DamagebuffTowerBtn] = TribeItemType.StructureBuffTowerDamage,
        [Buttons.HPbuffTower] = TribeItemType.StructureBuffTowerHp,
        [Buttons.AmmoDistributorBtn] = TribeItemType.StructureAmmoDistributor,
        [Buttons.ClawAmmoBtn] = TribeItemType.AmmoClaw,
    };

    List<CraftingInfo> _craftingInfo = [];
    List<Image> _craftingImgs = [];
    TribeItemType _selectedItemType;
    Button? _currentSelectedButton;

    public int QueueId { get; private set; }

    public override void FirstSetting()
    {
        base.FirstSetting();
        foreach (var (button, item) in _items) GetButton(button).AddButtonEvent(() => SelectItem(button, item));
        foreach (var button in new[] { Buttons.AlarmTowerBtn, Buttons.StoneAmmoBtn, Buttons.MetalAmmoBtn, Buttons.RealMetalAmmoBtn })
            GetButton(button).AddButtonEvent(() => UI.ShowTextNotify("comingsoon"));
        GetButton(Buttons.CraftingBtn).AddButtonEvent(StartCrafting);
        _craftingImgs = [.. Enumerable.Range(0, Shown).Select(i => GetImage(Images.CraftingImg1 + i))];
        for (var i = 0; i < Shown; i++)
        {
            var index = i;
            GetButton(Buttons.CraftingBtn1 + i).AddButtonEvent(() => CancelCrafting(index));
        }
        TribeBattleReceiver.OnCraftingUpdated.Listen(this, OnCraftingUpdated);
        TribeBattleReceiver.OnInventoryUpdated.Listen(this, InventoryUpdate);
    }

    public override void Init()
    {
        base.Init();
        SelectItem(Buttons.WallBtn, TribeItemType.StructureWall);
    }

    public void SetCrafting(List<CraftingInfo> infoList, int queueId)
    {
        QueueId = queueId;
        RefreshCrafting(infoList);
    }

    void SelectItem(Buttons button, TribeItemType item)
    {
        _currentSelectedButton?.Get<Image>()!.Sprite = Pictures.Load<Sprite>("Tribe_Btn_Craft");
        _currentSelectedButton = GetButton(button);
        _currentSelectedButton.Get<Image>()!.Sprite = Pictures.Load<Sprite>("Tribe_Btn_Craft_Select");
        _selectedItemType = item;
        SetMaterialInfo();
        GetImage(Images.SelectStructureImg).Sprite = Pictures.GetTribeItemSprite(item);
        var words = StructureWords.Find(item)!;
        GetTextMesh(Texts.SelectNameText).Say(words);
        GetTextMesh(Texts.SelectInfoText).Say($"{words}info");
    }

    void SetMaterialInfo()
    {
        if (Object.GetInChildren<Recipe>(inactive: true)!.Show(_selectedItemType)) GetObject(GameObjects.LoadingImage).Active = false;
    }

    void RefreshCrafting(List<CraftingInfo> craftingInfo)
    {
        _craftingInfo = craftingInfo;
        foreach (var (i, image) in _craftingImgs.Index())
        {
            image.Object.Active = i < craftingInfo.Count;
            if (i >= craftingInfo.Count) continue;
            image.Sprite = Pictures.GetTribeItemSprite(craftingInfo[i].ItemType);
            image.Object.Child(0)!.Active = Enum.IsDefined((TribeAmmoType)(int)craftingInfo[i].ItemType);
        }
        ShowTime();
    }

    protected override void OnUpdate()
    {
        if (_craftingInfo.Count > 0) ShowTime();
    }

    void ShowTime() => CraftingClock.Show(_craftingInfo, GetImage(Images.Timer), GetTextMesh(Texts.TimerText));

    void OnCraftingUpdated(int queueId, List<CraftingInfo> craftingInfo)
    {
        if (queueId == QueueId) RefreshCrafting(craftingInfo);
    }

    void StartCrafting()
    {
        if (Services.Tribe.Data?.IsCanCraft() != true) UI.ShowTextNotify("no_permission");
        else if (_craftingInfo.Count >= DataRepository.Instance.TribeData.CraftMaxQueue) UI.ShowTextNotify("max_crafting");
        else Services.Tribe.Order(new CraftingCommandWrapper { Command = new() { QueueId = QueueId, ItemType = _selectedItemType } });
    }

    void CancelCrafting(int index)
    {
        if (index < _craftingInfo.Count) UI.ShowPopupUI<CancelCrafting_Popup>().SetCancelItem(QueueId, index, _craftingInfo);
    }

    void InventoryUpdate() => TribeStock.Refresh(() =>
    {
        if (IsAlive) SetMaterialInfo();
    });
}
