namespace Game;

/// <summary>What the player can spend on the pair.</summary>
public partial class Nest_Popup
{
    const int TicketCost = 1;
    const FeverEffectType BoughtMating = FeverEffectType.Mating_Fever | FeverEffectType.Mating_Nest;
    const FeverEffectType WholePheromone = FeverEffectType.Mating_Pheromone | FeverEffectType.Mutation_Pheromone;

    const string EggOnItsWay = "nest_love_noti", EggFirst = "nest_boost_emptyegg";

    /// <summary>Stands for a reason that asks the player instead of refusing.</summary>
    const string WithQuestion = "manual";

    /// <summary>The boost that was tapped last, and the one whose turn comes when the egg before it has left.</summary>
    Action? _tapped, _wanted;

    IEnumerable<UnitInfo> Pair => new[] { _slot1Unit?.Info, _slot2Unit?.Info }.OfType<UnitInfo>();

    /// <summary>The laid egg has used up whatever the pair still seems to have.</summary>
    bool IsSpent() => _currentNest is { IsEmptyEgg: false } nest && nest.GetNestData().EggStatus is { } egg
        && Pair.All(unit => egg.CreatedTime >= unit.CanActionTime);

    public bool IsMatingBoost() => Pair.Any(unit => (unit.FeverEffect & BoughtMating) != 0 && unit.GetRemainingCoolDown() > 0);

    public bool IsMutationBoost() => !IsSpent() && Pair.Any(unit => unit.IsMutationBoost || unit.IsPheromone);

    public bool IsUsePheromone() => !IsSpent() && Pair.Any(unit => unit.IsPheromone);

    /// <summary>Why a boost can't be used now; nothing when it can.</summary>
    string? CheckNestConditions(bool isBoostActive, string boostMessage) => _currentNest switch
    {
        { IsLove: true } => EggOnItsWay,
        { IsEmptyEgg: false } => EggFirst,
        _ => isBoostActive ? boostMessage : null,
    };

    /// <summary>The next egg may be there already, though the nest still holds it back. Nothing brings it sooner.</summary>
    bool IsReadyToLay => _currentNest is { IsEmptyEgg: true } nest && nest.IsDue();

    void Try(Action boost)
    {
        _tapped = boost;
        // In less than a second it will have flown off.
        if (_currentNest is { IsEmptyEgg: false, PickupEgg: true }) _wanted = boost;
        else boost();
    }

    void TryAgain()
    {
        if (_wanted is not { } boost || _currentNest is not { IsEmptyEgg: true, IsLove: false }) return;
        _wanted = null;
        Try(boost);
    }

    /// <summary>A boost that came while the egg was on its way is used once that has left. Until then another tap changes the choice.</summary>
    void Refuse(string key)
    {
        _wanted = key == EggOnItsWay || key == EggFirst && _wanted != null ? _tapped : null;
        if (key == EggFirst) AskForEgg();
        else UI.ShowTextNotify(key);
    }

    // --- For a film or a gold ticket

    void BoostMutation() => Boost(CheckNestConditions(IsMutationBoost(), "nest_boost_onlyone"), RV_MutationAction);

    void BoostMating() =>
        Boost(IsReadyToLay ? EggOnItsWay : CheckNestConditions(IsMatingBoost() || IsUsePheromone(), "nest_boost_onecooldown"), RV_MatingAction);

    void Boost(string? refusal, Action<bool, bool> send)
    {
        if (refusal != null)
        {
            Refuse(refusal);
            return;
        }
        var isEmptyEgg = _currentNest!.IsEmptyEgg;
        void ForFilm()
        {
            send(isEmptyEgg, false);
            GameObserver.Call(GameObserverType.Data.NestDatas);
        }
        if (Me.GetItem(Define.ItemType.GoldTicket) < TicketCost) Services.Game.Delay_ShowRewarded(ForFilm);
        else UI.ShowPopupUI<RVTicketQ_Popup>().SetRewardAction(() => send(isEmptyEgg, true), ForFilm, TicketCost);
    }

