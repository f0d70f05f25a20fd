namespace Game;

/// <summary>
/// The buttons at the side, 0 for the boss and 1 to 3 for the loot points. A tap slides one out, with what is to be known of its
/// goal, and takes the camera there.
/// </summary>
public partial class UI_GameScene_Field
{
    const int Raid = 0, NoPanel = -1, DotPlace = 3;
    const float Rest = 30, Out = -165, ExitX = -360, ExitAbove = 10;
    const float HpWidth = 900, LeastHpWidth = 30, HpHeight = 75, HpSeconds = 0.2f;

    static readonly Vector3 _lootView = new(0, 5, -15), _raidView = new(0, 1.5f, -15);

    int _fieldSideBtnNum = NoPanel, _prevRaidHurt;
    Tween? _raidHpTween, _raidHpWidth;

    static RaidBoss? Boss => Services.Raid.CurrentRaidBoss;

    Button SideButton(int index) => GetButton(Buttons.SideBtn_Raid + index);

    void BindSideButtons()
    {
        for (var i = 0; i <= Me.Map.LootPoints.Length; i++)
        {
            var index = i;
            SideButton(index).AddButtonEvent(() => Show_FieldSideUI(index));
        }
        GetButton(Buttons.FieldSideUIExitBtn).AddButtonEvent(() => CloseFieldSideUIBtn(isClose: true));
    }

    // --- The panel that is open

    void Show_FieldSideUI(int index)
    {
        if (index == Raid ? Boss == null : Services.Loot.GetLootPoint(index - 1) == null) return;
        var exit = GetButton(Buttons.FieldSideUIExitBtn).Object;
        if (_fieldSideBtnNum == NoPanel) exit.Active = true;
        else CloseFieldSideUIBtn(isClose: false);
        _fieldSideBtnNum = index;
        Services.Game.AddTimerListener(FieldTimer);
        var rect = SideButton(index).Object.Rect!;
        rect.AnchoredPosition = rect.AnchoredPosition with { X = Out };
        exit.Rect!.AnchoredPosition = new(ExitX, rect.AnchoredPosition.Y + ExitAbove);

        GetTextMesh(Texts.Raid_LevelText + index).Text = $"Lv{(index == Raid ? Boss!.GetLevel() : Me.Map.LootPoints[index - 1].Level)}";
        ShowState(index);
        var view = index == Raid ? Boss!.Object.Position + _raidView : Services.Loot.GetLootPoint(index - 1)!.Object.Position + _lootView;
        Services.Input.CamFollowTarget(view, null, index == Raid);
        SetActiveFieldTouchGuard(true);
    }

    static int CoolTimeOf(int index) => (index == Raid ? Boss?.CoolTime : Services.Loot.GetLootPoint(index - 1)?.CoolTime) ?? 0;

    void ShowState(int index)
    {
        var (text, seconds) = (GetTextMesh(Texts.Raid_RecoveryText + index), CoolTimeOf(index));
        text.Object.Children[^1].Active = seconds >= 1;
        if (seconds < 1) text.Say(index == Raid ? "raiding" : "looting");
        else text.SayNumber(Util.ToTimerTextFormat(seconds));
    }

    /// <summary>Once a second while a panel is open: its wait may end.</summary>
    public void FieldTimer()
    {
        if (_fieldSideBtnNum != NoPanel) ShowState(_fieldSideBtnNum);
    }

    public void CloseFieldSideUIBtn(bool isClose)
    {
        if (_fieldSideBtnNum != NoPanel)
        {
            var rect = SideButton(_fieldSideBtnNum).Object.Rect!;
            rect.AnchoredPosition = rect.AnchoredPosition with { X = Rest };
            Services.Game.RemoveTimerListener(FieldTimer);
        }
        if (!isClose) return;
        RefreshDots();
        GetButton(Buttons.FieldSideUIExitBtn).Object.Active = false;
        _fieldSideBtnNum = NoPanel;
    }

    // --- News of a group that has arrived

    /// <summary>Red where a group waits for its battle.</summary>
    void RefreshDots()
    {
        for (var i = 0; i <= Me.Map.LootPoints.Length; i++)
            if (i == Raid ? Services.Raid.IsWaitingForBattle : Services.Loot.IsWaitingForBattle(i - 1)) ShowSideUIReddot(i);
            else CloseSideUIReddot(i);
    }

    public void ShowSideUIReddot(int index) => SideButton(index).Object.Children[^1].Active = true;

