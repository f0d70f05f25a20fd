using Engine;
using Zorvik.Tribe.Battle;
using Zorvik.Tribe.Battle.Shared.Enums;
using Zorvik.Tribe.Battle.Shared.Models;
using Zorvik.Tribe.Battle.Shared.Models.Unions;
using Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

namespace Game.Tests;

/// <summary>What members do with the buildings of their tribe: each thing carried out once and refused once.</summary>
public class BuildingTests : TribeScreenTest
{
    [Fact]
    public void A_hurt_wall_is_mended_if_the_materials_are_there()
    {
        Arrive();
        var wall = Game.TribeBuild.All<Wall>().First(known => known.IsMyTribe && known.Hp < known.MaxHp);
        Give(0, TribeItemType.Wood);
        Press(Open<WallInfo_Popup>(wall), "RepairBtn");
        var repair = Top<TribeRepair_Popup>()!;
        Press(repair, "RepairBtn");
        Assert.Equal(Words("tribe_error_resourcenotenough"), Toast);
        Assert.Empty(End.Commands.OfType<RepairCommandWrapper>());

        // Somebody has filled the store.
        Server.Answer("tribe/get-inventory",
            new { tribeInventory = new Dictionary<TribeItemType, int> { [TribeItemType.Wood] = 1000, [TribeItemType.Stone] = 1000 } });
        End.Broadcast(new InventoryUpdateMessage { Id = 101 });
        Assert.True(Comes(() => TribeStock.Count(TribeItemType.Stone) == 1000));
        Assert.Equal(2, repair.Object.GetAllInChildren<TribeMaterials>().Count);
        Press(repair, "RepairBtn");
        Assert.Equal(wall.Id, Sent<RepairCommandWrapper>().Command!.TargetEntityId);
        Assert.Null(Top<WallInfo_Popup>());
    }

    [Fact]
    public void There_is_nothing_to_mend_on_a_whole_wall()
    {
        Arrive();
        var wall = Game.TribeBuild.All<Wall>().First(known => known.IsMyTribe && known.Hp < known.MaxHp);
        Press(Open<WallInfo_Popup>(wall), "RepairBtn");
        // Somebody else was quicker.
        Do(() => wall.Heal(wall.MaxHp));
        Assert.True(Comes(() => Top<TribeRepair_Popup>() == null));
        Press(Top<WallInfo_Popup>()!, "RepairBtn");
        Assert.Null(Top<TribeRepair_Popup>());
        Assert.Equal(Words("structure_maxhp"), Toast);
    }

    [Fact]
    public void Builders_take_down_a_wall_and_others_do_not()
    {
        Arrive();
        Be(TribeRole.Normal);
        var popup = Open<WallInfo_Popup>(Mine<Wall>());
        Press(popup, "DestroyBtn");
        Assert.Null(Top<DestroyStructure_Popup>());

        Be(TribeRole.Builder);
        Press(popup, "DestroyBtn");
        Press(Top<DestroyStructure_Popup>()!, "YesBtn");
        Assert.Equal(Mine<Wall>().Id, Sent<DemolitionCommandWrapper>().Command!.TargetEntityId);
    }

    /// <summary>Three buildings, three questions: what follows is not the same.</summary>
    [Fact]
    public void Whoever_takes_the_warehouse_down_is_told_that_the_land_goes_too()
    {
        Arrive();
        Be(TribeRole.Master);
        string Question<T>(TribeStructure about) where T : DestroyStructure_Popup
        {
            Do(() => Game.UI.ShowPopupUI<T>().SetStructure(about));
            return Top<T>()!.GetTextMesh(DestroyStructure_Popup.Texts.QuestionText).Text;
        }
        Assert.Equal(Words("tribe_destroy_question"), Question<DestroyStructure_Popup>(Mine<Wall>()));
        Assert.Equal(Words("tribe_destroy_warehouse"), Question<DestroyStructure_Popup>(Mine<Warehouse>()));
        Assert.Equal(Words("tribe_destroy_cancel"), Question<CancelDestroy_Popup>(Mine<Warehouse>()));
    }

