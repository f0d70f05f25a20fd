using System.Collections;

namespace Game;

/// <summary>Keeps fingers off while a request is under way, and shows that the game waits.</summary>
public class NetworkLoading : Component
{
    // Seconds until the next, heavier sign of waiting.
    const float BeforeSoft = 0.3f, BeforeHard = 3, BeforeConnection = 2;

    SceneObject _touch = null!, _soft = null!, _hard = null!, _touchTribe = null!, _softTribe = null!, _hardTribe = null!, _normal = null!;
    Routine? _waiting;

    public static NetworkLoading? Instance { get; private set; }

    /// <summary>It holds fingers off.</summary>
    public static bool IsInTheWay => Instance?.Object.Children.Any(sign => sign.Active) == true;

    public SceneObject ConnectionPopup { get; set; } = null!;
    public Button ConnectionRetryBtn { get; set; } = null!;
    public SceneObject ConnectionBG { get; set; } = null!;

    protected override void OnCreate()
    {
        if (Instance is not { IsAlive: true }) Instance = this;
        _touch = Part("Touch");
        _soft = Part("Soft");
        _hard = Part("Hard");
        _touchTribe = Part("Tribe Touch");
        _softTribe = Part("Soft Tribe");
        _hardTribe = Part("Hard Tribe");
        _normal = Part("Normal");
        Hide();
        HideTribe();
        IAPManager.OnBeforePurchase += ShowNormal;
        IAPManager.OnAfterPurchase += AfterPurchase;
    }

    protected override void OnDestroy()
    {
        IAPManager.OnBeforePurchase -= ShowNormal;
        IAPManager.OnAfterPurchase -= AfterPurchase;
        if (Instance == this) Instance = null;
    }

    static void AfterPurchase(PurchaseStatus status, StoreProduct product) => HideNormal();

    // --- Requests

    public static void Show(bool ignoreTouchGuard)
    {
        Hide();
        if (Instance is { } overlay) overlay._waiting = overlay.StartRoutine(overlay.WaitLonger(ignoreTouchGuard));
    }

    public static void Hide()
    {
        if (Instance is not { } overlay) return;
        overlay.StopRoutine(overlay._waiting);
        overlay._touch.Active = overlay._soft.Active = overlay._hard.Active = false;
        if (Managers.Game is { } game && game.Game.Mode.UsesHomeInput) game.Input.SetInput(true);
        // With its button it is a question, which stays until that is pressed.
        overlay.ConnectionPopup.Active = overlay.ConnectionRetryBtn.Object.Active;
    }

    IEnumerator WaitLonger(bool ignoreTouchGuard)
    {
        if (Managers.Game is { Game.PlayType: not Define.PlayType.MutantRaid } game) game.Input.SetInput(false);
        _touch.Active = !ignoreTouchGuard;
        yield return Wait.RealSeconds(BeforeSoft);
        _touch.Active = _soft.Active = true;
        // On the title another egg rocks already, in the same place.
        _soft.FindChild("Egg")?.Active = Managers.Game != null;
        yield return Wait.RealSeconds(BeforeHard);
        _soft.Active = false;
        _hard.Active = true;
        yield return Wait.RealSeconds(BeforeConnection);
        ConnectionPopup.Active = true;
    }

    // --- Lost connections

    public static void ShowConnectionPopup() => ShowConnectionPopup(Managers.GameRestart);

    public static void ShowConnectionPopup(Action retry) => Instance?.AskForRetry(retry);

    public static void ShowConnectionTribePopup() => Instance?.AskForRetry(() =>
    {
        Hide();
        Managers.Game?.Tribe.DisconnectFromTribeBattleServerAndGoHome();
    });

    void AskForRetry(Action retry)
    {
        StopRoutine(_waiting);
        _soft.Active = _hard.Active = false;
        // Once the line has given up, only a new start helps, whatever else has failed since.
        if (NetworkManager.IsStopped) retry = Managers.GameRestart;
        ConnectionRetryBtn.AddButtonEvent(() =>
        {
            CloseConnectionPopup();
            retry();
        });
        ShowConnection(true);
    }

    public static void CloseConnectionPopup() => Instance?.ShowConnection(false);

    void ShowConnection(bool isShown) => ConnectionBG.Active = ConnectionPopup.Active = ConnectionRetryBtn.Object.Active = isShown;

    // --- The tribe map's own connection, purchases and sign-in

    /// <summary>Phase 1 is the heavy sign of waiting, 0 the light one.</summary>
    public static void ShowTribe(int phase)
    {
        HideTribe();
        if (Instance is not { } overlay) return;
        overlay._touchTribe.Active = true;
        overlay._softTribe.Active = phase == 0;
        overlay._hardTribe.Active = phase == 1;
    }

    public static void HideTribe()
    {
        if (Instance is { } overlay) overlay._touchTribe.Active = overlay._softTribe.Active = overlay._hardTribe.Active = false;
    }

    public static void ShowNormal()
    {
        if (Instance is { } overlay) overlay._normal.Active = true;
    }

    public static void HideNormal()
    {
        if (Instance is { } overlay) overlay._normal.Active = false;
    }
}
