namespace Game;

/// <summary>The way of a group: dashes on a pale band. They lie on the ground while the group walks along them.</summary>
public class ArrowEffect : Component
{
    public void Show(Vector3 from, Vector3 to, Color color)
    {
        Vector3[] points = [from - Define.FieldPosOffSet, to - Define.FieldPosOffSet];
        foreach (var line in Object.GetAllInChildren<LineView>()) line.Points = points;
        Object.Child(0)!.Get<LineView>()!.Color = color;
        Stay();
    }

    protected override void OnLateUpdate() => Stay();

    /// <summary>Neither turns nor grows with the group.</summary>
    void Stay()
    {
        Object.Rotation = Quaternion.Identity;
        // A group that is about to appear has no size yet.
        if (Object.Parent?.WorldScale.X > 0) Object.WorldScale = Vector3.One;
        Object.Position = Define.FieldPosOffSet;
    }
}
