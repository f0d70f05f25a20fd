namespace Game;

/// <summary>Where a group for the field is put together: its places, what it can do, and how long it is under way.</summary>
public abstract class FieldSetting_Popup : UnitSetting_Popup
{
    /// <summary>Numbers begin right of their icon, so longer ones have their middle farther to the right.</summary>
    const float HpX = -121.2f, DamageX = 256, Longer = 25, Longest = 40;

    /// <summary>What is left of a wounded opponent stands above what it had.</summary>
    const float LeftY = 13, FullY = -30;

    /// <summary>Heights of the group, which shows all its places.</summary>
    const int OneRow = 230, TwoRows = 510, FurtherRow = 220;

    public enum Buttons { ExitBtn, BGExitBtn }
    public enum Images { TimerIcon }
    public enum Texts { TargetDamageText, TargetHPText, TotalHPText, TotalDamageText, OriTimerText, TimerText, UnitSelectCountText }

    static readonly Color _hurt = Tones.Bad, _unhurt = Tones.Ink;

    readonly List<UI_MapUnitSlotBtn> _slotBtns = [];
    UI_MapUnitSlotGroup _slotGroup = null!;

    // Of those who have been chosen.
    int _selectCount, _totalHP, _totalDamage, _totalSpeed;

    /// <summary>Places in the group.</summary>
    int _maxGroupCount;

    /// <summary>What the creature picker is opened for.</summary>
    protected abstract Define.ChooseType Purpose { get; }

    protected abstract Button StartBtn { get; }

    protected virtual int Places => Trips.GroupSize(Me);

    /// <summary>The way here has taken the camera nearer than the player had it.</summary>
    protected virtual bool IsCameraClose => true;

    /// <summary>Seconds of the way for a creature without any speed.</summary>
    protected abstract float Distance { get; }

