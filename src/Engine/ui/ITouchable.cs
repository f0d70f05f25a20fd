namespace Engine;

/// <summary>Something visible that a finger can meet.</summary>
public interface ITouchable
{
    SceneObject Object { get; }

    bool TakesTouches { get; }

    bool IsTouchedAt(Vector2 screen) => Object.Rect?.Contains(screen) ?? false;
}
