using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Game;

/// <summary>Goes along with a group that is under way, and can stop it.</summary>
public class TribeUnitGroup_Popup : BubblePopup, IAboutGroup
{
    public new enum Buttons { ReturnBtn }
    public enum Texts { LvText, DistanceText }

    SceneObject? _target;
    TribeUnitGroup? _tribeUnitGroup;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ReturnBtn).AddButtonEvent(GroupStop);
        TribeBattleReceiver.OnChangeTile.Listen(this, SetGroupInfo);
    }

    public void Init(TribeUnitGroup group)
    {
        _tribeUnitGroup = group;
        SetTarget(group.Object);
        SetGroupInfo(group.Id);
    }

    public void SetTarget(SceneObject target)
    {
        _target = target;
        PlaceOver(target.Position);
    }

    public void SetGroupInfo(int entityId)
    {
        if (_tribeUnitGroup is not { } group || group.Id != entityId) return;
        Object.GetInChildren<TileUnitGroup>(inactive: true)!.SetUnitGroupInfo(group);
        GetTextMesh(Texts.LvText).Text = $"Lv{group.Level}";
        GetTextMesh(Texts.DistanceText).Text = $"{group.GetTargetDistance()}m";
        GetButton(Buttons.ReturnBtn).Object.Active = group is { IsMoving: true, IsMyGroup: true };
    }

    protected override void OnLateUpdate()
    {
        if (_target is { IsAlive: true } target) PlaceOver(target.Position);
        else if (_target != null) Exit();
    }

    public void CheckClose(int entityId)
    {
        if (_tribeUnitGroup?.Id == entityId) Exit();
    }

    void GroupStop()
    {
        if (_tribeUnitGroup is { IsAlive: true, IsMoving: true } group) Services.Tribe.Order(new StopMovementCommandWrapper { EntityId = group.Id });
        Exit();
    }
}
