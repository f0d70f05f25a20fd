namespace Game;

/// <summary>How buttons are wired, and small things that read as members of what they work on.</summary>
public static class Extension
{
    /// <summary>Replaces whatever code had bound to the button before. A tap with a second finger down only clicks.</summary>
    public static void AddButtonEvent(this Button go, Action action, bool sound = true)
    {
        go.ClearListeners();
        go.IsLastWord = action.Target is UI_Popup popup && action == popup.Exit;
        go.Clicked += () =>
        {
            if (Input.TouchCount <= 1) action();
            if (sound) Managers.Global.Sound.Play("button click", 1);
        };
    }

    public static void BindEvent(this SceneObject go, Action<PointerTouch> action, Define.UIEvent type = Define.UIEvent.Click) =>
        UI_Base.BindEvent(go, action, type);

    public static void BindEvent(this SceneObject go, Action action) => UI_Base.BindEvent(go, action);

    /// <summary>Draws the button as a switch that is on or off.</summary>
    public static void ShowSwitch(this Button button, bool isOn) =>
        button.Get<Image>()!.Sprite = Pictures.Load<Sprite>(isOn ? "Toggle_On" : "Toggle_Off");

    /// <summary>
    /// Draws the button grey while it can only tell what is missing.
    /// One that does nothing is not <see cref="Control.Interactable"/>.
    /// </summary>
    public static void ShowReady(this Button button, bool isReady, string look = "yellow") =>
        button.Get<Image>()!.Sprite = Pictures.Load<Sprite>($"button-{(isReady ? look : "off")}");

    /// <summary>Writes the price of a product on the button's first child.</summary>
    public static void SetIAP_Price(this Button b, string iapKey)
    {
        if (b.Object.Child(0)?.Get<Label>() is { } label) label.Text = TextUtils.GetProductLocalPrice(iapKey);
    }

    /// <summary>Words by their key, with the arguments in their places, running the way the language does.</summary>
    public static void Say(this Label label, string key, params string[] arguments) =>
        label.SayWords(arguments.Length == 0 ? Words.GetText(key) : Words.GetDynamicText(key, arguments));

    /// <summary>Words that were put together from several texts.</summary>
    public static void SayWords(this Label label, string words) => (label.Text, label.RightToLeft) = (words, Words.IsArabic);

    /// <summary>Numbers, prices and times, which run the same way in every language.</summary>
    public static void SayNumber(this Label label, string number) => (label.Text, label.RightToLeft) = (number, false);

    /// <summary>What somebody has written, or words of our own where nobody has.</summary>
    public static void Quote(this Label label, string? text, string emptyKey)
    {
        label.IsPlain = !string.IsNullOrEmpty(text);
        if (label.IsPlain) (label.RightToLeft, label.Text) = (false, text!);
        else label.Say(emptyKey);
    }

    public static void SetTextWithChild(this Label self, string content)
    {
        foreach (var label in self.Object.GetAllInChildren<Label>(inactive: true)) label.Text = content;
    }

    public static void SetPositionX(this SceneObject tr, float value) => tr.Move(p => p with { X = value });

    public static void SetPositionY(this SceneObject tr, float value) => tr.Move(p => p with { Y = value });

    public static void SetPositionZ(this SceneObject tr, float value) => tr.Move(p => p with { Z = value });

    /// <summary>On a canvas the place is the one held by the anchors.</summary>
    static void Move(this SceneObject tr, Func<Vector3, Vector3> change)
    {
        if (tr.Rect is not { } rect) tr.Position = change(tr.Position);
        else
        {
            var to = change(new Vector3(rect.AnchoredPosition, tr.LocalPosition.Z));
            tr.LocalPosition = tr.LocalPosition with { Z = to.Z };
            rect.AnchoredPosition = new Vector2(to.X, to.Y);
        }
    }

    public static Vector3 AddX(this Vector3 v, float value) => v with { X = v.X + value };
    public static Vector3 AddY(this Vector3 v, float value) => v with { Y = v.Y + value };
    public static Vector3 AddZ(this Vector3 v, float value) => v with { Z = v.Z + value };
    public static Vector3 SetX(this Vector3 v, float value) => v with { X = value };
    public static Vector3 SetY(this Vector3 v, float value) => v with { Y = value };
    public static Vector3 SetZ(this Vector3 v, float value) => v with { Z = value };

    public static void SetAlpha(this Image graphic, float alpha) => graphic.Color = graphic.Color.SetAlpha(alpha);
    public static void SetAlpha(this Label graphic, float alpha) => graphic.Color = graphic.Color.SetAlpha(alpha);
    public static void SetAlpha(this SpriteView graphic, float alpha) => graphic.Color = graphic.Color.SetAlpha(alpha);
    public static Color SetAlpha(this Color c, float a) => c with { A = a };

    public static Color ChangeColor_Alpha1(this Color c, float value) => new(c.R * value, c.G * value, c.B * value);

    public static ButtonColors SetNormalColor(this ButtonColors c, Color col) => c with { Normal = col };

    public static string ToHexString(this Color color) =>
        $"{(int)(color.R * 255):X2}{(int)(color.G * 255):X2}{(int)(color.B * 255):X2}{(int)(color.A * 255):X2}";

    public static void PlayAllParticle(this ParticleView particle)
    {
        foreach (var view in particle.Object.GetAllInChildren<ParticleView>()) view.Play();
    }

    public static void StopAllParticle(this ParticleView particle)
    {
        foreach (var view in particle.Object.GetAllInChildren<ParticleView>()) view.Stop();
    }

    /// <summary>Wraps around like every other 32-bit number, where the framework's own would fail.</summary>
    public static int Sum(this IReadOnlyCollection<int> array) => array.Aggregate(0, (sum, number) => unchecked(sum + number));

    // Not a number for an empty sequence.
    public static float Average(this IReadOnlyCollection<int> array) => (float)Sum(array) / array.Count;
    public static float Average(this IReadOnlyCollection<float> array) => array.Sum() / array.Count;
    public static double Average(this IReadOnlyCollection<double> array) => array.Sum() / array.Count;

    public static T GetOrAddComponent<T>(this SceneObject go) where T : Component, new() => go.GetOrAdd<T>();

    /// <summary>Calls the action where the caller stands once the task has ended; its failure is logged.</summary>
    public static void OnComplete(this Task task, Action action) => After(task, action).Forget();

    public static void OnComplete<T>(this Task<T> task, Action<T> action) => After(task, action).Forget();

    static async Task After(Task task, Action action)
    {
        await task;
        action();
    }

    static async Task After<T>(Task<T> task, Action<T> action) => action(await task);

    /// <summary>Nobody waits for this task. What goes wrong in it is still logged.</summary>
    public static void Forget(this Task task) =>
        _ = task.ContinueWith(t => Log.Exception(t.Exception!.GetBaseException()), CancellationToken.None, TaskContinuationOptions.OnlyOnFaulted,
            TaskScheduler.Default);
}
