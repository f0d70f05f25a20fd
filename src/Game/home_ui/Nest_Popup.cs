namespace Game;

/// <summary>The card of one nest: its pair, its level, and what can be spent on the next egg.</summary>
public partial class Nest_Popup : UI_Popup
{
    public enum Buttons
    {
        BGExitBtn, Slot1OutBtn, Slot2OutBtn, MutationRVBtn, MatingTimeRVBtn, PheromoneBtn, GoldenPheromoneBtn, UpgradeBtn,
        TipBtn, BreedingTipBtn, AutoPheromoneBtn,
    }
    public enum Images { TouchGuard, NestImage, EggImage, MutationEffect, MutationEffectPivot, MutationEffectSplash }
    public enum Texts { MutationRateText, PheromoneCountText, GoldPheromoneCountText, GoldenPheromoneLevelText }

    static readonly Vector2 HiddenDrawer = new(0, 250), BreedingTipDot = new(66, 35);
    const float OpenDrawer = -430;

    Rect _rvSet = null!;
    Tween? _rvSetTw;
    Unit? _slot1Unit, _slot2Unit;
    Nest? _currentNest;
    bool _isRVSetShowed;
    readonly UI_NestSlot[] _nestSlots = new UI_NestSlot[2];
    UI_TagFilter _tagFilter = null!;

    bool IsPair => _slot1Unit != null && _slot2Unit != null;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _tagFilter = Object.GetInChildren<UI_TagFilter>(inactive: true)!;
        _rvSet = Part("RVSet").Rect!;
        _nestSlots[0] = Part<UI_NestSlot>("Slot1Btn");
        _nestSlots[1] = Part<UI_NestSlot>("Slot2Btn");