    [Fact]
    public void Nobody_looks_at_what_has_fallen()
    {
        Arrive();
        Open<WallInfo_Popup>(Mine<Wall>());
        Do(() => Game.TribeBuild.DestroyStructureByEntityId(Mine<Wall>().Id));
        Assert.True(Comes(() => Top<WallInfo_Popup>() == null));
        Open<WarehouseInfo_Popup>(Mine<Warehouse>());
        Assert.True(Comes(() => Top<WarehousePanel_Popup>() != null));
        Do(() => Game.TribeBuild.DestroyStructureByEntityId(Mine<Warehouse>().Id));
        Assert.True(Comes(() => Top<UI_Popup>() == null));
    }

    [Fact]
    public void Only_the_neighbours_of_a_fallen_wall_let_go()
    {
        Arrive();
        Wall At(int x) => Game.TribeBuild.GetOnTile<Wall>(new(x, 39))!;
        int[] Joined(int x) => [.. At(x).Object.Child("Body")!.Child("Links")!.Children.Index().Where(link => link.Item.Active).Select(link => link.Index)];

        Assert.Equal([1, 5], Joined(47));
        Assert.Equal([1, 5], Joined(49));
        Do(() => Game.TribeBuild.DestroyStructureByEntityId(At(48).Id));
        Assert.Equal([5], Joined(47));
        Assert.Equal([1], Joined(49));
    }

    [Fact]
    public void Nobody_mends_what_has_just_been_hit()
    {
        Arrive();
        var wall = Mine<Wall>();
        wall.StructureComponentData.LastHitTime = TimeManager.CurrentTime;
        var popup = Open<WallInfo_Popup>(wall);
        Assert.False(popup.GetButton(WallInfo_Popup.Buttons.RepairBtn).Interactable);
        Assert.Matches("^[0-9]{2}:[0-9]{2}$", popup.GetTextMesh(WallInfo_Popup.Texts.RepairText).Text);
        wall.StructureComponentData.LastHitTime = TimeManager.CurrentTime.AddDays(-1);
        popup.SetUI(wall);
        Assert.True(popup.GetButton(WallInfo_Popup.Buttons.RepairBtn).Interactable);
    }

    [Fact]
    public void What_lies_ready_is_built_and_what_does_not_is_not()
    {
        Arrive();
        var popup = Open<TribeBuild_Popup>();
        Assert.True(Comes(() => popup.GetObject(TribeBuild_Popup.GameObjects.MainSet).Active));
        Assert.Equal("1000", popup.GetTextMesh(TribeBuild_Popup.Texts.WallCountText).Text);
        Press(popup, "CatapultBtn");
        Press(popup, "NoticeBoardBtn");
        Assert.NotNull(Top<TribeBuild_Popup>());
        Press(popup, "WallBtn");
        Assert.Null(Top<TribeBuild_Popup>());
        var order = Sent<BuildCommandWrapper>().Command!;
        Assert.True(order.Position == Free);
        Assert.Equal(TribeStructureType.StructureWall, order.BuildType);
    }

    [Fact]
    public void A_tribe_without_a_scarecrow_builds_one_from_materials()
    {
        Arrive();
        Game.TribeBuild.DestroyStructureByEntityId(Mine<Scarecrow>().Id);
        var popup = Open<TribeBuild_Popup>();
        Press(popup, "ScarecrowBtn");
        Press(Top<SpecialBuild_Popup>()!, "BuildBtn");
        Assert.Equal(TribeStructureType.StructureScarecrow, Sent<BuildCommandWrapper>().Command!.BuildType);
    }

