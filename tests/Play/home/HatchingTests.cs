using Server;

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

    /// <summary>The one from the nest waits a moment for others that are picked up with it.</summary>
    [Fact]
    public async Task An_egg_from_a_nest_and_one_from_the_mailbox_race_for_the_last_place()
    {
        ConsentFlow.SaveVersion();
        SignUp();
        await Become(player =>
        {
            for (var id = 1; id <= 2; id++) player.UnitDatas.Add(new() { Id = id, Growth = null, Status = new() { Hp = 10, Damage = 1, Speed = 1 } });
            (player.UnitCounter, player.EggCounter) = (2, 9);
            (player.NestDatas[0].Slot1UnitId, player.NestDatas[0].Slot2UnitId) = (1, 2);
            player.NestDatas[0].EggStatus = new() { Id = ++player.EggCounter, ParentId_1 = 1, ParentId_2 = 2 };
            while (player.EggDatas.Count < Breeding.MaxEggCount(player) - 1) player.EggDatas.Add(new() { Id = ++player.EggCounter });
            Mail.SendEgg(player, new());
        });
        Egg? egg = null;
        var nest = Managers.Game!.Breed.GetNests()[0];
        Until(() => (egg = nest.Object.GetInChildren<Egg>()) is { IsValidTouch: true }, "saw the egg");
        egg!.Hit();
        Api.ClaimAllOtherReward();
        Loop.Advance(1);
        Until(() => !NetworkManager.IsWaitingForResponse, "heard everything");
        Assert.Equal(("", 1), (Said, User.Me.OtherRewardDatas.Count));
    }
}
