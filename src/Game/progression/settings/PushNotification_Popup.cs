using static Game.PushCategoryType;

namespace Game;

/// <summary>What the player wants to hear of while the game is away, and whose growing up.</summary>
public class PushNotification_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, HuntingBtn, LootingBtn, RaidBtn, FoodBtn, NestBtn, IncubatorBtn, ContestBtn, DailySupplyBtn, TribeBtn }
    public enum Images { TouchGuard }

    static readonly Dictionary<Buttons, PushCategoryType> Categories = new()
    {
        [Buttons.HuntingBtn] = HUNT, [Buttons.LootingBtn] = LOOT, [Buttons.RaidBtn] = RAID, [Buttons.FoodBtn] = FOOD, [Buttons.NestBtn] = NEST,
        [Buttons.IncubatorBtn] = INCUBATOR, [Buttons.ContestBtn] = CONTEST, [Buttons.DailySupplyBtn] = DAILY_SUPPLY, [Buttons.TribeBtn] = TRIBE,
    };

    SceneObject _scrollContent = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _scrollContent = Part("ScrollContent");
        foreach (var (button, category) in Categories) GetButton(button).AddButtonEvent(() => ToggleButton(category));
        Services.Push.OnGranted += CheckToggle;
        Services.Game.PauseTimerEvent += RefreshScroll;
        this.SetListener(GameObserverType.Push.ON_UPDATE_GROW_LIST, RefreshScroll);
    }

    public override void Init()
    {
        base.Init();
        RefreshScroll();
        CheckToggle();
    }

    protected override void OnDestroy()
    {
        if (Managers.Game is not { } game) return;
        game.Push.OnGranted -= CheckToggle;
        game.Game.PauseTimerEvent -= RefreshScroll;
    }

    /// <summary>The tribe's notices come from the server, so that is where they are switched.</summary>
    static bool IsOn(PushCategoryType category) => category == TRIBE ? Me.PushOption.HasFlag(TRIBE) : Services.Push.IsOn(category);

    public void CheckToggle()
    {
        foreach (var (button, category) in Categories) GetButton(button).ShowSwitch(IsOn(category));
    }

    public void ToggleButton(PushCategoryType category)
    {
        if (category == TRIBE)
        {
            Api.SetPush(TRIBE, !IsOn(TRIBE)).OnResult((ok, _) =>
            {
                if (ok && IsAlive) CheckToggle();
            });
            return;
        }
        Services.Push.SetToggle(category, !IsOn(category));
        CheckToggle();
    }

    /// <summary>One row for each creature that the player waits for. One that has gone meanwhile has none.</summary>
    public void RefreshScroll()
    {
        var waited = Services.Push.GetGrowPushIds().Select(Services.Unit.GetUnit).OfType<Unit>().ToList();
        var rows = _scrollContent.Children.ToList();
        for (var i = rows.Count; i < waited.Count; i++) rows.Add(Pictures.Instantiate("ChooseUnitSlotBtn", _scrollContent)!);
        foreach (var surplus in rows.Skip(waited.Count)) Pictures.Destroy(surplus);
        foreach (var (unit, row) in waited.Zip(rows))
        {
            var slot = row.Get<UI_SlotBtn>()!;
            slot.SetSlotButtonInfo(unit);
        }
        Part("NobodyText").Active = waited.Count == 0;
    }
}
