namespace Game;

/// <summary>Boosts for trips: those that can be had at any time, and those that events bring.</summary>
public partial class UI_GameScene_Field
{
    /// <summary>A boost that an event sells: its button, its time and its screen.</summary>
    record EventBoost(EventType Event, Define.FeverType Fever, Buttons Button, Texts Time, string Screen);

    static readonly EventBoost[] _eventBoosts =
    [
        new(EventType.BestHunter, Define.FeverType.EventFood, Buttons.HunterFoodFeverBtn, Texts.HunterFoodFeverTimerText, nameof(BestHunter_Food_Popup)),
        new(EventType.ResourceWeek, Define.FeverType.EventResource, Buttons.ResourceWeekFeverBtn, Texts.ResourceWeekFeveTimerText,
            nameof(ResourceWeek_Boost_Popup)),
    ];

    void BindFevers()
    {
        GetButton(Buttons.FoodFeverBtn).AddButtonEvent(() => Offer(Define.FeverType.Food, Services.Fever.IsFoodFever));
        GetButton(Buttons.MovingSpeedFeverBtn).AddButtonEvent(() => Offer(Define.FeverType.MovingSpeed, Services.Fever.IsMovingSpeedFever));
        foreach (var boost in _eventBoosts) GetButton(boost.Button).AddButtonEvent(() => UI.ShowPopupUI<UI_Popup>(boost.Screen));
    }

    static void Offer(Define.FeverType type, bool isRunning)
    {
        if (isRunning) UI.ShowTextNotify("noti_text_13");
        else UI.ShowPopupUI<Fever_Popup>().SetFeverType(type);
    }

    /// <summary>Once a second while the HUD shows.</summary>
    public override void OnFeverUpdate()
    {
        var (fever, owned) = (Services.Fever, Me.Fever);
        ShowTime(Texts.FoodFeverTimerText, fever.IsFoodFever && !owned.IsFoodFever_Ever, fever.Food_Time);
        ShowTime(Texts.MovingSpeedFeverTimerText, fever.IsMovingSpeedFever && !owned.IsMovingSpeedFever_Fever, fever.MS_Time);
        if (owned.IsFoodFever_Ever) ShowFeverInfIcon(GetButton(Buttons.FoodFeverBtn));
        if (owned.IsMovingSpeedFever_Fever) ShowFeverInfIcon(GetButton(Buttons.MovingSpeedFeverBtn));
        foreach (var boost in _eventBoosts)
        {
            var isRunning = owned.IsEventFever(boost.Event, boost.Fever);
            var isOffered = Me.PlayPhase >= UserPlayPhase.AFTER_HATCH70_EVENT && DataRepository.Event.IsOngoing(boost.Event);
            GetButton(boost.Button).Object.Active = isRunning || isOffered;
            ShowTime(boost.Time, isRunning, (int)owned.GetRemainingTime(boost.Event, boost.Fever));
        }
    }

    void ShowTime(Texts text, bool isRunning, int seconds)
    {
        var label = GetTextMesh(text);
        label.Object.Parent!.Active = isRunning;
        label.Text = seconds > 0 ? Util.ToTimerTextFormat(seconds) : "";
    }
}
