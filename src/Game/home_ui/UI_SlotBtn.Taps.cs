using State = Game.Define.StateType;

namespace Game;

/// <summary>What a tap on the row does, by the kind of list and what the creature is doing.</summary>
public partial class UI_SlotBtn
{
    static void Toast(string key) => UI.ShowTextNotify(key);

    /// <param name="withOpener">The screen that has opened this list goes too.</param>
    void OpenNest(Unit unit, bool withOpener = false)
    {
        var list = Object.GetInParent<UI_Popup>();
        if (withOpener && UI.PopupBelow(list) is { } opener) UI.ClosePopupUI(opener);
        if (list != null) UI.ClosePopupUI(list);
        Services.Breed.ShowNestPopup(unit.UnitId);
    }

    static void ShowUnitInfo(Unit unit)
    {
        unit.ShowUnit();
        UI.ShowPopupUI<UnitInfo_Popup>().SetUnitInfo(unit);
    }

    // --- Lists that only show

    void BasicEvent(Unit unit) => _slotButton.AddButtonEvent(() =>
    {
        if (unit.UnitState == State.Nest) OpenNest(unit);
        else if (unit.IsAtHome) ShowUnitInfo(unit);
        else Toast("noti_text_10");
    });

    // --- All creatures

    void BanishEvent(Unit unit, BanishSetting setting) => _slotButton.AddButtonEvent(() =>
    {
        var isBanishMode = setting.IsBanishMode();
        if (unit.IsAtHome && isBanishMode) Banish(unit, setting);
        else if (unit.IsAtHome) ShowUnitInfo(unit);
        else if (unit.UnitState == State.Nest && !isBanishMode) OpenNest(unit);
        else Toast("noti_text_10");
    });

    void Banish(Unit unit, BanishSetting setting)
    {
        switch (setting.BanishSelect(unit))
        {
            case ChooseCheckType.SUCCESS:
                SetColorState(ColorState.BANISH);
                break;
            case ChooseCheckType.CONTAIN:
                SetColorState(unit.Info?.IsGrowthCompleted == false ? ColorState.INVALID : ColorState.NORMAL);
                break;
            case ChooseCheckType.FAVORITE:
                AskForFavorite(unit, canSkip: true, ColorState.BANISH, () => UI.AllUnit?.AddBanishUnit_FavoriteCheck(unit.UnitId));
                break;
        }
    }

    /// <summary>The row may stand for another creature by the time the player has answered.</summary>
    void AskForFavorite(Unit unit, bool canSkip, ColorState then, Action add) => UI.Ask(Define.ChooseType.FavoriteCheck, () =>
    {
        add();
        if (_unit == unit) SetColorState(then);
    }, canSkip, unit);

    // --- The creature picker

    void ChooseEvent(Unit unit, ChooseSetting setting) => _slotButton.AddButtonEvent(() =>
    {
        var purpose = ChoosePurpose.Of(setting.ChooseType());
        if (Refusal(unit, setting, purpose) is { } key) Toast(key);
        else if (unit.UnitState == State.Nest && !purpose.TakesTheBusy) OpenNest(unit, withOpener: true);
        else if (setting.IsMultiMode()) Choose(unit, setting, purpose);
        else if (purpose.Pick is { } pick) pick(unit);
        else Ask(unit, setting.ChooseType());
    });

    /// <summary>Why the creature cannot be chosen. Members of a group can be, while that group is set up.</summary>
    static string? Refusal(Unit unit, ChooseSetting setting, ChoosePurpose purpose) => unit.UnitState switch
    {
        State.Idle or State.Eat => unit.Info?.IsGrowthCompleted == false ? "noti_text_22" : null,
        _ when purpose.TakesTheBusy => null,
        State.Nest => Services.Game.PlayType != Define.PlayType.Home || purpose.PassesNests ? "noti_text_10" : null,
        State.Hurt => "noti_text_23",
        var state when state == purpose.MembersAre && (purpose.IsHeld(unit) || setting.IsChoose(unit)) => null,
        _ => "noti_text_10",
    };

    static void Ask(Unit unit, Define.ChooseType type)
    {
        var question = UI.ShowPopupUI<SelectQ_Popup>();
        question.SetType(type);
        question.SetUnit(unit);
    }

    void Choose(Unit unit, ChooseSetting setting, ChoosePurpose purpose)
    {
        switch (setting.ChooseSelect(unit))
        {
            case ChooseCheckType.SUCCESS:
                SetColorState(ColorState.CHOOSE);
                break;
            case ChooseCheckType.CONTAIN:
                SetColorState(ColorState.NORMAL);
                break;
            case ChooseCheckType.FULL:
                if (purpose.FullText is { } key) Toast(key);
                else UI.ShowPopupUI<TextNoti_Popup>().SetStringType(5, isAutoClose: true);
                break;
            case ChooseCheckType.FAVORITE when purpose.TakesFavorites:
                UI.UnitChoose?.AddChooseUnit_FavoriteCheck(unit);
                SetColorState(ColorState.CHOOSE);
                break;
            case ChooseCheckType.FAVORITE:
                AskForFavorite(unit, canSkip: false, ColorState.CHOOSE, () => UI.UnitChoose?.AddChooseUnit_FavoriteCheck(unit));
                break;
        }
    }

    // --- The dead

    void ResurrectionEvent(UnitInfo info)
    {
        _deathState.Active = true;
        _stateIcon.Object.Active = false;
        _slotButton.AddButtonEvent(() => UI.ShowPopupUI<Cemetery_Popup>().SetUnitInfo(info.Id));
        Mark(_deathGold, info.ReviveCount.HasFlag(Define.CharacterRevive.GoldTicket), "1");
        Mark(_deathFood, info.ReviveCount.HasFlag(Define.CharacterRevive.Meat), TextUtils.FormatNumberWithUnits(info.GetRevivalCost()));
    }

    /// <summary>A way back that was taken is crossed out; the other tells its price.</summary>
    static void Mark(SceneObject way, bool isUsed, string price)
    {
        way.Part<Label>("Value").Text = isUsed ? "" : price;
        way.Part("CheckImage").Active = isUsed;
    }
}
