using Server;

namespace Play;

/// <summary>An afternoon of somebody who has bred for weeks: pheromones, a golden egg, the ice, and a farewell.</summary>
public class BreederStoryTests : StoryTest
{
    static Managers.GameManagers World => Managers.Game!;

    [Fact]
    public async Task On_a_bad_line_hasty_fingers_use_everything_just_once()
    {
        ConsentFlow.SaveVersion();
        SignUp("Mona");
        IsHasty = true;
        NetworkManager.Carrier = () => new BadLine();
        await Become(player =>
        {
            (player.UnitCounter, player.IncubatorLevel, player.Record.BestLevel, player.Food) = (100, 1, 45, 5000);
            player.UnitDatas = [.. Enumerable.Range(1, 5).Select(Grown)];
            player.NestDatas = [new() { Id = 1 }];
            (player.NestCounter, player.EggDatas) = (1, []);
            foreach (var item in Goods) player.Inventory[item] = 2;
        });
        ReadNews();

        World.UI.ShowPopupUI<NestOverview_Popup>();
        Rest();
        Tap("AutoZorvikFillBtn");
        Agree();
        Until(() => User.Me.NestDatas[0] is { Slot1UnitId: 5, Slot2UnitId: 4, EggStatus: not null }, "filled the nest");
        Rest();
        Tap("Pheromone_Btn");
        Heard();
        Assert.Equal(1, User.Me.GetItem(Define.ItemType.Pheromone));

        World.Breed.ShowNestPopup(World.Breed.GetNestById(1));
        Rest();
        Tap("GoldenPheromoneBtn");
        Agree();
        Until(() => SceneObject.Find("Egg")?.Get<Egg>() is { IsValidTouch: true }, "saw the egg");
        ReadNews();
        TapInWorld(SceneObject.Find("Egg")!);
        Until(() => User.Me.EggDatas.Count == 1, "took the egg in");

        World.Breed.Incubator.ShowIncubatorPopup();
        World.UI.ShowPopupUI<IncubatorCloseUp_Popup>().SettingPopup(0);
        Rest();
        Tap("HammerBtn");
        Agree();
        See(nameof(NewUnit_Popup));
        Rest(4);
        Tap("GetBtn");
        Until(() => Shown(nameof(NewUnit_Popup)) == null, "went home");
        ReadNews();
        var child = User.Me.UnitDatas.Single(unit => !unit.IsGrowthCompleted);
        Assert.Equal(Grown(5).GetLevel() + 3, child.GetLevel());

        ShowCard(child.Id);
        Tap("GoldenMeatBtn");
        Agree();
        Assert.True(User.Me.GetUnit(child.Id)!.IsGrowthCompleted);

        var box = World.UI.ShowPopupUI<IceBox_Popup>();
        Rest();
        Tap(Cell(box));
        See(nameof(UnitChoose_Popup));
        Rest();
        Tap(World.UI.UnitChoose!.Object.GetAllInChildren<UI_SlotBtn>().First(row => row.GetUnitId() == child.Id).Object);
        Agree();
        Assert.Equal((child.Id, 5), (User.Me.IceUnitDatas[0]?.Id, User.Me.UnitDatas.Count));
        Tap(Cell(box));
        Agree();
        Assert.Equal((null, 6), (User.Me.IceUnitDatas[0]?.Id, User.Me.UnitDatas.Count));

        ShowCard(1);
        Tap("BanishBtn");
        Agree();
        Assert.Null(User.Me.GetUnit(1));

        Assert.All(Goods, item => Assert.Equal(1, User.Me.GetItem(item)));
        var known = Record();
        StartGame();
        Until(() => Scenes.Current == "Game" && !NetworkManager.IsWaitingForResponse, "came home again");
        Assert.Equal(known, Record());
    }

