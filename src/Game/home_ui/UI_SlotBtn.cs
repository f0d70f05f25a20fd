namespace Game;

/// <summary>A creature in a list. What a tap does depends on the kind of list that it was bound for.</summary>
public partial class UI_SlotBtn : Component
{
    public enum ColorState { NORMAL = 0, BANISH = 1, CHOOSE = 2, INVALID = 3 }

    /// <summary>What became of a creature that was to be selected. Favourites need another yes.</summary>
    public enum ChooseCheckType { SUCCESS = 0, CONTAIN = 1, FULL = 2, FAVORITE = 3 }

    /// <summary>How the creature picker answers its rows.</summary>
    public class ChooseSetting
    {
        public required Func<Unit, ChooseCheckType> ChooseSelect { get; init; }
        public required Func<bool> IsMultiMode { get; init; }
        public required Func<Unit, bool> IsChoose { get; init; }
        public required Func<Define.ChooseType> ChooseType { get; init; }
    }

    /// <summary>How the list of all creatures answers its rows.</summary>
    public class BanishSetting
    {
        public required Func<bool> IsBanishMode { get; init; }
        public required Func<Unit, ChooseCheckType> BanishSelect { get; init; }
        public required Func<Unit, bool> IsBanish { get; init; }
    }

    static readonly Color BanishColor = new(1, 173 / 255f, 167 / 255f), ChooseColor = new(196 / 255f, 1, 252 / 255f);

    Label _nameText = null!, _levelText = null!, _hpText = null!, _damageText = null!, _speedText = null!, _cooltimeText = null!;
    Image _tagColor = null!, _stateIcon = null!, _favoriteIcon = null!, _background = null!;
    SceneObject _deathState = null!, _deathFood = null!, _deathGold = null!;
    UI_UnitImage _unitImage = null!;
    Button _slotButton = null!;

    /// <summary>Where the level stands below a name or a star. Alone it stands in the middle.</summary>
    float _levelHeight;

    /// <summary>None in a row of the dead.</summary>
    Unit? _unit;
    UnitInfo? _unitInfo;
    BanishSetting? _banishSetting;
    ChooseSetting? _chooseSetting;
    ColorState _prevState;

    /// <summary>The record may have been replaced by a reply since the row was bound.</summary>
    UnitInfo? Info => _unit != null ? _unit.Info : _unitInfo;

    protected override void OnCreate()
    {
        (_nameText, _levelText, _hpText) = (Part<Label>("NameText"), Part<Label>("LevelText"), Part<Label>("HPText"));
        (_damageText, _speedText, _cooltimeText) = (Part<Label>("DamageText"), Part<Label>("SpeedText"), Part<Label>("CoolTimeText"));
        (_tagColor, _stateIcon, _favoriteIcon) = (Part<Image>("TagColor"), Part<Image>("StateIcon"), Part<Image>("FavoriteIcon"));
        (_deathState, _deathFood, _deathGold) = (Part("DeathState"), Part("DeathFood"), Part("DeathGold"));
        _unitImage = Part<UI_UnitImage>("UnitImage");
        _levelHeight = LevelChip.Rect!.AnchoredPosition.Y;
        _slotButton = Get<Button>()!;
        _background = Get<Image>()!;
        this.SetListener(GameObserverType.Game.TIMER, OnTimer);
    }

    SceneObject LevelChip => _levelText.Object.Parent!;

    /// <summary>A list that only shows creatures.</summary>
    public void SetSlotButtonInfo(Unit unit)
    {
        Keep(unit, null, null);
        BasicEvent(unit);
        StateRefresh();
    }

    public void SetSlotButtonInfo(Unit unit, ChooseSetting setting)
    {
        Keep(unit, setting, null);
        ChooseEvent(unit, setting);
        StateRefresh();
    }

    public void SetSlotButtonInfo(Unit unit, BanishSetting setting)
    {
        Keep(unit, null, setting);
        BanishEvent(unit, setting);
        StateRefresh();
    }

    /// <summary>A dead creature.</summary>
    public void SetSlotButtonInfo(UnitInfo info)
    {
        (_unit, _unitInfo, _chooseSetting, _banishSetting) = (null, info, null, null);
        InfoRefresh(info);
        SetColorState(ColorState.NORMAL);
        ResurrectionEvent(info);
    }

