using System.Collections;

namespace Game;

/// <summary>How a creature eats, grows up and heals.</summary>
public partial class Unit
{
    const int HungryBelow = 20, AlwaysEatsUpToLevel = 3;
    const float SecondsPerUnitToFood = 0.5f, Meal = 4;

    /// <summary>The walk to the food spot.</summary>
    Tween? _eatTw;

    /// <summary>The pulse of the state icon.</summary>
    Tween? _hungryTw;

    /// <summary>Once a second.</summary>
    public void Timer()
    {
        if (IsHatchNow) return;
        if (Info is not { } info)
        {
            Vanish();
            return;
        }
        SortingSprites();
        if (info.IsGrowthCompleted || _isGrowthCompleted) HealOrGrow(info);
        else GetHungry(info);
    }

    void HealOrGrow(UnitInfo info)
    {
        if (info.IsGrowthCompleted && !_isGrowthCompleted) Grow();
        else if (UnitState != Define.StateType.Hurt) return;
        else if (info.Status.IsHurt()) info.Status.Heal(Services.Fever.IsRecoveryFever ? 2 : 1);
        else Recover();
    }

    void GetHungry(UnitInfo info)
    {
        var (needed, fed) = (info.GetRemainingGrowthTime(), info.Growth!.GetHunger());
        if (needed <= 0)
        {
            Grow();
            return;
        }
        if (fed > HungryBelow) return;
        if (UnitState != Define.StateType.Eat)
        {
            var eats = Services.Breed.ClientFood >= 1 && (info.GetLevel() <= AlwaysEatsUpToLevel || fed < needed);
            SetState(eats ? Define.StateType.Eat : Define.StateType.Idle);
        }
        if (fed <= 0 && !StateIcon.Active) On_HungryIcon();
    }

    /// <summary>The record no longer knows the creature.</summary>
    void Vanish()
    {
        var ids = string.Concat(Me.UnitDatas.Select(unit => unit.Id + ","));
        Log.Error($"UserID : {Me.Id} / Unit Info Null In Unit.Timer() UnitId : {UnitId} / State : {UnitState} / "
            + $"CurrentScene : {Services.Game.PlayType} / UnitDatas Ids : {ids} / Last URL : {NetworkManager.PrevURL}");
        Services.Unit.RemoveUnit_Client(this, isBoneEffect: true);
    }

    public void Eat()
    {
        if (_eatTw is { IsPlaying: true }) return;
        _zorvikBase.DoAnim("Run");
        var to = Services.Breed.FoodSpot.GetEatPos();
        Face(to.X >= Object.Position.X);
        _eatTw = Object.MoveTo(to, Vector3.Distance(Object.Position, to) * SecondsPerUnitToFood).Ease(Ease.Linear).OnComplete(() =>
        {
            _eatTw = null;
            Face(isRight: false);
            _zorvikBase.DoAnim("Eat");
            if (Object.IsActive) StartRoutine(EatCo());
        });
    }

    IEnumerator EatCo()
    {
        yield return Util.GetWait(Meal);
        if (UnitState != Define.StateType.Eat || Info is not { Growth: { } growth } info) yield break;
        var missing = info.GetRemainingGrowthTime() - growth.GetHunger();
        if (missing <= 0) yield break;
        growth.Feed(Services.Breed.GetFood(missing));
        SetState(Define.StateType.Idle);
        Off_StateIcon();
        if (UI.Unitinfo is { Object.IsActive: true } card && card.IsFocusUnit(UnitId)) card.RefreshInfoUI();
    }

    public void Grow()
    {
        StopMove(isRight: true);
        StopAllRoutines();
        _eatTw?.Kill();
        _eatTw = null;
        Off_StateIcon();
        ClearGrowthEffects();

        var info = Info!;
        info.Growth = null;
        var game = Managers.Game!;
        if (game.Push.IsGrowOn(UnitId)) GameObserver.Call(GameObserverType.Game.ON_ZORVIK_GROW, info.Name);
        game.Push.RemoveGrowPush(UnitId);

        Body.ScaleTo(0, 0.2f).Ease(Ease.InBack).OnComplete(() => Body.ScaleTo(1, 0.3f).Ease(Ease.OutBack).OnComplete(() =>
        {
            Roar();
            Celebrate();
            if (Object.IsActive) StartRoutine(GrownCo());
        }));

        PopupRefresh();
        var card = game.UI.Unitinfo is { Object.IsActive: true } open ? open : null;
        if (card?.GetSelectedUnitID() == UnitId) card.RefreshGrowUI();
        _isGrowthCompleted = _isFixedMove = true;
        Report();
        if (card == null) SetVisible();
    }

    IEnumerator GrownCo()
    {
        yield return Util.GetWait(1.2f);
        if (UnitState is Define.StateType.Idle or Define.StateType.Eat) SetState(Define.StateType.Idle);
        if (Me.IncubatorLevel != 0 || Info is not { } info || info.GetLevel() != Me.Record.BestLevel) yield break;
        if (!Me.UnitDatas.Exists(unit => unit.Growth is { Completed: true } && unit.GetLevel() > info.GetLevel()))
            GameObserver.Call(GameObserverType.Data.MaxLevelUnitGrow);
    }

    void Celebrate()
    {
        if (!Body.IsActive || !Services.Input.IsInView(Object.Position)) return;
        Managers.Global.Sound.Play("grown", 0.5f);
        ShowBurst(Define.DefaultLayer)?.Position += new Vector3(0, 0.6f, 0);
    }

    public void Recover() => SetState(Define.StateType.Idle);

    /// <summary>The server hears of it with the next request.</summary>
    void Report()
    {
        var changed = NetworkManager.Instance.UpdateUnitIdList;
        if (!changed.Contains(UnitId)) changed.Add(UnitId);
    }

    public void On_HungryIcon() => ShowIcon("HungryIcon");

    public void On_HurtIcon() => ShowIcon("HurtIcon");

    void ShowIcon(string sprite)
    {
        _hungryTw?.Kill();
        StateIcon.Child(0)!.Get<SpriteView>()!.Sprite = Pictures.Load<Sprite>(sprite);
        StateIcon.LocalScale = Vector3.One;
        _hungryTw = StateIcon.ScaleTo(0.9f, 0.6f).Ease(Ease.InSine).Loops(-1, thereAndBack: true);
        StateIcon.Active = true;
    }

    public void Off_StateIcon()
    {
        _hungryTw?.Kill();
        _hungryTw = null;
        StateIcon.Active = false;
    }
}
