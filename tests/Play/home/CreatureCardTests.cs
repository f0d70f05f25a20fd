namespace Play;

public class CreatureCardTests : PlayTest
{
    [Fact]
    public void What_is_written_on_a_card_is_still_there_the_next_day()
    {
        ConsentFlow.SaveVersion();
        SignUp();
        Until(() => Managers.Game != null, "had a home");
        var ui = Managers.Game!.UI;
        ui.ShowPopupUI<IncubatorCloseUp_Popup>().SettingPopup(0);
        Tap("HatchBtn");
        Until(() => ui.newUnit != null, "met the new creature");
        Tap("GetBtn");
        Until(() => ui.newUnit == null, "let it go home");
        ui.CloseAllPopupUI();

        var unit = Managers.Game.Unit.GetUnit(User.Me.UnitDatas[0].Id)!;
        unit.ShowUnit();
        ui.ShowPopupUI<UnitInfo_Popup>().SetUnitInfo(unit);
        Tap("FavoriteBtn");
        Until(() => User.Me.IsFavoriteUnit(unit.UnitId), "marked it");
        var name = SceneObject.Find("NameInputField")!.Get<TextInput>()!;
        name.Edit();
        name.Text = "Biscuit";
        name.EndEditing();
        Until(() => unit.Info!.Name == "Biscuit", "named it");
        Tap("SelectedTag");
        Until(() => Finger.Tap(SceneObject.Find("TagList")!.Child(5)!), "found the group");
        Until(() => unit.Info!.Tag == 5, "put it into a group");

        // Only the server may remember.
        (User.Me.UnitDatas, User.Me.FavoriteUnitList) = ([], []);
        StartGame();
        Until(() => Scenes.Current == "Game" && Managers.Game != null, "came home again");
        var known = User.Me.UnitDatas.Single();
        Assert.Equal(("Biscuit", 5, true), (known.Name, known.Tag, User.Me.IsFavoriteUnit(known.Id)));
    }
}
