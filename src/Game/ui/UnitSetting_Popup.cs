namespace Game;

/// <summary>Where a group is put together. The creature picker starts with its members and hands them back.</summary>
public abstract class UnitSetting_Popup : UI_Popup
{
    readonly List<Unit> _units = [];

    public IReadOnlyList<Unit> GetSelectUnits() => _units;

    public bool IsContainUnit(Unit unit) => _units.Contains(unit);

    public virtual void SetUnit(Unit unit) => Add(unit);

    public override void Reset() => ResetSlot();

    protected void Add(Unit unit) => _units.Add(unit);

    protected void ResetSlot() => _units.Clear();
}
