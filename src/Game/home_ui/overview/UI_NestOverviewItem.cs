namespace Game;

/// <summary>One nest of the list: its egg, its pair, and what is kept from being done to it with all the others.</summary>
public partial class UI_NestOverviewItem : UI_Base
{
    public enum Buttons { NestImage, SearchBtn, EggBtn, ClearBtn, Lock_ClaimEggBtn, Lock_AutoFillBtn, Lock_PheromoneBtn }
    public enum Texts { MutationRateText }

    public enum Images
    {
        MutationEffect, MutationEffectPivot, MutationEffectSplash, TagColor, EggImage, EggMutationGlow, NestImage, Lock_ClaimEggCheckImage,
        Lock_AutoFillCheckImage, Lock_PheromoneCheckImage, NestShadow, Egg, AutoPheromone,
    }

    public enum Transforms { Unit1, Unit2, MutationEffectSet }

    static readonly (Buttons Button, Images Check, NestLock Lock)[] Locks =
    [
        (Buttons.Lock_ClaimEggBtn, Images.Lock_ClaimEggCheckImage, NestLock.Egg),
        (Buttons.Lock_AutoFillBtn, Images.Lock_AutoFillCheckImage, NestLock.Zorvik),
        (Buttons.Lock_PheromoneBtn, Images.Lock_PheromoneCheckImage, NestLock.Pheromone),
    ];

    /// <summary>On the ground, and on the frame that better nests stand on.</summary>
    static readonly Vector2[] shadowPos = [new(0, -25), new(0, -40)];

    UI_NestOverviewUnitStatus unit1 = null!, unit2 = null!;
    NestOverview_Popup _popup = null!;
    Nest? _nest;

    public Nest? GetNest() => _nest;

    NestData Data => _nest!.GetNestData();

    /// <summary>Shows the nest at this place of the list.</summary>
    public void Setting(int nestIndex)
    {
        _nest = Services.Breed.GetNestById(Me.GetNestByIndex(nestIndex, filter: true).Id);
        if (_nest == null) return;
        ShowEgg();
        UpdateUI();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        unit1 = GetObject(Transforms.Unit1).GetInChildren<UI_NestOverviewUnitStatus>(inactive: true)!;
        unit2 = GetObject(Transforms.Unit2).GetInChildren<UI_NestOverviewUnitStatus>(inactive: true)!;
        _popup = Object.GetInParent<NestOverview_Popup>()!;
        GetButton(Buttons.EggBtn).AddButtonEvent(() => TryGetEgg());
        GetButton(Buttons.NestImage).AddButtonEvent(ShowNest);
        Get<Button>()!.AddButtonEvent(ShowNest);
        GetButton(Buttons.ClearBtn).AddButtonEvent(Clear);
        foreach (var (button, check, flag) in Locks) GetButton(button).AddButtonEvent(() => Switch(flag, check));
        this.SetListener(GameObserverType.Game.TIMER, EggTimer);
        this.SetListener(GameObserverType.Data.CheckMutationRate, () => CheckMutationRate(false));
        this.SetListener(GameObserverType.Data.EggSkinChange, SetEggSkin);
    }

    /// <summary>The second half of a double tap is meant for the egg, which shrinks away under the finger.</summary>
    void ShowNest()
    {
        if (!eggTouchGuard) Services.Breed.ShowNestPopup(_nest);
    }

    public void UpdateUI()
    {
        if (_nest == null) return;
        var data = Data;
        unit1.Setting(data.Slot1UnitId, 1, _nest);
        unit2.Setting(data.Slot2UnitId, 2, _nest);
        EggTimer();
        CheckMutationRate(false);
        GetImage(Images.TagColor).Color = Util.SafeGet(Define.TagColors, data.Tag);
        GetImage(Images.NestImage).Sprite = Pictures.Load<Sprite>($"Nest_{data.NestLevel}");
        GetButton(Buttons.ClearBtn).Object.Active = !data.IsEmptyBothUnits();
        foreach (var (_, check, flag) in Locks) ShowLock(check, flag);
        GetImage(Images.NestShadow).Object.Rect!.AnchoredPosition = shadowPos[data.NestLevel < 1 ? 0 : 1];
        SetEggSkin();
        GetImage(Images.AutoPheromone).Object.Active = data.AutoPheromone;
    }

    /// <summary>Every second.</summary>
    public void EggTimer()
    {
        if (_nest == null) return;
        foreach (var (unit, id) in new[] { (unit1, Data.Slot1UnitId), (unit2, Data.Slot2UnitId) })
            if (Me.GetUnit(id) is { } info) unit.SetTimer(PairView.CoolDown(_nest, info), info.GetNeedCoolDown());
    }

    // --- Emptying

    void Clear()
    {
        if (_nest is not { } nest) return;
        var isAboutToLay = nest.IsEmptyEgg && !nest.IsEmptyNest() && nest.GetSlotUnit(1)!.IsReady() && nest.GetSlotUnit(2)!.IsReady();
        if (nest.IsLove || isAboutToLay) UI.ShowTextNotify("nest_love_noti");
        else if (nest is { PickupEgg: false, EggPickUpDelay: false }) Services.Breed.TryUnsetNest(nest, -1);
    }

    // --- Locks

    void ShowLock(Images check, NestLock flag) => GetImage(check).Object.Active = !Data.LockState.HasFlag(flag);

    /// <summary>Turned at once, so that a second tap counts from there. If the server refuses, it turns back.</summary>
    void Switch(NestLock flag, Images check)
    {
        var nest = _nest!;
        nest.GetNestData().LockState ^= flag;
        Api.NestLock(nest.NestId, nest.GetNestData().LockState).OnResult((ok, _) =>
        {
            if (!ok) nest.GetNestData().LockState ^= flag;
            if (!IsAlive) return;
            if (_nest == nest) ShowLock(check, flag);
            _popup.CheckClaimableEggCount();
            _popup.CheckPeromoneCount();
        });
    }
}
