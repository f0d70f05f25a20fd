namespace Game;

/// <summary>One egg of the incubator, with its parents. Here it hatches.</summary>
public partial class IncubatorCloseUp_Popup : UI_Popup
{
    public enum Buttons { LeftBtn, RightBtn, HatchBtn, HammerBtn, ExitBtn }
    public enum Images { Egg0_Glow, Egg0, Egg1_Glow, Egg1, Egg2_Glow, Egg2, Timer, TimerGauge }
    public enum Texts
    {
        EggIndexText, TimerText, HammerCountText, Parent1_NameText, Parent2_NameText, Parent1_LevelText, Parent2_LevelText,
        Parent1_StatusText, Parent2_StatusText,
    }

    const int LastOwnEgg = 999;

    /// <summary>Where the parents stand: right below the nest, or below the clock and the hammer.</summary>
    const float BelowNest = -560, BelowClock = -860;

    static readonly Color PlainGauge = Color.Parse("#98DEDA"), BoostedGauge = Color.Parse("#FEBC49");

    readonly EggGlow _glow = new();
    int _currentIndex, needTime;
    EggStatus _currentEgg = new();
    bool _isAddCoolTime;
    SceneObject _parent1Body = null!, _parent2Body = null!, _parentLine = null!, _centerEggPivot = null!;
    UI_UnitImage _parent1UnitImage = null!, _parent2UnitImage = null!;

    static List<EggStatus> Eggs => Me.EggDatas;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ExitBtn).AddButtonEvent(Exit);
        GetButton(Buttons.LeftBtn).AddButtonEvent(LeftMove);
        GetButton(Buttons.RightBtn).AddButtonEvent(RightMove);
        GetButton(Buttons.HatchBtn).AddButtonEvent(Hatch, sound: false);
        GetButton(Buttons.HammerBtn).AddButtonEvent(GoldenHammer, sound: false);
        _parent1Body = Part("Parent1");
        _parent2Body = Part("Parent2");
        _parent1UnitImage = _parent1Body.Part<UI_UnitImage>("Parent1_UnitImage");
        _parent2UnitImage = _parent2Body.Part<UI_UnitImage>("Parent2_UnitImage");
        _centerEggPivot = Part("CenterEggPivot");
        _parentLine = Part("ParentLine");
        _light = Part("HatchLight");
        _crumbs = Part("Crumbs");
        _cracks = [.. Enumerable.Range(0, 3).Select(i => Part($"Crack{i}"))];
    }

    public override void Init()
    {
        base.Init();
        this.SetListener(GameObserverType.Data.EggDatas, () => SettingPopup(GetNewIndex()));
        RefreshHammerCount();
    }

    public override void Reset()
    {
        StopTimer();
        _glow.Stop();
        Stir(false);
    }

    // --- The egg

    public void SettingPopup(int index)
    {
        if (Eggs.Count == 0) return;
        RefreshHammerCount();
        _currentIndex = index;
        _currentEgg = Eggs[index];
        needTime = _currentEgg.GetNeedTime();
        GetImage(Images.TimerGauge).Color = Breeding.IsEggBoost(Me, _currentEgg) ? BoostedGauge : PlainGauge;

        _glow.Stop();
        ShowEgg(Images.Egg0, Images.Egg0_Glow, index - 1);
        ShowEgg(Images.Egg1, Images.Egg1_Glow, index);
        ShowEgg(Images.Egg2, Images.Egg2_Glow, index + 1);
        GetButton(Buttons.LeftBtn).Object.Active = index > 0;
        GetButton(Buttons.RightBtn).Object.Active = index < Eggs.Count - 1;
        GetTextMesh(Texts.EggIndexText).Text = $"{index + 1} / {Eggs.Count}";
        SettingParentImage();
        Timer();
    }

    void ShowEgg(Images picture, Images glow, int index)
    {
        var image = GetImage(picture);
        var egg = Eggs.ElementAtOrDefault(index);
        image.Object.Active = egg != null;
        _glow.OnMutationGlowEffect(GetImage(glow).Object, egg?.GlowLevel ?? -1);
        if (egg != null) Pictures.ApplyEggSprite(egg.SpecialEgg, image);
    }

    void RefreshHammerCount() => GetTextMesh(Texts.HammerCountText).Text = $"({Me.GetItem(Define.ItemType.GoldenHammer)})";

    public void LeftMove()
    {
        if (_currentIndex > 0) SettingPopup(_currentIndex - 1);
    }

    public void RightMove()
    {
        if (_currentIndex < Eggs.Count - 1) SettingPopup(_currentIndex + 1);
    }

    /// <summary>After an egg has left the list.</summary>
    public int GetNewIndex() => Math.Clamp(_currentIndex, 0, Math.Max(0, Eggs.Count - 1));

    // --- Its parents

    /// <summary>Eggs from shops and events have none.</summary>
    void SettingParentImage()
    {
        var isOwn = (int)_currentEgg.SpecialEgg <= LastOwnEgg
            && _currentEgg.SpecialEgg is not (>= Define.EggType.STAT and <= Define.EggType.SKIN)
            && Me.IsFirstLessonOver;
        _parent1Body.Active = _parent2Body.Active = _parentLine.Active = isOwn;
        if (!isOwn) return;
        ShowParent(_parent1Body, _parent1UnitImage, _currentEgg.ParentId_1, Texts.Parent1_NameText, Texts.Parent1_LevelText, Texts.Parent1_StatusText);
        ShowParent(_parent2Body, _parent2UnitImage, _currentEgg.ParentId_2, Texts.Parent2_NameText, Texts.Parent2_LevelText, Texts.Parent2_StatusText);
    }

    void ShowParent(SceneObject body, UI_UnitImage image, int id, Texts name, Texts level, Texts status)
    {
        var parent = Me.GetUnit(id);
        body.Child(0)!.Active = parent != null;
        body.Child(1)!.Active = parent == null;
        if (parent == null) return;
        image.SetUnitInfo(parent.Status.Skin);
        GetTextMesh(name).Text = parent.Name;
        GetTextMesh(level).Text = parent.Status.GetLevelString();
        GetTextMesh(status).Text = $"{parent.Status.Hp}\n{parent.Status.Damage}\n{parent.Status.Speed}";
    }

    // --- Its time

    public void Timer()
    {
        var seconds = _currentEgg.GetRemainingTime();
        var isReady = seconds < 1;
        if (isReady) StopTimer();
        else if (!_isAddCoolTime)
        {
            _isAddCoolTime = true;
            Log.Info("Add : CoolTime - CloseUp_Popup");
            Services.Game.AddTimerListener(Timer);
        }
        GetButton(Buttons.HatchBtn).Object.Active = isReady;
        GetButton(Buttons.HammerBtn).Object.Active = !isReady && Me.PlayPhase > UserPlayPhase.AFTER_HATCH30_QUEST;
        GetTextMesh(Texts.TimerText).Object.Active = GetImage(Images.Timer).Object.Active = !isReady;
        GetTextMesh(Texts.TimerText).Text = Util.ToTimerTextFormat(seconds);
        GetImage(Images.TimerGauge).Fill = 1 - (float)seconds / needTime;
        foreach (var part in new[] { _parent1Body, _parent2Body, _parentLine })
            part.Rect!.AnchoredPosition = part.Rect.AnchoredPosition with { Y = isReady ? BelowNest : BelowClock };
        ShowReady(isReady);
    }

    void StopTimer()
    {
        if (!_isAddCoolTime) return;
        _isAddCoolTime = false;
        Log.Info("Remove : CoolTime - CloseUp_Popup");
        Services.Game.RemoveTimerListener(Timer);
    }
}
