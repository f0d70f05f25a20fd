namespace Game;

/// <summary>The line on a creature's card in which it gets its name.</summary>
sealed class CreatureNameField
{
    const int Shortest = 2;

    readonly TextInput _nameInputField;
    readonly SceneObject _line;
    Unit _unit = null!;

    public CreatureNameField(SceneObject card)
    {
        _line = card.FindChild("InputLine")!;
        _nameInputField = card.FindChild("NameInputField")!.Get<TextInput>()!;
        _nameInputField.TakeNames();
        _nameInputField.Placeholder = Words.GetText("name_it");
        _nameInputField.Selected += () => _line.Active = true;
        _nameInputField.Ended += ChagneUnitName;
    }

    public void Show(Unit unit)
    {
        _unit = unit;
        ShowName();
    }

    /// <summary>The name that the creature has now: the new one, or the old one if it was refused.</summary>
    void ShowName()
    {
        _nameInputField.SetQuietly(_unit.Info?.Name ?? "");
        _line.Active = false;
    }

    void ChagneUnitName(string name)
    {
        var unit = _unit;
        if (unit.Info is not { } info) return;
        if (name.Length < Shortest || name == info.Name)
        {
            ShowName();
            return;
        }
        Api.ChangeUnitName(unit.UnitId, name).AddResult((ok, _) =>
        {
            if (ok) Services.Unit.OnRenamed();
            if (_unit == unit && _nameInputField is { IsAlive: true, IsEditing: false }) ShowName();
        });
    }
}