    [Fact]
    public void The_workshop_makes_what_a_crafter_wants_until_the_line_is_full()
    {
        Arrive();
        var warehouse = Mine<Warehouse>();
        Open<WarehouseInfo_Popup>(frame => frame.SetUI(warehouse, WarehouseInfo_Popup.TabType.Craft));
        Assert.True(Comes(() => Top<CraftingPanel_Popup>() != null));
        Press(Top<CraftingPanel_Popup>()!, "Crafting2");
        var popup = Top<Crafting_Popup>()!;
        Press(popup, "ClawAmmoBtn");
        Be(TribeRole.Normal);
        Press(popup, "CraftingBtn");
        Assert.Empty(End.Commands.OfType<CraftingCommandWrapper>());
        Be(TribeRole.Crafter);
        Press(popup, "CraftingBtn");
        var order = Sent<CraftingCommandWrapper>().Command!;
        Assert.Equal((1, TribeItemType.AmmoClaw), (order.QueueId, order.ItemType));

        void Make(params TribeItemType[] line) =>
            Do(() => TribeBattleReceiver.OnCraftingUpdated.Raise(hear =>
                hear(1, [.. line.Select((item, i) =>
                    new CraftingInfo { ItemType = item, StartTime = i == 0 ? TimeManager.CurrentTime.AddMinutes(-line.Length) : null })])));
        Make([.. Enumerable.Repeat(TribeItemType.AmmoClaw, 5)]);
        Press(popup, "CraftingBtn");
        Assert.Single(End.Commands.OfType<CraftingCommandWrapper>());
        // The first gets ready while the question is open.
        Press(popup, "CraftingBtn4");
        Make([.. Enumerable.Repeat(TribeItemType.AmmoClaw, 4)]);
        Press(Top<CancelCrafting_Popup>()!, "YesBtn");
        Assert.Equal(2, Sent<CancelCraftingCommandWrapper>().Command!.QueueIndex);
        Press(popup, "CraftingBtn1");
        Make(TribeItemType.AmmoClaw, TribeItemType.AmmoClaw);
        Assert.Null(Top<CancelCrafting_Popup>());
    }

    [Fact]
    public void Only_the_leader_takes_down_the_warehouse_and_lets_it_stay()
    {
        Arrive();
        var warehouse = Mine<Warehouse>();
        Open<WarehouseInfo_Popup>(frame => frame.SetUI(warehouse, WarehouseInfo_Popup.TabType.Warehouse));
        Assert.True(Comes(() => Top<WarehousePanel_Popup>() != null));
        var page = Top<WarehousePanel_Popup>()!;
        Game.Tribe.Data!.Master = "somebody";
        Press(page, "DestroyBtn");
        Assert.Null(Top<DestroyStructure_Popup>());

        Game.Tribe.Data.Master = User.Me.Id;
        warehouse.Data.KillSwitchStartTime = TimeManager.CurrentTime.AddMinutes(-179.5);
        Do(() => TribeBattleReceiver.OnKillSwitchWareHouse.Raise(hear => hear(warehouse)));
        Assert.Matches("\n00:(29|30)$", page.GetTextMesh(WarehousePanel_Popup.Texts.DestroyText).Text);
        Press(page, "DestroyBtn");
        Press(Top<CancelDestroy_Popup>()!, "YesBtn");
        Assert.Equal(warehouse.Id, Sent<DemolitionCommandWrapper>().Command!.TargetEntityId);
        Assert.Null(Top<WarehouseInfo_Popup>());
    }

    /// <summary>The panel goes with its frame, and the tabs change it.</summary>
    [Fact]
    public void The_warehouse_can_be_looked_at_from_afar()
    {
        Arrive();
        var frame = Open<WarehouseInfo_Popup>(opened => opened.SetUI(null, WarehouseInfo_Popup.TabType.Donation));
        Assert.True(Comes(() => Top<DonationPanel_Popup>() != null));
        Press(frame, "Tab1Btn");
        Assert.Equal("1000", Top<WarehousePanel_Popup>()!.GetTextMesh(WarehousePanel_Popup.Texts.WallCountText).Text);
        Assert.False(Top<WarehousePanel_Popup>()!.GetButton(WarehousePanel_Popup.Buttons.RepairBtn).Interactable);
        Press(frame, "Tab2Btn");
        Assert.All(Top<CraftingPanel_Popup>()!.Btns, line => Assert.False(line.Get<Button>()!.Interactable));
        Top<CraftingPanel_Popup>()!.OnEscape();
        Loop.Advance(1);
        Assert.False(frame.IsAlive);
    }

