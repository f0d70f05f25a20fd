using Engine;
using Zorvik.Tribe.Battle.Shared.Enums;
using Zorvik.Tribe.Battle.Shared.Models;
using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Game.Tests;

/// <summary>Opens screens of the tribe map on a field where the player leads a tribe that has one of everything.</summary>
public abstract class TribeScreenTest : TribeTest
{
    protected static readonly TilePosition Free = new(48, 47);

    protected TribeScreenTest()
    {
        User.Me.TribeId = SampleField.MyTribe;
        Game.Tribe.Data = new()
        {
            Id = SampleField.MyTribe, Master = User.Me.Id, Members = new() { [User.Me.Id] = new() { UserId = User.Me.Id, Role = TribeRole.Master } },
        };
        Give(1000, TribeItemType.Wood, TribeItemType.Stone, TribeItemType.RealMetal, TribeItemType.StructureWall, TribeItemType.AmmoClaw);
        Field = SampleField.Make();
    }

    protected static void Arrive()
    {
        Join();
        Assert.True(Comes(() => !Game.Game.IsSceneLoading));
        Game.TribeField.SelectedTile = Game.TribeField.GetTile(Free);
    }

    protected static void Give(int count, params TribeItemType[] items) => Game.Tribe.Data!.Inventory = items.ToDictionary(item => item, _ => count);

    protected static void Be(TribeRole role) => Game.Tribe.Data!.Members![User.Me.Id].Role = role;

    protected static T Mine<T>() where T : TribeStructure => Game.TribeBuild.All<T>().First(known => known.IsMyTribe);

    /// <summary>In a frame: what is set going outside one would keep the test waiting after its end.</summary>
    protected static void Do(Action action)
    {
        var done = MainThread.PostAsync(action);
        Loop.Advance(0.5);
        done.GetAwaiter().GetResult();
    }

    protected static T Open<T>(TribeStructure about) where T : UI_Popup => Open<T>(popup => ((IAboutStructure)popup).SetStructure(about));

    protected static new T Open<T>(Action<T>? fill = null) where T : UI_Popup
    {
        T popup = null!;
        Do(() =>
        {
            popup = Game.UI.ShowPopupUI<T>();
            fill?.Invoke(popup);
        });
        return popup;
    }

    protected static T? Top<T>() where T : UI_Popup => Game.UI.GetCurrentPopup<T>();

    protected static void Press(UI_Popup popup, string button) => Do(() => popup.Object.Part<Button>(button).Click());

    protected T Sent<T>() where T : CommandUnion
    {
        Assert.True(Comes(() => End.Commands.OfType<T>().Any()));
        return End.Commands.OfType<T>().Single();
    }
}
