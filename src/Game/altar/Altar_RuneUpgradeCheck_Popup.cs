/*
 * Shows a rune at its present and its next level, and sends the raise when UpgradeBtn is tapped.
 * SetRuneInfo has to come first, because it sets the id that the request carries. The level sent
 * is not the one shown there but what Me.Runes holds at the tap.
 */
namespace Game;

/// <summary>Asks once more before a rune rises.</summary>
public class Altar_RuneUpgradeCheck_Popup : AltarPopup
{
    public enum Buttons { BGExitBtn, UpgradeBtn }
    public enum Images { TouchGuard, RuneNameBG }
    public enum Texts { RuneNameText }

    UI_RuneSlot _runeSlot1 = null!, _runeSlot2 = null!;
    int _runeId;

    int Level => Me.Runes.GetValueOrDefault(_runeId)?.Level ?? 0;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _runeSlot1 = Part<UI_RuneSlot>("UI_RuneSlot1");
        _runeSlot2 = Part<UI_RuneSlot>("UI_RuneSlot2");
        GetButton(Buttons.UpgradeBtn).AddButtonEvent(UpgradeRune);
    }

    public void SetRuneInfo(int id, int level)
    {
        _runeId = id;
        _runeSlot1.SetRuneInfo_LevelIcon(id, level);
        _runeSlot2.SetRuneInfo_LevelIcon(id, level + 1);
        GetTextMesh(Texts.RuneNameText).SetRuneName(id);
        SetGrade(Services.Rune.GetRuneGrade(id), GetImage(Images.RuneNameBG));
    }

    /// <summary>At the last level there is nothing more to raise.</summary>
    void UpgradeRune() => Ask(Api.UpgradeRune(_runeId, Level), (_, _) =>
    {
        ClosePopupUI();
        // Level is read anew after the answer, so a raise that has reached the last level is seen
        // here.
        if (Level >= Runes.MaxLevel) UI.RuneUpgrade?.ClosePopupUI();
    });
}
