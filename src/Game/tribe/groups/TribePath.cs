namespace Game;

/// <summary>The way of a group over the board, with dashes that run toward its goal.</summary>
public class TribePath : Component
{
    static readonly Color Own = Color.Parse("#75DB6F"), Mate = Color.Parse("#FFC500").WithAlpha(0.46f);

    public void Show(IReadOnlyList<TribeTile> path, bool isMine)
    {
        Object.Active = true;
        Object.SetLayer("TribeLayer3");
        var origin = Object.Position;
        Vector3[] points = [.. path.Select(tile => tile.Position - origin)];
        foreach (var line in Object.GetAllInChildren<LineView>()) line.Points = points;
        Object.Child("Band")!.Get<LineView>()!.Color = isMine ? Own : Mate;
        Object.Child("Goal")!.LocalPosition = points[^1];
        Object.Child("Goal")!.Active = isMine;
    }
}