    void Keep(Unit unit, ChooseSetting? choose, BanishSetting? banish)
    {
        (_unit, _unitInfo, _chooseSetting, _banishSetting) = (unit, unit.Info, choose, banish);
        if (_unitInfo != null) InfoRefresh(_unitInfo);
    }

    void InfoRefresh(UnitInfo info)
    {
        _nameText.Text = info.Name;
        _levelText.Text = info.Status.GetLevelString();
        _hpText.Text = $"{info.Status.Hp}";
        _damageText.Text = $"{info.Status.Damage}";
        _speedText.Text = $"{info.Status.Speed}";
        _favoriteIcon.Object.Active = Me.IsFavoriteUnit(info.Id);
        LevelChip.SetPositionY(info.Name == "" && !_favoriteIcon.Object.Active ? 0 : _levelHeight);
        _tagColor.Color = Util.SafeGet(Define.TagColors, info.Tag);
        OnTimer();
        Object.LocalScale = Vector3.One;
        _unitImage.SetUnitInfo(info.Status.Skin);
    }

    /// <summary>What the creature is doing, and whether it is selected.</summary>
    public void StateRefresh()
    {
        if (_unit is not { Info: { } info } unit) return;
        _deathState.Active = false;
        var icon = IconOf(unit.UnitState, info.IsGrowthCompleted);
        if (icon != null) _stateIcon.Sprite = Pictures.Load<Sprite>(icon);
        SetColorState(icon != null ? ColorState.INVALID : ColorState.NORMAL);
        _stateIcon.Object.Active = icon != null;
        if (_chooseSetting?.IsChoose(unit) == true) SetColorState(ColorState.CHOOSE);
        if (_banishSetting?.IsBanish(unit) == true) SetColorState(ColorState.BANISH);
    }

    static string? IconOf(Define.StateType state, bool isGrown) => state switch
    {
        Define.StateType.Idle or Define.StateType.Eat => isGrown ? null : "BabySprite",
        _ => $"{state}Sprite",
    };

    public void SetColorState(ColorState state)
    {
        var tag = (Color)Util.SafeGet(Define.TagColors, _unit?.Info?.Tag ?? 0);
        _tagColor.Color = state == ColorState.INVALID ? tag.SetAlpha(((Color)Define.InValidButtonColor).A) : tag;
        _background.Color = state switch
        {
            ColorState.BANISH => BanishColor,
            ColorState.CHOOSE => ChooseColor,
            ColorState.INVALID => Define.InValidButtonColor,
            _ => Color.White,
        };
        if (state == ColorState.CHOOSE)
        {
            _stateIcon.Sprite = Pictures.Load<Sprite>("Check_Icon");
            _stateIcon.Object.Active = true;
        }
        else if (state == ColorState.NORMAL && _prevState == ColorState.CHOOSE) _stateIcon.Object.Active = false;
        _prevState = state;
    }

    /// <summary>-1 while nothing is shown.</summary>
    public int GetUnitId() => _unitInfo?.Id ?? -1;

    /// <summary>Counts down whatever keeps the creature from being used.</summary>
    public void OnTimer()
    {
        if (Info is not { } info) return;
        var seconds = RemainingTime(info);
        _cooltimeText.Text = seconds == null ? "" : Util.ToTimerTextFormat_SlotType(seconds.Value);
        // "00s" beside somebody who only sits in a nest would look like a wait.
        _cooltimeText.Enabled = seconds != 0;
        if (_unit == null && !info.IsRevivable()) Managers.Game?.UI.GetCurrentPopup<DeadUnit_Popup>()?.RefreshUI();
    }

    int? RemainingTime(UnitInfo info)
    {
        if (_unit == null) return info.GetRevivableTime();
        if (!info.IsGrowthCompleted) return info.GetRemainingGrowthTime();
        var coolDown = info.GetRemainingCoolDown();
        return _unit.UnitState switch
        {
            Define.StateType.Nest => coolDown,
            Define.StateType.Hurt => info.GetHealTime(),
            Define.StateType.Idle when coolDown >= 1 => coolDown,
            _ => null,
        };
    }
}
