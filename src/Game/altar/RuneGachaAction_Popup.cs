namespace Game;

/// <summary>
/// The answer to a call: a ticket falls into the stones, a card tells of each rune that came, and all of them stand on a
/// board. A tap goes on, or ends what moves.
/// </summary>
public partial class RuneGachaAction_Popup : AltarPopup
{
    public enum Buttons
    {
        ActionBtn, NextResultBtn, ResultSkipBtn, OkBtn, OnemoreGachaBtn, AllGachaBtn, OnemoreCheckBtn, OnemoreCancelBtn, InnerOnemoreCheckPopup,
    }
    public enum Images
    {
        RuneSummonTicketImage, ShineImage, DetailRuneImage, DetailNewTag, DetailInfoBG, DetailRuneNameBG,
        BG_Normal, BG_Unique, BG_Legendary, DetailBG_Normal, DetailBG_Unique, DetailBG_Legendary, TouchGuard,
    }
    public enum Texts
    {
        DetailRuneNameText, DetailRuneInfoText, OnemoreGachaText, OnemoreGachaCountText, AllGachaText, AllGachaCountText,
        NeedsTicketText, RunePowderText, RuneSummonTicketText, GachaNotiText, InnerCheckBtnText, TouchText,
    }

    /// <summary>How many runes were called. Other numbers come from calling with all tickets.</summary>
    public enum GachaType { One = 1, Ten = 10, Hundred = 100, All = 101 }

    List<int> _originRuneIds = [], _runeIds = [], _newTagList = [];
    Dictionary<int, int> _runeCountDict = [];
    GachaType _gachaType;
    RuneGrade _bestGrade;

    /// <summary>Cards shown so far.</summary>
    int _resultIndex;

    /// <summary>It fills the screen, and is simply there.</summary>
    protected override void Open() { }

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.NextResultBtn).AddButtonEvent(ShowRuneDetail);
        GetButton(Buttons.ResultSkipBtn).AddButtonEvent(ShowRuneTotal);
        GetButton(Buttons.OkBtn).AddButtonEvent(Exit);
        FindScene();
        BindAgain();
    }

    public override void Init()
    {
        base.Init();
        GetButton(Buttons.InnerOnemoreCheckPopup).Object.Active = false;
    }

    public override void Exit() => ClosePopupUI();

    /// <summary>Does what a tap would do now.</summary>
    public override void OnEscape()
    {
        if (IsGuarded) return;
        foreach (var button in new[] { Buttons.ActionBtn, Buttons.ResultSkipBtn, Buttons.OkBtn })
            if (GetButton(button) is { Object.IsActive: true } next)
            {
                Press(next);
                break;
            }
    }

    public void SetRuneIdsAndStartAction(List<int> ids)
    {
        _originRuneIds = ids;
        _gachaType = Enum.IsDefined((GachaType)ids.Count) && ids.Count <= (int)GachaType.Hundred ? (GachaType)ids.Count : GachaType.All;
        _runeIds = [.. ids.Distinct()];
        _runeCountDict = _runeIds.ToDictionary(id => id, GetRuneCountInGacha);
        _bestGrade = CheckBestGrade(_runeIds);
        _resultIndex = 0;
        CheckNewRune();
        ResetBackGround();
        _runeMainSet.Active = true;
        ShowActionPhaseA();
        if (_bestGrade > RuneGrade.Rare) ShowHighGradeBackGround(_bestGrade);
        else SetActiveAndEventToActionBtn(true, ShowActionPhaseB, isAwaited: true);
    }

    static RuneGrade CheckBestGrade(List<int> ids) => ids.Select(Services.Rune.GetRuneGrade).DefaultIfEmpty().Max();

    int GetRuneCountInGacha(int id) => _originRuneIds.Count(other => other == id);

    /// <summary>New is what nobody has activated and of which no copy was there before.</summary>
    void CheckNewRune()
    {
        _newTagList = _runeIds.FindAll(id => Me.Runes.GetValueOrDefault(id) is { Level: < 0 } rune && rune.Count == _runeCountDict[id]);
        Log.Info($"New Rune Count: {_newTagList.Count}, Total Rune Count: {_runeIds.Count}");
    }

    /// <summary>The whole screen is the button. It says so where nothing goes on without a tap.</summary>
    void SetActiveAndEventToActionBtn(bool isActive, Action? action = null, bool isAwaited = false)
    {
        GetButton(Buttons.ActionBtn).ClearListeners();
        if (action != null) GetButton(Buttons.ActionBtn).AddButtonEvent(action);
        GetButton(Buttons.ActionBtn).Object.Active = isActive;
        GetTextMesh(Texts.TouchText).Object.Active = isAwaited;
    }

    void Show(bool isShown, params ReadOnlySpan<Buttons> buttons)
    {
        foreach (var button in buttons) GetButton(button).Object.Active = isShown;
    }
}
