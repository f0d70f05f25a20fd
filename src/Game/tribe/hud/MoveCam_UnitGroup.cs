namespace Game;

/// <summary>One of the player's groups at the edge of the screen: how it fares, and the way to it.</summary>
public class MoveCam_UnitGroup : Component
{
    TribeUnitGroup _group = null!;
    Image _fill = null!;

    public TribeUnitGroup GetGroup() => _group;

    public void SetGroupInfo(TribeUnitGroup group, Action onTap)
    {
        (_group, _fill) = (group, Part<Image>("Fill"));
        Object.GetInChildren<UI_UnitImage>(inactive: true)!.SetTribeUnitInfo(group.Skin);
        Get<Button>()!.AddButtonEvent(onTap);
    }

    protected override void OnUpdate() => HpBar.Fill(_fill, _group.Hp / _group.MaxHp);
}
