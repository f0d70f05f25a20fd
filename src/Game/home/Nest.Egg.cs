using System.Collections;

namespace Game;

/// <summary>How a pair comes to its egg.</summary>
public partial class Nest
{
    const float HoldBack = 1.5f, Courting = 2, TimeToBoost = 4, TimeToSee = 2;

    Routine? _spawnEggCo;
    double _eggLeft = -TimeToBoost, _boosted = -TimeToSee;

    /// <summary>No egg lies here.</summary>
    public bool IsEmptyEgg { get; set; } = true;

    /// <summary>The pair is courting.</summary>
    public bool IsLove;

    /// <summary>The egg is on its way to the incubator.</summary>
    public bool PickupEgg;

    /// <summary>An egg is due in a moment, so nothing is claimed until it lies there.</summary>
    public bool EggPickUpDelay;

    public bool IsEggClaimable() => !IsLove && !PickupEgg && !EggPickUpDelay;

    public void SetEggStatus(EggStatus status) => GetNestData().EggStatus = status;

    /// <summary>Begins to wait for the next egg, or begins again when something about the pair has changed.</summary>
    public void CheckSpawnEgg()
    {
        if (!IsEmptyEgg) return;
        StopRoutine(_spawnEggCo);
        _spawnEggCo = null;
        IsLove = EggPickUpDelay = false;
        if (!IsEmptyNest() && GetNestData().EggStatus != null) _spawnEggCo = StartRoutine(SpawnEggCo());
    }

    /// <summary>What the pair has been given can be seen on it before its egg takes it.</summary>
    public void ShowBoost()
    {
        _boosted = Time.Now;
        CheckSpawnEgg();
    }

    IEnumerator SpawnEggCo()
    {
        var due = (GetNestData().EggStatus!.CreatedTime - TimeManager.CurrentTime).TotalSeconds;
        EggPickUpDelay = due < HoldBack;
        // A reply that is under way may still change the nest.
        while (!IsDue() || NetworkManager.IsWaitingForResponse || IsBoostExpected() || Time.Now < _boosted + TimeToSee) yield return null;

        (IsEmptyEgg, EggPickUpDelay, IsLove) = (false, false, true);
        var game = Managers.Game!;
        if (IsOnCard) UI.Nest!.RefreshUI();
        GameObserver.Call(GameObserverType.Data.CheckMutationRate);
        game.Particle.SpawnEffect(Define.EffectType.Loved, Object.Position);
        yield return Util.GetWait(Courting);

        _spawnEggCo = null;
        IsLove = false;
        // Another window has parted the pair.
        IsEmptyEgg = GetNestData().EggStatus == null;
        if (IsEmptyEgg) yield break;
        SpawnEgg();
        if (game.UI.nestOverview is not { Object.IsActive: true } overview) yield break;
        overview.SpawnEgg(NestId);
        overview.CheckPeromoneCount();
    }

    bool IsOnCard => Services.Breed.CurrentNest == this && UI.Nest is { Object.IsActive: true };

    /// <summary>Whoever picks up the egg on the card may do so to give the pair something before its next one.</summary>
    bool IsBoostExpected() => IsOnCard && Time.Now < _eggLeft + TimeToBoost && Breeding.CanBoost(Me)
        && !_slotUnits.Any(unit => unit?.Info is { IsPheromone: true } or { IsMutationBoost: true });

    /// <summary>The next egg exists, even if it can't be seen yet.</summary>
    public bool IsDue() => _slotUnits.All(unit => unit?.IsReady() == true) && GetNestData().EggStatus?.CreatedTime <= TimeManager.CurrentTime;

    public void SpawnEgg()
    {
        foreach (var unit in _slotUnits) unit?.Loved();
        var game = Managers.Game!;
        game.Breed.Nest_SpawnEgg(this);
        if (game.Input.IsInView(Object.Position)) Managers.Global.Sound.Play("egg laid", 0.5f);
    }

    /// <summary>The egg has left.</summary>
    public void GetEgg()
    {
        IsEmptyEgg = true;
        _eggLeft = Time.Now;
        CheckSpawnEgg();
        UI.Nest?.RefreshUI();
    }
}
