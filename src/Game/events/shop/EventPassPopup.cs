namespace Game;

/// <summary>The level pass of a great event on a sheet of its own, with two rows to buy.</summary>
public abstract class EventPassPopup : UI_Popup
{
    public enum Buttons { ExitBtn, IAPBubbleBtn, IAPGoldBtn }
    public enum Images { TouchGuard }

    EventPassBoard _board = null!;

    protected abstract EventType Event { get; }

    /// <summary>At the last level there is nothing left to count.</summary>
    protected virtual bool IsQuietAtTop => true;

    /// <summary>Sells the rows.</summary>
    protected abstract void ShowOffers();

    public override void FirstSetting()
    {
        base.FirstSetting();
        _board = Panel.Add<EventPassBoard>();
        _board.Setting(Event, hasHeader: true);
        _board.IsQuietAtTop = IsQuietAtTop;
        GetButton(Buttons.ExitBtn).AddButtonEvent(Exit);
        GetButton(Buttons.IAPBubbleBtn).AddButtonEvent(ShowOffers);
        GetButton(Buttons.IAPGoldBtn).AddButtonEvent(ShowOffers);
        Object.GetInChildren<UI_EventPhaseTag>(inactive: true)?.Init(DataRepository.Event.GetEventInValid(Event));
    }

    public override void Init()
    {
        base.Init();
        _board.Show();
        ShowTags();
        this.SetListener(GameObserverType.Event.ON_DATA_UPDATE, ShowTags);
    }

    /// <summary>On the rows that can still be had.</summary>
    void ShowTags()
    {
        GetButton(Buttons.IAPBubbleBtn).Object.Part("Tag").Active = _board.Pass?.IsOwned(LevelPassTierType.Tier2) != true;
        GetButton(Buttons.IAPGoldBtn).Object.Part("Tag").Active = _board.Pass?.IsOwned(LevelPassTierType.Tier3) != true;
    }
}
