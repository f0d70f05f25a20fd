namespace Game;

/// <summary>The creatures that go hunting, and whether they will win.</summary>
public class HuntSetting_Popup : FieldSetting_Popup
{
    const float WinSize = 50, LoseSize = 60;
    static readonly Vector2 _checkImageAnchorPos = new(90, 55);

    // Lost and won.
    static readonly string[] _resultTexts = ["hunt_result_lose", "hunt_result_win"];
    static readonly Color[] _resultColors = [Tones.BadOnDark, Tones.GoodOnDark];

    public new enum Buttons { HuntBtn, MaxGroupBtn, MinGroupBtn }
    public new enum Images { Target_Body, Target_Belly, CheckImage }
    public new enum Texts { ProbabilityText, TargetNameText }

    HuntTarget? _target;
    bool _isMaxGroupSelect;

    /// <summary>1 when the group will win.</summary>
    int _successCount;

    protected override Define.ChooseType Purpose => Define.ChooseType.Hunt;
    protected override Button StartBtn => GetButton(Buttons.HuntBtn);
    protected override bool IsCameraClose => false;
    protected override float Distance => _target?.TargetData.GetDistance() ?? 0;

    bool IsSuccess => _target is { } target && Hunting.IsSuccess(target.TargetData, Group);

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.HuntBtn).AddButtonEvent(StartHunt);
        GetButton(Buttons.MaxGroupBtn).AddButtonEvent(() => AutoMatching(isMaxGroup: true));
        GetButton(Buttons.MinGroupBtn).AddButtonEvent(() => AutoMatching(isMaxGroup: false));
    }

    public void SetTarget(HuntTarget target)
    {
        _target = target;
        ShowPrey(target.TargetData);
        SetUI();
        _isMaxGroupSelect = Settings.HuntAutoSelectType > 0;
        Match();
        target.StopMove();
        target.OnShow();
    }

    void ShowPrey(FieldEnemy prey)
    {
        var isGold = prey.UnitType == FieldEnemyType.MINIGAME;
        GetTextMesh(Texts.TargetNameText).SayLevel(prey.GetLevel(), isGold ? "minigame_huntname" : Define.HuntTargetNameKeys[prey.TargetType]);
        GetImage(Images.Target_Belly).Sprite = Pictures.Load<Sprite>(isGold ? $"Gold_Target_{prey.TargetType}_Image" : $"Target{prey.TargetType}_Belly");
        GetImage(Images.Target_Body).Sprite = Pictures.Load<Sprite>(isGold ? $"Gold_Target_{prey.TargetType}_Image" : $"Target{prey.TargetType}_Body");
        GetImage(Images.Target_Body).Color = isGold ? Color.White : Util.SafeGet(Define.HuntTargetColors, prey.TargetColor);
        GetTextMesh(FieldSetting_Popup.Texts.TargetHPText).Text = $"{prey.HP}";
        GetTextMesh(FieldSetting_Popup.Texts.TargetDamageText).Text = $"{prey.Damage}";
    }

    protected override void RefreshGroup()
    {
        base.RefreshGroup();
        _successCount = IsSuccess ? 1 : 0;
        // All of them may be too weak, and then they are not enough.
        GetImage(Images.CheckImage).Object.Active = _isMaxGroupSelect || _successCount == 1;
        var text = GetTextMesh(Texts.ProbabilityText);
        text.Object.Active = GetSelectUnits().Count > 0;
        text.Say(_resultTexts[_successCount]);
        (text.Size, text.Color) = (_successCount == 1 ? WinSize : LoseSize, _resultColors[_successCount]);
    }

    // --- The two groups that the game suggests

    /// <summary>The whole group, or the smallest that wins. The next prey opens with the same choice.</summary>
    public void AutoMatching(bool isMaxGroup)
    {
        _isMaxGroupSelect = isMaxGroup;
        Settings.HuntAutoSelectType = isMaxGroup ? 1 : 0;
        ResetSlot();
        Match();
    }

    void Match()
    {
        if (_isMaxGroupSelect) AutoMatching_Max();
        else AutoMatching_Min();
        RefreshGroup();
        var tick = GetImage(Images.CheckImage).Object;
        tick.SetParent(GetButton(_isMaxGroupSelect ? Buttons.MaxGroupBtn : Buttons.MinGroupBtn).Object, false);
        tick.Rect!.AnchoredPosition = _checkImageAnchorPos;
    }

    void AutoMatching_Max()
    {
        foreach (var unit in Strongest()) Add(unit);
    }

    void AutoMatching_Min()
    {
        foreach (var unit in Strongest())
        {
            Add(unit);
            if (IsSuccess) return;
        }
    }

    /// <summary>As many as there are places. Favourites stay at home.</summary>
    IEnumerable<Unit> Strongest()
    {
        var strongestFirst = Comparer<Unit>.Create((a, b) => UnitManager.UnitCompare_Level(a.Info, b.Info, isAscending: false));
        return Services.Unit.GetUnits(available: true, tagFilter: false).Where(unit => !Me.IsFavoriteUnit(unit.UnitId)).Order(strongestFirst).Take(Places);
    }

    // --- The hunt

    public void StartHunt()
    {
        if (_successCount == 0) UI.ShowTextNotify("hunt_fail_noti");
        else if (!HasRoomForReport()) return;
        else if (Me.GetHuntingUnitGroupCount() >= Trips.MostHunts) UI.ShowTextNotify("noti_text_11");
        else
        {
            Util.Haptic(2);
            var (prey, place) = (_target!.TargetData, _target.Object.Position - Define.FieldPosOffSet);
            Send(ids => Api.StartHunting(ids, prey, place), reply =>
            {
                if (Me.Map.HuntingData.Find(hunt => hunt.GroupId == ReadGroupId(reply)) is { } hunt) Services.Group.GoHunting(hunt);
            });
        }
    }

    /// <summary>The prey is free to go when nobody looks at it any more.</summary>
    public override void Reset()
    {
        base.Reset();
        _target?.OnClose();
    }
}
