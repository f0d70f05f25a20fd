using Engine;

namespace Game.Tests;

/// <summary>Every button of these screens can be reached and does something that works.</summary>
public class EveryButtonTests : HomeTest
{
    // Some buttons lead to the field.
    public EveryButtonTests() => new SceneObject("MainCam").Add<Camera>();

    static readonly Dictionary<string, Func<UI_Popup>> Openers = new()
    {
        [nameof(Nest_Popup)] = () =>
        {
            Game.Breed.ShowNestPopup(Game.Breed.GetNestById(3));
            return UI.Nest!;
        },
        [nameof(NestBuild_Popup)] = () => Open<NestBuild_Popup>(),
        [nameof(NestUpgrade_Popup)] = () =>
        {
            Game.Breed.ShowNestPopup(Game.Breed.GetNestById(3));
            return Open<NestUpgrade_Popup>();
        },
        [nameof(IncubatorUpgrade_Popup)] = () => Open<IncubatorUpgrade_Popup>(),
        [nameof(Incubator_Popup)] = () => Open<Incubator_Popup>(),
        [nameof(IncubatorCloseUp_Popup)] = () => Open<IncubatorCloseUp_Popup>(card => card.SettingPopup(1)),
        [nameof(NewUnit_Popup)] = () =>
        {
            Game.Breed.Hatch(new EggStatus(), 26, 0, UserPlayPhase.AFTER_LEVEL50_TRIBE);
            return UI.newUnit!;
        },
        [nameof(UnitInfo_Popup)] = () =>
        {
            Creature(26).ShowUnit();
            return Open<UnitInfo_Popup>(card => card.SetUnitInfo(Creature(26)));
        },
        [nameof(UnitChoose_Popup)] = () =>
        {
            // One group fits on the screen.
            Managers.Global.LocalData.UnitTagFilter = 1;
            return Open<UnitChoose_Popup>(picker =>
            {
                picker.SetChooseMode(true);
                picker.SetChooseType(Define.ChooseType.MutantBossRaid);
            });
        },
        [nameof(FoodValue_Popup)] = () =>
        {
            User.Me.Food = 0;
            return Open<FoodValue_Popup>();
        },
        [nameof(HomeZorvikFilter_Popup)] = () => Open<HomeZorvikFilter_Popup>(),
        [nameof(AllUnit_Popup)] = () =>
        {
            // One group fits on the screen.
            Managers.Global.LocalData.UnitTagFilter = 1;
            return Open<AllUnit_Popup>(list => list.OnOffBanishMode());
        },
        [nameof(IceBox_Popup)] = () => Open<IceBox_Popup>(),
        [nameof(NestOverview_Popup)] = () =>
        {
            // Two nests fit on the screen. In the first one lies no egg, which would cover it.
            User.Me.NestDatas[0].Tag = User.Me.NestDatas[5].Tag = 1;
            (Managers.Global.LocalData.NestTagFilter, Managers.Global.LocalData.NestAscendingSort) = (1, 1);
            return Open<NestOverview_Popup>();
        },
        [nameof(NestAutoFillSetting_Popup)] = () => Open<NestAutoFillSetting_Popup>(),
        [nameof(Collection_Popup)] = () => Open<Collection_Popup>(),
        [nameof(NewLostMutation_Select_Popup)] = () => Open<NewLostMutation_Select_Popup>(),
        [nameof(NewLostMutationRevive_Popup)] = () => Open<NewLostMutationRevive_Popup>(tank => tank.Setting(CollectionType.BodyColor, 12)),
        [nameof(LostMutation_Result_Popup)] = () => Open<LostMutation_Result_Popup>(result => result.Success(CollectionType.BodyColor, 12, null)),
        [nameof(LostMutation_PheromoneValue_Popup)] = () => Open<LostMutation_PheromoneValue_Popup>(),
        [nameof(GreenPheromone_Popup)] = () => Open<GreenPheromone_Popup>(),
        [nameof(GreenPheromone_Confirm_Popup)] = () => Open<GreenPheromone_Confirm_Popup>(egg => egg.SetInfo(9, 10, 9, 9, 9, 9, 9, 9, 9, 9, 9, 9)),
        [nameof(HomeSkinSelect_Popup)] = () => Open<HomeSkinSelect_Popup>(wardrobe => wardrobe.Setting(HomeSkinType.egg)),
        [nameof(DeadUnit_Popup)] = () =>
        {
            Bury();
            return Open<DeadUnit_Popup>();
        },
        [nameof(Cemetery_Popup)] = () =>
        {
            Bury();
            return Open<Cemetery_Popup>(card => card.SetUnitInfo(User.Me.DeadUnitDatas[0].Id));
        },
        [nameof(UnitSkin_Popup)] = () => Open<UnitSkin_Popup>(look => look.SetSkin(Creature(3).Info!.Status.Skin)),
    };

    static void Bury() => User.Me.DeadUnitDatas = [new UnitInfo { Id = 900, RevivableTime = TimeManager.CurrentTime.AddHours(1) }];

    public static TheoryData<string> Screens => [.. Openers.Keys];

    [Theory]
    [MemberData(nameof(Screens))]
    public void Every_button_answers(string screen)
    {
        // Everything fits into the smallest incubator's card without scrolling.
        User.Me.IncubatorLevel = screen == nameof(Incubator_Popup) ? 0 : 2;
        var names = Buttons(Openers[screen]()).Select(button => button.Name).ToArray();
        foreach (var name in names)
        {
            UI.CloseAllPopupUI();
            var popup = Openers[screen]();
            Loop.Advance(1.5);
            if (Buttons(popup).FirstOrDefault(button => button.Name == name) is not { Interactable: true } found) continue;
            Assert.True(Finger.Tap(found.Object), $"{name} cannot be reached");
            Loop.Advance(1.2);
        }
    }

    /// <summary>What lies behind the panel is reached beside it only.</summary>
    static IEnumerable<Button> Buttons(UI_Popup popup) =>
        popup.Object.GetAllInChildren<Button>().Where(button => button.Name is not ("BackPanel" or "BG")).DistinctBy(button => button.Name);
}