    protected IEnumerable<Status> Group => GetSelectUnits().Select(unit => unit.Info?.Status).OfType<Status>();

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ExitBtn).AddButtonEvent(Leave);
        GetButton(Buttons.BGExitBtn).AddButtonEvent(Leave);
        _slotGroup = Object.GetInChildren<UI_MapUnitSlotGroup>(inactive: true)!;
    }

    public override void Init()
    {
        base.Init();
        CheckGroupCount();
        _slotGroup.ResetPosition();
    }

    /// <summary>Groups grow with the incubator.</summary>
    void CheckGroupCount()
    {
        _maxGroupCount = Places;
        while (_slotBtns.Count < _maxGroupCount)
        {
            var place = Pictures.Instantiate(nameof(UI_MapUnitSlotBtn), _slotGroup.Content.Object)!.Get<UI_MapUnitSlotBtn>()!;
            place.Clear();
            place.Button.AddButtonEvent(ShowChoosePopup);
            _slotBtns.Add(place);
        }
        var rows = UI_MapUnitSlotGroup.Rows(_maxGroupCount);
        _slotGroup.Object.Rect!.Height = rows == 1 ? OneRow : TwoRows + (rows - 2) * FurtherRow;
        _slotGroup.SettingContentSize(_maxGroupCount);
    }

    /// <summary>The picker begins with the group as it is, and fills it anew.</summary>
    public void ShowChoosePopup()
    {
        var picker = UI.ShowPopupUI<UnitChoose_Popup>();
        picker.SetChooseType(Purpose);
        picker.SetChooseMode(true);
    }

    protected void SetUI()
    {
        GetTextMesh(Texts.OriTimerText).Text = Util.ToTimerTextFormat((int)Distance);
        GetImage(Images.TimerIcon).Sprite = Pictures.Load<Sprite>(Services.Fever.IsMovingSpeedFever ? "MovingSpeedDouble_Icon" : "Time_Icon");
        RefreshGroup();
    }

    // --- The group

    public override void SetUnit(Unit unit)
    {
        if (_selectCount >= _maxGroupCount) return;
        base.SetUnit(unit);
        RefreshGroup();
    }

    public override void Reset()
    {
        base.Reset();
        RefreshGroup();
        UI.FieldHud?.OnOffSideUI(true);
    }

    protected virtual void RefreshGroup()
    {
        var units = GetSelectUnits();
        foreach (var (i, place) in _slotBtns.Index()) ShowPlace(place, i < units.Count ? units[i] : null);
        (_selectCount, _totalHP, _totalDamage, _totalSpeed) =
            (units.Count, Group.Sum(status => status.Hp), Group.Sum(status => status.Damage), Group.Sum(status => status.Speed));
        ShowHp(GetTextMesh(Texts.TotalHPText), _totalHP, _totalHP);
        ShowDamage(GetTextMesh(Texts.TotalDamageText), _totalDamage, _totalDamage);
        GetTextMesh(Texts.TimerText).Text =
            Util.ToTimerTextFormat(Math.Max(0, Trips.GetTime(Distance, _totalSpeed, _selectCount, Services.Fever.IsMovingSpeedFever)));
        GetTextMesh(Texts.UnitSelectCountText).Text = $"{_selectCount} / {_maxGroupCount}";
        StartBtn.Interactable = _selectCount > 0;
    }

    static void ShowPlace(UI_MapUnitSlotBtn place, Unit? unit)
    {
        if (unit?.Info is not { Status.Skin: var skin })
        {
            place.Clear();
            return;
        }
        place.SetTribeUnitGroupSkin(skin);
        place.SelectedUnit();
    }

    // --- Strength

    static float Indent(int number, int small, float longest) => number < small ? 0 : number < 10 * small ? Longer : longest;

    static void Show(Label text, int number, float x, float y)
    {
        text.Text = $"{number}";
        text.Object.Rect!.AnchoredPosition = new(x, y);
    }

    static void ShowHp(Label text, int hp, int full, float y = 0, float longest = Longest) => Show(text, hp, HpX + Indent(full, 10_000, longest), y);

    static void ShowDamage(Label text, int damage, int full, float y = 0) => Show(text, damage, DamageX + Indent(full, 1_000, Longest), y);

    /// <summary>What is left of it, and in brackets what it had.</summary>
    protected void ShowTargetHp(Label origin, int left, int full, float longest = Longest)
    {
        var (text, isHurt) = (GetTextMesh(Texts.TargetHPText), left < full);
        ShowHp(text, left, full, isHurt ? LeftY : 0, longest);
        ShowHp(origin, full, full, FullY, longest);
        ShowOrigin(text, origin, isHurt);
    }

    protected void ShowTargetDamage(int left, int full, Label? origin = null)
    {
        var (text, isHurt) = (GetTextMesh(Texts.TargetDamageText), left < full);
        ShowDamage(text, left, full, isHurt ? LeftY : 0);
        if (origin == null) return;
        ShowDamage(origin, full, full, FullY);
        ShowOrigin(text, origin, isHurt);
    }

    static void ShowOrigin(Label text, Label origin, bool isHurt)
    {
        text.Color = isHurt ? _hurt : _unhurt;
        origin.Text = $"({origin.Text})";
        origin.Object.Active = isHurt;
    }

    // --- Off they go

    /// <summary>The herd must not die out: two who can breed stay.</summary>
    protected bool AreEnoughLeft()
    {
        if (Me.UnitDatas.Count - Services.Unit.GetBabyCount() - _selectCount >= Breeding.KeptAtHome) return true;
        UI.ShowTextNotify("warning_all_zorvik_dead");
        return false;
    }

    protected static bool HasRoomForReport()
    {
        if (!Me.IsMailboxFull) return true;
        UI.ShowTextNotify("newsletter_claim_noti");
        return false;
    }

    /// <summary>The popup goes before the server answers. Refused or not, everybody is then where the record says.</summary>
    protected void Send(Func<List<int>, NetworkRequest> request, Action<string> onSent)
    {
        List<int> ids = [.. GetSelectUnits().Select(unit => unit.UnitId)];
        Exit();
        if (Me.IsContainFieldUnits(ids))
        {
            Managers.FailWithCode("I", "Conflict Field Setting Units");
            return;
        }
        request(ids).OnResult((ok, reply) =>
        {
            foreach (var id in ids) Services.Unit.GetUnit(id)?.RefreshState(true);
            if (ok) onSent(reply);
        });
    }

    /// <summary>The number that the server has given to the new group; none in a reply that knows of no group.</summary>
    protected static int? ReadGroupId(string reply) => (int?)Json.ReadObject(reply)["huntGroupId"];

    /// <summary>The player thinks better of it.</summary>
    void Leave()
    {
        if (IsCameraClose) Services.Input.SoftZoomOutCam();
        Exit();
    }

    public override void Exit() => UI.ClosePopupUI(this);
}
