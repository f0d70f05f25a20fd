namespace Game;

/// <summary>
/// The card of one of the player's creatures, which stands alive in its picture. Whoever opens it lets the close-up
/// camera look at the creature first.
/// </summary>
public partial class UnitInfo_Popup : UI_Popup
{
    public enum Buttons
    {
        BGExitBtn, GrowthBtn, GoldenMeatBtn, BanishBtn, TipBtn, PushBtn, FavoriteBtn, NextUnitBtn, PrevUnitBtn, SkinInfoBtn,
    }

    public enum Images
    {
        HungerIcon, TimerGauge, TouchGuard, InputLine, Stop, VideoIcon, RVIcon, PushOn, TicketBoostIcon, VipBoostIcon, TowerBoostIcon,
    }

    public enum Texts
    {
        LevelText, HungerText, HPText, MaxHPText, DamageText, SpeedText, TimerText, GoldTicketCountText, GoldenMeatCountText,
        RVCostText, TicketBoostCount,
    }

    static readonly Color _red = new(1, 76 / 255f, 59 / 255f), Black = Tones.Ink;

    Unit _unit = null!;
    CreatureNameField _name = null!;
    SceneObject _pushRoot = null!, _boostPanel = null!;
    UI_TagFilter _tagFilter = null!;
    bool _push;

    UnitInfo? Info => _unit.Info;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _pushRoot = Part("PushRoot");
        _boostPanel = Part("BoostPanel");
        _tagFilter = Object.GetInChildren<UI_TagFilter>(inactive: true)!;
        _name = new CreatureNameField(Object);

        GetButton(Buttons.GrowthBtn).AddButtonEvent(BoostGrowth);
        GetButton(Buttons.GoldenMeatBtn).AddButtonEvent(UseGoldenMeat);
        GetButton(Buttons.BanishBtn).AddButtonEvent(Kill);
        GetButton(Buttons.TipBtn).AddTipEvent<Tip_UnitStatus_Popup>();
        GetButton(Buttons.PushBtn).AddButtonEvent(PushSetting);
        GetButton(Buttons.FavoriteBtn).AddButtonEvent(FavoriteSetting);
        GetButton(Buttons.NextUnitBtn).AddButtonEvent(NextUnit);
        GetButton(Buttons.PrevUnitBtn).AddButtonEvent(PrevUnit);
        GetButton(Buttons.SkinInfoBtn).AddButtonEvent(() => UI.ShowPopupUI<UnitSkin_Popup>().SetSkin(Info!.Status.Skin));
    }

    public override void Init()
    {
        base.Init();
        GetButton(Buttons.BanishBtn).Interactable = Services.Unit.GetUnitCount() - Services.Unit.GetBabyCount() > Breeding.KeptAtHome;
        GetImage(Images.VipBoostIcon).Sprite = Pictures.GetCurrentVIPIcon();
        this.SetListener(GameObserverType.Data.Inventory, RefreshItems);
    }

    void Show(Images image, bool isOn) => GetImage(image).Object.Active = isOn;

    public void SetUnitInfo(Unit unit)
    {
        _unit = unit;
        if (Info is not { } info) return;
        GetButton(Buttons.NextUnitBtn).Object.Active = GetButton(Buttons.PrevUnitBtn).Object.Active = unit.UnitState != Define.StateType.Nest;
        GetButton(Buttons.BanishBtn).Object.Active = unit.IsAtHome && !(unit.IsHatchNow && UI.newUnit != null);
        _tagFilter.Init(() => Info?.Tag ?? 0, SetTag, canSelectAll: false, canHideAll: false);

        ShowFavorite();
        _name.Show(unit);
        ShowHealth(info);
        GetTextMesh(Texts.DamageText).Text = $"{info.Status.Damage}";
        GetTextMesh(Texts.SpeedText).Text = $"{info.Status.Speed}";
        GetTextMesh(Texts.LevelText).Text = info.Status.GetLevelString();

        _push = Services.Push.IsGrowOn(unit.UnitId);
        ShowPush();
        unit.Body.Active = true;
        unit.CheckAnim();
        RefreshItems();
        if (info is { IsGrowthCompleted: false, Growth: { } growth }) ShowGrowing(info, growth);
        else RefreshGrowUI();
    }

    void ShowHealth(UnitInfo info)
    {
        var isHurt = _unit.UnitState == Define.StateType.Hurt;
        GetTextMesh(Texts.MaxHPText).Object.Active = isHurt;
        GetTextMesh(Texts.MaxHPText).Text = $"({info.Status.Hp})";
        GetTextMesh(Texts.HPText).Color = isHurt ? _red : Black;
        GetTextMesh(Texts.HPText).Text = $"{info.Status.Hp}";
        if (!isHurt) return;
        Services.Game.AddTimerListener(HurtTimer);
        HurtTimer();
    }

    /// <summary>Each second while the creature heals.</summary>
    public void HurtTimer()
    {
        if (Info is not { } info) return;
        GetTextMesh(Texts.HPText).Text = $"{info.Status.GetCurrentHp()}";
        if (_unit.UnitState == Define.StateType.Hurt) return;
        GetTextMesh(Texts.MaxHPText).Object.Active = false;
        GetTextMesh(Texts.HPText).Color = Black;
        Services.Game.RemoveTimerListener(HurtTimer);
    }

    public void RefreshItems()
    {
        GetTextMesh(Texts.GoldTicketCountText).Text = $"({Me.GetItem(Define.ItemType.GoldTicket)})";
        GetTextMesh(Texts.GoldenMeatCountText).Text = $"({Me.GetItem(Define.ItemType.GoldenMeat)})";
    }

    public bool IsFocusUnit(int id) => _unit.UnitId == id;

    public int GetSelectedUnitID() => _unit.UnitId;

    // --- From one creature to the next

    public void PrevUnit() => Step(-1);

    public void NextUnit() => Step(1);

    void Step(int way)
    {
        var units = Services.Unit.GetUnits(available: false, tagFilter: false);
        var start = Array.FindIndex(units, unit => unit.UnitId == _unit.UnitId);
        if (start < 0) return;
        for (var i = 1; i < units.Length; i++)
        {
            var next = units[(start + way * i + i * units.Length) % units.Length];
            if (!next.IsAtHome) continue;
            ReplaceUnit(next);
            return;
        }
    }

    public void ReplaceUnit(Unit unit)
    {
        LetGo();
        unit.ShowUnit();
        SetUnitInfo(unit);
    }

    /// <summary>The creature goes back among the others.</summary>
    void LetGo()
    {
        Log.Info("Remove : CoolTime - UnitInfo_Popup");
        Services.Game.RemoveTimerListener(GrowTimer);
        Services.Game.RemoveTimerListener(HurtTimer);
        Services.Game.OffShowCam();
        if (_unit is not { IsAlive: true }) return;
        _unit.SettingLayer(Define.DefaultLayer);
        _unit.SetVisible();
    }

    public override void Reset() => LetGo();

    public override void Exit() => Exit(() =>
    {
        // The creature that has just hatched waits for its own screen.
        if (UI.newUnit != null) Services.Game.ShowSavedCam();
    });
}
