namespace Game;

/// <summary>A place in the ice box: a sleeper, a free bed, or at the end the one that can still be bought.</summary>
public class UI_IceBoxSlot : Component
{
    public enum ColorState { NORMAL = 0, MELT = 1 }

    /// <summary>What became of a creature that was to be selected.</summary>
    public enum ChooseCheckType { SUCCESS = 0, CONTAIN = 1, FULL = 2 }

    /// <summary>How the ice box answers its places.</summary>
    public class MeltSetting
    {
        public required Func<bool> isMeltMode { get; init; }
        public required Func<int, ChooseCheckType> meltSelect { get; init; }
        public required Func<int, ChooseCheckType> checkSelected { get; init; }
    }

    static readonly Color[] meltModeColor = [Color.White, new(203 / 255f, 243 / 255f, 1)];

    Label _nameText = null!, _levelText = null!, _statHPText = null!, _statDamageText = null!, _statSpeedText = null!, _lockCountText = null!;
    SceneObject _panelExist = null!, _panelEmpty = null!, _panelLock = null!, _favoriteIcon = null!, _check = null!;
    UI_UnitImage _unitImage = null!;
    Button _button = null!;
    MeltSetting _meltSetting = null!;

    protected override void OnCreate()
    {
        (_nameText, _levelText, _lockCountText) = (Part<Label>("NameText"), Part<Label>("LevelText"), Part<Label>("LockCountText"));
        (_statHPText, _statDamageText, _statSpeedText) = (Part<Label>("HPText"), Part<Label>("DamageText"), Part<Label>("SpeedText"));
        (_panelExist, _panelEmpty, _panelLock, _favoriteIcon) = (Part("Exist"), Part("Empty"), Part("Lock"), Part("FavoriteIcon"));
        _check = Part("Check");
        _unitImage = Object.GetInChildren<UI_UnitImage>(inactive: true)!;
        _button = Get<Button>()!;
    }

    /// <param name="place">None for the one that is not the player's yet.</param>
    /// <param name="refresh">Shows all places anew.</param>
    public void Init(IceBox_Popup.MappedUnitInfo? place, MeltSetting meltSetting, Action refresh)
    {
        _meltSetting = meltSetting;
        var unit = place?.unitInfo;
        _panelExist.Active = unit != null;
        _panelEmpty.Active = place != null && unit == null;
        _panelLock.Active = place == null;
        SetColorState(ColorState.NORMAL);
        if (place is not { iceBoxIndex: var index })
        {
            _lockCountText.Text = $"{Me.GetItem(Define.ItemType.IceBox)}/1";
            _button.AddButtonEvent(() => Buy(refresh));
        }
        else if (unit == null) _button.AddButtonEvent(() => Fill(index));
        else
        {
            Show(unit);
            _button.AddButtonEvent(() => Wake(unit, index));
        }
    }

    void Show(UnitInfo unit)
    {
        _nameText.Text = unit.Name;
        _levelText.Text = unit.Status.GetLevelString();
        _statHPText.Text = $"{unit.Status.Hp}";
        _statDamageText.Text = $"{unit.Status.Damage}";
        _statSpeedText.Text = $"{unit.Status.Speed}";
        _favoriteIcon.Active = Me.IsFavoriteUnit(unit.Id);
        _unitImage.SetUnitInfo(unit.Status.Skin);
        if (_meltSetting.checkSelected(unit.Id) == ChooseCheckType.SUCCESS) SetColorState(ColorState.MELT);
    }

    public void SetColorState(ColorState state)
    {
        _button.Get<Image>()!.Color = meltModeColor[(int)state];
        _check.Active = state == ColorState.MELT;
    }

    // --- Taps

    void Wake(UnitInfo unit, int index)
    {
        if (!_meltSetting.isMeltMode())
        {
            Services.Unit.SetIceBoxIndex(index);
            ShowMeltPopup();
            return;
        }
        var answer = _meltSetting.meltSelect(unit.Id);
        if (answer == ChooseCheckType.FULL) UI.ShowTextNotify("auto_melt_select_max");
        else SetColorState(answer == ChooseCheckType.SUCCESS ? ColorState.MELT : ColorState.NORMAL);
    }

    /// <summary>Asks about the sleeper at the place that was remembered.</summary>
    public static void ShowMeltPopup()
    {
        if (Services.Unit.GetUnitCount() >= Services.Unit.MaxUnitCount) UI.ShowPopupUI<TextNoti_Popup>().SetStringType(1, isAutoClose: true);
        else
        {
            var question = UI.ShowPopupUI<SelectQ_Popup>();
            question.SetType(Define.ChooseType.MeltUnit);
            question.ShowSubject(Me.GetIceUnit_IceBoxIndex(Services.Unit.IceboxIndex), null);
        }
    }

    /// <summary>In a sorted list no place has a meaning, so the first free one is taken.</summary>
    void Fill(int index)
    {
        if (_meltSetting.isMeltMode()) return;
        var isInOrder = Settings.IceBoxSortType == (int)Define.IceBoxSortType.Index;
        Services.Unit.SetIceBoxIndex(isInOrder ? index : Me.GetEmptyIceBoxIndex());
        ShowChoosePopup();
    }

    public static void ShowChoosePopup()
    {
        var picker = UI.ShowPopupUI<UnitChoose_Popup>();
        picker.SetChooseMode(false);
        picker.SetChooseType(Define.ChooseType.FreezeUnit);
    }

    static void Buy(Action refresh)
    {
        if (Me.GetItem(Define.ItemType.IceBox) < 1)
        {
            UI.ShowTextNotify("noti_text_7");
            return;
        }
        var places = Me.IceUnitDatas.Count;
        Api.UseInventoryItem(Define.ItemType.IceBox).OnResult((ok, _) =>
        {
            if (!ok) return;
            // Replies leave the sleepers out.
            if (Me.IceUnitDatas.Count == places) Me.IceUnitDatas.Add(null);
            refresh();
        });
    }
}
