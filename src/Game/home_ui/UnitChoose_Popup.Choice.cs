namespace Game;

/// <summary>Choosing one by one or automatically, and handing the chosen ones over.</summary>
public partial class UnitChoose_Popup
{
    UI_SlotBtn.ChooseCheckType ChooseSelect(Unit unit)
    {
        if (_chooseUnitList.Remove(unit.UnitId)) return UI_SlotBtn.ChooseCheckType.CONTAIN;
        if (IsLimit()) return UI_SlotBtn.ChooseCheckType.FULL;
        if (Me.IsFavoriteUnit(unit.UnitId)) return UI_SlotBtn.ChooseCheckType.FAVORITE;
        _chooseUnitList.Add(unit.UnitId);
        return UI_SlotBtn.ChooseCheckType.SUCCESS;
    }

    bool IsLimit() => _chooseUnitList.Count >= Purpose.Limit();

    /// <summary>The player has confirmed a favourite.</summary>
    public void AddChooseUnit_FavoriteCheck(Unit unit)
    {
        if (!_chooseUnitList.Contains(unit.UnitId)) _chooseUnitList.Add(unit.UnitId);
    }

    static bool IsFree(Unit unit) => unit.UnitState == Define.StateType.Idle && unit.Info is { IsGrowthCompleted: true };

    /// <summary>Favourites are never taken by themselves.</summary>
    void AutoSelect(bool isHighest)
    {
        Clear_ChooseDic();
        Services.MutantBoss.ClearUnitIdList();
        Settings.UnitAscendingSort = isHighest ? 1 : 0;
        Services.Unit.SortUnitList(Define.SortType.Level, isAscending: !isHighest);
        _sortUI.RefreshUI();

        _chooseUnitList.AddRange(ListedUnits(isAvailable: true)
            .Where(unit => IsFree(unit) && !Me.IsFavoriteUnit(unit.UnitId))
            .Select(unit => unit.UnitId).Take(Purpose.AutoSelectCount()));
        if (Services.Game.PlayType == Define.PlayType.MutantRaid) _chooseUnitList.ForEach(Services.MutantBoss.AddUnitId);
        RefreshUI(false);
    }

    /// <summary>As many as the ice box has free places.</summary>
    void AutoSelect_IceBox()
    {
        Clear_ChooseDic();
        _sortUI.RefreshUI();
        _chooseUnitList.AddRange(ListedUnits(isAvailable: true).Where(IsFree)
            .Select(unit => unit.UnitId).Take(Me.IceUnitDatas.Count(unit => unit == null)));
        if (_chooseUnitList.Count > 0)
            UI.ShowToast(Words.GetDynamicText("auto_melt_select_success", $"{_chooseUnitList.Count}"));
        RefreshUI(false);
    }

    void OnChoose()
    {
        if (_type == Define.ChooseType.FreezeUnit)
        {
            if (_chooseUnitList.Count > 0) AskToFreeze();
            else Exit();
        }
        else if (_type is Define.ChooseType.Nest or Define.ChooseType.NestOverview)
        {
            if (UI.nestOverview is { Object.IsActive: true } nests) nests.UpdateUI(true, true);
        }
        else Purpose.HandBack(_chooseUnitList);
        if (forceExit) Exit();
    }

    void AskToFreeze()
    {
        var question = UI.ShowPopupUI<SelectQ_Popup>();
        question.SetType(Define.ChooseType.MultiFreeze);
        question.SetText(Words.GetText("freeze_confirm"));
        question.SetAction(MultiFreeze);
    }

    /// <summary>Each creature goes to the next free place; whoever finds none stays at home.</summary>
    void MultiFreeze()
    {
        var free = Me.IceUnitDatas.Index().Where(place => place.Item == null).Select(place => place.Index);
        var places = _chooseUnitList.Where(id => Services.Unit.GetUnit(id) != null).Zip(free).ToList();
        if (places.Count == 0)
        {
            Exit();
            return;
        }
        Api.FreezeUnit([.. places.Select(place => place.First)], [.. places.Select(place => place.Second)]).OnResult((ok, _) =>
        {
            if (ok)
            {
                // Whoever has left meanwhile must not shift the others to a wrong place.
                var frozen = places.FindAll(place => Me.GetUnit(place.First) != null);
                Me.FreezeUnit([.. frozen.Select(place => Me.GetUnit(place.First)!)], [.. frozen.Select(place => place.Second)]);
                foreach (var (id, _) in places) Services.Unit.RemoveUnit_Client_Id(id, isBoneEffect: false);
            }
            if (IsAlive) Exit();
        });
    }
}
