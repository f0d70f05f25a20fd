namespace Game;

/// <summary>A group that fights where it arrives. All its creatures are seen, in a formation by ascending id.</summary>
public abstract class BattleUnitGroup : FieldUnitGroup
{
    /// <summary>By creature; none where one has fallen.</summary>
    BattleUnit?[] _units = [];

    Vector3 _dir;

    /// <summary>Waits for its battle, or has fought it.</summary>
    public bool IsArrived { get; protected set; }

    /// <summary>
    /// How far behind the first each creature walks, and how many degrees to the side. Whoever has no place of its own walks
    /// right behind.
    /// </summary>
    protected abstract (float Behind, float Turn)[] Formation { get; }

    public BattleUnit?[] GetUnits() => _units;

    public IEnumerable<BattleUnit> Fighters => _units.OfType<BattleUnit>();

    public abstract void Arrived();

    protected void Spawn(int groupId, IEnumerable<int> unitIds, Vector3 dir)
    {
        (GroupId, UnitIds, IsArrived, _dir) = (groupId, [.. unitIds.Order()], false, dir);
        _units = [.. UnitIds.Select(Spawn)];
        SortingSprites();
        RefreshBounds();
    }

    BattleUnit? Spawn(int id, int place)
    {
        if (Me.GetUnit(id)?.Status is not { } status || status.IsDead()) return null;
        var figure = Services.Unit.GetZorvikBase(status.Skin, Define.ZorvikBaseType.BattleUnit);
        var unit = Pictures.Instantiate(nameof(BattleUnit), Object)!.Get<BattleUnit>()!;
        unit.SetZorvikBase(figure);
        figure.SetParnetAndTransform(unit.Object);
        (unit.Id, unit.HP, unit.Damage) = (id, status.Hp, status.Damage);
        unit.Object.LocalPosition = -PlaceOf(place);
        unit.SetShadow(isBattle: false);
        return unit;
    }

    Vector3 PlaceOf(int place)
    {
        var (behind, turn) = place < Formation.Length ? Formation[place] : (1, 0);
        var way = (new Vector2(_dir.X, 1.305f * _dir.Y) * behind).Turned(turn);
        return FieldGround.Project(way.X, way.Y);
    }

    /// <summary>Nobody has counted the battle, so it never was: all are there again as they came.</summary>
    public void StandAgain()
    {
        foreach (var unit in Fighters) Pictures.Destroy(unit.Object);
        Spawn(GroupId, UnitIds, _dir);
        IsArrived = true;
    }

    public override void DoAnimGroup(string anim)
    {
        foreach (var unit in Fighters)
            if (unit.Hurt < unit.HP) unit.DoAnim(anim);
    }

    public override void SetUnitsRotation(bool isRight)
    {
        foreach (var unit in Fighters) unit.SetRotation(isRight);
    }

    public override void SortingSprites()
    {
        foreach (var unit in Fighters) unit.SortingSprites();
    }

    /// <summary>Takes a fallen creature out of the group. It lies there until the field is tidied.</summary>
    public void Lose(BattleUnit fallen)
    {
        fallen.DoAnim("Dead");
        _units[Array.IndexOf(_units, fallen)] = null;
        Services.Field.AddBattleTrace(fallen.Object);
    }
}