    public void RV_MutationAction(bool isEmptyEgg, bool isUseGoldTicket) =>
        ShowReward(Api.RV_NestMutationRate(_currentNest!.NestId, isUseGoldTicket, isEmptyEgg), "Mutation");

    public void RV_MatingAction(bool isEmptyEgg, bool isUseGoldTicket) =>
        ShowReward(Api.RV_NestMatingTime(_currentNest!.NestId, isUseGoldTicket, isEmptyEgg), "MatingTime");

    void ShowReward(NetworkRequest boost, string what)
    {
        var nest = _currentNest!;
        boost.OnResult((ok, _) =>
        {
            Services.Game.IsWaitingReward = false;
            if (!ok) return;
            Managers.Global.Event.SendEvent_Reward_Video(what);
            nest.ShowBoost();
            AfterBoost();
        });
    }

    void AfterBoost()
    {
        if (IsAlive)
        {
            ShowMutationRVImages();
            OnTimer();
        }
        GameObserver.Call(GameObserverType.Data.NestDatas);
    }

    // --- Pheromones

    void UsePheromone()
    {
        if (Me.GetItem(Define.ItemType.Pheromone) < 1)
        {
            Refuse("noti_text_21");
            return;
        }
        switch (CheckNestConditions(IsUsePheromone(), WithQuestion))
        {
            case null:
                SendPheromone();
                break;
            case WithQuestion when Pair.All(unit => (unit.FeverEffect & WholePheromone) == WholePheromone):
                Refuse("pheromone_full_apply");
                break;
            case WithQuestion:
                UI.Ask(Define.ChooseType.PheromoneLoss, SendPheromone);
                break;
            case var refusal:
                Refuse(refusal);
                break;
        }
    }

    void SendPheromone()
    {
        var nest = _currentNest!;
        Api.UsePheromone(new() { [nest.NestId] = !nest.IsEmptyEgg }).OnResult((ok, _) =>
        {
            if (!ok) return;
            nest.ShowBoost();
            AfterBoost();
        });
    }

    void UseGoldenPheromone()
    {
        if (Me.GetItem(Define.ItemType.GoldenPheromone) < 1)
        {
            Refuse("noti_text_7");
            return;
        }
        var refusal = IsReadyToLay ? EggOnItsWay : CheckNestConditions(IsMatingBoost() || IsMutationBoost() || IsUsePheromone(), WithQuestion);
        if (refusal is not (null or WithQuestion)) Refuse(refusal);
        else UI.Ask(refusal == WithQuestion ? Define.ChooseType.GoldenPheromoneWarning : Define.ChooseType.GoldenPheromone, SendGoldenPheromone);
    }

    void SendGoldenPheromone()
    {
        var nest = _currentNest!;
        Api.UseGoldenPheromone(nest.NestId).OnResult((ok, _) =>
        {
            if (!ok) return;
            nest.CheckSpawnEgg();
            nest.IsLove = true;
            AfterBoost();
        });
    }

    /// <summary>The egg takes the better half of each parent, and something on top.</summary>
    void ShowGoldenPheromoneLevel()
    {
        var best = new Status
        {
            Hp = Pair.Max(unit => unit.Status.Hp), Damage = Pair.Max(unit => unit.Status.Damage), Speed = Pair.Max(unit => unit.Status.Speed),
        };
        GetTextMesh(Texts.GoldenPheromoneLevelText).Say("use_golden_pheromone_level", $"Lv{best.Level + Heredity.StrongestMutation}");
    }

    // --- A pheromone for every egg

    void SwitchAutoPheromone()
    {
        if (_currentNest!.GetNestData().AutoPheromone) SendAutoPheromone();
        else UI.Ask(Define.ChooseType.PheromoneAuto, SendAutoPheromone);
    }

    void SendAutoPheromone()
    {
        var nest = _currentNest!.GetNestData();
        Api.SetNestAutoPheromone(new() { [nest.Id] = !nest.AutoPheromone }).OnResult((ok, _) =>
        {
            if (ok && IsAlive) ShowAutoPheromone();
        });
    }

    void ShowAutoPheromone() => GetButton(Buttons.AutoPheromoneBtn).ShowSwitch(_currentNest!.GetNestData().AutoPheromone);
}
