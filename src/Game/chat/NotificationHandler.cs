using Zorvik.Chat.Constants;
using Zorvik.Chat.Methods;
using Zorvik.Chat.Models;

namespace Game;

/// <summary>What the chat server says to everybody: banners over the game, and the order to end it.</summary>
public class NotificationHandler
{
    UI_Notice? _uiNotice, _uiNoticePickup, _uiNoticeDestroy;

    static ChatHubConnector Hub => Managers.Global.ChatHub;

    public void Init()
    {
        Hub.OnHubConnected -= SubscribeMethods;
        Hub.OnHubConnected += SubscribeMethods;
        if (Hub.IsConnected)
        {
            CheckMaintenance();
            SubscribeMethods();
        }
        else
        {
            Hub.OnHubConnected += CheckMaintenance;
        }
    }

    /// <summary>Once in each scene.</summary>
    public void CheckMaintenance()
    {
        Hub.OnHubConnected -= CheckMaintenance;
        Ask().Forget();

        static async Task Ask()
        {
            await Task.Delay(2 * Values.RETRY_DELAY_IN_MS);
            if (Hub.IsConnected) await Hub.InvokeMethodAsync(Invokeable.CheckMaintenanceSchedule);
        }
    }

    public void SubscribeMethods()
    {
        Hub.SubscribeMethod<NotificationMessage>(Subscribe.OnNotificationReceived, OnNotificationReceived);
        Hub.SubscribeMethod<InvokeMethodMessage>(Subscribe.OnInvokeMethodReceived, OnInvokeMethodReceived);
    }

    public void OnNotificationReceived(NotificationMessage notification) => MainThreadDispatcher.Enqueue(() =>
    {
        if (string.IsNullOrEmpty(notification.message) || Managers.Game == null) return;
        switch (notification.type)
        {
            case NotificationType.DESTROY when Me.PlayPhase < UserPlayPhase.AFTER_LEVEL50_TRIBE: break;
            case NotificationType.DESTROY: Show(ref _uiNoticeDestroy, "UI_Notice_Destroy", notification); break;
            case NotificationType.PICKUP when Me.PlayPhase < UserPlayPhase.AFTER_HATCH40_NEW: break;
            case NotificationType.PICKUP: Show(ref _uiNoticePickup, "UI_Notice_Pickup", notification); break;
            default: Show(ref _uiNotice, nameof(UI_Notice), notification); break;
        }
    });

    static void Show(ref UI_Notice? banner, string template, NotificationMessage notification)
    {
        if (banner is not { IsAlive: true }) banner = Assets.Instantiate(template)!.Get<UI_Notice>()!;
        banner.Object.Active = true;
        banner.SetNotiText(notification);
    }

    public void OnInvokeMethodReceived(InvokeMethodMessage invocation) => MainThreadDispatcher.Enqueue(() =>
    {
        if (invocation.methodName != "Shutdown") return;
        Notice.Show("maintenance", $"{Words.GetText("server_unavailable_title")}\n\n\n{Words.GetText("server_unavailable_desc")}", NoticeButtonType.Quit);
    });
}
