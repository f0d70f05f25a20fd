namespace Game;

/// <summary>The plan of the week, from Monday on, and the boost.</summary>
public class ResourceWeek_Main : UI_Page
{
    public enum Buttons { ResourceBoostBtn }
    public enum Images { FeverGauge }

    readonly List<ResourceWeekExchangeBox> resourceWeekExchangeBox = [];
    ScrollView scrollRect = null!;
    SceneObject _resourceBoxParent = null!;

    static Event? Running => DataRepository.Event.GetEventInValid(EventType.ResourceWeek);

    public override void FirstSetting()
    {
        base.FirstSetting();
        scrollRect = Object.GetInChildren<ScrollView>(inactive: true)!;
        GetButton(Buttons.ResourceBoostBtn).AddButtonEvent(() => UI.ShowPopupUI<ResourceWeek_Boost_Popup>());
        _resourceBoxParent = Part("ResourceBoxParent");
        foreach (var (i, items) in DataRepository.Event.ResourceWeekData.resourceBonusWeek.Values.Index())
        {
            var box = Pictures.Instantiate(nameof(ResourceWeekExchangeBox), _resourceBoxParent)!.Get<ResourceWeekExchangeBox>()!;
            box.Setting(items, i);
            resourceWeekExchangeBox.Add(box);
        }
        UpdateUI();
    }

    public override void Init()
    {
        base.Init();
        this.SetListener(GameObserverType.Game.ON_PURCHASE, UpdateUI);
        this.SetListener(GameObserverType.Game.TIMER, UpdateUI);
        if (Running is not { } running) return;
        Object.Rect!.Rebuild();
        // The first day on the left and the last on the right: so each is whole in view.
        scrollRect.Position01 = new((TimeManager.Instance.GetToday() - Util.ZeroTime(running.StartDate)).Days / (resourceWeekExchangeBox.Count - 1f), 0);
    }

    public void UpdateUI()
    {
        foreach (var box in resourceWeekExchangeBox) box.UpdateUI();
        EventFeverOffer.Fill(GetImage(Images.FeverGauge), ResourceWeek_Boost_Popup.Boosts);
    }

    public override void Close() { }
}
