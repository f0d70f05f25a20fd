using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Game;

/// <summary>A group that defends the player's base, and the way out for it.</summary>
public class TribeDefenseUnitInfo_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, BanishBtn }
    public enum Images { TouchGuard, Rune }
    public enum Texts { UserNameText, DamageText, SpeedText, HPText, LevelText }

    TribeBase _tribeBase = null!;
    TribeUnitGroup _tribeUnitGroup = null!;
    List<UI_RuneSlot> _uI_RuneSlots = [];

    public override void FirstSetting()
    {
        base.FirstSetting();
        _uI_RuneSlots = GetImage(Images.Rune).Object.GetAllInChildren<UI_RuneSlot>(inactive: true);
        GetButton(Buttons.BanishBtn).AddButtonEvent(BanishBtn);
    }

    public void LoadUnit(TribeUnitGroup tribeUnitGroup, TribeBase tribeBase)
    {
        (_tribeUnitGroup, _tribeBase) = (tribeUnitGroup, tribeBase);
        GetTextMesh(Texts.LevelText).Text = $"Lv{tribeUnitGroup.Level}";
        GetTextMesh(Texts.HPText).Text = $"{(int)tribeUnitGroup.Hp}";
        GetTextMesh(Texts.DamageText).Text = $"{tribeUnitGroup.StatusData[RuneBuffType.Damage].GetInt()}";
        GetTextMesh(Texts.SpeedText).Text = $"{tribeUnitGroup.StatusData[RuneBuffType.Speed].GetInt()}";
        Object.GetInChildren<UI_UnitImage>(inactive: true)!.SetTribeUnitInfo(tribeUnitGroup.Skin);
        SetUIRuneSlot();
        ShowOwner().Forget();
    }

    async Task ShowOwner()
    {
        if (await TribeDataManager.GetPlayerAsync(_tribeUnitGroup.EntityData.UserId ?? "") is { } owner && IsAlive)
            GetTextMesh(Texts.UserNameText).Quote(owner.Name, "tribe_defend");
    }

    void SetUIRuneSlot()
    {
        foreach (var slot in _uI_RuneSlots) slot.SetEmpty();
        foreach (var (slot, rune) in _uI_RuneSlots.Zip(_tribeUnitGroup.RuneComponentData?.Runes ?? []))
        {
            slot.SetRuneInfo_LevelIcon(rune.RuneId, rune.RuneLevel);
            slot.OnActiveRuneInfoUI();
        }
    }

    void BanishBtn()
    {
        Services.Tribe.Order(new RemoveUnitBaseCommandWrapper { Command = new() { TargetEntityId = _tribeUnitGroup.Id, TargetBaseEntityId = _tribeBase.Id } });
        ClosePopupUI();
    }
}

/// <summary>Asks before a group moves into a base to defend it.</summary>
public class SupportDefenseUnit_Popup : UI_Popup
{
    public enum Buttons { YBtn, NBtn, BGExitBtn }
    public enum Images { TouchGuard, BG }

    TribeSetUnit_Popup _popup = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.NBtn).AddButtonEvent(Exit);
        GetButton(Buttons.YBtn).AddButtonEvent(() =>
        {
            _popup.TrySupportUnits();
            ClosePopupUI();
        });
    }

    public void SetAction(TribeSetUnit_Popup popup) => _popup = popup;
}
