
namespace Game;

/// <summary>The HUD of the raid: the boss's health, who goes, and what has been gained.</summary>
public class UI_GameScene_Mutant : UI_Scene
{
    public enum Buttons { MutantRaidSelectBtn, MutantRaidBattleBtn, MutantRaidExitBtn, TipBtn, MBRBubbleBtn, SpeedBoostBtn, PassBtn }
    public enum Images { MutantHPGauge, MBR_RuntimeRewardBG, MBR_Warning, MBR_MainRewardImage }

    public enum Texts
    {
        MutantRaidUnitCountText, MutantHPText, MBR_GoldTicketText, MBR_PheromoneText, MBR_HideText, MBR_ThatchText, MBR_BoneText,
        MBR_MetalText, MBR_ClawText, MBRLevelText, MBR_MainRewardCountText, NotiText,
    }

    const float GaugeWidth = 900, GaugeHeight = 70, ShortestGauge = 30, StripHeight = 200, StripStep = 100, BoostDelay = 2;

    static readonly Dictionary<Define.ItemType, Texts> _counters = new()
    {
        [Define.ItemType.Bone] = Texts.MBR_BoneText, [Define.ItemType.Thatch] = Texts.MBR_ThatchText, [Define.ItemType.Hide] = Texts.MBR_HideText,
        [Define.ItemType.Claw] = Texts.MBR_ClawText, [Define.ItemType.Metal] = Texts.MBR_MetalText, [Define.ItemType.Pheromone] = Texts.MBR_PheromoneText,
        [Define.ItemType.GoldTicket] = Texts.MBR_GoldTicketText,
    };

    static readonly LevelPassType[] _passes = [LevelPassType.NORMALMBR1, LevelPassType.NORMALMBR2, LevelPassType.NORMALMBR3];

    Sprite?[] _timeBoostSprites = [];
    Rect _mbrRewardSet = null!;

    static MutantBossRaidManager Raid => Services.MutantBoss;

    protected override Button WayOut => GetButton(Buttons.MutantRaidExitBtn);

    protected override void OnCreate()
    {
        base.OnCreate();
        _timeBoostSprites = [Pictures.Load<Sprite>("MBR_TimeBoost_On"), Pictures.Load<Sprite>("MBR_TimeBoost_Off")];
        _mbrRewardSet = GetTextMesh(Texts.MBR_BoneText).Object.Parent!.Parent!.Rect!;
        BindButtons();
        this.SetListener(GameObserverType.Game.ON_MUTANT_DAMAGE, OnUpdateHp);
        this.SetListener(GameObserverType.Game.ON_MUATNT_BOOST, OnUpdateBoost);
        this.SetListener(GameObserverType.Game.ON_MUTANT_UNIT_UPDATE, OnUpdateUnit);
    }

    void BindButtons()
    {
        GetButton(Buttons.MutantRaidExitBtn).AddButtonEvent(() =>
        {
            Services.Game.ChangePlayMode(Define.PlayType.Home);
            Raid.ClearUnitIdList();
        });
        GetButton(Buttons.MutantRaidSelectBtn).AddButtonEvent(() =>
        {
            var picker = UI.ShowPopupUI<UnitChoose_Popup>();
            picker.SetChooseType(Define.ChooseType.MutantBossRaid);
            picker.SetChooseMode(isMultiMode: true);
        });
        GetButton(Buttons.MutantRaidBattleBtn).AddButtonEvent(StartBattle);
        GetButton(Buttons.SpeedBoostBtn).AddButtonEvent(Raid.ToggleSpeedBoost);
        GetButton(Buttons.MBRBubbleBtn).AddButtonEvent(UseBubble);
        GetButton(Buttons.TipBtn).AddTipEvent<Tip_MutantRaid_Popup>(new(28, 30));
        GetButton(Buttons.PassBtn).AddButtonEvent(() => UI.ShowPopupUI<IAP_NormalMBRPass_Popup>());
        foreach (var change in new[] { GameObserverType.Data.MutantBossData, GameObserverType.Data.LevelPassData }) this.SetListener(change, RefreshPass);
    }

    static void StartBattle()
    {
        if (Me.UnitDatas.Count - Services.Unit.GetBabyCount() - Raid.GetSelectedUnitCount() < Breeding.KeptAtHome)
        {
            UI.ShowTextNotify("warning_all_zorvik_dead");
            return;
        }
        Raid.StartBattle();
        UI.GetSceneUI<UI_GameScene_Mutant>().OnBattleStart();
    }

    // --- Before the battle

    public override void Show()
    {
        Raid.Setting();
        OnUpdateUnit();
        OnUpdateHp();
        OnUpdateBoost();
        base.Show();
        GetTextMesh(Texts.MBRLevelText).Text = $"Level  {Raid.GetBossPlayData().Level + 1}";
        GetButton(Buttons.MutantRaidBattleBtn).Interactable = false;
        SetPreparing(true);
        ShowStrip(false);
        foreach (var counter in _counters.Values) GetTextMesh(counter).Object.Parent!.Active = false;
        ShowPrize();
        GetButton(Buttons.SpeedBoostBtn).Object.Active = false;
        this.SetListener(GameObserverType.Event.ON_DATA_UPDATE, BubbleRefresh);
        BubbleRefresh();
        RefreshPass();
    }

