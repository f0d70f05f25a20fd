using System.Collections;

namespace Game;

public enum NoticeButtonType { Quit = 0, Restart = 1, Store = 2 }

/// <summary>The notice above everything else, for states that the player cannot go on from.</summary>
public class Notice : Component
{
    const float FadeSeconds = 1;

    Routine? _maintenance;

    public static Notice? Instance { get; private set; }

    public static bool IsShown => Instance is { popUp.IsActive: true };

    public SceneObject popUp { get; set; } = null!;
    public Label title { get; set; } = null!;
    public Label desc { get; set; } = null!;
    public Button button { get; set; } = null!;
    public Button storeButton { get; set; } = null!;
    public Button restartButton { get; set; } = null!;
    public Image fadeImage { get; set; } = null!;

    protected override void OnCreate()
    {
        if (Instance is not { IsAlive: true }) Instance = this;
        popUp.Active = false;
    }

    protected override void OnDestroy()
    {
        if (Instance == this) Instance = null;
    }

    /// <summary>The notice that is there, or a new one: no fatal state may go unseen.</summary>
    static Notice? Ready()
    {
        if (Instance == null && Pictures.Instantiate(nameof(Notice)) is { } created) Scenes.Keep(created);
        return Instance;
    }

    public static void Show(string titleKey, string desc, NoticeButtonType type)
    {
        if (Ready() is not { } notice) return;
        Action? action = type switch
        {
            NoticeButtonType.Quit => notice.OnFadeQuit,
            NoticeButtonType.Restart => notice.OnRestart,
            NoticeButtonType.Store => notice.OnShowStore,
            _ => null,
        };
        if (action != null) notice.Show(titleKey, desc, action, type);
    }

    /// <summary>With a way out of its own.</summary>
    public static void Show(string titleKey, string desc, NoticeButtonType type, Action action) => Ready()?.Show(titleKey, desc, action, type);

    public void Show(string titleKey, string desc, Action? action, NoticeButtonType type)
    {
        title.SayWords(titleKey == "" ? "" : Words.GetText(titleKey));
        this.desc.SayWords(titleKey == "error"
            ? $"{Words.GetText("error_popup_desc")}<br><br><br><br><color=#919191><size=90%>{Words.Embed(desc)}</size></color>"
            : desc);
        popUp.Active = true;
        StopRoutine(_maintenance);

        (Button, NoticeButtonType)[] choices =
            [(button, NoticeButtonType.Quit), (restartButton, NoticeButtonType.Restart), (storeButton, NoticeButtonType.Store)];
        foreach (var (choice, wanted) in choices)
        {
            choice.Object.Active = type == wanted;
            if (type != wanted) continue;
            choice.ClearListeners();
            choice.Clicked += Hide;
            choice.Clicked += () => action?.Invoke();
        }
    }

    /// <summary>Counts down to the end of the servers' maintenance.</summary>
    public static void ShowMaintenance(DateTimeOffset endTime)
    {
        if (Ready() is not { } notice) return;
        notice.Show("maintenance", RemainingText(endTime), notice.OnFadeQuit, NoticeButtonType.Quit);
        notice._maintenance = notice.StartRoutine(notice.CountDown(endTime));
    }

    static string RemainingText(DateTimeOffset endTime)
    {
        var remaining = endTime - TimeManager.CurrentTime;
        return remaining > TimeSpan.Zero
            ? Words.GetDynamicText("maintenance_noti", TextUtils.GetRemainFormatNatural(remaining))
            : Words.GetText("maintenance_waiting");
    }

    IEnumerator CountDown(DateTimeOffset endTime)
    {
        while (true)
        {
            yield return Util.GetRealWait(1);
            desc.SayWords(RemainingText(endTime));
        }
    }

    public void Hide()
    {
        StopRoutine(_maintenance);
        popUp.Active = false;
    }

    /// <summary>Whoever comes back from there without the new version cannot go on either.</summary>
    public void OnShowStore()
    {
        CustomOpenURL.OpenURL(Servers.Store);
        popUp.Active = true;
    }

    public void OnFadeQuit()
    {
        popUp.Active = false;
        fadeImage.Object.Active = true;
        fadeImage.FadeTo(1, FadeSeconds).Ease(Ease.OutSine).Real().OnComplete(Loop.Quit);
    }

    public void OnRestart()
    {
        Managers.GameRestart();
        popUp.Active = false;
    }
}
