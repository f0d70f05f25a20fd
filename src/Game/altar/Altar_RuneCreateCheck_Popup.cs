namespace Game;

/// <summary>Asks once more before powder becomes runes.</summary>
public class Altar_RuneCreateCheck_Popup : AltarPopup
{
    public enum Buttons { BGExitBtn, CreateBtn }
    public enum Images { TouchGuard, RuneNameBG }
    public enum Texts { RuneNameText }

    UI_RuneSlot _runeSlot = null!;
    int _runeId, _count;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _runeSlot = Part<UI_RuneSlot>("UI_RuneSlot");
        GetButton(Buttons.CreateBtn).AddButtonEvent(Create);
    }

    public void SetCreateInfo(int id, int count)
    {
        (_runeId, _count) = (id, count);
        _runeSlot.SetRuneInfo_CountIcon(id, count, isActive: true);
        GetTextMesh(Texts.RuneNameText).SetRuneName(id);
        SetGrade(Services.Rune.GetRuneGrade(id), GetImage(Images.RuneNameBG));
    }

    void Create() => Ask(Api.CreateRune(_runeId, _count), (_, _) =>
    {
        ClosePopupUI();
        UI.RuneCreate?.ClosePopupUI();
    });
}
