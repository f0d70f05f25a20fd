namespace Game;

/// <summary>Searches and conversions in the scene.</summary>
public static partial class Util
{
    /// <summary>Further from the camera than this, nobody looks.</summary>
    const float NearCamera = 15;

    // Entries go with their objects.
    static readonly System.Runtime.CompilerServices.ConditionalWeakTable<SceneObject, Dictionary<string, object>> _cachedFindComponent = [];

    /// <summary>The first component of that type, on an object of that name if one is given. Hidden ones count.</summary>
    public static T? FindChild<T>(SceneObject? go, string? name = null, bool recursive = false) where T : class
    {
        if (go == null) return null;
        if (recursive) return string.IsNullOrEmpty(name) ? go.GetInChildren<T>(inactive: true) : go.FindChild<T>(name);
        return go.Children.Where(child => string.IsNullOrEmpty(name) || child.Name == name).Select(child => child.Get<T>())
            .FirstOrDefault(found => found != null);
    }

    public static SceneObject? FindChild(SceneObject? go, string? name = null, bool recursive = false)
    {
        if (go == null) return null;
        if (!recursive) return go.Children.FirstOrDefault(child => string.IsNullOrEmpty(name) || child.Name == name);
        return string.IsNullOrEmpty(name) ? go : go.FindChild(name);
    }

    public static SceneObject? FindRecursive(SceneObject obj, string name) => FindChild(obj, name, true);

    /// <summary>What stands at the path "Panel/Body/Title" below the object; remembered for the next time.</summary>
    public static T? FindComponent<T>(SceneObject obj, string path) where T : class
    {
        var known = _cachedFindComponent.GetOrCreateValue(obj);
        var key = $"{path}_{typeof(T).Name}";
        if (known.TryGetValue(key, out var found)) return found as T;
        var child = obj.Child(path);
        var result = typeof(T) == typeof(SceneObject) ? child as T : child?.Get<T>();
        if (result != null) known[key] = result;
        return result;
    }

    public static T? FindComponent<T>(Component component, string path) where T : class => FindComponent<T>(component.Object, path);

    public static T GetOrAddComponent<T>(SceneObject go) where T : Component, new() => go.GetOrAdd<T>();

    public static bool HasComponent<T>(SceneObject obj) where T : class => obj.Get<T>() != null;

    public static void DestroyChildren(SceneObject go) => Pictures.DestroyInChild(go);

    public static void Haptic(int power)
    {
        if (!Settings.UseHaptic) return;
        Device.Haptic(power switch { 1 => HapticStrength.Light, 2 => HapticStrength.Medium, _ => HapticStrength.Heavy });
    }

    public static Vector3 UiToRealPos(Vector2 uiPos) =>
        Camera.Main?.ScreenToDepth(uiPos, (Camera.Near + Camera.Far) / 2) ?? Vector3.Zero;

    public static Vector2 RealPosToUi(Vector3 realPos) => Camera.Main?.WorldToScreen(realPos) ?? Vector2.Zero;

    public static bool InCameraTransform(SceneObject tf) => InCameraTransform(tf.Position);

    public static bool InCameraTransform(Vector3 place)
    {
        var away = place - (Camera.Main?.Object.Position ?? Vector3.Zero);
        return new Vector2(away.X, away.Y).Length() < NearCamera;
    }

    public static void ParticleStart(SceneObject obj) => obj.Get<ParticleView>()?.PlayAllParticle();

    public static void ParticleStop(SceneObject obj) => obj.Get<ParticleView>()?.StopAllParticle();

    public static float GetAnimationLength(Animator animator, string name)
    {
        var length = animator.Controller?.ClipLength(name) ?? 0;
        if (length == 0) Log.Warning($"Animation with name {name} not found.");
        return length;
    }

    /// <summary>Puts a symbol beside the first character of a text.</summary>
    public static void SetSymbolPosition(Label text, SceneObject symbol, Vector3 offset)
    {
        var corner = text.Object.ToWorld(new Vector3(text.FirstCorner, 0));
        if (text.Object.Rect != null)
        {
            symbol.Position = new Vector3(corner.X + offset.X, corner.Y + offset.Y, offset.Z);
            return;
        }
        symbol.Position = corner + offset;
        symbol.LocalPosition = symbol.LocalPosition with { Z = 0 };
    }

    /// <summary>Nothing when one of them is missing.</summary>
    public static Sprite? CombineSpritesCentered(Sprite? spriteA, Sprite? spriteB) => spriteB == null ? null : spriteA?.With(spriteB);

    /// <summary>Upper left, upper right, lower right, lower left.</summary>
    public static Color[] VerticalGradient(Color top, Color bottom) => [top, top, bottom, bottom];

    /// <summary>Runs a value from 0 to 1.</summary>
    public static Tween ManualTo(Action<float>? func, float duration, Action? onComplete = null) =>
        Tweens.Value((Component?)null, duration, value => func?.Invoke(value)).OnComplete(() => onComplete?.Invoke());
}
