namespace Game;

/// <summary>One rune of the player's, to be put into a slot or taken out.</summary>
public class Altar_RuneInfo_Popup : AltarPopup
{
    public enum Buttons { BGExitBtn, ManageBtn, EquipBtn, UnEquipBtn }
    public enum Images { TouchGuard, InfoBG, RuneNameBG }
    public enum Texts { TitleText, RuneNameText, RuneInfoText }

    UI_RuneSlot _runeSlot = null!;
    int _runeId;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _runeSlot = Part<UI_RuneSlot>("UI_RuneSlot");
        GetButton(Buttons.ManageBtn).AddButtonEvent(Manage);
        GetButton(Buttons.EquipBtn).AddButtonEvent(Equip);
        GetButton(Buttons.UnEquipBtn).AddButtonEvent(UnEquip);
    }

    public void SetRuneInfo(int id)
    {
        _runeId = id;
        var level = Me.Runes.GetValueOrDefault(id)?.Level ?? 0;
        _runeSlot.SetRuneInfo_LevelIcon(id, level);
        GetTextMesh(Texts.TitleText).Say("equip_rune");
        GetTextMesh(Texts.RuneNameText).SetRuneName(id);
        SetDescription(GetTextMesh(Texts.RuneInfoText), id, level);
        GetButton(Buttons.EquipBtn).Object.Active = !Me.IsEquippedRune(id);
        GetButton(Buttons.UnEquipBtn).Object.Active = Me.IsEquippedRune(id);
        SetGrade(Services.Rune.GetRuneGrade(id), GetImage(Images.InfoBG), GetImage(Images.RuneNameBG));
    }

    void Equip()
    {
        KeepGuard(true);
        Services.Rune.OnEquipRune(_runeId, key => Leave(() => UI.AltarMain?.AfterEquipAction(key)), Stay);
    }

    void UnEquip()
    {
        KeepGuard(true);
        Services.Rune.OnUnEquipRune(_runeId, () => Leave(() => UI.AltarMain?.AfterEquipAction(null)), Stay);
    }

    /// <summary>The popup may have been closed while the server was thinking.</summary>
    void Leave(Action then)
    {
        if (IsAlive) Exit(then);
        else then();
    }

    void Stay()
    {
        if (IsAlive) KeepGuard(false);
    }

    void Manage()
    {
        ClosePopupUI();
        UI.AltarMain?.QuickShowManagement(_runeId);
    }
}
