namespace Play;

/// <summary>Somebody plays in two windows, and each finds out what the other has done.</summary>
public class TwoWindowsTests : PlayTest
{
    /// <summary>The other one: it has the same proofs, and only asks.</summary>
    async Task<TestPlayer> OpenAnother() => new(Server)
    {
        Identity = AuthManager.AuthInfo.Token!, Token = (await AuthManager.GetUserToken())!, UserId = User.Me.Id, Device = Device.Id,
    };

    async Task Begin()
    {
        SignUp();
        AgreeToTerms();
        await Become(player =>
        {
            player.UnitDatas = [.. Enumerable.Range(1, 8).Select(id => new UnitInfo { Id = id, Growth = null, Status = new() { Hp = 90, Damage = 20, Speed = 10 } })];
            (player.UnitCounter, player.Food, player.IncubatorLevel) = (8, 100_000, 3);
            foreach (var item in Enum.GetValues<Define.ItemType>()) player.Inventory[item] = 100;
            (player.NestDatas[0].Slot1UnitId, player.NestDatas[0].Slot2UnitId) = (1, 2);
        });
    }

    [Fact]
    public async Task What_the_other_one_has_done_shows_as_soon_as_it_matters()
    {
        await Begin();
        var other = await OpenAnother();
        await other.Do("user/nest-set", new { nestInfo = new[] { new { Item1 = 1, Item2 = 0, Item3 = 3 } } });
        await other.Do("user/character-remove", new { ids = new[] { 1 } });
        await other.Do("user/character-freeze", new { id = new[] { 4 }, pos = new[] { 2 } });
        await other.Do("user/nest-add", new { pos = 5, reward = false, useTicket = false });

        // A success tells only of itself.
        var star = Api.AddFavoriteUnit(5);
        Until(() => !star.IsWaiting, "had an answer");
        var game = Managers.Game!;
        game.UI.CloseAllPopupUI();
        game.Breed.ShowNestPopup(1);
        var name = Api.ChangeUnitName(1, "Berta");
        Until(() => !name.IsWaiting, "had an answer");
        Assert.Equal((true, false, "", true), (star.IsSuccess, NetworkManager.IsStopped, Said, name.IsTooLate));

        Until(() => User.Me.GetUnit(1) == null, "had heard of it");
        Assert.Null(game.UI.Nest);
        Assert.Equal([2, 3, 5, 6, 7, 8], game.Unit.GetUnits(false, false).Select(unit => unit.UnitId).Order());
        Assert.Equal([(null, 3), (null, null)], game.Breed.GetNests().Select(nest => (nest.GetSlotUnit(1)?.UnitId, nest.GetSlotUnit(2)?.UnitId)));
        Assert.Equal(Define.NestPositions[5], game.Breed.GetNests()[1].Object.Position);

        // Now it knows all, and what is wrong with it then only a new start can mend.
        Until(() => !NetworkManager.IsWaitingForResponse && NetworkManager.QueueCount == 0, "had all answers");
        Api.ChangeUnitName(1, "Berta");
        Until(() => Said != "", "was told so");
        Assert.Contains("10001", Said);
    }

    /// <summary>Nothing in the answer itself says that somebody of the group has left.</summary>
    [Fact]
    public async Task Whoever_has_left_is_asked_only_once_to_come_along()
    {
        await Begin();
        await (await OpenAnother()).Do("user/character-remove", new { ids = new[] { 4 } });
        Until(() => Managers.Game != null, "was at home");
        Api.StartRaiding([4, 5]);
        Until(() => User.Me.GetUnit(4) == null, "had heard of it");
    }

    /// <summary>What was due by the wrong clock is still on the screen.</summary>
    [Fact]
    public async Task A_clock_that_is_put_back_is_no_mistake_of_the_player_either()
    {
        await Begin();
        using var clock = new TestClock();
        clock.Advance(TimeSpan.FromHours(-2));
        var hatch = Api.HatchEgg(99);
        Until(() => !hatch.IsWaiting, "had an answer");
        Assert.Equal((true, false), (hatch.IsTooLate, NetworkManager.IsStopped));
    }

    /// <summary>The home is shown anew while an egg rocks, and its creature steps out afterwards.</summary>
    [Fact]
    public async Task Whoever_hatches_meanwhile_stands_there_once()
    {
        await Begin();
        await (await OpenAnother()).Do("user/character-remove", new { ids = new[] { 4 } });
        Until(() => Managers.Game != null, "was at home");
        var game = Managers.Game!;
        game.UI.CloseAllPopupUI();
        game.UI.ShowPopupUI<IncubatorCloseUp_Popup>().SettingPopup(0);
        Loop.Advance(0.5);
        game.UI.IncubatorCloseUp!.Hatch();
        Until(() => User.Me.GetUnit(9) != null, "had the creature");
        Api.AddFavoriteUnit(4);
        Until(() =>
        {
            // The server needs its time, and the egg must not be quicker here.
            Thread.Sleep(15);
            return User.Me.GetUnit(4) == null;
        }, "had heard of it");
        Until(() => game.UI.newUnit != null, "met it");
        Assert.Equal([1, 2, 3, 5, 6, 7, 8, 9], game.Unit.GetUnits(false, false).Select(unit => unit.UnitId).Order());
    }
}
