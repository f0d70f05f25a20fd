namespace Game;

/// <summary>One tribe of a list, with the one thing that the player can do about it.</summary>
public class UI_TribeProfileBtn : UI_Base
{
    public enum TribeProfileType { Search, Apply, Invite }

    public enum Buttons { InfoBtn, ApplyBtn, RefuseBtn }
    public enum Images { TypeBG }
    public enum Texts { TribeNameText, LanguageText, MembersText, PowerText, InfoText, ApplyText, BestLevelLimitText, IncubatorLevelLimitText, RecruitTypeText }
    public enum Objects { RecruitmentConditionSet }

    static readonly Color _met = Color.Parse("#0000FF"), _unmet = Tones.Bad;

    TribeData _tribeData = null!;
    UI_TribeSymbol? Symbol;

    UI_Popup? List => Object.GetInParent<UI_Popup>();

    protected override void OnCreate()
    {
        base.OnCreate();
        Symbol = Object.GetInChildren<UI_TribeSymbol>(inactive: true);
    }

    public void InitData(TribeData tribe, TribeProfileType type)
    {
        _tribeData = tribe;
        Symbol!.SetSymbolData(tribe.Symbol);
        GetTextMesh(Texts.TribeNameText).Text = tribe.GetTribeTagAndNameToString();
        GetTextMesh(Texts.LanguageText).Text = TextUtils.GetLanguage(tribe.Language);
        GetTextMesh(Texts.MembersText).Text = $"{tribe.GetMemberCount()}/{TribeData.MaxMember}".In(IsFull ? Tones.Bad : Tones.Ink);
        GetTextMesh(Texts.PowerText).Text = $"{tribe.GetPower()}";
        GetTextMesh(Texts.InfoText).Quote(tribe.ApplyInfo, "tribe_joininfo");
        GetButton(Buttons.InfoBtn).AddButtonEvent(ShowCard);
        GetButton(Buttons.RefuseBtn).Object.Active = type == TribeProfileType.Invite;
        GetObject(Objects.RecruitmentConditionSet).Active = GetImage(Images.TypeBG).Object.Active = false;
        if (type == TribeProfileType.Search) ShowFound();
        else if (type == TribeProfileType.Apply) ShowAction("cancel", "Btn_R2_R30_DSA8", Cancel);
        else ShowInvitation();
    }

    bool IsFull => _tribeData.GetMemberCount() >= TribeData.MaxMember;

    /// <summary>Members only look around.</summary>
    void ShowFound()
    {
        var (condition, isMember) = (_tribeData.RecruitCondition, Services.Tribe.HasTribe);
        var isOpen = condition.IsInstantJoin == 0;
        var isFit = isOpen || ShowLimit(Texts.BestLevelLimitText, condition.BestLevelLimit, Me.Record.BestLevel)
            & ShowLimit(Texts.IncubatorLevelLimitText, condition.IncubatorLevelLimit, Me.IncubatorLevel + 1);
        if (Services.Tribe.Applies.Contains(_tribeData.Id)) ShowAction("cancel", "Btn_R2_R20_DSA12", Cancel);
        else if (isOpen) ShowAction("join_tribe", "Btn_Y_R20_DSA12", Join);
        else ShowAction("apply_tribe", "Btn_B_R20_DSA12", Apply);
        GetButton(Buttons.ApplyBtn).Object.Active = !isMember && isFit && (!IsFull || Services.Tribe.Applies.Contains(_tribeData.Id));

        GetObject(Objects.RecruitmentConditionSet).Active = !isFit;
        GetTextMesh(Texts.RecruitTypeText).Say(isOpen ? "instant_join" : "application_required");
        GetImage(Images.TypeBG).Sprite = Pictures.Load<Sprite>(isOpen ? "Tribe_Tag_Yellow" : "Tribe_Tag_Blue");
        GetImage(Images.TypeBG).Object.Active = isMember && isFit;
    }

    bool ShowLimit(Texts text, int limit, int own)
    {
        GetTextMesh(text).Text = $"≥{limit}";
        GetTextMesh(text).Color = own >= limit ? _met : _unmet;
        return own >= limit;
    }

    void ShowAction(string key, string sprite, Action action)
    {
        var button = GetButton(Buttons.ApplyBtn);
        button.Object.Active = true;
        button.Get<Image>()!.Sprite = Pictures.Load<Sprite>(sprite);
        button.AddButtonEvent(action);
        GetTextMesh(Texts.ApplyText).Say(key);
    }

    void ShowInvitation()
    {
        ShowAction("join_tribe", "Btn_B_R20_DSA12", Enter);
        GetButton(Buttons.RefuseBtn).AddButtonEvent(Cancel);
    }

    // --- What the buttons do

    void ShowCard() => UI.ShowPopupUI<Tribe_Application_Popup>().SetTribeData(_tribeData);

    void Join()
    {
        if (!TribeRequests.IsStrongEnough()) return;
        // Its leader may not come back: players should see that before they join.
        if (_tribeData.GetLeaderInactiveValue_Day() >= Define.LeaderInactiveValue) ShowCard();
        else Enter();
    }

    void Enter()
    {
        // The list may show something else in this row when the answer comes.
        var list = List;
        Api.JoinTribe(_tribeData.Id).CloseOnRefusal().OnResult((ok, reply) =>
        {
            if (ok) Services.Tribe.ApplyTribeData(reply, () =>
            {
                if (Services.Tribe.HasTribe) TribeRequests.Enter(list);
                else Renew(list, "");
            });
        }).LookAgainIfTooLate(_tribeData, () => Renew(list, ""));
    }

    void Apply()
    {
        if (TribeRequests.IsStrongEnough()) ShowCard();
    }

    void Cancel()
    {
        var (list, id) = (List, _tribeData.Id);
        Api.CancelApply(id).CloseOnRefusal().OnResult((ok, reply) =>
        {
            if (!ok) return;
            Services.Tribe.Applies.Remove(id);
            Services.Tribe.ApplyTribeData(reply);
            Renew(list, id);
        });
    }

    static void Renew(UI_Popup? list, string gone)
    {
        if (list is { IsAlive: true } and ITribeList tribes) tribes.Renew(gone);
    }
}

/// <summary>A screen with tribes in it, of which one may have changed.</summary>
interface ITribeList
{
    /// <param name="gone">The tribe with which the player has nothing to do any more.</param>
    void Renew(string gone);
}