    [Fact]
    public void A_catapult_is_loaded_with_what_was_chosen()
    {
        Arrive();
        var catapult = Mine<TribeCatapult>();
        Press(Open<CatapultInfo_Popup>(catapult), "ChargeBtn");
        var popup = Top<AmmoCharge_Popup>()!;
        Press(popup, "ChargeBtn");
        Assert.Same(popup, Top<AmmoCharge_Popup>());
        var slider = popup.Object.Part<Slider>("ClawAmmoSlider");
        // Twelve of twenty are there.
        Assert.Equal(8, slider.Max);
        var field = popup.Object.Part<TextInput>("ClawAmmoInputField");
        // The caret stands before the zero.
        field.Edit();
        Input.Strike(Key.Home);
        Loop.Step(0.1);
        Input.Type("3");
        Loop.Step(0.1);
        Assert.Equal((3, "3"), (slider.Value, field.Text));
        slider.Value = 5;
        Press(popup, "ChargeBtn");
        Assert.Equal(new() { [TribeAmmoType.AmmoClaw] = 5 }, Sent<ChargeAmmoCommandWrapper>().Command!.ChargeAmmo);
    }

    [Fact]
    public void A_notice_is_written_and_read()
    {
        Arrive();
        var board = Mine<NoticeBoard>();
        var popup = Open<TribeNoticeBoardInfo_Popup>(board);
        Press(popup, "WriteBtn");
        Top<WriteNoticeBoard_Popup>()!.Object.Part<TextInput>("Notice").Text = "Raid at noon!";
        // The line breaks off.
        Do(UI.CloseAllPopupUI);
        popup = Open<TribeNoticeBoardInfo_Popup>(board);
        Press(popup, "WriteBtn");
        Press(Top<WriteNoticeBoard_Popup>()!, "WriteBtn");
        Assert.Equal("Raid at noon!", Sent<NoticeBoardCommandWrapper>().Command!.Content);
        Assert.Equal("Raid at noon!", popup.GetTextMesh(TribeNoticeBoardInfo_Popup.Texts.NoticeText).Text);
        board.Data.Content = "<b>Hello</b>";
        Press(Open<NoticeBoard_Popup>(board), "CopyBtn");
        Assert.Equal("<b>Hello</b>", Device.Clipboard);
    }

    [Fact]
    public void A_ranking_that_does_not_come_closes_its_list()
    {
        Arrive();
        End.Answer(HubMethod.RequestDataAsync, _ => (DataResponseUnion)new BossDamageResponse
        {
            UserDamages = new() { ["a"] = new() { Name = "Ana", Damage = 5 }, ["b"] = new() { Name = "Ben", Damage = 70000 } },
        });
        var boss = Game.TribeBuild.All<TribeFieldBoss>().First();
        var list = Open<FieldBossRankingList_Popup>();
        Do(() => list.SetFieldBoss(boss));
        Assert.True(Comes(() => list.Object.GetAllInChildren<UI_Scarecrow_Reward>().Count == 2));
        Assert.Equal("Ben", list.Object.GetAllInChildren<UI_Scarecrow_Reward>()[0].Object.Part<Label>("UserNameText").Text);

        End.Refuse(HubMethod.RequestDataAsync);
        Do(() => list.SetFieldBoss(boss));
        Assert.True(Comes(() => !list.IsAlive));
    }

    [Fact]
    public void A_tile_tells_whose_it_is()
    {
        Arrive();
        Game.TribeField.SelectedTile = Game.TribeField.GetTile(new(57, 33));
        var popup = Open<EnemyTribeInfo_Popup>();
        Assert.True(Comes(() => popup.Object.Part("MainSet").Active));
        Assert.StartsWith("[", popup.GetTextMesh(EnemyTribeInfo_Popup.Texts.EnemyTribeName).Text, StringComparison.Ordinal);
        Game.TribeField.SelectedTile = Game.TribeField.GetTile(new(50, 62));
        Assert.True(Open<EnemyTribeInfo_Popup>().Object.Part("SubSet").Active);
    }
}
