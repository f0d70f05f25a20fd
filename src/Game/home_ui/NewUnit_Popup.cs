namespace Game;

/// <summary>A creature has hatched: it steps out of its shell, shows what is special about it, and gets its name.</summary>
public partial class NewUnit_Popup : UI_Popup
{
    public enum Buttons { GetBtn, BanishBtn, PushBtn, FavoriteBtn, SkinInfoBtn }
    public enum Images
    {
        Shadow, EggPiece_0, EggPiece_1, EggPiece_2, EggPiece_3, EggPiece_4, EggPiece_5, EggPiece_6, EggPiece_7, EggImage,
        TierTag, TierColor, NewTag, PushOn, MutationEffect, InputLine, LevelUpArrow, LevelUpTipImage, LevelUpTipBG, LevelUpTipPanel,
    }
    public enum Texts { LevelText, HPText, DamageText, SpeedText, PlusStatText, TierText, LevelUpText, PrevLevelText, CurLevelText }

    const float BelowScreen = 1400, RiseSeconds = 0.45f;
    const int FewestAtHome = 3, FewestHatched = 4;
    static readonly Color _best = Color.Parse("#008ECD");
    static readonly Vector3 PushPlace = new(-50, 0, 0);

    Unit _unit = null!;
    SceneObject _statSet = null!, _levelUpSet = null!, _buttonSet = null!;
    CreatureNameField _name = null!;
    float _statHeight, _buttonHeight;
    bool _push;
    Sequence? _pushSeq;

    /// <summary>The last part of the card on its way up.</summary>
    Tween? _arrival;

    bool _isWelcome;