    /// <summary>Everything since the lessons has looked alike. The notice leads to the nest, where the last egg still lies.</summary>
    [Fact]
    public async Task With_the_fifteenth_hatchling_a_player_hears_of_pheromone_and_uses_it()
    {
        ConsentFlow.SaveVersion();
        SignUp("Nell");
        await Become(player =>
        {
            (player.UnitCounter, player.Record.BestLevel, player.Food) = (14, 12, 5000);
            player.UnitDatas = [.. Enumerable.Range(1, 3).Select(Grown)];
            foreach (var unit in player.UnitDatas) unit.CanActionTime = TimeManager.CurrentTime.AddMinutes(-20);
            player.EggDatas = [Egg(90)];
            player.NestDatas = [new() { Id = 1, Slot1UnitId = 1, Slot2UnitId = 2, EggStatus = Egg(91) }];
            (player.NestCounter, player.EggCounter) = (1, 91);
        });
        ReadNews();
        Managers.Global.LocalData.HasSeenPheromone = false;
        World.Breed.Incubator.ShowIncubatorPopup();
        World.UI.ShowPopupUI<IncubatorCloseUp_Popup>().SettingPopup(0);
        Rest();
        Tap("HatchBtn");
        See(nameof(NewUnit_Popup));
        Rest(4);
        Tap("GetBtn");
        Rest();
        World.UI.CloseAllPopupUI();

        See(nameof(PheromoneOpen_Popup));
        Rest();
        Picture("pheromone");
        Tap("ClaimBtn");
        See(nameof(Nest_Popup));
        Rest();
        // While they were away, the pair had time for another one.
        Until(() =>
        {
            if (Shown("EggImage") is { } egg) Finger.Tap(egg);
            return World.UI.Nest!.Object.Part("EggImage").Active == false && World.Breed.GetNestById(1) is { IsEmptyEgg: true, IsLove: false, PickupEgg: false }
                && User.Me.GetUnit(1)!.GetRemainingCoolDown() > 5;
        }, "picked the eggs up");
        var owned = User.Me.GetItem(Define.ItemType.Pheromone);
        Tap("PheromoneBtn");
        Heard();
        Assert.Equal((owned - 1, true), (User.Me.GetItem(Define.ItemType.Pheromone), User.Me.GetUnit(1)!.IsPheromone));
    }

    static EggStatus Egg(int id) => new()
    {
        Id = id, CreatedTime = TimeManager.CurrentTime.AddMinutes(-15), StartIncubateTime = TimeManager.CurrentTime.AddHours(-9), ParentId_1 = 1,
        ParentId_2 = 2,
        UnitInfo = new() { Status = new() { Hp = 60, Damage = 6, Speed = 5 } },
    };

    static readonly Define.ItemType[] Goods =
        [Define.ItemType.Pheromone, Define.ItemType.GoldenPheromone, Define.ItemType.GoldenHammer, Define.ItemType.GoldenMeat];

    /// <summary>It rests from its last egg, so there is time for a pheromone.</summary>
    static UnitInfo Grown(int id) => new()
    {
        Id = id, Growth = null, CanActionTime = TimeManager.CurrentTime.AddMinutes(30),
        Status = new() { Hp = 100 + 10 * id, Damage = 10 + id, Speed = 10 + id },
    };

    static SceneObject Cell(IceBox_Popup box) => box.Object.GetAllInChildren<UI_IceBoxSlot>()[0].Object;

    static string Record() => Records.Write(new
    {
        User.Me.Inventory, User.Me.EggDatas, User.Me.IceUnitDatas,
        Units = User.Me.UnitDatas.OrderBy(unit => unit.Id).Select(unit => (unit.Id, unit.Status.Level, unit.IsGrowthCompleted)),
    });

    void ShowCard(int id)
    {
        ReadNews();
        var unit = World.Unit.GetUnit(id)!;
        unit.ShowUnit();
        World.UI.ShowPopupUI<UnitInfo_Popup>().SetUnitInfo(unit);
        Rest();
    }

    void Agree()
    {
        See(nameof(SelectQ_Popup));
        Rest();
        Tap(World.UI.SelectQ!.Object.Part("LeftBtn"));
        Heard();
    }

    void Heard()
    {
        Until(() => !NetworkManager.IsWaitingForResponse && NetworkManager.QueueCount == 0, "heard from the server");
        Rest();
    }
}
