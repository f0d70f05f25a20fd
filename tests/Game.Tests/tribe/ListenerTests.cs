using System.Reflection;
using Engine;

namespace Game.Tests;

public class ListenerTests : TribeScreenTest
{
    /// <summary>A restart takes away what is open without closing it.</summary>
    [Fact]
    public void Screens_that_a_restart_takes_away_hear_of_the_map_no_more()
    {
        static int CountOf(PropertyInfo news) =>
            news.GetValue(null) is { } value && value.GetType().GetProperty("Count") is { } count ? (int)count.GetValue(value)! : 0;
        int Listeners() => typeof(TribeBattleReceiver).GetProperties(BindingFlags.Public | BindingFlags.Static).Sum(CountOf);
        Arrive();
        foreach (var thing in Game.TribeBuild.All<TribeStructure>().Where(known => known.IsOpenToMe).DistinctBy(known => known.GetType()).ToList())
            Do(thing.ShowInfo);
        Open<Crafting_Popup>(popup => popup.SetCrafting([], 0));
        Open<GatheringInfo_Popup>();
        Open<ResearchLab_Popup>();
        Assert.True(Listeners() > 5);

        Scenes.Declare("Splash");
        Managers.GameRestart();
        Loop.Advance(0.1);
        Assert.Equal(0, Listeners());
    }
}
