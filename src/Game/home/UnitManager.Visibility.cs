using System.Collections;

namespace Game;

/// <summary>Which creatures are shown at home. A large family comes and goes a few at a time, or the frame would stall.</summary>
public partial class UnitManager
{
    const int PerFrame = 10, AllTags = -1;

    Routine? _disableCo;

    static bool HasHomeFilter => Managers.Global.Config.GetConfig<bool>("HomeZorvikFilter");

    /// <summary>A tag thins out those who stroll about at home; the others are not in the way.</summary>
    public bool CheckUnitVisiblity(Unit? unit)
    {
        if (!HasHomeFilter) return true;
        if (unit?.Info is not { } info) return false;
        if (!Services.Game.Mode.ShowsHerd) return false;
        var tag = Settings.HomeZorvikFilter;
        return tag == AllTags || info.Tag == tag || Settings.HomeZorvikFilter_Baby == 1 && !info.IsGrowthCompleted || !unit.IsAtHome;
    }

    public void UpdateUnitsVisibility(Action? onComplete = null)
    {
        if (HasHomeFilter) StartRoutine(Walk(Show, onComplete));
        // Everybody shows already; whoever asked must not wait for ever.
        else onComplete?.Invoke();
    }

    static void Show(Unit unit)
    {
        unit.SetVisible();
        unit.CheckAnim();
    }

    /// <summary>All at once, when the player comes home.</summary>
    public void EnableUnit()
    {
        StopRoutine(_disableCo);
        foreach (var unit in _unitList) Show(unit);
    }

    public void DisableUnit() => _disableCo = StartRoutine(Walk(unit => unit.Body.Active = false, null));

    IEnumerator Walk(Action<Unit> each, Action? onComplete)
    {
        foreach (var (i, unit) in _unitList.ToArray().Index())
        {
            if (unit.IsAlive) each(unit);
            if (i % PerFrame == PerFrame - 1) yield return null;
        }
        onComplete?.Invoke();
    }
}
