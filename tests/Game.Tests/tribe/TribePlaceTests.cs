using Engine;
using Zorvik.Tribe.Battle;
using Zorvik.Tribe.Battle.Shared.Enums;
using Zorvik.Tribe.Battle.Shared.Models;
using Zorvik.Tribe.Battle.Shared.Models.Unions;
using Zorvik.Tribe.Battle.Shared.Models.V2;

namespace Game.Tests;

/// <summary>Bases, relics, portals, the scarecrow, and places where groups gather.</summary>
public class TribePlaceTests : TribeScreenTest
{
    static TribeUnitGroup Group => Game.TribeGroup.GetMyGroups()[0];

    static void PutGroupOn(TribeEntity place)
    {
        Group.EntityData.Position = place.EntityData.Position;
        Game.TribeField.SelectedTile = place.CurTile;
    }

    [Fact]
    public void What_was_gathered_is_collected_by_its_owner()
    {
        Arrive();
        var node = Game.TribeBuild.All<GatheringNode>().First();
        PutGroupOn(node);
        End.Answer(HubMethod.RequestDataAsync, _ => (DataResponseUnion)new GatheringNodeDataResponse
        {
            GatheringNodeComponentData = new()
            {
                EntityId = node.Id, NodeType = GatheringType.Wood, Level = 2, Capacity = 100, Remaining = 40,
                ActiveGatherings =
                [
                    new() { EntityId = Group.Id, UserId = User.Me.Id, MainGatherCount = 7 },
                    new() { EntityId = 999, UserId = "grubb", MainGatherCount = 30 },
                ],
            },
        });
        var popup = Open<GatheringNodeInfo_Popup>(node);
        Assert.True(Comes(() => popup.GetTextMesh(GatheringNodeInfo_Popup.Texts.CapacityText).Text == "40/100"));
        Assert.Equal("7", popup.GetTextMesh(GatheringNodeInfo_Popup.Texts.AllYieldText).Text);
        // Of a group that has left the map nothing can be told.
        Assert.Single(popup.Object.GetAllInChildren<GatheringUnit>());
        Press(popup, "ReceiveBtn");
        Assert.Equal(Group.Id, Sent<ClaimGatheredCommandWrapper>().Command!.UnitGroupEntityId);

        var list = Open<GatheringInfo_Popup>();
        Assert.True(Comes(() => list.GetObject(GatheringInfo_Popup.GameObjects.MainSet).Active));
        Assert.Single(list.Object.GetAllInChildren<GatheringUnit>());
    }

    /// <summary>The news of a night comes at once when the computer wakes up, and the line has to answer meanwhile.</summary>
    [Fact]
    public void However_much_a_wood_tells_the_map_asks_once_and_once_more()
    {
        Arrive();
        var node = Game.TribeBuild.All<GatheringNode>().First();
        var asked = 0;
        End.Answer(HubMethod.RequestDataAsync, _ => (DataResponseUnion)new GatheringNodeDataResponse
        {
            GatheringNodeComponentData = new() { EntityId = node.Id, Level = 2, Capacity = 100, Remaining = 90 - ++asked },
        });
        var sheet = Open<GatheringNodeInfo_Popup>(node);
        Assert.True(Comes(() => sheet.GetTextMesh(GatheringNodeInfo_Popup.Texts.CapacityText).Text == "89/100"));
        Do(() =>
        {
            for (var piece = 0; piece < 1500; piece++) Handler.Receiver.ProcessMessage(new GatherTickMessage { NodeEntityId = node.Id });
        });
        // The map and the sheet.
        Assert.True(Comes(() => asked >= 5 && node.Data.Remaining < 87));
        Loop.Advance(0.5);
        Assert.Equal(5, asked);
    }

