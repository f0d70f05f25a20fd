using System.Collections;

namespace Game;

/// <summary>All nests in one list, and what can be done with all of them at once.</summary>
public partial class NestOverview_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, AutoZorvikFillBtn, GetAllEggBtn, Pheromone_Btn, ClearZorvikBtn, TipBtn, AutoFillSettingBtn }
    public enum Texts { PheromoneCountText, NestCountText, EggCountText }
    public enum Images { TouchGuard, Tip_Reddot, AutoFillReddot }

    const string FullRow = "UI_NestOverviewItem", SummaryRow = "UI_NestOverviewItem_Summary";
    const float FullHeight = 420, SummaryHeight = 340, RestSeconds = 1;

    /// <summary>A number, and behind it a smaller one for comparison.</summary>
    const string TwoNumbers = "{0} <size=80%><color=#FFE3A1>({1})</color></size>";

    RecyclingList _infinite = null!;
    UI_TagFilter _tagFilter = null!;
    UI_NestSort _nestSort = null!;
    Sprite?[] btnSprites = [];
    bool autoZorvikEnable = true;
    Routine? autoZorvikCo;
    Vector2 savedScrollPos;

    IEnumerable<UI_NestOverviewItem> Rows => _infinite.LiveRows.Where(row => row.IsActive).Select(row => row.Object.Get<UI_NestOverviewItem>()!);

    static bool IsListed(NestData data) => Settings.NestTagFilter < 0 || data.Tag == Settings.NestTagFilter;

    static IEnumerable<Nest> ListedNests => Services.Breed.GetNests().Where(nest => IsListed(nest.GetNestData()));

    public override void FirstSetting()
    {
        base.FirstSetting();
        _infinite = Object.GetInChildren<RecyclingList>(inactive: true)!;
        _tagFilter = Object.GetInChildren<UI_TagFilter>(inactive: true)!;
        _nestSort = Object.GetInChildren<UI_NestSort>(inactive: true)!;
        btnSprites = [Pictures.Load<Sprite>("button-yellow"), Pictures.Load<Sprite>("button-off")];
        _infinite.Fill += (index, row) => row.Get<UI_NestOverviewItem>()!.Setting(index);

        GetButton(Buttons.ClearZorvikBtn).AddButtonEvent(ClearAllNest);
        GetButton(Buttons.AutoZorvikFillBtn).AddButtonEvent(() =>
        {
            if (autoZorvikEnable) UI.StartRoutine(FillCo());
        });
        GetButton(Buttons.GetAllEggBtn).AddButtonEvent(GetAllEggs);
        GetButton(Buttons.Pheromone_Btn).AddButtonEvent(AutoPheromone);
        GetButton(Buttons.TipBtn).AddTipEvent<Tip_NestOverview_Popup>();
        GetButton(Buttons.AutoFillSettingBtn).AddButtonEvent(() => UI.ShowPopupUI<NestAutoFillSetting_Popup>());
        // Later the player has learnt what the button is for.
        GetButton(Buttons.AutoZorvikFillBtn).Get<UIRedDotHandler>()!.Init(() => Me.IncubatorLevel == 0 && AutoZorvikFill(true));
    }

    public override void Init()
    {
        base.Init();
        _nestSort.RefreshUI();
        _nestSort.OnChanged += () => UpdateUI(false, false);
        ShowLayout(isFull: Me.IncubatorLevel > 0);
        if (Me.IncubatorLevel > 0 && Settings.NestOverviewUpgraded == 0)
        {
            Settings.NestOverviewUpgraded = 1;
            UI.GetSceneUI<UI_GameScene_Home>().RefreshReddot_NestOverview();
        }
        UpdateUI(false, false);
        _tagFilter.Init(() => Settings.NestTagFilter, tag =>
        {
            Settings.NestTagFilter = tag;
            Prefs.Save();
        }, canSelectAll: true, canHideAll: false, onSelectTag: () => UpdateUI(true, false));

        this.SetListener(GameObserverType.Data.NestDatas, () =>
        {
            savedScrollPos = _infinite.Position01;
            UpdateUI(true, true);
        });
        this.SetListener(GameObserverType.Data.EggDatas, CheckClaimableEggCount);
        this.SetListener(GameObserverType.Game.TIMER, CheckPeromoneCount);
        SetFillReady(true);
    }

    /// <summary>The first incubator has only short rows and few tools.</summary>
    void ShowLayout(bool isFull)
    {
        (_infinite.Row, _infinite.RowHeight) = isFull ? (FullRow, FullHeight) : (SummaryRow, SummaryHeight);
        foreach (var part in new[]
                 {
                     GetButton(Buttons.Pheromone_Btn).Object, GetButton(Buttons.GetAllEggBtn).Object, GetTextMesh(Texts.PheromoneCountText).Object.Parent!,
                     GetButton(Buttons.AutoFillSettingBtn).Object, _tagFilter.Object, _nestSort.Object,
                 })
            part.Active = isFull;
        Part("Order").Active = isFull;
    }

    /// <param name="refresh">Stays with the rows that are there.</param>
    /// <param name="setPos">Goes back to where the player had scrolled to.</param>
    public void UpdateUI(bool refresh, bool setPos)
    {
        _infinite.RecycleAll();
        var count = Me.NestDatas.Count(IsListed);
        if (refresh) _infinite.Refresh(count);
        else _infinite.Init(count);
        GetTextMesh(Texts.NestCountText).Text = $"{count} / {Me.NestDatas.Count}";
        CheckClaimableEggCount();
        CheckPeromoneCount();
        if (setPos) _infinite.Position01 = savedScrollPos;
    }

    /// <summary>An egg was laid while the player looks on.</summary>
    public void SpawnEgg(int id) => Rows.FirstOrDefault(row => row.GetNest()?.NestId == id)?.SpawnEgg();

    // --- Emptying

    /// <summary>Only a pair with a boost has something to lose.</summary>
    void ClearAllNest()
    {
        var nests = Services.Breed.GetNests();
        var losing = nests.Count(Services.Breed.CheckIsActiveEffet);
        if (losing == 0) Clear();
        else Ask($"{Words.GetText("nests_clear")}<br><br>{LostBoosts(losing)}", Clear);

        void Clear()
        {
            foreach (var nest in nests) nest.UnsetAllUnits();
        }
    }

    static string LostBoosts(int nests) => Words.GetDynamicText("nest_overview_effect_disable_info", $"{nests}");

    static void Ask(string? text, Action yes)
    {
        var question = UI.ShowPopupUI<SelectQ_Popup>();
        question.SetType(Define.ChooseType.AutoFillWarning);
        if (text != null) question.SetText(text);
        question.SetAction(yes);
    }

    // --- Filling

    /// <summary>Eggs that were picked up just now leave their nests first, and the player may leave meanwhile.</summary>
    IEnumerator FillCo()
    {
        SetFillReady(false);
        while (Services.Breed.GetNests().Any(nest => nest.PickupEgg)) yield return null;
        if (IsAlive) SetFillReady(true);
        AutoZorvikFill(false);
    }

    /// <summary>Deals the creatures out anew, or only says whether that would change anything.</summary>
    public bool AutoZorvikFill(bool justCheck)
    {
        if (Services.Breed.GetNests().Any(nest => nest.IsLove))
        {
            if (!justCheck) UI.ShowTextNotify("nest_overview_noti_2");
            return false;
        }
        var fill = new NestAutoFill();
        var isChange = fill.Plan();
        if (justCheck) return isChange;

        var isKnown = Settings.NestOverviewAutoFillWarning != 0;
        if (!isChange && isKnown) UI.ShowTextNotify("nest_overview_auto_fill_failed");
        else if (!isChange) Ask(null, () =>
        {
            Settings.NestOverviewAutoFillWarning = 1;
            Rest();
            UI.ShowTextNotify("nest_overview_auto_fill_failed");
        });
        else if (fill.EffectNests > 0) Ask($"{HomePurposes.WarnOfSorting()}<br><br>{LostBoosts(fill.EffectNests)}", () => Send(fill));
        else if (isKnown) Send(fill);
        else Ask(null, () =>
        {
            Settings.NestOverviewAutoFillWarning = 1;
            Send(fill);
        });
        return true;
    }

    void Send(NestAutoFill fill) => fill.Send(nests =>
    {
        var words = Words.GetDynamicText("nest_overview_auto_fill_completed", $"{nests}");
        if (!IsAlive)
        {
            UI.ShowToast(words);
            return;
        }
        UI.ShowPopupUI<TextNoti_Popup>().SetStringOver(words, Part("Counts"));
        Rest();
        UpdateUI(true, false);
        foreach (var row in Rows)
            if (row.GetNest() is { } nest && fill.Touches(nest.NestId)) row.ZorvikPopTween(nest.NestId, nest.GetSlotUnit(1), nest.GetSlotUnit(2));
        GetImage(Images.AutoFillReddot).Object.Active = false;
    });

    void Rest()
    {
        if (!IsAlive) return;
        autoZorvikCo?.Stop();
        autoZorvikCo = StartRoutine(RestCo());
    }

    IEnumerator RestCo()
    {
        SetFillReady(false);
        yield return Util.GetWait(RestSeconds);
        SetFillReady(true);
    }

    void SetFillReady(bool isReady)
    {
        autoZorvikEnable = isReady;
        GetButton(Buttons.AutoZorvikFillBtn).Get<Image>()!.Sprite = btnSprites[isReady ? 0 : 1];
    }
}
