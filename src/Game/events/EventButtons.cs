using static Game.UI_GameScene_Home;

namespace Game;

/// <summary>What is on this week.</summary>
sealed class EventButtons : HomeButtons
{
    public override HomeButton[] Rows =>
    [
        new(Buttons.EventScheduleBtn, UserPlayPhase.AFTER_HATCH70_EVENT)
        {
            Press = () =>
            {
                Util.Haptic(1);
                UI.ShowPopupUI<Event_Schedule_Popup>();
                UI.GetSceneUI<UI_GameScene_Home>().GetImage(Images.BalloonIcon).Object.Parent!.Active = false;
            },
            HasNews = () => IsSeasonReddotActive() || DataRepository.Event.GetEventsInValid().Exists(EventUtils.CheckRedDot),
            ChangedBy = [GameObserverType.Data.ON_UPDATE, GameObserverType.Event.ON_DATA_UPDATE],
        },
    ];
}
