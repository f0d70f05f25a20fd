using System.Collections;

namespace Game;

/// <summary>A group that hunts. One creature stands for all.</summary>
public class HuntUnitGroup : FieldUnitGroup
{
    const float HuntSeconds = 2;

    HuntInfo? _data;
    HuntTarget? _target;
    Routine? _huntCoroutine;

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
    }

    public void SetZorvikBase(ZorvikBase zorvikBase) => ZorvikBaseList.Add(zorvikBase);

    /// <summary>The prey is reached.</summary>
    public void Hunt()
    {
        if (_data == null || _target is not { IsAlive: true } prey) return;
        _huntCoroutine ??= StartRoutine(HuntDelayCo(_data));
        Services.Particle.SpawnEffect(Define.EffectType.Hunt, prey.Object.Position);
        prey.StopMove();
    }

    IEnumerator HuntDelayCo(HuntInfo data)
    {
        yield return Util.GetWait(HuntSeconds);
        while (NetworkManager.IsWaitingForResponse || NetworkManager.QueueCount > 0) yield return null;
        yield return Services.Hunt.BattleSimulation(data, Object.Position);
        _huntCoroutine = null;
    }

    public void HuntCancel()
    {
        StopRoutine(_huntCoroutine);
        _huntCoroutine = null;
    }

    public void ClearData() => (_data, _target) = (null, null);

    public override void SetUnitsRotation(bool isRight) => Object.LocalAngles = new(0, isRight ? 0 : 180, 0);

    public override void SortingSprites()
    {
        if (ZorvikBaseList is [var first, ..]) first.SetSortingOrder(FieldGround.Order(Object.Position.Y));
    }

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
