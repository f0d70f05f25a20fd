using Zorvik.Tribe.Battle.Shared.Models;

namespace Play;

/// <summary>The tribe map as a finger meets it: every order is a tap.</summary>
public abstract class TribeTapTest : TribePlayTest
{
    protected static TribeFieldManager Field => Managers.Game!.TribeField;

    /// <summary>On a busy machine the line may just be made anew, and the board with it.</summary>
    protected TilePosition Home
    {
        get
        {
            Until(() => Managers.Game!.TribeBuild.GetMyBase() != null, "saw the own base");
            return Managers.Game!.TribeBuild.GetMyBase()!.EntityData.Position;
        }
    }

    protected static List<TribeUnitGroup> Mine => Managers.Game!.TribeGroup.GetMyGroups();

    protected static Vector2 PlaceOf(TilePosition at) => Managers.Game!.TribeInput.mainCamera!.WorldToScreen(Field.GetTile(at)!.Position);

    protected void Look(TilePosition at)
    {
        Until(() => !Managers.Game!.Game.IsSceneLoading && !Managers.Game.UI.IsShowPopup() && !NetworkManager.IsWaitingForResponse, "saw the map");
        Managers.Game!.TribeInput.CamFollowTarget(Field.GetTile(at)!.Position);
        Loop.Advance(0.3);
    }

    protected void Menu(TilePosition at)
    {
        Look(at);
        Until(() =>
        {
            // An answer may still be awaited in front of the map.
            if (Shown(nameof(TribeTile_Popup)) == null) Finger.Tap(PlaceOf(at));
            return Shown(nameof(TribeTile_Popup)) != null;
        }, $"opened the menu of {at}");
        Assert.Equal(at, Field.SelectedTile!.Pos);
    }

    /// <summary>Who taps twice does not mean it twice.</summary>
    protected void TapTwice(string name)
    {
        Tap(name);
        if (Shown(name) != null) Finger.Tap(name);
    }

    protected void Send(string who, TilePosition to)
    {
        Menu(to);
        Tap("MoveBtn");
        See(nameof(TribeSetMoveGroup_Popup));
        if (who == "MoveBtn") Assert.True(Finger.Tap(SceneObject.Find("Content")!.Children.First(row => row.Get<Button>()!.Interactable)));
        TapTwice(who);
        // Each has an order of its own, and a busy server hears the last one late.
        Until(() => Mine.Exists(group => group.IsMoving)
            && (who == "MoveBtn" || Mine.TrueForAll(group => group.IsMoving || group.CurTile?.Pos == to)), "set out");
    }

    protected async Task Arrive()
    {
        for (var patience = 0; patience < 80 && Mine.Exists(group => group.IsMoving); patience++) await Pass(20);
        Until(() => !Mine.Exists(group => group.IsMoving), "arrived");
    }
}
