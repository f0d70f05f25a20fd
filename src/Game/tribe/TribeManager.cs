namespace Game;

/// <summary>The player's tribe and the field it stands on.</summary>
public class TribeManager : Component
{
    /// <summary>The map whose field is shown; empty at home.</summary>
    public string CurFieldName { get; private set; } = "";

    public void Init() { }
}
