using System.Collections;

namespace Game;

/// <summary>Searches the tribes of the world by name, language and whether they have room.</summary>
public class TribeFinder : UI_Base
{
    public enum Buttons { SearchBtn, LanguageFilterBtn, JoinableOnlyBtn, SortFilterBtn }
    public enum Images { JoinableOnlyCheckImage, LoadingImage }
    public enum Texts { LanguageFilterText, SortFilterText }

    /// <summary>Seconds between two searches.</summary>
    const float Pause = 3;
    const int ByPower = 1;

    TextInput _tribeSearchInput = null!;
    RecyclingList _tribeListScroll = null!;
    readonly FoundTribes _tribes = new();
    bool _isJoinableOnly;
    int _languageFilterIndex, _sortFilterIndex;
    Routine? _searchButtonInteractableCo;

    /// <summary>Counts the searches: an answer to an older one comes too late.</summary>
    int _search;

    protected override void OnCreate()
    {
        base.OnCreate();
        _tribeSearchInput = Part<TextInput>("TribeSearchInput");
        _tribeSearchInput.Placeholder = Words.GetText("tribe_search");
        _tribeSearchInput.Submitted += _ =>
        {
            if (GetButton(Buttons.SearchBtn).Interactable) Search();
        };
        _tribeSearchInput.Ended += _ => AllowFilters();
        _tribeListScroll = Part<RecyclingList>("TribeListScroll");
        _tribeListScroll.Fill += _tribes.Fill;
        GetButton(Buttons.SearchBtn).AddButtonEvent(Search);
        GetButton(Buttons.JoinableOnlyBtn).AddButtonEvent(() => Filter(() => SetJoinableOnly(!_isJoinableOnly)));
        GetButton(Buttons.LanguageFilterBtn).AddButtonEvent(() => UI.ShowPopupUI<Tribe_LanguageSetting_Popup>()
            .SettingButtonEvents(language => Filter(() => SetLanguageFilterIndex(language)), false));
        GetButton(Buttons.SortFilterBtn).AddButtonEvent(() => UI.ShowPopupUI<Tribe_SortFilter_Popup>()
            .SettingButtonEvents(order => Filter(() => SetSortType(order))));
    }

    /// <summary>Takes effect at once.</summary>
    void Filter(Action choose)
    {
        choose();
        Search();
    }

    /// <summary>Starts afresh, with the strongest tribes that speak the player's language.</summary>
    public void Begin(bool isJoinableOnly)
    {
        _tribeSearchInput.SetQuietly("");
        SetJoinableOnly(isJoinableOnly);
        SetLanguageFilterIndex(Words.LangIndex);
        SetSortType(ByPower);
        AllowFilters();
        Search();
    }

    void SetJoinableOnly(bool isOn) => GetImage(Images.JoinableOnlyCheckImage).Object.Active = _isJoinableOnly = isOn;

    public void SetLanguageFilterIndex(int index)
    {
        _languageFilterIndex = index;
        GetTextMesh(Texts.LanguageFilterText).Text = TextUtils.GetLanguage(index);
    }

    public void SetSortType(int index)
    {
        _sortFilterIndex = index;
        GetTextMesh(Texts.SortFilterText).Say(index == ByPower ? "power" : "sort_none");
    }

    /// <summary>Whoever knows the name needs no filters.</summary>
    void AllowFilters()
    {
        foreach (var filter in new[] { Buttons.JoinableOnlyBtn, Buttons.SortFilterBtn, Buttons.LanguageFilterBtn })
            GetButton(filter).Interactable = _tribeSearchInput.Text == "";
    }

    void Search()
    {
        var (search, text) = (++_search, _tribeSearchInput.Text);
        StopRoutine(_searchButtonInteractableCo);
        SetWaiting(true);
        _tribeListScroll.RecycleAll();
        Api.SearchTribe(text, _isJoinableOnly, _sortFilterIndex, _languageFilterIndex).OnResult((ok, reply) =>
        {
            if (!IsAlive || search != _search) return;
            GetImage(Images.LoadingImage).Object.Active = false;
            if (!ok)
            {
                SetWaiting(false);
                RefreshUI(false);
                return;
            }
            _tribes.Take(reply);
            RefreshUI(false);
            _searchButtonInteractableCo = StartRoutine(Rest());
        });
    }

    void SetWaiting(bool isWaiting)
    {
        GetButton(Buttons.SearchBtn).Interactable = !isWaiting;
        GetImage(Images.LoadingImage).Object.Active = isWaiting;
    }

    IEnumerator Rest()
    {
        yield return Util.GetRealWait(Pause);
        GetButton(Buttons.SearchBtn).Interactable = true;
    }

    public void RefreshUI(bool keepRefresh)
    {
        if (keepRefresh) _tribeListScroll.Refresh(_tribes.Count);
        else _tribeListScroll.Init(_tribes.Count);
    }

    /// <param name="gone">The tribe with which the player has nothing to do any more.</param>
    public void Renew(string gone)
    {
        _tribes.Forget(gone);
        RefreshUI(true);
    }
}
