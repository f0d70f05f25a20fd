namespace Game;

/// <summary>How the egg hatches: it rocks and cracks until the server has answered.</summary>
public partial class IncubatorCloseUp_Popup
{
    const int FirstLevelMedal = 20000, LevelMedals = 100, LevelForTribe = 49;

    Tween? _centerEggWaitingTw, _hatchBtnWaitingTw, _hammerBtnWaitingTw, _cracking;
    SceneObject _light = null!;
    SceneObject[] _cracks = [];

    static bool HasRoom
    {
        get
        {
            var units = Managers.Game!.Unit;
            if (units.GetUnitCount() < units.MaxUnitCount) return true;
            Managers.Game.UI.ShowPopupUI<TextNoti_Popup>()?.SetStringType(1, isAutoClose: true);
            Log.Warning("Unit is Full!!");
            return false;
        }
    }

    /// <summary>The server is at it; nothing hatches twice.</summary>
    bool IsHatching => !GetButton(Buttons.HatchBtn).Interactable;

    public void Hatch()
    {
        if (!IsHatching && HasRoom) HatchProcess(Api.HatchEgg(Eggs[_currentIndex].Id));
    }

    public void GoldenHammer()
    {
        var ui = Managers.Game!.UI;
        if (User.Me.GetItem(Define.ItemType.GoldenHammer) < 1)
        {
            ui.ShowTextNotify("noti_text_7");
            return;
        }
        if (IsHatching || !HasRoom) return;
        var question = ui.ShowPopupUI<SelectQ_Popup>();
        question?.SetType(Define.ChooseType.GoldenHammer);
        question?.SetAction(() => HatchProcess(Api.UseGoldenHammer(Eggs[_currentIndex].Id)));
    }

    void HatchProcess(NetworkRequest request)
    {
        StartWaitingTween();
        var (bestLevel, phase, medal, egg) = (User.Me.Record.BestLevel, User.Me.PlayPhase, NextLevelMedal(), Eggs[_currentIndex]);
        request.OnResult((ok, reply) =>
        {
            if (IsAlive) StopWaitingTween();
            if (ok) Hatched(egg, reply, bestLevel, phase, medal);
        });
    }

    /// <summary>The first badge for a level that the player has not won yet; nothing when all are won.</summary>
    static int? NextLevelMedal()
    {
        for (var type = FirstLevelMedal; type < FirstLevelMedal + LevelMedals; type++)
            if (User.Me.Medals?.Exists(medal => medal.Type == type) != true) return type;
        return null;
    }

    void Hatched(EggStatus egg, string reply, int bestLevel, UserPlayPhase phase, int? medal)
    {
        Eggs.RemoveAll(other => other.Id == egg.Id);
        if (bestLevel <= LevelForTribe && User.Me.Record.BestLevel > LevelForTribe) Managers.Global.Event.SendEvent_KPI_Funnel("tribeEligible");
        if (Eggs.Count == 0 && IsAlive) Exit();
        if (reply != "" && Json.ReadObject(reply)["AddedCharacter"] is { } added)
        {
            var unit = Json.Read<UnitInfo>(added.ToString())!;
            User.Me.AddUnit(unit);
            void Reveal()
            {
                GameObserver.Call(GameObserverType.Data.EggDatas);
                Managers.Game!.Breed.Hatch(egg, unit.Id, bestLevel, phase);
            }
            // Who comes back from being lost is a favourite at once. The reveal waits for that, but does not depend on it.
            if (egg.SpecialEgg == Define.EggType.LOST_MUTATION) Api.AddFavoriteUnit(unit.Id).OnResult((_, _) => Reveal());
            else Reveal();
            Util.Haptic(1);
        }
        if (medal is { } won && User.Me.Medals?.Exists(m => m.Type == won && m.Tier == MedalTier.Gold) == true)
            Managers.Game!.UI.OneTime.ShowAchievementPopup(won);
    }

    // --- Waiting for the answer

    void StartWaitingTween()
    {
        StopWaitingTween();
        _centerEggWaitingTw = _centerEggPivot.TurnTo(new Vector3(0, 0, 8), 0.2f).Ease(Ease.Linear).OnComplete(() =>
            _centerEggWaitingTw = _centerEggPivot.TurnTo(new Vector3(0, 0, -8), 0.4f).Ease(Ease.Linear).Loops(-1, thereAndBack: true));
        _hatchBtnWaitingTw = Lock(Buttons.HatchBtn);
        _hammerBtnWaitingTw = Lock(Buttons.HammerBtn);
        _cracking = Tweens.Value(this, 1.2f, Crack);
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
    }

    /// <summary>The longer it takes, the more of the shell gives way.</summary>
    void Crack(float share)
    {
        for (var i = 0; i < _cracks.Length; i++) _cracks[i].Active = i == Math.Min((int)(share * _cracks.Length), _cracks.Length - 1);
    }

    /// <summary>Light plays around an egg that is ready.</summary>
    void ShowReady(bool isReady) => _light.Active = isReady;
}
