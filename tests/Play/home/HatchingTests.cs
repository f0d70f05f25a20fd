namespace Play;

/// <summary>Two eggs are ready when a player comes home for the first time.</summary>
public class HatchingTests : PlayTest
{
    [Fact]
    public void The_first_eggs_hatch_and_get_their_names()
    {
        ConsentFlow.SaveVersion();
        SignUp();
        Until(() => Managers.Game != null, "had a home");
        var ui = Managers.Game!.UI;
        Managers.Game.Breed.Incubator.ShowIncubatorPopup();
        ui.ShowPopupUI<IncubatorCloseUp_Popup>().SettingPopup(1);
        Assert.Equal("2 / 2", TextOf("EggIndexText"));

        Tap("HatchBtn");
        Until(() => ui.newUnit != null, "met the new creature");
        Assert.Equal("1 / 1", TextOf("EggIndexText"));
        var name = SceneObject.Find("NameInputField")!.Get<TextInput>()!;
        name.Edit();
        Input.Type("Rex, the 1st");
        Loop.Step(1 / 60d);
        name.EndEditing();
        Until(() => User.Me.UnitDatas[0].Name == "Rexthe1st", "named it");

        Tap("GetBtn");
        Until(() => ui.newUnit == null, "let it go home");
        // Whoever touches the egg itself means the same.
        Loop.Advance(0.5);
        Finger.Tap(ui.IncubatorCloseUp!.Object.Part("Egg1"));
        Until(() => ui.newUnit != null, "met the second one");
        Assert.Null(Shown(nameof(IncubatorCloseUp_Popup)));
        Assert.Empty(User.Me.EggDatas);
        Assert.Equal(2, User.Me.UnitDatas.Count);
    }
}