    /// <summary>Its owner has left the tribe that holds the land, or a raid has thrown it there.</summary>
    [Fact]
    public void The_own_base_opens_on_foreign_land_and_its_sheet_goes_where_it_goes()
    {
        Arrive();
        var nest = Game.TribeBuild.GetMyBase()!;
        nest.CurTile!.Info.OccupyingTribeID = "moons";
        Do(() => Game.UI.ShowPopupUI<TribeTile_Popup>().SetPos(nest.CurTile));
        Press(Top<TribeTile_Popup>()!, "InfoBtn");
        var sheet = Top<TribeBaseInfo_Popup>()!;
        string Points() => sheet.GetTextMesh(TribeBaseInfo_Popup.Texts.HPText).Text;
        var whole = Points();
        Do(() => nest.Hit(30));
        Assert.NotEqual(whole, Points());

        EntityData there = new() { EntityId = 7000, UserId = User.Me.Id, Position = Free };
        End.Broadcast(new RemoveEntityMessage { Id = 101, EntityId = nest.Id },
            new BuildMessage
            {
                Id = 102, EntityData = there, StatusData = nest.StatusComponentData, StructureData = new(), StructureComponentData = nest.Data,
            });
        Assert.True(Comes(() => Game.TribeField.SelectedTile?.Pos == Free));
        Assert.Same(sheet, Top<TribeBaseInfo_Popup>());
    }

    [Fact]
    public void A_base_shows_its_defenders_and_sends_them_away()
    {
        Arrive();
        var nest = Game.TribeBuild.GetMyBase()!;
        Game.TribeField.SelectedTile = nest.CurTile;
        nest.Data.DefenceUnitEntityIds = [Group.Id];
        nest.Data.LastMoveTime = TimeManager.CurrentTime.AddDays(-9);
        var popup = Open<TribeBaseInfo_Popup>(nest);
        Press(popup, "RecoveryBtn");
        Press(popup, "BubbleBtn");
        Assert.NotNull(Top<TribeBaseInfo_Popup>());
        Press(popup, "Own1");
        Press(Top<TribeDefenseUnitInfo_Popup>()!, "BanishBtn");
        Assert.Equal(nest.Id, Sent<RemoveUnitBaseCommandWrapper>().Command!.TargetBaseEntityId);
        Press(popup, "DeployBtn");
        var choice = Top<TribeSetUnit_Popup>()!;
        Assert.True(choice.IsSupport);
        Game.Unit.SortUnitList(Define.SortType.Level, isAscending: true);
        Press(choice, "AutoSelectBtn");
        Assert.Equal(135, choice.GetSelectUnits().Single().Info!.GetLevel());
    }

    [Fact]
    public void A_relic_is_taken_by_whoever_stands_there()
    {
        Arrive();
        var tower = Game.TribeBuild.All<PointTower>().First();
        Game.TribeField.SelectedTile = tower.CurTile;
        var popup = Open<Tribe_PointTower_Popup>(tower);
        Assert.False(popup.GetButton(Tribe_PointTower_Popup.Buttons.OccupyBtn).Interactable);
        PutGroupOn(tower);
        Do(() => TribeBattleReceiver.OnPointTower.Raise(hear => hear(tower)));
        Press(popup, "OccupyBtn");
        Assert.Equal(tower.Id, Sent<ClaimPointTowerCommandWrapper>().Command!.TargetEntityId);

        // Somebody was quicker: it does not shine for this tribe.
        tower.Data.OccupyingTribeId = "";
        tower.Init(tower.Data);
        End.FallSilent(HubMethod.SendCommand);
        Press(Open<Tribe_PointTower_Popup>(tower), "OccupyBtn");
        Assert.True(tower.Object.Part("Head_On").Active);
        End.Push(HubMethod.OnErrorMessage, new UserErrorMessage { ErrorType = UserErrorType.MoveError });
        Assert.True(Comes(() => !tower.Object.Part("Head_On").Active));

        // The own tribe has it already.
        tower.Data.OccupyingTribeId = User.Me.TribeId;
        Assert.False(Open<Tribe_PointTower_Popup>(tower).GetButton(Tribe_PointTower_Popup.Buttons.OccupyBtn).Interactable);

        tower.Data.BuffCount = 4;
        popup = Open<Tribe_PointTower_Popup>(tower);
        Assert.True(Comes(() => !popup.IsAlive));
    }

