namespace Game;

/// <summary>What the young eat, how long they still grow, and what makes it faster.</summary>
public partial class UnitInfo_Popup
{
    static readonly Color _growYellow = new(254 / 255f, 188 / 255f, 73 / 255f), _growCyan = new(152 / 255f, 222 / 255f, 218 / 255f);

    int _needGrowthTime;

    static int Tickets => Me.GetItem(Define.ItemType.GoldTicket);

    SceneObject GrowthRow => GetImage(Images.TimerGauge).Object.Parent!;

    void ShowGrowing(UnitInfo info, Growth growth)
    {
        ShowGrowthParts(true);
        Show(Images.Stop, false);
        ShowPrice(growth);
        _boostPanel.Active = Me.PlayPhase > UserPlayPhase.AFTER_HATCH30_QUEST;
        ShowGrowthButton(isPaid: Tickets > 0 || growth.BoostCount > 0);
        _needGrowthTime = info.GetNeedGrowthTime();
        Log.Info("Add : CoolTime - UnitInfo_Popup");
        StartGrowTimer();
        GrowTimer();
    }

    void ShowGrowthParts(bool isOn)
    {
        Show(Images.HungerIcon, isOn);
        GetTextMesh(Texts.HungerText).Object.Active = isOn;
        GrowthRow.Active = isOn;
        GetTextMesh(Texts.TimerText).Object.Active = isOn;
        _pushRoot.Active = isOn;
    }

    void ShowPrice(Growth growth)
    {
        GetTextMesh(Texts.RVCostText).Text = $"{growth.GetBoostPrice()}";
        GetImage(Images.TimerGauge).Color = growth.BoostCount < 1 ? _growCyan : _growYellow;
    }

    /// <summary>Without a ticket the first boost goes straight to a film.</summary>
    void ShowGrowthButton(bool isPaid)
    {
        Show(Images.RVIcon, isPaid);
        Show(Images.VideoIcon, !isPaid);
    }

    void StartGrowTimer()
    {
        Services.Game.RemoveTimerListener(GrowTimer);
        Services.Game.AddTimerListener(GrowTimer);
    }

    /// <summary>Each second while the creature grows.</summary>
    public void GrowTimer()
    {
        if (Info is not { IsGrowthCompleted: false, Growth: { } growth } info) return;
        var (hunger, remaining) = (growth.GetHunger(), info.GetRemainingGrowthTime());
        GetImage(Images.TimerGauge).Fill = 1 - (remaining + 1f) / _needGrowthTime;
        GetTextMesh(Texts.HungerText).Text = $"{hunger}%";
        GetTextMesh(Texts.TimerText).Text = Util.ToTimerTextFormat(remaining);
        Show(Images.TicketBoostIcon, growth.BoostCount > 0);
        GetTextMesh(Texts.TicketBoostCount).Text = $"{growth.BoostCount}";
        Show(Images.VipBoostIcon, info.FeverEffect.HasFlag(FeverEffectType.Growth_VIP));
        Show(Images.TowerBoostIcon, info.FeverEffect.HasFlag(FeverEffectType.Growth_Tower));
        if (hunger < 1) Starve();
        if (remaining < 1) RefreshGrowUI();
    }

    /// <summary>Nobody grows on an empty stomach: the countdown stands still until the next meal.</summary>
    void Starve()
    {
        Show(Images.Stop, true);
        GetTextMesh(Texts.HungerText).Text = "0%";
        Services.Game.RemoveTimerListener(GrowTimer);
    }

    /// <summary>The creature has eaten.</summary>
    public void RefreshInfoUI()
    {
        if (Info is not { IsGrowthCompleted: false, Growth: { } growth }) return;
        GetTextMesh(Texts.HungerText).Text = $"{growth.GetHunger()}%";
        if (growth.GetHunger() < 1) return;
        Show(Images.Stop, false);
        StartGrowTimer();
    }

    /// <summary>The creature is grown up.</summary>
    public void RefreshGrowUI()
    {
        ShowGrowthParts(false);
        _boostPanel.Active = false;
        foreach (var sign in new[] { Images.Stop, Images.TicketBoostIcon, Images.VipBoostIcon, Images.TowerBoostIcon }) Show(sign, false);
        ShowGrowthButton(isPaid: false);
        Services.Game.RemoveTimerListener(GrowTimer);
    }

    // --- Boosts

    void BoostGrowth()
    {
        if (Info?.Growth is not { } growth) return;
        var price = growth.GetBoostPrice();
        if (growth.BoostCount < 1 && Tickets < 1)
            Services.Game.Delay_ShowRewarded(() => RV_GrowthAction(false));
        else if (growth.BoostCount < 1)
            UI.ShowPopupUI<RVTicketQ_Popup>().SetRewardAction(() => RV_GrowthAction(true), () => RV_GrowthAction(false), price);
        else if (Tickets < price)
            UI.ShowTextNotify("noti_text_24");
        else
            UI.ShowPopupUI<RVTicketQ_Popup>().SetRewardAction(isEnough =>
            {
                if (isEnough) RV_GrowthAction(true);
            }, price);
    }

    public void RV_GrowthAction(bool isUseGoldTicket)
    {
        if (Info?.Growth is not { } before) return;
        var unit = _unit;
        var (feedingTime, lastFeeding) = (before.FeedingTime, before.LastFeeding);
        Api.BoostGrowth(unit.UnitId, isUseGoldTicket).OnResult((ok, reply) =>
        {
            Services.Game.IsWaitingReward = false;
            if (!ok) return;
            if (isUseGoldTicket && Json.ReadObject(reply).ContainsKey("ChangedCharacters")) Services.Breed.UsedFoodValue = 0;
            if (unit.Info is { IsGrowthCompleted: false, Growth: { } growth })
                // The meal goes on here; what the server knows of it is older.
                (growth.FeedingTime, growth.LastFeeding) = (feedingTime, lastFeeding);
            Services.Unit.ShowGrowthEffect(unit);
            if (Me.IsNestLessonOver) Managers.Global.Event.SendEvent_Reward_Video("Growth");
            if (IsShown(unit) && unit.Info?.Growth is { } boosted) ShowBoosted(boosted);
        });
    }

    void ShowBoosted(Growth growth)
    {
        ShowPrice(growth);
        ShowGrowthButton(isPaid: true);
        GrowTimer();
    }

    /// <summary>By the time of a reply the player may have gone on to another creature, or away.</summary>
    bool IsShown(Unit unit) => IsAlive && _unit == unit;

    void UseGoldenMeat()
    {
        if (Info is not { IsGrowthCompleted: false }) return;
        if (Me.GetItem(Define.ItemType.GoldenMeat) < 1)
        {
            UI.ShowTextNotify("noti_text_7");
            return;
        }
        var unit = _unit;
        UI.Ask(Define.ChooseType.GoldenMeat, () => Api.UseGoldenMeat(unit.UnitId).OnResult((ok, _) =>
        {
            if (ok) unit.Info?.Growth?.Completed = true;
        }));
    }
}
