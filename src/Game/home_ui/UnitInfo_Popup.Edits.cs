namespace Game;

/// <summary>Name, group, star and reminder of the creature, and its farewell.</summary>
public partial class UnitInfo_Popup
{
    const int ShortestName = 2;

    void ShowSwitch(Buttons button, bool isOn) =>
        GetButton(button).Get<Image>()!.Sprite = Managers.Global.Resource.Load<Sprite>(isOn ? "Toggle_On" : "Toggle_Off");

    public void ChagneUnitName(string name)
    {
        if (Info is not { } before) return;
        if (name.Length < ShortestName || name == before.Name)
        {
            _nameInputField.SetQuietly(before.Name);
            Show(Images.InputLine, false);
            return;
        }
        var unit = _unit;
        Api.ChangeUnitName(before.Id, name).AddResult((ok, _) =>
        {
            if (!ok) return;
            var data = Managers.Global.LocalData;
            if (data.UnitSortType == (int)Define.SortType.Name) Game.Unit.SortUnitList(Define.SortType.Name, data.UnitAscendingSort == 0);
            RefreshList();
            if (Game.UI.Nest is { Object.IsActive: true } nest) nest.RefreshUI();
            if (IsShown(unit)) Show(Images.InputLine, false);
        });
    }

    static void RefreshList()
    {
        if (Game.UI.AllUnit is { Object.IsActive: true } all) all.RefreshUI(true);
    }

    void SetTag(int tag)
    {
        var unit = _unit;
        Api.SetGroupTagCharacter(unit.UnitId, tag).OnResult((ok, _) =>
        {
            if (!ok) return;
            unit.Info?.Tag = tag;
            GameObserver.Call(GameObserverType.Data.UnitDatas);
            if (IsAlive) _tagFilter.RefreshUI();
        });
    }

    public void FavoriteSetting()
    {
        var (unit, isFavorite) = (_unit, !_isFavorite);
        var request = isFavorite ? Api.AddFavoriteUnit(unit.UnitId) : Api.RemoveFavoriteUnit(unit.UnitId);
        request.OnResult((ok, _) =>
        {
            if (!ok) return;
            RefreshList();
            if (!IsShown(unit)) return;
            _isFavorite = isFavorite;
            ShowSwitch(Buttons.FavoriteBtn, isFavorite);
        });
    }

    /// <summary>Reminds the player when the creature is grown up.</summary>
    public void PushSetting()
    {
        if (Info is not { } info) return;
        if (_push) Game.Push.RemoveGrowPush(info.Id);
        _push = !_push && Game.Push.AddGrowPush(info);
        ShowPush();
    }

    void ShowPush()
    {
        ShowSwitch(Buttons.PushBtn, _push);
        Show(Images.PushOn, _push);
    }

    public void Kill()
    {
        if (Game.UI.ShowPopupUI<SelectQ_Popup>() is not { } question) return;
        question.SetType(Define.ChooseType.Banish);
        question.SetUnit(_unit);
    }
}
