namespace Game;

/// <summary>Hears from a figure's clips when a bite lands, a flight ends, and a fallen one gets up.</summary>
public class MutantBattleUnit_AnimEvent : Component
{
    int _damage, _unitId;
    Action? _standUpAction, _groggyAction, _attackCheck;

    public void SetDamageAndAction(int damage, int unitId, Action standUp, Action groggy, Action attackCheck) =>
        (_damage, _unitId, _standUpAction, _groggyAction, _attackCheck) = (damage, unitId, standUp, groggy, attackCheck);

    public void Attack()
    {
        Services.MutantBoss.HitBoss(_damage, _unitId);
        _attackCheck?.Invoke();
    }

    public void Groggy() => _groggyAction?.Invoke();

    public void StandUp() => _standUpAction?.Invoke();
}