        GetButton(Buttons.Slot1OutBtn).AddButtonEvent(() => OutBtn(1));
        GetButton(Buttons.Slot2OutBtn).AddButtonEvent(() => OutBtn(2));
        GetButton(Buttons.MutationRVBtn).AddButtonEvent(() => Try(BoostMutation));
        GetButton(Buttons.MatingTimeRVBtn).AddButtonEvent(() => Try(BoostMating));
        GetButton(Buttons.PheromoneBtn).AddButtonEvent(() => Try(UsePheromone));
        GetButton(Buttons.GoldenPheromoneBtn).AddButtonEvent(() => Try(UseGoldenPheromone));
        GetButton(Buttons.AutoPheromoneBtn).AddButtonEvent(SwitchAutoPheromone);
        GetImage(Images.EggImage).Get<Button>()!.AddButtonEvent(PickUpEgg);
        GetButton(Buttons.UpgradeBtn).AddButtonEvent(() => UI.ShowPopupUI<NestUpgrade_Popup>());
        GetButton(Buttons.TipBtn).AddTipEvent<Tip_Nest_Popup>();
        GetButton(Buttons.BreedingTipBtn).AddTipEvent<Tip_Breeding_Popup>(BreedingTipDot);
    }

    public override void Init()
    {
        base.Init();
        GetButton(Buttons.AutoPheromoneBtn).Object.Active = Me.IncubatorLevel > 0;
        RefreshRVSet();
        ShowPair();
        ShowCounts();
        this.SetListener(GameObserverType.Data.NestDatas, ShowCounts);
        this.SetListener(GameObserverType.Game.TIMER, OnTimer);
    }

    public override void Reset()
    {
        _wanted = null;
        CloseMutationRateEffect();
    }

    /// <summary>Whoever opens the card says whose it is.</summary>
    public void SetNest(Nest nest)
    {
        _currentNest = nest;
        UpdateNestLevel();
        ShowMutationRVImages();
        OnTimer();
        ShowAutoPheromone();
        _tagFilter.Init(() => _currentNest.GetNestData().Tag, ChangeTag, canSelectAll: false, canHideAll: false);
    }

    void ChangeTag(int tag)
    {
        if (_currentNest is not { } nest) return;
        Api.SetGroupTagNest(nest.NestId, tag).OnResult((ok, _) =>
        {
            if (ok) nest.GetNestData().Tag = tag;
            GameObserver.Call(GameObserverType.Data.NestDatas);
            if (IsAlive) _tagFilter.RefreshUI();
        });
    }

    // --- What is shown

    /// <summary>Looks at the nest again, after the pair or its egg have changed.</summary>
    public void RefreshUI()
    {
        if (_currentNest != Services.Breed.CurrentNest) return;
        ShowPair();
        ShowMutationRVImages();
        ShowCounts();
        OnTimer();
        TryAgain();
    }

    void ShowPair()
    {
        for (var slot = 1; slot <= 2; slot++) SettingSlot(Services.Breed.CurrentNest?.GetSlotUnit(slot), slot);
        if (!_isRVSetShowed && IsPair && Breeding.CanBoost(Me)) ShowAdditionalPanel();
    }

    void SettingSlot(Unit? unit, int slot)
    {
        if (slot == 1) _slot1Unit = unit;
        else _slot2Unit = unit;
        GetButton(slot == 1 ? Buttons.Slot1OutBtn : Buttons.Slot2OutBtn).Object.Active = unit != null;
        if (unit == null)
        {
            RefreshRVSet();
            CloseMutationRateEffect();
        }
        _nestSlots[slot - 1].Setting(Services.Breed.CurrentNest ?? _currentNest, unit, slot);
    }

    void ShowCounts()
    {
        GetTextMesh(Texts.PheromoneCountText).Text = $"({Me.GetItem(Define.ItemType.Pheromone)})";
        GetTextMesh(Texts.GoldPheromoneCountText).Text = $"({Me.GetItem(Define.ItemType.GoldenPheromone)})";
        var hasTicket = Me.GetItem(Define.ItemType.GoldTicket) > 0;
        foreach (var boost in new[] { Buttons.MutationRVBtn, Buttons.MatingTimeRVBtn })
        {
            var button = GetButton(boost).Object;
            button.Part("GoldTicket").Active = hasTicket;
            button.Part("RV").Active = !hasTicket;
        }
        if (IsPair) ShowGoldenPheromoneLevel();
    }

    void OnTimer()
    {
        foreach (var slot in _nestSlots) slot.OnTimer();
        ShowEgg();
    }

    public void UpdateNestLevel()
    {
        if (_currentNest is not { } nest) return;
        var level = nest.GetNestLevel();
        GetButton(Buttons.UpgradeBtn).Object.Active = level < Constants.NestUpgradeItemValue.Count;
        GetImage(Images.NestImage).Sprite = Pictures.Load<Sprite>($"Nest_{level}");
    }

    // --- The drawer with boosts, for a pair that is complete

    void RefreshRVSet()
    {
        _rvSetTw?.Kill();
        _rvSet.AnchoredPosition = HiddenDrawer;
        GetButton(Buttons.PheromoneBtn).Object.Active = false;
        _isRVSetShowed = false;
        _wanted = null;
    }

    void ShowAdditionalPanel()
    {
        _isRVSetShowed = true;
        _rvSetTw?.Kill();
        _rvSetTw = _rvSet.AnchorY(OpenDrawer, 0.8f).Ease(Ease.OutBack).Real();
        GetButton(Buttons.PheromoneBtn).Object.Active = true;
    }

    // --- Taking a creature out

    void OutBtn(int slot)
    {
        if (_currentNest is not { } nest) return;
        if (nest.IsLove || IsAboutToLay(nest))
        {
            UI.ShowTextNotify("nest_love_noti");
            return;
        }
        // The place empties at once. Should the server refuse, the nest shows its creature there again.
        Services.Breed.TryUnsetNest(nest, slot, () => SettingSlot(null, slot));
    }

    bool IsAboutToLay(Nest nest) => nest.IsEmptyEgg && IsPair && _slot1Unit!.IsReady() && _slot2Unit!.IsReady();
}
