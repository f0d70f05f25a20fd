namespace Game;

/// <summary>A place that icons fly to: a control of the HUD, which may move as others come and go, or else where it stands itself.</summary>
public class ItemGoal : Component
{
    public string Over { get; set; } = "";

    /// <summary>In the world that all canvases share.</summary>
    public Vector3 Place => Over != "" && UI.FindOnHud(Over) is { Rect: { } rect } control
        ? control.ToWorld(new Vector3((rect.Min + rect.Max) / 2, 0))
        : Object.Position;
}
