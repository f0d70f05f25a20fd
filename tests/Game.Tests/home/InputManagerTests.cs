using Engine;

namespace Game.Tests;

public class InputManagerTests : HomeTest
{
    const int WithEgg = 1, Free = 6, Place = 5;

    static Vector3 Camera => Game.Input.MainCamTr.Position;

    static Nest Nest(int id) => Game.Breed.GetNestById(id)!;

    static Vector2 Spot(SceneObject thing, float above = 0) => Engine.Camera.Main!.WorldToScreen(thing.Position + new Vector3(0, above, 0));

    public InputManagerTests()
    {
        Assets.Instantiate("Game");
        Loop.Advance(0.1);
    }

    [Fact]
    public void A_tap_reaches_what_lies_on_top()
    {
        var egg = Nest(WithEgg).Object.GetInChildren<Egg>()!;
        Finger.Tap(Spot(egg.Object, 0.3f));
        Assert.True(egg.IsWaiting);
        Assert.False(UI.IsShowPopup());

        Finger.Tap(Spot(Nest(Free).Object, -0.4f));
        Assert.Same(Nest(Free), Game.Breed.CurrentNest);
        Assert.True(UI.IsShowPopup<Nest_Popup>());
    }

    [Fact]
    public void Who_sits_in_a_nest_or_is_hidden_takes_no_taps()
    {
        Finger.Tap(Spot(Creature(1).Object, 0.8f));
        Assert.Same(Nest(WithEgg), Game.Breed.CurrentNest);
        UI.CloseAllPopupUI();

        var (hidden, incubator) = (Creature(20), Game.Breed.Incubator.Object);
        hidden.Object.Position = incubator.Position - new Vector3(0, 0.5f, 0.1f);
        hidden.Body.Active = false;
        Finger.Tap(Spot(incubator, -0.1f));
        Assert.True(UI.IsShowPopup<Incubator_Popup>());
    }

    [Fact]
    public void Passing_words_leave_taps_and_wheel_to_the_world()
    {
        UI.ShowTextNotify("noti_text_7");
        Loop.Advance(1);
        Finger.Tap(Spot(Game.Breed.Incubator.Object, -0.1f));
        Assert.True(UI.IsShowPopup<Incubator_Popup>());
        Loop.Advance(0.3);
        Assert.Null(Toast);

        UI.CloseAllPopupUI();
        UI.ShowTextNotify("noti_text_7");
        Loop.Advance(1);
        var z = Camera.Z;
        Input.Move(new Vector2(100, 900));
        Input.Scroll(2);
        Loop.Step(1 / 60d);
        Assert.True(Camera.Z > z);
    }

    [Theory]
    [InlineData(10, true)]
    [InlineData(11, false)]
    public void A_finger_that_trembles_still_taps(int pixels, bool taps)
    {
        var from = Spot(Nest(Free).Object, -0.4f);
        Finger.Drag(from, from + new Vector2(pixels, 0), 0.05);
        Assert.Equal(taps, UI.IsShowPopup<Nest_Popup>());
    }

    [Fact]
    public void The_camera_stays_in_the_area_and_a_step_that_leaves_it_is_left_out()
    {
        var middle = Spot(Nest(WithEgg).Object) + new Vector2(0, 500);
        for (var i = 0; i < 8; i++) Finger.Drag(middle, middle - new Vector2(400, 0), 0.2);
        Assert.InRange(Camera.X, 17, 18);

        var (x, y) = (Camera.X, Camera.Y);
        Finger.Drag(middle, middle - new Vector2(300, 100), 0.02);
        Assert.Equal(x, Camera.X);
        Assert.True(Camera.Y > y);
    }

    [Fact]
    public void The_wheel_zooms_without_taking_the_next_tap()
    {
        Input.Move(Spot(Nest(Free).Object));
        var z = Camera.Z;
        Input.Scroll(2);
        Loop.Step(1 / 60d);
        Assert.True(Camera.Z > z);
        for (var i = 0; i < 40; i++)
        {
            Input.Scroll(-3);
            Loop.Step(1 / 60d);
        }
        Assert.Equal(Camera.Y / 1.72f - 35, Camera.Z, 0.01f);

        Finger.Tap(Spot(Nest(Free).Object, -0.4f));
        Assert.True(UI.IsShowPopup<Nest_Popup>());
    }

    [Theory]
    [InlineData(7, true)]
    [InlineData(1, false)]    // another nest stands there
    public void A_nest_that_is_held_can_be_carried_to_a_free_place(int place, bool isFree)
    {
        var nest = Nest(Free);
        Finger.Press(Spot(nest.Object, -0.4f));
        Loop.Advance(0.5);
        Finger.Move(Input.Position + new Vector2(5, 0));
        nest.Object.Position = Define.NestPositions[place] + new Vector3(0.5f, 0, 0);
        Finger.Release();
        Loop.Advance(0.3);

        Assert.Equal(Define.NestPositions[isFree ? place : Place], nest.Object.Position);
        Assert.Equal(isFree, Server.Asked.Exists(asked => asked.Path == "user/nest-move" && (int)asked.Body["pos"]! == place));
        Assert.False(UI.IsShowPopup());
    }
}
