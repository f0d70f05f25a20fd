namespace Game;

/// <summary>For players without a tribe: found one, find one, and see where one has applied.</summary>
public partial class Tribe_CreateOrJoin_Popup : UI_Popup, ITribeList
{
    public enum ViewType { Create, Join, Apply }

    public enum Buttons
    {
        BGExitBtn, CreateTabBtn, JoinTabBtn, CreateBtn, SymbolBtn, RecruitmentBtn_Left, RecruitmentBtn_Right, LanguageBtn,
        SearchBtn, ApplyTabBtn, LanguageFilterBtn, JoinableOnlyBtn, SortFilterBtn,
    }

    public enum Images { TouchGuard, JoinableOnlyCheckImage }

    public enum Texts
    {
        TribeNameCountText, TribeNameCheck, TribeTagCheck, TribeTagCountText, RecruitmentText, LanguageText, AppliesNoneText,
        LanguageFilterText, SortFilterText,
    }

    Sprite? _tabActiveBtn, _tabInActiveBtn;
    SceneObject _createSet = null!, _joinSet = null!, _applySet = null!;
    TribeFinder _finder = null!;
    RecyclingList _applyScroll = null!;
    List<TribeData> _appliesList = [];

    /// <summary>A new one has loaded nothing yet.</summary>
    ViewType _viewType = ViewType.Apply;

    public override void FirstSetting()
    {
        base.FirstSetting();
        (_tabActiveBtn, _tabInActiveBtn) = (Pictures.Load<Sprite>("Tribe_Main_Btn_Blue"), Pictures.Load<Sprite>("Tribe_Intro_Btn_Disable"));
        (_createSet, _joinSet, _applySet) = (Part("CreateSet"), Part("JoinSet"), Part("ApplySet"));
        _finder = Object.GetInChildren<TribeFinder>(inactive: true)!;
        _applyScroll = Part<RecyclingList>("ApplyListScroll");
        _applyScroll.Fill += (i, row) => row.Get<UI_TribeProfileBtn>()!.InitData(_appliesList[i], UI_TribeProfileBtn.TribeProfileType.Apply);
        GetButton(Buttons.CreateTabBtn).AddButtonEvent(AskToCreate);
        GetButton(Buttons.JoinTabBtn).AddButtonEvent(() => ShowTab(ViewType.Join));
        GetButton(Buttons.ApplyTabBtn).AddButtonEvent(() => ShowTab(ViewType.Apply));
        SetUpCreate();
        this.SetListener(GameObserverType.Data.tribe, NoticeTribe);
    }

    /// <summary>An application was accepted while the player was looking for another tribe.</summary>
    void NoticeTribe()
    {
        if (Services.Tribe.HasTribe) TribeRequests.Enter(this);
    }

    public void ShowTab(ViewType view)
    {
        if (view == _viewType) return;
        _viewType = view;
        (_createSet.Active, _joinSet.Active, _applySet.Active) = (view == ViewType.Create, view == ViewType.Join, view == ViewType.Apply);
        ShowTabButton(Buttons.CreateTabBtn, view == ViewType.Create);
        ShowTabButton(Buttons.JoinTabBtn, view == ViewType.Join);
        ShowTabButton(Buttons.ApplyTabBtn, view == ViewType.Apply);
        if (view == ViewType.Create) BeginCreate();
        else if (view == ViewType.Join) _finder.Begin(isJoinableOnly: !Services.Tribe.HasTribe);
        else LoadApplies();
    }

    void ShowTabButton(Buttons button, bool isOpen) => GetButton(button).Get<Image>()!.Sprite = isOpen ? _tabActiveBtn : _tabInActiveBtn;

    public void RefreshUI_TribeList(bool keepRefresh) => _finder.RefreshUI(keepRefresh);

    // --- Own applications

    void LoadApplies() => Api.GetTribeApplies().OnResult((ok, reply) =>
    {
        if (!ok || !IsAlive) return;
        if (Json.ReadObject(reply)["results"] is { } found && Json.Read<List<TribeData>>(found) is { } results)
        {
            var isAnswered = Services.Tribe.Applies.Except(results.Select(tribe => tribe.Id)).Any();
            _appliesList = results;
            Services.Tribe.Applies = [.. results.Select(tribe => tribe.Id)];
            // One that is gone may have been accepted.
            if (isAnswered) Services.Tribe.SyncTribeData(true);
        }
        RefreshUI_ApplyList(false);
    });

    void RefreshUI_ApplyList(bool keepRefresh)
    {
        GetTextMesh(Texts.AppliesNoneText).Object.Parent!.Active = _appliesList.Count == 0;
        if (keepRefresh) _applyScroll.Refresh(_appliesList.Count);
        else _applyScroll.Init(_appliesList.Count);
    }

    public void RemoveApplyDataAndRefresh(string tribeId)
    {
        _appliesList.RemoveAll(tribe => tribe.Id == tribeId);
        RefreshUI_ApplyList(false);
    }

    void ITribeList.Renew(string gone)
    {
        if (_viewType == ViewType.Apply) RemoveApplyDataAndRefresh(gone);
        else _finder.Renew(gone);
    }

    public override void Exit()
    {
        base.Exit();
        UI.OnCloseAction();
    }
}
