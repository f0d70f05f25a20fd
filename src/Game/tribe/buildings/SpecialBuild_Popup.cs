namespace Game;

/// <summary>Builds something straight from materials.</summary>
public class SpecialBuild_Popup : TilePopup
{
    public enum Buttons { BGExitBtn, BuildBtn }
    public enum Images { SelectStructureImg }
    public enum Texts { SelectNameText, SelectInfoText }
    public enum GameObjects { LoadingImage, TouchGuard }

    TribeStructureType _selectedStructureType;

    TribeItemType SelectedItemType => (TribeItemType)(int)_selectedStructureType;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.BuildBtn).AddButtonEvent(Build);
        TribeBattleReceiver.OnInventoryUpdated.Listen(this, InventoryUpdate);
    }

    public void SelectItem(TribeStructureType structureType)
    {
        _selectedStructureType = structureType;
        SetMaterialInfo();
        if (StructureWords.Find(SelectedItemType) is not { } words) return;
        GetImage(Images.SelectStructureImg).Sprite = structureType == TribeStructureType.StructureScarecrow
            ? Pictures.Load<Sprite>("Tribe_Scarecrow0_UIIcon") : Pictures.GetTribeItemSprite(SelectedItemType);
        GetTextMesh(Texts.SelectNameText).Say(words);
        GetTextMesh(Texts.SelectInfoText).Say($"{words}info");
    }

    void SetMaterialInfo()
    {
        if (Object.GetInChildren<Recipe>(inactive: true)!.Show(SelectedItemType)) GetObject(GameObjects.LoadingImage).Active = false;
    }

    void Build()
    {
        TribeBuild_Popup.Send(Tile, _selectedStructureType);
        Managers.Global.Sound.Play("BuildStructure", 1);
        Exit();
    }

    void InventoryUpdate() => TribeStock.Refresh(() =>
    {
        if (IsAlive) SetMaterialInfo();
    });
}
