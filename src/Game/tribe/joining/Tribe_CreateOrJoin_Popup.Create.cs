namespace Game;

/// <summary>A tribe in the making.</summary>
public partial class Tribe_CreateOrJoin_Popup
{
    public enum RecruitmentType { Instant, Required }

    NameRules _tribeNameInput = null!, _tribeTagInput = null!;
    TextInput _tribeInfoInput = null!;
    UI_TribeSymbol _symbolUI = null!;
    readonly TribeSymbolData _symbolData = new();
    int _languageIndex;
    RecruitmentType _recruitmentType;

    void SetUpCreate()
    {
        _symbolUI = _createSet.Part<UI_TribeSymbol>(nameof(UI_TribeSymbol));
        _tribeInfoInput = Part<TextInput>("TribeInfoInput");
        _tribeInfoInput.Limit = TribeData.LongestInfo;
        _tribeNameInput = NameRules.Name(Part<TextInput>("TribeNameInput"), GetTextMesh(Texts.TribeNameCountText), GetTextMesh(Texts.TribeNameCheck),
            AllowCreate);
        _tribeTagInput = NameRules.Tag(Part<TextInput>("TribeTagInput"), GetTextMesh(Texts.TribeTagCountText), GetTextMesh(Texts.TribeTagCheck), AllowCreate);
        GetButton(Buttons.CreateBtn).AddButtonEvent(Create);
        GetButton(Buttons.SymbolBtn).AddButtonEvent(() => UI.ShowPopupUI<Tribe_SymbolCreate_Popup>().SetSymbolData_Create(_symbolData, _symbolUI));
        GetButton(Buttons.RecruitmentBtn_Left).AddButtonEvent(FlipRecruitment);
        GetButton(Buttons.RecruitmentBtn_Right).AddButtonEvent(FlipRecruitment);
        GetButton(Buttons.LanguageBtn).AddButtonEvent(() => UI.ShowPopupUI<Tribe_LanguageSetting_Popup>().SettingButtonEvents(SetLanguageIndex, false));
    }

    /// <summary>A tribe is for players who have been here for a while and have not just given one up.</summary>
    void AskToCreate()
    {
        var now = TimeManager.CurrentTime;
        if (Me.TribeDisbandDate is { } disbanded && (now - disbanded).Days < TribeData.FoundingDays)
        {
            UI.ShowToast(Words.GetText("tribe_create_not_ready") + "<br>"
                + $"{Words.GetText("tribe_disband_date")}{Words.Colon}{Words.Embed($"{disbanded:yyyy/MM/dd}")}".In(Tones.BadOnDark));
            return;
        }
        var (days, level) = ((now - Me.CreatedDate).Days, Me.Record.BestLevel);
        var (isLongHere, isGrown) = (days >= TribeData.FoundingDays, level >= TribeData.LeastLevel);
        if (isLongHere && isGrown)
        {
            ShowTab(ViewType.Create);
            return;
        }
        var played = $"{days + 1} {Words.GetText(days == 0 ? "day" : "days")}";
        UI.ShowPopupUI<TextNoti_Popup>().SetStringAndSize(
            $"{Words.GetText("tribe_create_requir")}<br><br>{Words.GetText("tribe_create_requir_1")}<br>{Mark($"Lv{level}", isGrown)}"
            + $"<br>{Words.GetText("tribe_create_requir_2")}<br>{Mark(played, isLongHere)}", new(900, 600), true);
    }

    static string Mark(string text, bool isEnough) => text.In(isEnough ? Tones.GoodOnDark : Tones.BadOnDark);

    void BeginCreate()
    {
        SetLanguageIndex(Define.AllLanguageIndex);
        _recruitmentType = RecruitmentType.Instant;
        ShowRecruitment();
        _symbolData.Copy(Tribe_SymbolCreate_Popup.Random());
        _symbolUI.SetSymbolData(_symbolData);
        _tribeInfoInput.SetQuietly("");
        _tribeNameInput.Begin("");
        _tribeTagInput.Begin("");
        AllowCreate();
    }

    public void SetLanguageIndex(int index)
    {
        _languageIndex = index;
        GetTextMesh(Texts.LanguageText).Text = TextUtils.GetLanguage(index);
    }

    void FlipRecruitment()
    {
        _recruitmentType = _recruitmentType == RecruitmentType.Instant ? RecruitmentType.Required : RecruitmentType.Instant;
        ShowRecruitment();
    }

    void ShowRecruitment() => GetTextMesh(Texts.RecruitmentText).Say(_recruitmentType == RecruitmentType.Instant ? "instant_join" : "application_required");

    void AllowCreate() => GetButton(Buttons.CreateBtn).Interactable = _tribeNameInput.IsValid && _tribeTagInput.IsValid;

    void Create()
    {
        if (!_tribeNameInput.IsValid || !_tribeTagInput.IsValid) return;
        var isRequired = _recruitmentType == RecruitmentType.Required;
        KeepGuard(true);
        Api.CreateTribe(new()
        {
            Name = _tribeNameInput.Text, Tag = _tribeTagInput.Text, ApplyInfo = _tribeInfoInput.Text, Symbol = _symbolData, Language = _languageIndex,
            RecruitCondition = new() { IsInstantJoin = (int)_recruitmentType, BestLevelLimit = isRequired ? TribeData.LeastLevel : 0 },
        }).OnResult((ok, reply) =>
        {
            if (IsAlive) KeepGuard(false);
            if (ok) Services.Tribe.ApplyTribeData(reply, () =>
            {
                if (!Services.Tribe.HasTribe)
                {
                    _tribeNameInput.Check();
                    _tribeTagInput.Check();
                    return;
                }
                TribeRequests.Enter(this);
                UI.ShowPopupUI<Tribe_NameTagNotice_Popup>();
                UI.ShowTextNotify("tribe_create_success");
            });
        });
    }
}
