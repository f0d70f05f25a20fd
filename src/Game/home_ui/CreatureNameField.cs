namespace Game;

/// <summary>The line on a creature's card in which it gets its name.</summary>
sealed class CreatureNameField
{
    readonly TextInput _nameInputField;
    readonly SceneObject _line;
    Unit _unit = null!;

    public CreatureNameField(SceneObject card)
    {
        _line = card.Part("InputLine");
        _nameInputField = card.Part<TextInput>("NameInputField");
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
        if (name.Length < Define.ShortestUnitName || name == info.Name)
        {
            ShowName();
            if (name.Length is > 0 and < Define.ShortestUnitName) Explain();
            return;
        }
        Api.ChangeUnitName(unit.UnitId, name).AddResult((ok, _) =>
        {
            if (ok) Services.Unit.OnRenamed();
            if (_unit == unit && _nameInputField is { IsAlive: true, IsEditing: false }) ShowName();
        });
    }

    /// <summary>Not before the finger is up: the tap that ends the typing may be meant for a button, and a toast would catch it.</summary>
    static void Explain() => TaskUtil.TaskWaitUntil(Services.UI, () => Services.UI.ShowTextNotify("unit_name_too_short"), () => !Input.Held);
}
