namespace Game;

/// <summary>The ways into running events, and offers that end.</summary>
public partial class UI_GameScene_Home
{
    const int Slots = 3;
    const string RecentEvent = "RecentOpenEventId";

    readonly Button[] _eventMainBtns = new Button[Slots], _eventPromotionBtns = new Button[Slots];

    static string MainEventKey(int slot) => $"MainEvent{slot}";

    static Event? EventIn(string slot) =>
        Session.ReadData<int>(slot) is > 0 and var id ? DataRepository.Event.GetEventsInValid().Find(e => e.Id == id) : null;

    static bool IsPlayable(Event e) => e.Phase is EventPhase.OnGoing or EventPhase.After;

    void FindEventButtons()
    {
        for (var i = 0; i < Slots; i++)
        {
            _eventMainBtns[i] = Part<Button>($"EventMainBtn{i + 1}");
            _eventPromotionBtns[i] = Part<Button>($"EventPromoBtn{i + 1}");
            var slot = MainEventKey(i);
            _eventMainBtns[i].AddButtonEvent(() => OpenEvent(slot));
        }
        On(Buttons.EventShortcutBtn, () => OpenEvent(RecentEvent));
    }

    /// <summary>They come and go while somebody plays on.</summary>
    void FollowCalendar()
    {
        var main = DataRepository.Event.GetEventsInValid().FindAll(e => Pictures.GetEventSchedule(e)?.IsMain == true);
        for (var i = 0; i < Slots; i++) Session.WriteData(MainEventKey(i), main.ElementAtOrDefault(i)?.Id ?? 0);
        GameObserver.Call(GameObserverType.Event.ON_EVENT_POPUP_OPEN);
        if (GetImage(Images.BalloonIcon).Object.Parent!.Active) SetBalloonIcon();
    }

    static void OpenEvent(string slot)
    {
        Util.Haptic(1);
        if (Session.ReadData<int>(slot) < 1) return;
        if (EventIn(slot) is { } running && IsPlayable(running))
        {
            Event_Schedule_Popup.ShowEventPopup(running.Type);
            return;
        }
        Session.WriteData(slot, 0);
        GameObserver.Call(GameObserverType.Event.ON_EVENT_POPUP_OPEN);
    }

    void RefreshEventButtons()
    {
        ShowEvent(GetButton(Buttons.EventShortcutBtn), RecentEvent, true);
        for (var i = 0; i < Slots; i++)
            ShowEvent(_eventMainBtns[i], MainEventKey(i), Me.PlayPhase >= UserPlayPhase.AFTER_HATCH70_EVENT);
    }

    static void ShowEvent(Button button, string slot, bool isOpen)
    {
        var running = EventIn(slot);
        button.Object.Active = isOpen && running != null && EventDoors.Has(running.Type);
        if (Pictures.GetEventSchedule(running)?.MainIcon is { } icon) button.Get<Image>()!.Sprite = icon;
    }

    void ShowEventBalloon()
    {
        var balloon = SetBalloonIcon();
        if (!balloon.Active) return;
        balloon.LocalScale = Vector3.Zero;
        balloon.ScaleTo(1, 1).Delay(1).Ease(Ease.OutBack)
            .OnComplete(() => balloon.ScaleTo(1.1f, 0.6f).Ease(Ease.OutCirc).Loops(-1, thereAndBack: true));
    }

    SceneObject SetBalloonIcon()
    {
        var icon = GetImage(Images.BalloonIcon);
        var running = Me.PlayPhase >= UserPlayPhase.AFTER_HATCH70_EVENT ? DataRepository.Event.GetEventsInOngoing().FirstOrDefault() : null;
        icon.Sprite = Pictures.GetEventSchedule(running)?.BalloonIcon;
        icon.Object.Parent!.Active = running != null;
        return icon.Object.Parent;
    }

    // --- Offers

    void OnTimer()
    {
        UpdateEventPromotion();
        UpdateUserPromotion();
    }

    void UpdateEventPromotion()
    {
        var shown = 0;
        var running = Me.PlayPhase >= UserPlayPhase.AFTER_HATCH70_EVENT ? DataRepository.Event.GetEventsInOngoing() : [];
        foreach (var e in running)
        {
            if (shown == Slots) break;
            if (Pictures.GetEventPromotion(e) is not { } offer || offer.IsTaken(UserEvent.Instance.GetUserEvent(e.Id))) continue;
            if (EventUtils.GetPromotionLeft(e.Type) is not { Ticks: > 0 } left) continue;
            var button = _eventPromotionBtns[shown++];
            button.Object.Active = true;
            button.Get<Image>()!.Sprite = offer.PromotionIcon;
            button.Object.GetInChildren<Label>(inactive: true)?.Text = TextUtils.GetRemainHourFormat2(left);
            button.AddButtonEvent(() => UI.ShowPopupUI<UI_Popup>(offer.Popup));
        }
        foreach (var rest in _eventPromotionBtns.Skip(shown)) rest.Object.Active = false;
    }

    void UpdateUserPromotion()
    {
        var button = GetButton(Buttons.UserPromotionBtn);
        var now = TimeManager.CurrentTime;
        var offer = Me.UserPromotion.Find(promotion => promotion.EndDate > now);
        button.Object.Active = offer?.CanPurchase() == true;
        if (!button.Object.Active) return;
        button.AddButtonEvent(() => UI.ShowPopupUI<IAP_EggChoicePromotion_Popup>());
        GetTextMesh(Texts.UserPromotionTimer).Text = TextUtils.GetRemainHourFormat2(offer!.EndDate - now);
    }

    public void CheckPurchasePromotionButton() => _buttons.Refresh(Buttons.PurchasePromotionBtn);
}
