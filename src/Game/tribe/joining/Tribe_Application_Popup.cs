namespace Game;

/// <summary>The card of another tribe. Whoever fits joins from here, or asks to.</summary>
public class Tribe_Application_Popup : TribePopup
{
    public enum Buttons { BGExitBtn, ApplyBtn, MemberBtn }
    public enum Images { TouchGuard, BG, ApplyIcon }
    public enum Texts { TribeNameText, PowerText, MembersText, LanguageText, TribeInfoText, ApplyText }

    TextInput _applicationInfoInput = null!;
    UI_TribeSymbol _symbolUI = null!;
    SceneObject _inactiveText = null!;
    TribeData _tribeData = null!;
    bool _isInstnatJoin, _isMember;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _applicationInfoInput = Part<TextInput>("ApplycationInfoInput");
        _applicationInfoInput.Limit = TribeData.LongestInfo;
        _applicationInfoInput.Placeholder = Words.GetText("tribe_write_apply");
        _symbolUI = Object.GetInChildren<UI_TribeSymbol>(inactive: true)!;
        _inactiveText = Part("InactiveText");
        GetButton(Buttons.ApplyBtn).AddButtonEvent(() =>
        {
            if (_isInstnatJoin) JoinTribe();
            else ApplyTribe();
        });
        GetButton(Buttons.MemberBtn).AddButtonEvent(() => UI.ShowPopupUI<Tribe_OtherMembers_Popup>().SettingTribeData(_tribeData.Id));
        this.SetListener(GameObserverType.Data.tribe, () =>
        {
            // Taken in meanwhile, perhaps by another one: there is nothing to ask for any more.
            if (!_isMember && Services.Tribe.HasTribe) ClosePopupUI();
        });
    }

    public void SetTribeData(TribeData data)
    {
        (_tribeData, _isMember) = (data, Services.Tribe.HasTribe);
        _isInstnatJoin = data.RecruitCondition.IsInstantJoin == 0;
        _symbolUI.SetSymbolData(data.Symbol);
        GetTextMesh(Texts.TribeNameText).Text = data.GetTribeTagAndNameToString();
        GetTextMesh(Texts.PowerText).Text = $"{data.GetPower()}";
        GetTextMesh(Texts.MembersText).Text = $"{data.GetMemberCount()}/{TribeData.MaxMember}";
        GetTextMesh(Texts.LanguageText).Text = TextUtils.GetLanguage(data.Language);
        GetTextMesh(Texts.TribeInfoText).Quote(data.ApplyInfo, "tribe_info_empty");

        var canApply = CheckCanApply();
        var isWriting = !_isInstnatJoin && canApply;
        GetImage(Images.ApplyIcon).Object.Active = !_isInstnatJoin;
        _applicationInfoInput.Object.Active = isWriting;
        GetButton(Buttons.ApplyBtn).Get<Image>()!.Sprite = Pictures.Load<Sprite>(isWriting ? "Btn_Og_B" : "Btn_Og_Y");
        GetTextMesh(Texts.ApplyText).Say(isWriting ? "apply_tribe" : "join_tribe");
        _inactiveText.Active = data.GetLeaderInactiveValue_Day() >= Define.LeaderInactiveValue;
    }

    /// <summary>Whoever cannot join sees the card without its button.</summary>
    public bool CheckCanApply() => GetButton(Buttons.ApplyBtn).Object.Active =
        _tribeData.RecruitCondition.IsMetBy(Me) && _tribeData.GetMemberCount() < TribeData.MaxMember && !Services.Tribe.HasTribe;

    public void JoinTribe() => Api.JoinTribe(_tribeData.Id).CloseOnRefusal().OnResult((ok, reply) =>
    {
        if (ok) Services.Tribe.ApplyTribeData(reply, () =>
        {
            if (Services.Tribe.HasTribe) GoIn();
            else Leave("");
        });
    }).LookAgainIfTooLate(_tribeData, ShowAgain);

    public void ApplyTribe()
    {
        if (Services.Tribe.Applies.Contains(_tribeData.Id))
        {
            ClosePopupUI();
            UI.ShowTextNotify("tribe_already_apply");
            return;
        }
        Api.ApplyTribe(_tribeData.Id, _applicationInfoInput.Text).CloseOnRefusal().OnResult((ok, reply) =>
        {
            if (ok) Services.Tribe.ApplyTribeData(reply, () =>
            {
                // Who was invited is in at once.
                if (Services.Tribe.HasTribe) GoIn();
                else Leave(_tribeData.Id);
            });
        }).LookAgainIfTooLate(_tribeData, ShowAgain);
    }

    void ShowAgain()
    {
        if (!IsAlive) return;
        SetTribeData(_tribeData);
        (UI.PopupBelow(this) as ITribeList)?.Renew("");
    }

    static void GoIn()
    {
        UI.ClosePopupsExcept(1);
        TribeRequests.Enter(null);
    }

    void Leave(string applied)
    {
        if (applied != "") Services.Tribe.Applies.Add(applied);
        var list = UI.PopupBelow(this) as ITribeList;
        if (IsAlive) ClosePopupUI();
        list?.Renew("");
    }
}
