namespace Play;

/// <summary>Presses whatever can be pressed, for hours. What the player sees and what the server knows must stay the same.</summary>
public class WildFingersTests : PlayTest
{
    const int Steps = 400;

    readonly List<string> _steps = [];

    static Managers.GameManagers Home => Managers.Game!;

    [Theory]
    [InlineData(3)]
    [InlineData(4)]
    public async Task Nothing_that_can_be_pressed_breaks_the_home(int seed)
    {
        SignUp();
        Tap("CloseBtn");
        var chance = new Random(seed);
        while (_steps.Count < Steps)
        {
            if (chance.Next(12) == 0) await LetTimePass(chance.Next(1, 600));
            else if (Home.UI.IsShowPopup() || chance.Next(4) == 0) PressButton(chance);
            else TapInWorld(chance);
            Settle();
            Assert.True(Said == "" && Differences() is "",
                $"'{Said}' {Differences()} after {string.Join(", ", _steps.TakeLast(8))}. {string.Join('\n', Errors)}");
        }

        var known = Record();
        StartGame();
        Until(() => Scenes.Current == "Game" && !NetworkManager.IsWaitingForResponse, "came home again");
        Assert.Equal(known, Record());
    }

    async Task LetTimePass(int seconds)
    {
        _steps.Add($"{seconds} s");
        await Server.Wait(seconds);
        TimeManager.Instance.SetTime(await Server.Time());
        Loop.Advance(3);
    }

    /// <summary>On the popup that lies on top, or on the HUD. Some fingers tremble.</summary>
    void PressButton(Random chance)
    {
        var top = (Component?)Home.UI.GetCurrentPopup<UI_Popup>() ?? Home.UI.GetSceneUI<UI_GameScene_Home>();
        if (top is AccountDeleteCheck_Popup or Language_Popup)
        {
            // They lead out of the home, and that is another story.
            ((UI_Popup)top).ClosePopupUI();
            return;
        }
        var buttons = top.Object.GetAllInChildren<Button>().ToList();
        if (buttons.Count == 0) return;
        var button = buttons[chance.Next(buttons.Count)].Object;
        _steps.Add(button.Name);
        Finger.Tap(button);
        if (chance.Next(4) == 0 && button is { IsAlive: true, IsActive: true }) Finger.Tap(button);
    }

    void TapInWorld(Random chance)
    {
        var things = Scenes.Roots.SelectMany(root => root.GetAllInChildren<Collider>()).ToList();
        var thing = things[chance.Next(things.Count)].Object;
        _steps.Add(thing.Name);
        Finger.Tap(Camera.Main!.WorldToScreen(thing.Position));
    }

    void Settle()
    {
        Loop.Advance(0.3);
        Until(() => !NetworkManager.IsWaitingForResponse && NetworkManager.QueueCount == 0, "heard from the server");
    }

    /// <summary>Where the home shows something else than the player's record says.</summary>
    static string Differences()
    {
        var units = Home.Unit.GetUnits(available: false, tagFilter: false);
        var lost = User.Me.NestDatas.Where(nest => Home.Breed.GetNestById(nest.Id) is not { } shown
            || (shown.GetSlotUnit(1)?.UnitId ?? 0, shown.GetSlotUnit(2)?.UnitId ?? 0) != (nest.Slot1UnitId, nest.Slot2UnitId))
                .Select(nest => $"nest {nest.Id}");
        var astray = units.Where(unit => unit.UnitState == Define.StateType.Nest != User.Me.NestDatas.Exists(nest => nest.IsContain(unit.UnitId)));
        return string.Join(", ", [.. lost, .. astray.Select(unit => $"creature {unit.UnitId} {unit.UnitState}")]);
    }

    static string[] Record()
    {
        var me = User.Me;
        return
        [
            .. me.UnitDatas.OrderBy(unit => unit.Id)
                .Select(unit => $"creature {unit.Id} {unit.Name} {unit.Tag} {unit.IsGrowthCompleted} {me.IsFavoriteUnit(unit.Id)}"),
            .. me.NestDatas.OrderBy(nest => nest.Id)
                .Select(nest => $"nest {nest.Id} {nest.NestLevel} {nest.PositionIndex} {nest.Slot1UnitId} {nest.Slot2UnitId}"),
            .. me.EggDatas.Select(egg => egg.Id).Order().Select(id => $"egg {id}"),
            .. me.Inventory.Where(item => item.Value != 0).OrderBy(item => item.Key).Select(item => $"{item.Value} {item.Key}"),
            $"{Home.Breed.ClientFood} food",
        ];
    }
}
