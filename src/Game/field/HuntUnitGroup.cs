using System.Collections;

namespace Game;

/// <summary>A group that hunts. One creature stands for all.</summary>
public class HuntUnitGroup : FieldUnitGroup
{
    const float HuntSeconds = 2, BlowSeconds = 0.5f, StepSeconds = 0.4f;

    const int Blows = 3;

    /// <summary>Between the noses of hunter and prey.</summary>
    const float Gap = 0.7f;

    /// <summary>Where the spoils hang on the way home.</summary>
    static readonly Vector3 _overhead = new(0, 1.3f, 0);

    HuntInfo? _data;
    HuntTarget? _target;
    Routine? _huntCoroutine;

    /// <summary>None when the group is first met on its way home.</summary>
    ZorvikBase? _hunter;

    /// <summary>Of what can be tapped, while the hunter stands in its place.</summary>
    Vector2 _middle;

    /// <summary>How far behind that place the hunter keeps.</summary>
    float _behind;

    /// <summary>None on the way home.</summary>
    public int? TargetIndex => _data?.TargetIndex;

    public void SetHuntData(int[] unitIds, int groupId)
    {
        (UnitIds, GroupId) = (unitIds, groupId);
        _data = Me.Map.HuntingData.Find(hunt => hunt.GroupId == groupId);
        if (_data != null) _target = Services.Hunt.GetHuntTarget(_data.TargetIndex);
        _huntCoroutine = null;
        SortingSprites();
        RefreshBounds();
        _middle = Get<Collider>()!.Offset;
    }

    public void SetZorvikBase(ZorvikBase zorvikBase) => _hunter = zorvikBase;

    /// <summary>The nearer the hunter comes, the more it keeps beside its prey, or one would hide the other.</summary>
    public void Approach(float share)
    {
        if (_target != null) StandBack(MathF.Pow(share, 3) * (_target.Room + Gap) / Object.LocalScale.X);
    }

    void StandBack(float behind)
    {
        _behind = behind;
        _hunter?.Object.LocalPosition = _hunter.GetDefaultLocalTRS().Position - new Vector3(behind, 0, 0);
        Get<Collider>()!.Offset = _middle - new Vector2(behind, 0);
    }

    /// <summary>The prey is reached.</summary>
    public void Hunt()
    {
        if (_data == null || _target is not { IsAlive: true } prey) return;
        Services.Particle.SpawnEffect(Define.EffectType.Hunt, prey.Middle, prey.Object.LocalScale);
        if (_huntCoroutine != null) return;
        Approach(1);
        prey.Meet(isFromRight: Object.LocalAngles.Y != 0);
        _huntCoroutine = StartRoutine(HuntDelayCo(_data, prey));
    }

    /// <summary>Some blows, of which the last fells the prey, as the forecast has said.</summary>
    IEnumerator HuntDelayCo(HuntInfo data, HuntTarget prey)
    {
        for (var blow = 1; blow <= Blows; blow++)
        {
            _hunter?.DoAnim("Attack");
            FieldGround.PlayBite(this);
            yield return Util.GetWait(FieldGround.BiteSeconds);
            if (blow == Blows && Services.Hunt.IsSuccess(data.TargetIndex, [.. UnitIds.Select(id => Me.GetUnit(id)?.Status)])) prey.Fall();
            else prey.Flinch();
            yield return Util.GetWait(BlowSeconds - FieldGround.BiteSeconds);
        }
        yield return Util.GetWait(HuntSeconds - Blows * BlowSeconds);
        while (NetworkManager.IsWaitingForResponse || NetworkManager.QueueCount > 0) yield return null;
        yield return Services.Hunt.BattleSimulation(data, Object.Position);
        // Nobody has counted the fight.
        prey.StopMove();
        _huntCoroutine = null;
    }

    public void HuntCancel()
    {
        StopRoutine(_huntCoroutine);
        _huntCoroutine = null;
    }

    /// <summary>From now on the group is on its way home.</summary>
    public void ClearData()
    {
        _data = null;
        if (_target is not { } prey) return;
        _target = null;
        if (_huntCoroutine != null) prey.StopMove();
        var behind = _behind;
        Tweens.Value(this, StepSeconds, t => StandBack(behind * (1 - t)));
        _hunter?.DoAnim("Run");
    }

    public void TakeSpoils(Vector3 place, IEnumerable<Define.ItemType> won) =>
        FieldSpoils.Show(this, place, _overhead, [.. won.Select(item => Pictures.GetItemSprite(item))]);

    public override void SetUnitsRotation(bool isRight) => Object.LocalAngles = new(0, isRight ? 0 : 180, 0);

    public override void SortingSprites() => _hunter?.SetSortingOrder(FieldGround.Order(Object.Position.Y));

    /// <summary>A hunter only ever runs.</summary>
    public override void DoAnimGroup(string anim) { }

    public override void ShowReturnPopup()
    {
        if (_data == null || Me.Map.ReturnData.Exists(trip => trip.GroupId == GroupId)) return;
        var popup = UI.ShowPopupUI<UnitGroupReturn_Popup>();
        popup.InitHunt(_data);
        popup.SetTarget(Object);
    }
}
