using System.Collections;

namespace Game;

/// <summary>Asks before a membership ends: by leaving, by closing the tribe, or by sending somebody away.</summary>
public class Tribe_QuitCheck_Popup : TribePopup
{
    public enum Buttons { BGExitBtn, ConfirmBtn, CancelBtn }
    public enum Images { TouchGuard }
    public enum Texts { NotiText, QuitOrDestroyBtnText }

    /// <summary>Seconds to think about it.</summary>
    const float Pause = 2;

    bool _isMaster;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.CancelBtn).AddButtonEvent(Exit);
    }

    public override void Init()
    {
        base.Init();
        StartRoutine(ButtonActiveDelayCo());
    }

    IEnumerator ButtonActiveDelayCo()
    {
        var confirm = GetButton(Buttons.ConfirmBtn);
        void Allow(bool isOn) => (confirm.Interactable, confirm.Get<Image>()!.Sprite) = (isOn, Pictures.Load<Sprite>(isOn ? "Btn_Og_R" : "Btn_Og_Gray"));
        Allow(false);
        yield return Util.GetWait(Pause);
        Allow(true);
    }

    public void SetPopupType_QuitOrDestroy(bool isMaster)
    {
        _isMaster = isMaster;
        if (isMaster) Ask("tribe_check_destroy", "tribe_destroy", QuitOrDestroy, "tribe_destroy_notice", "tribe_quitordestroy_noti");
        else Ask("tribe_check_quit", "tribe_quit", QuitOrDestroy, "tribe_quitordestroy_noti");
    }

    public void SetPopupType_Banish(string id) => Ask("tribe_banish_member", "banish", () => BanishMember(id), "tribe_quitordestroy_noti");

    void Ask(string question, string button, Action yes, params string[] warnings)
    {
        GetTextMesh(Texts.QuitOrDestroyBtnText).Say(button);
        var text = GetTextMesh(Texts.NotiText);
        text.SayWords($"{Words.GetText(question)}<br><br>{string.Join("<br><br>", warnings.Select(Words.GetText)).In(Tones.Bad)}");
        GetButton(Buttons.ConfirmBtn).AddButtonEvent(yes);
    }

    public void QuitOrDestroy()
    {
        KeepGuard(true);
        (_isMaster ? Api.DestroyTribe() : Api.QuitTribe()).OnResult((ok, reply) =>
        {
            if (IsAlive) KeepGuard(false);
            if (!ok) return;
            if (!string.IsNullOrEmpty((string?)Json.ReadObject(reply)["TribeId"]))
            {
                Services.Tribe.SyncTribeData(true, Stay);
                return;
            }
            Me.TribeId = "";
            Services.Tribe.ClearData();
            UI.CloseAllPopupUI();
            Managers.Global.Sound.PlayBG(Define.PlayType.Home, 0.07f);
            Services.Chat.ChangeChatType(ChatType.GLOBAL);
            GameObserver.Call(GameObserverType.Data.tribe);
            UI.ShowTextNotify(_isMaster ? "tribe_destroy_success" : "tribe_quit_success");
        });
    }

    /// <summary>While the question was open, somebody joined, another led the tribe, or the clash began.</summary>
    void Stay()
    {
        if (IsAlive) ClosePopupUI();
        UI.ShowTextNotify(Services.Tribe.IsMaster ? "tribe_destroy_fail" : _isMaster ? "no_permission" : "tribe_quit_not_available");
    }

    public void BanishMember(string id)
    {
        KeepGuard(true);
        Api.TribeBanish(id).OnSuppress(code => code == (int)NetworkErrorCode.TribeMemberNotFound && TribeRequests.Explain(code)).OnResult((ok, reply) =>
        {
            if (IsAlive) KeepGuard(false);
            if (!ok) return;
            // The map asks for the tribe again when this player's base changes hands.
            Session.WriteData("BanishMemberId", id);
            Services.Tribe.ApplyTribeData(reply, () =>
            {
                if (Tribe?.Members?.ContainsKey(id) == true) UI.ShowTextNotify("no_permission");
                else if (IsAlive) Exit();
            });
        });
    }
}
