namespace Game;

/// <summary>
/// A sheet that a platform service lays over the game to ask something. The answer arrives a moment later, when the sheet
/// is gone.
/// </summary>
public abstract class ServiceSheet<T> : Component
{
    readonly TaskCompletionSource<T?> _answer = new(TaskCreationOptions.RunContinuationsAsynchronously);

    public Button CancelBtn { get; set; } = null!;

    /// <summary>The default when the player wants none of it, or the scene ends.</summary>
    protected static async Task<T?> Ask<TSheet>(Action<TSheet> prepare) where TSheet : ServiceSheet<T>
    {
        if (Pictures.Instantiate(typeof(TSheet).Name)?.Get<TSheet>() is not { } sheet) return default;
        prepare(sheet);
        return await sheet._answer.Task;
    }

    protected override void OnCreate() => CancelBtn.AddButtonEvent(() => Answer(default));

    protected void Answer(T? answer)
    {
        _answer.TrySetResult(answer);
        Object.Destroy();
    }

    protected override void OnDestroy() => _answer.TrySetResult(default);
}