    bool _isFavorite => Me.IsFavoriteUnit(_unit.UnitId);

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.GetBtn).AddButtonEvent(OnGet);
        GetButton(Buttons.PushBtn).AddButtonEvent(PushSetting);
        GetButton(Buttons.FavoriteBtn).AddButtonEvent(FavoriteSetting);
        _statSet = Part("StatSet");
        _levelUpSet = Part("LevelUpSet");
        _buttonSet = Part("ButtonSet");
        (_statHeight, _buttonHeight) = (_statSet.Rect!.AnchoredPosition.Y, _buttonSet.Rect!.AnchoredPosition.Y);
        if (Me.IsFirstLessonOver) ShowAdditionalBtn();
        _name = new CreatureNameField(Object);
        SettingLevelUpTipBtnPosition();
        ResetLevelUpTexts();
    }

    public override void Init()
    {
        base.Init();
        HideCreature();
        LeaveNest(0.2f);
        // Whoever turns out to be special is hidden again at once, and roars later.
        EggPieceEffect().OnComplete(Roar);
        ShowCard(0.25f);
        SettingLevelUpTextColor();
    }

    public override void Reset()
    {
        CloseNewCollection();
        CloseMutationEffect();
        GetTextMesh(Texts.PlusStatText).Object.Active = false;
        ResetLevelUpTexts();
        Services.Game.OffShowCam();
        if (_unit is not { IsAlive: true }) return;
        // However the card was closed, the creature begins its life at home.
        _unit.SettingLayer(Define.DefaultLayer);
        _unit.IsHatchNow = false;
    }

    /// <summary>The bell and the heart come with the end of the first lessons.</summary>
    public void ShowAdditionalBtn()
    {
        GetButton(Buttons.PushBtn).Object.Parent!.Active = true;
        GetButton(Buttons.FavoriteBtn).Object.Parent!.Active = true;
    }

    // --- The creature's card

    /// <summary>First everybody looks at the creature; then its card comes up from below.</summary>
    void ShowCard(float delay)
    {
        _statSet.Active = true;
        Rise(_statSet, _statHeight, delay);
        // A new best level brings the buttons itself, when it has been seen.
        if (_isShowLevelUpEffect) return;
        _buttonSet.Active = true;
        Rise(_buttonSet, _buttonHeight, delay + 0.08f);
    }

    void Rise(SceneObject part, float height, float delay)
    {
        Tweens.Kill(part);
        part.Rect!.AnchoredPosition = new Vector2(part.Rect.AnchoredPosition.X, height - BelowScreen);
        _arrival = part.Rect.AnchorY(height, RiseSeconds).Delay(delay).Ease(Ease.OutCubic).OnComplete(() =>
        {
            if (_isWelcome) OnEscape();
        });
    }

    public void SetUnit(Unit unit)
    {
        _unit = unit;
        _push = false;
        ShowPush();
        var info = unit.Info!;
        GetButton(Buttons.SkinInfoBtn).AddButtonEvent(() => UI.ShowPopupUI<UnitSkin_Popup>().SetSkin(info.Status.Skin));
        ShowFavorite();
        _name.Show(unit);
        GetTextMesh(Texts.LevelText).Text = info.Status.GetLevelString();
        ShowStats(Define.EggType.NORMAL);
        PrepareLight(info.Status.Skin);
        var banish = GetButton(Buttons.BanishBtn);
        banish.AddButtonEvent(OnKill);
        banish.Interactable = Services.Unit.GetUnitCount() >= FewestAtHome && Me.UnitCounter >= FewestHatched;
    }

    void ShowStats(Define.EggType eggType)
    {
        var status = _unit.Info!.Status;
        SetStatText(Define.StatType.HP, status.Hp, eggType, isNew: false);
        SetStatText(Define.StatType.Damage, status.Damage, eggType, isNew: false);
        SetStatText(Define.StatType.Speed, status.Speed, eggType, isNew: false);
    }

    void SetStatText(Define.StatType type, int value, Define.EggType eggType, bool isNew)
    {
        if (StatLabel(type) is not { } label) return;
        label.Text = $"{value}";
        label.Color = isNew || Heredity.IsBest(eggType, type) ? _best : Tones.Ink;
    }

    Label? StatLabel(Define.StatType type) => type switch
    {
        Define.StatType.HP => GetTextMesh(Texts.HPText),
        Define.StatType.Damage => GetTextMesh(Texts.DamageText),
        Define.StatType.Speed => GetTextMesh(Texts.SpeedText),
        _ => null,
    };

    // --- Favourite and bell

    public void FavoriteSetting() => UnitManager.SwitchFavorite(_unit.UnitId).OnResult((ok, _) =>
    {
        if (ok && IsAlive) ShowFavorite();
    });

    void ShowFavorite() => GetButton(Buttons.FavoriteBtn).ShowSwitch(_isFavorite);

    public void PushSetting()
    {
        _push = !_push;
        ShowPush();
    }

    void ShowPush()
    {
        _pushSeq?.Kill();
        GetButton(Buttons.PushBtn).ShowSwitch(_push);
        var bell = GetImage(Images.PushOn).Object;
        bell.Active = _push;
        bell.Parent!.LocalScale = Vector3.One;
        bell.Parent.LocalPosition = PushPlace;
        if (_push) _pushSeq = Tweens.Sequence(bell.Parent).Append(bell.Parent.PunchScale(new Vector3(0.25f), 0.4f, 5));
    }

    // --- Stay or go

    public void OnGet()
    {
        if (_push && _unit.Info is { } info && !Services.Push.AddGrowPush(info)) return;
        Exit();
    }

    public void OnKill()
    {
        if (_isFavorite)
        {
            ShowKillPopup();
            return;
        }
        var banish = GetButton(Buttons.BanishBtn);
        banish.Interactable = false;
        var unit = _unit;
        Api.RemoveUnit([unit.UnitId]).OnResult((ok, _) =>
        {
            if (!ok)
            {
                if (IsAlive) banish.Interactable = true;
                return;
            }
            var game = Managers.Game!;
            if (unit.Info is { } info) Me.RemoveUnit(info);
            game.Unit.RemoveUnit_Client(unit, isBoneEffect: true);
            Exit();
        });
    }

    public void ShowKillPopup()
    {
        var question = UI.ShowPopupUI<SelectQ_Popup>();
        question?.SetType(Define.ChooseType.NewUnitBanish);
        question?.SetUnit(_unit);
    }

    /// <summary>First goes what lies above the card.</summary>
    public override void OnEscape()
    {
        if (GetImage(Images.LevelUpTipBG).Object.Active) CloseLevelUpTip();
        else Press(GetButton(Buttons.GetBtn));
    }

    /// <summary>Breaks the shell at once, and welcomes whoever has been seen. An ordinary one may be welcomed before its card is there.</summary>
    public override void OnEnter()
    {
        if (_film is { IsPlaying: true }) BreakNow(_film);
        else if (_arrival is { IsPlaying: true }) _isWelcome = _film == null;
        else OnEscape();
    }

    public override void Exit()
    {
        if (_unit is { IsAlive: true, Info: not null }) _unit.SetVisible();
        ClosePopupUI();
    }
}
