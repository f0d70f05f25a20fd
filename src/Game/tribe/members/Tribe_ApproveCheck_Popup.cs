namespace Game;

/// <summary>Asks once more before an application is answered.</summary>
public class Tribe_ApproveCheck_Popup : TribePopup
{
    public enum Buttons { BGExitBtn, RightBtn, LeftBtn }
    public enum Images { TouchGuard }
    public enum Texts { NotiText, RightButtonText, LeftButtonText }

    TribeApplicationForm _form = null!;
    bool _isApprove;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.LeftBtn).AddButtonEvent(Exit);
        GetButton(Buttons.RightBtn).AddButtonEvent(() =>
        {
            if (_isApprove) Approve();
            else Refuse();
        });
    }

    public void SetApplicationForm(TribeApplicationForm form, bool isApprove)
    {
        (_form, _isApprove) = (form, isApprove);
        GetTextMesh(Texts.NotiText).Say(isApprove ? "tribe_check_approve" : "tribe_check_refuse");
        GetTextMesh(Texts.RightButtonText).Say(isApprove ? "tribe_approve" : "tribe_refuse");
        GetButton(Buttons.RightBtn).Get<Image>()!.Sprite = Pictures.Load<Sprite>(isApprove ? "Btn_Og_B" : "Btn_Og_R");
    }

    /// <summary>The list below follows the tribe's record.</summary>
    public void Approve()
    {
        KeepGuard(true);
        var request = Api.TribeApprove(_form.Applicant);
        request.OnSuppress(code => code == (int)NetworkErrorCode.TribeMaxMember && TribeRequests.Explain(code)).OnResult((ok, reply) =>
        {
            if (IsAlive) KeepGuard(false);
            if (!ok) return;
            // Also when there is nothing to answer any more.
            Close();
            Services.Tribe.ApplyTribeData(reply, () =>
            {
                if (Tribe?.Members?.ContainsKey(_form.Applicant) == false) UI.ShowTextNotify("no_permission");
            });
        });
    }

    public void Refuse()
    {
        KeepGuard(true);
        Api.TribeRefuse(_form.Applicant).OnResult((ok, reply) =>
        {
            if (IsAlive) KeepGuard(false);
            if (!ok) return;
            Tribe?.Applications?.RemoveAll(form => form.Applicant == _form.Applicant);
            Services.Tribe.ApplyTribeData(reply, () =>
            {
                Close();
                if (Tribe?.Applications?.Exists(form => form.Applicant == _form.Applicant) == true) UI.ShowTextNotify("no_permission");
            });
        });
    }

    void Close()
    {
        if (IsAlive) ClosePopupUI();
    }
}
