using System.Collections;

namespace Game;

/// <summary>How the egg hatches: it rocks and cracks until the server has answered.</summary>
public partial class IncubatorCloseUp_Popup
{
    const float Suspense = 0.9f;
    const int LevelMedals = 100;

    /// <summary>Whoever is ready to come out cannot keep still.</summary>
    Tween? _stirring;

    Tween? _centerEggWaitingTw, _hatchBtnWaitingTw, _hammerBtnWaitingTw, _cracking;
    SceneObject _light = null!, _crumbs = null!;
    SceneObject[] _cracks = [];
    int _knocks;
    bool _isHurried;

    static bool HasRoom
    {
        get
        {
            if (Services.Unit.GetUnitCount() < Services.Unit.MaxUnitCount) return true;
            UI.ShowPopupUI<TextNoti_Popup>().SetStringType(1, isAutoClose: true);
            Log.Warning("Unit is Full!!");
            return false;
        }
    }

    /// <summary>The server is at it; nothing hatches twice.</summary>
    bool IsHatching => !GetButton(Buttons.HatchBtn).Interactable;

    public void Hatch()
    {
        if (!IsHatching && HasRoom) HatchProcess(_currentEgg, Api.HatchEgg(_currentEgg.Id));
    }

    /// <summary>Hatches what is ready. Whoever presses on has held their breath for long enough.</summary>
    public override void OnEnter()
    {
        if (IsHatching) _isHurried = true;
        else Press(GetButton(Buttons.HatchBtn));
    }

    public void GoldenHammer()
    {
        if (Me.GetItem(Define.ItemType.GoldenHammer) < 1)
        {
            UI.ShowTextNotify("noti_text_7");
            return;
        }
        if (IsHatching || !HasRoom) return;
        var egg = _currentEgg;
        UI.Ask(Define.ChooseType.GoldenHammer, () => HatchProcess(egg, Api.UseGoldenHammer(egg.Id)));
    }

    void HatchProcess(EggStatus egg, NetworkRequest request)
    {
        StartWaitingTween();
        var (since, bestLevel, phase, medal) = (Time.RealNow, Me.Record.BestLevel, Me.PlayPhase, NextLevelMedal());
        request.OnResult((ok, reply) =>
        {
            if (!ok)
            {
                if (IsAlive) StopWaitingTween();
                return;
            }
            Eggs.RemoveAll(other => other.Id == egg.Id);
            if (bestLevel < TribeData.LeastLevel && Me.Record.BestLevel >= TribeData.LeastLevel) Managers.Global.Event.SendEvent_KPI_Funnel("tribeEligible");
            var unit = reply != "" && Json.ReadObject(reply)["AddedCharacter"] is { } added ? Json.Read<UnitInfo>(added.ToString()) : null;
            if (unit != null) Me.AddUnit(unit);
            // Who comes back from being lost is a favourite at once. The reveal waits for that, but does not depend on it.
            var star = unit != null && egg.SpecialEgg == Define.EggType.LOST_MUTATION ? Api.AddFavoriteUnit(unit.Id) : null;
            // The player may leave this screen meanwhile; the creature is on its way all the same.
            Services.Breed.StartRoutine(RevealCo(since, star, () =>
            {
                // Also when another window was faster.
                GameObserver.Call(GameObserverType.Data.EggDatas);
                if (unit != null)
                {
                    Services.Breed.Hatch(egg, unit.Id, bestLevel, phase);
                    Util.Haptic(1);
                }
                if (medal is { } won && Me.Medals?.Exists(m => m.Type == won && m.Tier == MedalTier.Gold) == true)
                    UI.OneTime.ShowAchievementPopup(won);
            }));
        });
    }

    /// <summary>However quick the server is, the egg rocks long enough for the player to hold their breath.</summary>
    IEnumerator RevealCo(double since, NetworkRequest? star, Action reveal)
    {
        while (Time.RealNow < since + Suspense && !_isHurried || star is { IsWaiting: true }) yield return null;
        // Of two that hatch in a hurry, each has its own moment.
        while (UI.IsShowPopup<NewUnit_Popup>()) yield return null;
        if (IsAlive) StopWaitingTween();
        if (IsAlive && Eggs.Count == 0) Exit();
        reveal();
    }

    /// <summary>The first badge for a level that the player has not won yet; nothing when all are won.</summary>
    static int? NextLevelMedal()
    {
        for (var type = Medal.FirstOfLevels; type < Medal.FirstOfLevels + LevelMedals; type++)
            if (Me.Medals?.Exists(medal => medal.Type == type) != true) return type;
        return null;
    }

    // --- Waiting for the answer

    void StartWaitingTween()
    {
        StopWaitingTween();
        Stir(false);
        _centerEggWaitingTw = _centerEggPivot.TurnTo(new Vector3(0, 0, 8), 0.2f).Ease(Ease.Linear).OnComplete(() =>
            _centerEggWaitingTw = _centerEggPivot.TurnTo(new Vector3(0, 0, -8), 0.4f).Ease(Ease.Linear).Loops(-1, thereAndBack: true));
        _hatchBtnWaitingTw = Lock(Buttons.HatchBtn);
        _hammerBtnWaitingTw = Lock(Buttons.HammerBtn);
        (_knocks, _isHurried) = (0, false);
        _cracking = Tweens.Value(this, Suspense, Knock).Ease(Ease.Linear).Real();
    }

    Tween Lock(Buttons button)
    {
        GetButton(button).Interactable = false;
        return GetButton(button).Object.ScaleTo(0.95f, 0.1f).Ease(Ease.Linear);
    }

    void StopWaitingTween()
    {
        foreach (var tween in new[] { _centerEggWaitingTw, _hatchBtnWaitingTw, _hammerBtnWaitingTw, _cracking }) tween?.Kill();
        _centerEggPivot.LocalAngles = Vector3.Zero;
        foreach (var button in new[] { Buttons.HatchBtn, Buttons.HammerBtn })
        {
            GetButton(button).Interactable = true;
            GetButton(button).Object.LocalScale = Vector3.One;
        }
        foreach (var crack in _cracks) crack.Active = false;
        Stir(_light.Active);
    }

    /// <summary>Somebody knocks from inside, three times. A special egg holds out: it breaks in its own light later.</summary>
    void Knock(float share)
    {
        if (share * _cracks.Length < _knocks || _knocks == _cracks.Length) return;
        if (_currentEgg is { GlowLevel: < 0, SpecialEgg: Define.EggType.NORMAL })
            for (var i = 0; i < _cracks.Length; i++) _cracks[i].Active = i == _knocks;
        _knocks++;
        Managers.Global.Sound.Play("egg crack", 0.7f);
        GetImage(Images.Egg1).Object.PunchScale(new Vector3(0.05f, -0.05f, 0), 0.25f, 4);
        _crumbs.Active = false;
        _crumbs.Active = true;
    }

    /// <summary>Light plays around an egg that is ready.</summary>
    void ShowReady(bool isReady)
    {
        _light.Active = isReady;
        if (!IsHatching) Stir(isReady);
    }

    void Stir(bool isOn)
    {
        _stirring?.Kill();
        _centerEggPivot.LocalAngles = Vector3.Zero;
        if (!isOn) return;
        var sequence = Tweens.Sequence(_centerEggPivot).Wait(1.5f);
        foreach (var angle in new[] { 5, -4, 3, -2, 0 }) sequence.Append(_centerEggPivot.TurnTo(new Vector3(0, 0, angle), 0.09f).Ease(Ease.InOutSine));
        _stirring = sequence.Loops(-1);
    }
}
