using System.Collections;
using System.Globalization;

namespace Game;

/// <summary>Tells the player what happens while nobody looks: notices for later, short texts now, and messages from outside.</summary>
public partial class PushManager : Component
{
    /// <summary>Creatures whose player wants to know when they have grown up.</summary>
    readonly List<int> growIds = [];

    bool _isReady;

    public bool IsGranted { get; private set; }

    /// <summary>Notices may be shown from now on.</summary>
    public event Action? OnGranted;

    /// <summary>Called when the first lesson is over. A second call does nothing.</summary>
    public void Init()
    {
        if (_isReady) return;
        _isReady = true;
        LoadGrowList();
        OnGranted += RegisterLocal;
        Services.Game.PauseTimerEvent += AskPermission;
        this.SetListener(GameObserverType.Data.ON_UPDATE, Refresh);
        this.SetListener(GameObserverType.Data.DailySupply, RegisterDailySupply);
        StartRoutine(MessagingInitWait());
        AskPermission();
        ListenToGame();
    }

    protected override void OnDestroy()
    {
        Device.Notifications.CancelAll();
        MessageService.TokenReceived -= OnTokenReceived;
        MessageService.MessageReceived -= OnMessageReceived;
        Managers.Global.ChatHub.OnHubConnected -= AskWhoFell;
    }

    void AskPermission() => StartRoutine(Permission());

    IEnumerator Permission()
    {
        IsGranted = false;
        var answer = PushNativeBindings.RequestPermission();
        yield return answer;
        IsGranted = answer.GetAwaiter().GetResult();
        if (IsGranted) OnGranted?.Invoke();
    }

    void Refresh()
    {
        if (growIds.RemoveAll(id => Me.GetUnit(id) == null) > 0) SaveGrowList();
        RegisterLocal();
    }

    // --- What the player wants to hear

    public bool IsOn(PushCategoryType category) => IsGranted && Settings.PushNotificationActive[category];

    public void SetToggle(PushCategoryType category, bool isOn)
    {
        if (isOn && !IsGranted) AskToEnable();
        else Settings.PushNotificationActive[category] = isOn;
    }

    static void AskToEnable() => UI.ShowPopupUI<SelectQ_Popup>().SetType(Define.ChooseType.Push);

    public IReadOnlyList<int> GetGrowPushIds() => growIds;

    public bool IsGrowOn(int unitId) => growIds.Contains(unitId);

    /// <summary>False when notices are not permitted; the player has then been asked to allow them.</summary>
    public bool AddGrowPush(UnitInfo unit)
    {
        if (!IsGranted)
        {
            AskToEnable();
            return false;
        }
        growIds.Add(unit.Id);
        SaveGrowList();
        return true;
    }

    public void RemoveGrowPush(int unitId)
    {
        if (growIds.Remove(unitId)) SaveGrowList();
    }

    void LoadGrowList()
    {
        growIds.Clear();
        var stored = 0;
        foreach (var part in Settings.PushNotificationGrow.Split(','))
        {
            if (!int.TryParse(part, CultureInfo.InvariantCulture, out var id)) continue;
            stored++;
            if (Me.GetUnit(id) is { IsGrowthCompleted: false }) growIds.Add(id);
        }
        if (growIds.Count < stored) SaveGrowList();
    }

    void SaveGrowList()
    {
        Settings.PushNotificationGrow = string.Join(',', growIds);
        GameObserver.Call(GameObserverType.Push.ON_UPDATE_GROW_LIST);
        RegisterGrow();
    }
}
