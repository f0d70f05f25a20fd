namespace Game;

/// <summary>What is asked before a rune is locked or activated.</summary>
public partial class Altar_RuneManagement_Popup
{
    static readonly Color Warning = Tones.Bad, Assurance = Color.Parse("#3E91FF");

    void BindQuestions()
    {
        GetButton(Buttons.LockBtn).AddButtonEvent(OpenInnerLockCheckPopup);
        GetButton(Buttons.InnerLockBtn).AddButtonEvent(OnLockRune);
        GetButton(Buttons.ActiveBtn).AddButtonEvent(OpenInnerActriveCheckPopup);
        GetButton(Buttons.InnerActiveBtn).AddButtonEvent(OnActivate);
        foreach (var button in new[] { Buttons.LockCheckPopup, Buttons.InnerCancelBtn, Buttons.ActiveCheckPopup, Buttons.InnerActiveCancelBtn })
            GetButton(button).AddButtonEvent(CloseInner);
    }

    void OpenInnerLockCheckPopup()
    {
        OpenInner(GetButton(Buttons.LockCheckPopup));
        var isLocked = Me.IsLockRune(_selectedRune.Id);
        GetTextMesh(Texts.LockBtnText).Say(isLocked ? "rune_unlock" : "rune_lock");
        GetTextMesh(Texts.LockCheckText).Say(isLocked ? "rune_unlock_q" : "rune_lock_q");
        GetTextMesh(Texts.LockInfoText).Say(isLocked ? "rune_unlock_desc" : "rune_lock_desc");
        GetTextMesh(Texts.LockInfoText).Color = isLocked ? Warning : Assurance;
    }

    void OnLockRune() => Ask(Api.LockRune(_selectedRune.Id, !Me.IsLockRune(_selectedRune.Id)), (_, _) => CloseInner());

    void OpenInnerActriveCheckPopup()
    {
        _activeRuneSlot.SetRuneInfo_OnlyIcon(_selectedRune.Id);
        GetImage(Images.ResourceRuneIcon).Sprite = Pictures.GetRuneSprite(_selectedRune.Id);
        OpenInner(GetButton(Buttons.ActiveCheckPopup));
    }

    void OnActivate() => Ask(Api.ActivateRune(_selectedRune.Id), (ok, _) =>
    {
        if (ok) CloseInner();
    });
}