    [Fact]
    public void Groups_are_called_from_the_other_portal()
    {
        Arrive();
        var portal = Mine<TribePortal>();
        Game.TribeField.SelectedTile = Game.TribeField.GetTile(Free);
        PutGroupOn(portal);
        Game.TribeField.SelectedTile = Game.TribeField.GetTile(Free);
        var popup = Open<PortalRecall_Popup>();
        var row = popup.Object.GetInChildren<TribeMoveGroupBtn>()!;
        Do(() => row.Get<Button>()!.Click());
        Press(popup, "RecallBtn");
        // There is no portal here.
        Assert.Empty(End.Commands.OfType<TribePortalCommandWrapper>());
        Assert.NotNull(Top<PortalRecall_Popup>());
    }

    /// <summary>What is too early counts as soon as possible. In December, January is not.</summary>
    [Theory]
    [InlineData("DayScroll", 12)]
    [InlineData("MonthScroll", 1)]
    public void The_next_practice_begins_on_a_mark_of_five_minutes(string list, int month)
    {
        Arrive();
        var scarecrow = Mine<Scarecrow>();
        scarecrow.Data.StartTime = null;
        Clock.Set("2026-12-22T12:00:00Z");
        scarecrow.Data.CooldownEndTime = TimeManager.CurrentTime.AddHours(2);
        Press(Open<ScarecrowInfo_Popup>(scarecrow), "ReservationBtn");
        var popup = Top<ScarecrowReservation_Popup>()!;
        Do(() => popup.Object.Part<DropDown>(list).Value = 0);
        Press(popup, "ReservationBtn");
        var start = Sent<ScheduleScarecrowCommandWrapper>().Command!.StartTime!.Value;
        Assert.Equal((month, 0), (start.ToLocalTime().Month, start.Minute % 5));
        Assert.InRange(start, scarecrow.Data.CooldownEndTime, scarecrow.Data.CooldownEndTime.AddDays(month == 12 ? 0.01 : 31));
    }

    /// <summary>Those without words of their own keep the words of the one before.</summary>
    [Fact]
    public void The_lab_tells_what_a_tribe_will_learn()
    {
        Arrive();
        var lab = Open<ResearchLab_Popup>();
        List<(string?, string, string)> told = [];
        foreach (var button in Enum.GetValues<ResearchLab_Popup.Buttons>()
            .Except([ResearchLab_Popup.Buttons.BGExitBtn, ResearchLab_Popup.Buttons.CapacityBtn, ResearchLab_Popup.Buttons.ResearchBtn]))
        {
            Do(() => lab.GetButton(button).Click());
            told.Add((lab.GetImage(ResearchLab_Popup.Images.SelectResearchImg).Sprite?.Name, TextOf(lab, "SelectResearchNameText"),
                TextOf(lab, "SelectResearchInfoText")));
        }
        Assert.Equal((19, 17), (told.Count, told.Distinct().Count()));
        Assert.DoesNotContain(told, research => research.Item1 == null || research.Item2.StartsWith("Missing", StringComparison.Ordinal)
            || research.Item3.StartsWith("Missing", StringComparison.Ordinal));
    }

    [Fact]
    public void Whoever_comes_for_the_first_time_gets_the_guide()
    {
        Managers.Global.LocalData.HasSeenTribeGuide = false;
        Arrive();
        Assert.True(Comes(() => Top<Tribe_Guide_Popup>() != null));
        var guide = Top<Tribe_Guide_Popup>()!;
        List<(string?, string)> pages = [];
        for (var topic = 0; topic < 10; topic++)
        {
            Press(guide, $"Topic{topic}");
            for (var before = ""; guide.GetTextMesh(Tribe_Guide_Popup.Texts.DescText).Text is var text && text != before; Press(guide, "RightBtn"))
                pages.Add((guide.GetImage(Tribe_Guide_Popup.Images.GuideImage).Sprite?.Name, before = text));
        }
        Assert.Equal(31, pages.Distinct().Count());
        Assert.DoesNotContain(null, pages.Select(page => page.Item1));
        Press(guide, "Topic10");
        Press(guide, "RightBtn");
        Assert.True(guide.Object.Part("PointGuide_1").Active);
    }
}