    public void CloseSideUIReddot(int index) => SideButton(index).Object.Children[^1].Active = false;

    /// <summary>The lesson of looting sends a sign to the first loot point.</summary>
    public void ShowImpactReddot() => Services.Game.StartRoutine(ImpactCo());

    System.Collections.IEnumerator ImpactCo()
    {
        var target = SideButton(1).Object.Rect!;
        var sign = new SceneObject("LootSign", Object);
        var rect = sign.Add<Rect>();
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot, rect.SizeDelta) = (target.AnchorMin, target.AnchorMax, target.Pivot, new(180));
        rect.AnchoredPosition = new Vector2(-Object.Rect!.Width, -Object.Rect.Height) / 2;
        sign.Add<Image>().Sprite = Pictures.Load<Sprite>("LootSprite");
        sign.LocalScale = Vector3.Zero;
        yield return sign.ScaleTo(1.5f, 0.5f).Ease(Ease.OutBack);
        rect.AnchorTo(target.AnchoredPosition with { X = target.AnchoredPosition.X - 95 }, 1).Ease(Ease.InBack);
        yield return sign.ScaleTo(1, 1).Ease(Ease.InBack);
        ShowSideUIReddot(1);
        sign.Destroy();
    }

    // --- How the goals are

    void RefreshGauges()
    {
        foreach (var (i, point) in Me.Map.LootPoints.Index())
            ShowHealth(Texts.Loot1HPText + i, Images.Loot1HPFillGauge + i, Images.SideBtn_Loot1_Icon + i,
                (float)point.GetTotalCurrentHp() / point.GetTotalHp());
        if (Boss is { HP: > 0 } boss)
            ShowHealth(Texts.RaidSideHPText, Images.RaidHPFillGauge, Images.SideBtn_Raid_Icon, (float)(boss.HP - HurtOf(boss)) / boss.HP);
    }

    /// <summary>The last blows can take more than it had.</summary>
    static int HurtOf(RaidBoss? boss) => boss == null ? 0 : Math.Clamp(boss.BattleHurt, 0, boss.HP);

    /// <summary>Whoever is hurt is filled from below as far as it is well.</summary>
    void ShowHealth(Texts text, Images gauge, Images icon, float share)
    {
        GetTextMesh(text).Text = $"{100 * share:F0}%";
        GetImage(gauge).Fill = share;
        GetImage(gauge).Object.Active = share < 1;
        GetImage(icon).Object.Active = share >= 1;
    }

    // --- The boss

    /// <summary>The last map has none once it is beaten.</summary>
    void ShowBoss()
    {
        var hasBoss = Me.Map.Level < Define.MapMaxLevel;
        SideButton(Raid).Object.Active = hasBoss;
        if (!hasBoss) return;
        var head = Pictures.Load<Sprite>($"Raid_{Me.Map.Level}_Icon");
        GetImage(Images.RaidHpIcon).Sprite = head;
        foreach (var picture in GetImage(Images.SideBtn_Raid_Icon).Object.Parent!.GetAllInChildren<Image>(inactive: true)) picture.Sprite = head;
    }

    /// <summary>A new map begins.</summary>
    public void ChangeBossImage()
    {
        if (Me.Map.Level >= Define.MapMaxLevel && _fieldSideBtnNum == Raid) CloseFieldSideUIBtn(isClose: true);
        ShowBoss();
        RefreshGauges();
        if (Me.Map.Level >= Define.MapMaxLevel) return;
        for (var i = 0; i <= Me.Map.LootPoints.Length; i++) SideButton(i).Object.Children[DotPlace].Active = false;
    }

    void RefreshRaidHp()
    {
        _raidHp.Active = Services.Raid.IsBattleSimulation;
        _raidHpTween?.Kill();
        _raidHpWidth?.Kill();
        var (hp, hurt) = (Boss?.HP ?? 0, HurtOf(Boss));
        _raidHpTween = TextUtils.UINumberTween(GetTextMesh(Texts.RaidHpText), hp - _prevRaidHurt, hp - hurt, HpSeconds, $"%d / {hp}");
        var width = hp == 0 ? LeastHpWidth : Math.Max((float)(hp - hurt) / hp * HpWidth, LeastHpWidth);
        _raidHpWidth = GetImage(Images.RaidHpGauge).Object.Rect!.SizeTo(new(width, HpHeight), HpSeconds);
        _prevRaidHurt = hurt;
    }
}
