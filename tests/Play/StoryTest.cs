namespace Play;

/// <summary>Plays as somebody would, with fingers and patience, and keeps an album of it.</summary>
public abstract class StoryTest : PlayTest
{
    static readonly string Album = Path.Combine(AppContext.BaseDirectory, "album");

    /// <summary>Taps everything twice.</summary>
    protected bool IsHasty { get; set; }

    /// <summary>Both clocks go on.</summary>
    protected async Task Pass(int seconds)
    {
        // Replies tell the time in whole seconds.
        await Server.Wait(seconds + 1);
        TimeManager.Instance.SetTime(await Server.Time());
        Rest(seconds);
    }

    /// <summary>Moves the view as a player would, and taps.</summary>
    protected void TapInWorld(SceneObject thing)
    {
        Until(() =>
        {
            var at = Finger.PointOf(thing);
            // Nothing at home can be touched while the line is being waited for.
            if (at.Y > 600 && at.Y < 2000 && at.X > 200 && at.X < 1000) return !NetworkManager.IsWaitingForResponse;
            var middle = new Vector2(Screen.Width / 2, Screen.Height / 2);
            Finger.Drag(middle, middle + Vector2.Clamp(middle - at, new(-300), new(300)), 0.3);
            return false;
        }, $"brought {thing} into view");
        Rest(0.5);
        Until(() => Touches.HitsAt(Finger.PointOf(thing)).Count == 0 && !IsSomebodyNear(Finger.PointOf(thing), thing), $"could touch {thing}");
        Finger.Tap(Finger.PointOf(thing));
    }

    /// <summary>Creatures walk about, and the tap would be theirs. One that is beside the finger may be there in a moment.</summary>
    static bool IsSomebodyNear(Vector2 at, SceneObject but)
    {
        Vector2[] around = [new(), new(60, 0), new(-60, 0), new(0, 60), new(0, -60)];
        return around.Any(off => Picking.All(at + off).Exists(hit => hit.Object != but && hit.Object.Get<Unit>() is { UnitState: not Define.StateType.Nest }));
    }

    /// <summary>Never in haste: the second tap would go to what stood behind.</summary>
    protected void Close(string button) => base.Tap(button);

    protected new void Tap(string name)
    {
        See(name);
        Tap(SceneObject.Find(name)!);
    }

    protected void Tap(SceneObject control)
    {
        var at = Finger.PointOf(control);
        Until(() => Finger.Tap(control), $"reached {control}, below {Touches.HitsAt(Finger.PointOf(control)).FirstOrDefault()}");
        if (IsHasty) Finger.Tap(at);
    }

    /// <summary>A new day has several things to say, one after the other.</summary>
    protected void ReadNews()
    {
        do
        {
            Until(() => !NetworkManager.IsWaitingForResponse, "had peace");
            Managers.Game!.UI.CloseAllPopupUI();
            Rest(3);
        }
        while (Managers.Game.UI.IsShowPopup() || NetworkManager.IsWaitingForResponse);
    }

    protected static void Rest(double seconds = 1) => Loop.Advance(seconds);

    protected static void Picture(string name) => Drawing.SavePicture(Path.Combine(Album, name + ".png"), 1400);
}
