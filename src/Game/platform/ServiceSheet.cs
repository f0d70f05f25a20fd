namespace Game;

/// <summary>What a platform service lays over the game. The Escape key leaves it.</summary>
public abstract class ServiceSheet : Component
{
    static ServiceSheet? _shown;

    /// <summary>Keys are meant for it, and not for what lies below.</summary>
    public static bool IsShown => _shown is { IsAlive: true };

    public Button CancelBtn { get; set; } = null!;

    protected override void OnCreate() => _shown = this;

    protected override void OnUpdate()
    {
        if (Input.KeyDown(Key.Escape) && !TextInput.IsAnyEditing) CancelBtn.Click();
    }
}

/// <summary>Asks something. The answer arrives a moment later, when the sheet is gone.</summary>
/// <typeparam name="T">The answer. Its default says that the player wants none of it, or that the scene has ended.</typeparam>
public abstract class ServiceSheet<T> : ServiceSheet
{
    readonly TaskCompletionSource<T?> _answer = new(TaskCreationOptions.RunContinuationsAsynchronously);

    protected static async Task<T?> Ask<TSheet>(Action<TSheet> prepare) where TSheet : ServiceSheet<T>
    {
        if (Pictures.Instantiate(typeof(TSheet).Name)?.Get<TSheet>() is not { } sheet) return default;
        prepare(sheet);
        return await sheet._answer.Task;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        CancelBtn.AddButtonEvent(() => Answer(default));
    }

    protected void Answer(T? answer)
    {
        _answer.TrySetResult(answer);
        Object.Destroy();
    }

    protected override void OnDestroy() => _answer.TrySetResult(default);
}
