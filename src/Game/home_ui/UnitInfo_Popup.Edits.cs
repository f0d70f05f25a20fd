namespace Game;

/// <summary>Name, group, star and reminder of the creature, and its farewell.</summary>
public partial class UnitInfo_Popup
{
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
        var unit = _unit;
        UnitManager.SwitchFavorite(unit.UnitId).OnResult((ok, _) =>
        {
            if (!ok) return;
            Unit.PopupRefresh();
            if (IsShown(unit)) ShowFavorite();
        });
    }

    void ShowFavorite() => GetButton(Buttons.FavoriteBtn).ShowSwitch(Me.IsFavoriteUnit(_unit.UnitId));

    /// <summary>Reminds the player when the creature is grown up.</summary>
    public void PushSetting()
    {
        if (Info is not { } info) return;
        if (_push) Services.Push.RemoveGrowPush(info.Id);
        _push = !_push && Services.Push.AddGrowPush(info);
        ShowPush();
    }

    void ShowPush()
    {
        GetButton(Buttons.PushBtn).ShowSwitch(_push);
        Show(Images.PushOn, _push);
    }

    public void Kill()
    {
        var question = UI.ShowPopupUI<SelectQ_Popup>();
        question.SetType(Define.ChooseType.Banish);
        question.SetUnit(_unit);
    }
}
