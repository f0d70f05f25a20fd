using Engine;

namespace Game.Tests;

public class GameObserverTests : LoopTest
{
    sealed class Listener : Component;

    sealed class Another : Component;

    readonly List<string> _heard = [];

    Listener Owner(string name) => new SceneObject(name).Add<Listener>();

    string Raise(Enum key)
    {
        _heard.Clear();
        GameObserver.Call(key);
        return string.Join(' ', _heard);
    }

    [Fact]
    public void Only_the_living_and_visible_hear_their_own_events_once()
    {
        var (one, two, three) = (Owner("one"), Owner("two"), Owner("three"));
        one.SetListener(GameObserverType.Data.Food, () => _heard.Add("food"));   // has the same number as the timer
        one.SetListener(GameObserverType.Game.TIMER, () => _heard.Add("old"));
        one.SetListener(GameObserverType.Game.TIMER, () => _heard.Add("one"));
        one.Object.Add<Another>().SetListener(GameObserverType.Game.TIMER, () => _heard.Add("another"));
        one.SetListener(GameObserverType.Game.TIMER, payload => _heard.Add($"{payload}"));
        two.SetListener(GameObserverType.Game.TIMER, () => _heard.Add("two"));
        three.SetListener(GameObserverType.Game.TIMER, () => _heard.Add("three"));
        Assert.Equal("one another two three", Raise(GameObserverType.Game.TIMER));

        two.Object.Active = false;
        three.RemoveListener(GameObserverType.Game.TIMER);
        Assert.Equal("one another", Raise(GameObserverType.Game.TIMER));
        two.Object.Active = true;
        one.Object.Destroy();
        Loop.Step(0);
        Assert.Equal("two", Raise(GameObserverType.Game.TIMER));

        GameObserver.Clear();
        Assert.Equal("", Raise(GameObserverType.Game.TIMER));
    }

    [Fact]
    public void Who_comes_or_goes_during_an_event_is_no_part_of_it()
    {
        var (one, two, late) = (Owner("one"), Owner("two"), Owner("late"));
        one.SetListener(GameObserverType.Game.DAILY, () =>
        {
            two.Object.Active = false;
            late.SetListener(GameObserverType.Game.DAILY, () => _heard.Add("late"));
        });
        two.SetListener(GameObserverType.Game.DAILY, () => _heard.Add("two"));
        Assert.Equal("", Raise(GameObserverType.Game.DAILY));
        Assert.Equal("late", Raise(GameObserverType.Game.DAILY));
    }
}