    void SetPreparing(bool isPreparing)
    {
        foreach (var button in new[] { Buttons.MutantRaidBattleBtn, Buttons.MutantRaidExitBtn, Buttons.MutantRaidSelectBtn })
            GetButton(button).Object.Active = isPreparing;
        GetButton(Buttons.MBRBubbleBtn).Object.Active = isPreparing && Raid.IsApplyEvent;
        GetButton(Buttons.PassBtn).Object.Active = isPreparing && !Raid.IsApplyEvent;
        GetTextMesh(Texts.NotiText).Object.Parent!.Active = isPreparing;
    }

    /// <summary>What a victory brings.</summary>
    void ShowPrize()
    {
        var prize = Raid.IsApplyEvent
            ? new Item(Define.ItemType.GoldBone, DataRepository.Event.MBRData.GetBossData(Raid.GetBossPlayData().Level).EventReward)
            : Raid.GetClearRewards()[0];
        var image = GetImage(Images.MBR_MainRewardImage);
        image.Object.Parent!.Active = Raid.IsApplyEvent && prize.Amount > 0;
        Pictures.ApplyIconImage(image, new Item(prize.Type, 1));
        GetTextMesh(Texts.MBR_MainRewardCountText).Text = $"{prize.Amount}";
    }

    /// <summary>The server takes the ticket when the battle is over.</summary>
    void UseBubble()
    {
        if (UserEvent.Instance.MbrEvent is not { BubbleTicket: > 0 })
        {
            if (DataRepository.Event.IsValid(EventType.MBR)) UI.ShowPopupUI<MutantBossRaid_IAP_Popup>().ShowPage(MutantBossRaid_IAP_Popup.PageType.Bubble);
            else Services.Game.ChangePlayMode(Define.PlayType.Home);
            return;
        }
        Raid.ToggleBubble();
        BubbleRefresh();
        OnUpdateUnit();
    }

    public void BubbleRefresh()
    {
        var button = GetButton(Buttons.MBRBubbleBtn).Object;
        button.Part<Label>("Count").Text = $"{UserEvent.Instance.MbrEvent?.BubbleTicket ?? 0}";
        button.Part<Image>("Toggle").Sprite = Pictures.Load<Sprite>(Raid.IsUseBubble ? "MBR_Bubble_Toggle_On" : "MBR_Bubble_Toggle_Off");
    }

    void RefreshPass() => GetButton(Buttons.PassBtn).Object.Part("RedDot").Active = CanClaimPass();

    public static bool CanClaimPass() => _passes.Index().Any(pass =>
        (Me.LevelPassData.GetValueOrDefault(pass.Item)?.ClaimTier1 ?? 0) < LevelPasses.RaidLevel(Me, pass.Index));

    public void OnUpdateUnit()
    {
        var (selected, dead) = (Raid.GetSelectedUnitCount(), Raid.GetDeadUnitCount());
        GetTextMesh(Texts.MutantRaidUnitCountText).Text = $"{selected - dead}/{MutantBossData.MostRaiders}";
        GetButton(Buttons.MutantRaidBattleBtn).Interactable = selected > dead;
        var isTooStrong = Raid.IsTooStrong();
        GetImage(Images.MBR_Warning).Object.Active = selected != dead && (selected - dead != MutantBossData.MostRaiders || isTooStrong);
        var odds = isTooStrong ? $"{Words.GetText("hunt_result_lose").In(Tones.BadOnDark)}\n" : "";
        GetTextMesh(Texts.NotiText).SayWords(odds + Words.GetText("raid_note"));
    }

    // --- In the battle

    public void OnUpdateHp()
    {
        var boss = Raid.GetBossStatus();
        GetTextMesh(Texts.MutantHPText).Text = $"{boss.Hp - boss.Hurt} / {boss.Hp}";
        var gauge = GetImage(Images.MutantHPGauge).Object;
        gauge.Rect!.SizeDelta = new(Math.Max(boss.HpScale * GaugeWidth, ShortestGauge), GaugeHeight);
        gauge.Active = boss.HpScale > 0;
    }

    public void OnUpdateBoost() => GetButton(Buttons.SpeedBoostBtn).Get<Image>()!.Sprite = _timeBoostSprites[Raid.IsSpeedBoost ? 0 : 1];

    public void OnBattleStart()
    {
        SetPreparing(false);
        BattleUI();
    }

    void BattleUI()
    {
        SetStrip(0);
        ShowStrip(true);
        TaskUtil.TaskDelay(this, BoostDelay, () => GetButton(Buttons.SpeedBoostBtn).Object.Active = !Raid.IsEndBattle);
    }

    /// <summary>The outcome tells of all gains, and its card would leave the lower edge of this one to be seen.</summary>
    public void ShowStrip(bool isShown) => _mbrRewardSet.Object.Active = GetImage(Images.MBR_RuntimeRewardBG).Object.Active = isShown;

    void SetStrip(float width) => _mbrRewardSet.SizeDelta = GetImage(Images.MBR_RuntimeRewardBG).Object.Rect!.SizeDelta = new(width, StripHeight);

    public void RefreshDeathRewards()
    {
        var rewards = Raid.GetDeathRewards();
        foreach (var (type, amount) in rewards)
        {
            if (!_counters.TryGetValue(type, out var counter)) continue;
            GetTextMesh(counter).Object.Parent!.Active = true;
            GetTextMesh(counter).Text = $"x {amount}";
        }
        SetStrip(StripStep * rewards.Count + StripStep);
    }
}
