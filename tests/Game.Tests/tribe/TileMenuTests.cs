using Engine;
using Zorvik.Tribe.Battle;
using Zorvik.Tribe.Battle.Shared.Enums;
using Zorvik.Tribe.Battle.Shared.Models;
using Zorvik.Tribe.Battle.Shared.Models.Unions;
using Zorvik.Tribe.Battle.Shared.Models.V2;
using Zorvik.Tribe.Battle.Shared.Models.V2.Messages;
using Zorvik.Tribe.Battle.Shared.Utils;

namespace Game.Tests;

/// <summary>What a tile offers, and what goes out to the server when the player takes it up.</summary>
public class TileMenuTests : TribeTest
{
    static readonly TilePosition Nest = new(47, 45), Node = new(44, 47);

    public TileMenuTests()
    {
        User.Me.TribeId = SampleField.MyTribe;
        Game.Tribe.Data = new() { Id = SampleField.MyTribe, Members = new() { [User.Me.Id] = new() { UserId = User.Me.Id, Role = TribeRole.Master } } };
        Field = SampleField.Make();
    }

    /// <summary>The player's group that gathers at the node, and can go anywhere.</summary>
    static TribeUnitGroup Idler => Game.TribeGroup.GetMyGroups().Single(group => group.Level == 42);

    static void Arrive()
    {
        Join();
        Assert.True(Comes(() => !Game.Game.IsSceneLoading));
    }

    static T OpenAt<T>(TilePosition at) where T : UI_Popup
    {
        Game.TribeField.SelectedTile = Game.TribeField.GetTile(at);
        return Open<T>(popup => (popup as IAboutTile)?.SetPos(Game.TribeField.SelectedTile!));
    }

    static string Offers(TribeTile_Popup menu)
    {
        string[] names = ["Info", "Move", "Occupy", "NonOccupy", "Build", "Spawn", "Recall"];
        return string.Join(' ', names.Where(name => Part(menu, name + "Btn").Active).Select(Shown));

        string Shown(string name) =>
            name == "Info" && !Part(menu, "InfoBtn").Get<Button>()!.Interactable ? "-" : name == "Move" ? TextOf(menu, "MoveBtn") : name;
    }

    static TilePosition Sand => Game.TribeField.TileList.First(tile => tile.Info.IsWalkable() && !tile.Info.IsBuildable()).Pos;

    /// <summary>Who looks at a tile: a member of the tribe or a player without one, each without a group there and with one.</summary>
    static readonly (TribeRole? Role, bool HasGroup)[] Players = [(TribeRole.Master, false), (TribeRole.Normal, true), (null, false), (null, true)];

    [Theory]
    [InlineData("own base", 47, 45, "Info Go there Spawn", "Info Go there Occupy Spawn Recall", "Info Go there Spawn", "Info Go there Spawn Recall")]
    [InlineData("a mate's base", 45, 43, "Info Go there", "Info Go there", "Info Attack", "Info Attack")]
    [InlineData("the tribe's warehouse", 48, 42, "Info Go there", "Info Go there", "Info Attack", "Info Attack")]
    [InlineData("own land", 49, 43, "Info Go there", "Info Go there NonOccupy Build", "Info Attack", "Info Attack")]
    [InlineData("free land", 48, 47, "- Go there", "- Go there Occupy", "- Go there", "- Go there")]
    [InlineData("sand", 0, 0, "- Go there", "- Go there", "- Go there", "- Go there")]
    [InlineData("foreign land", 44, 33, "Info Attack", "Info Attack", "Info Attack", "Info Attack")]
    [InlineData("a foreign building", 44, 31, "Info Attack", "Info Attack", "Info Attack", "Info Attack")]
    [InlineData("a stranger's base", 53, 47, "Info Attack", "Info Attack Occupy", "Info Attack", "Info Attack")]
    [InlineData("a place to gather", 44, 47, "Info Go there", "Info Go there", "Info Attack", "Info Attack")]
    [InlineData("a relic", 42, 52, "Info Go there", "Info Go there", "Info Go there", "Info Go there")]
    [InlineData("a boss", 44, 55, "Info Attack", "Info Attack Occupy", "Info Attack", "Info Attack")]
    [InlineData("beside a boss", 44, 56, "- Attack", "- Attack Occupy", "- Attack", "- Attack")]
    [InlineData("a fight", 52, 45, "Info Attack", "Info Attack", "Info Attack", "Info Attack")]
    public void A_tile_offers_what_can_be_done_there(string what, int x, int y, params string[] offers)
    {
        Arrive();
        var at = what == "sand" ? Sand : new(x, y);
        var seen = new List<string>();
        foreach (var (role, hasGroup) in Players)
        {
            User.Me.TribeId = role == null ? "" : SampleField.MyTribe;
            Game.Tribe.Data = role == null
                ? null
                : new() { Id = SampleField.MyTribe, Members = new() { [User.Me.Id] = new() { UserId = User.Me.Id, Role = role.Value } } };
            Game.TribeGroup.TeleportGroup(Idler.Id, hasGroup ? at : new(48, 48));
            var menu = OpenAt<TribeTile_Popup>(at);
            seen.Add(Offers(menu));
            UI.ClosePopupUI(menu);
        }
        Assert.Equal(string.Join('|', offers), string.Join('|', seen));
    }

    /// <summary>A click of a touchpad may begin and end within one frame.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_double_tap_on_the_last_button_opens_nothing_behind_it(bool isQuick)
    {
        void Tap(Vector2 at)
        {
            Input.Press(at);
            if (!isQuick) Loop.Advance(0.05);
            Input.Release();
            Loop.Advance(0.1);
        }
        Arrive();
        var hold = Part(OpenAt<TribeOccupy_Popup>(new(48, 47)), "OccupyBtn");
        Game.TribeInput.CamFollowTarget(Game.TribeField.GetTile(new(48, 40))!.Position);
        Loop.Advance(0.5);
        var place = Finger.PointOf(hold);
        Assert.True(Game.TribeField.GetTileAt(place)!.Info.IsWalkable());
        Tap(place);
        Assert.False(UI.IsShowPopup());
        Assert.Single(End.Commands);
        Tap(place);
        Assert.False(UI.IsShowPopup());
    }

    /// <summary>News may close everything at any time.</summary>
    [Fact]
    public void A_tile_glows_no_longer_than_something_is_open_about_it()
    {
        Arrive();
        Game.TribeGroup.GetMyGroups().ForEach(Game.TribeGroup.DestroyUnitGroup);
        var tile = Game.TribeField.GetTile(new(48, 49))!;
        foreach (var isGoingOn in new[] { false, true })
        {
            var menu = OpenAt<TribeTile_Popup>(tile.Pos);
            tile.SelectTileColor();
            if (isGoingOn) Tap(menu, "MoveBaseBtn");
            Loop.Advance(0.3);
            Assert.NotEqual(tile.GetTilecColor(), tile.Color);
            UI.CloseAllPopupUI();
            Loop.Advance(0.5);
            Assert.Equal(tile.GetTilecColor(), tile.Color);
        }
    }

    [Theory]
    [InlineData("free land", 48, 49, 0)]
    [InlineData("a building", 44, 31, 1)]
    [InlineData("a wild group", 51, 48, 2)]
    [InlineData("sand", 0, 0, 3)]
    [InlineData("foreign land", 44, 33, 4)]
    [InlineData("free land, with groups out", 48, 49, 5, true)]
    [InlineData("beside a stranger's base", 54, 48, 6)]
    [InlineData("beside a relic", 42, 53, 7)]
    public void A_base_moves_only_where_nothing_is_in_its_way(string what, int x, int y, int why, bool isOut = false)
    {
        Arrive();
        if (!isOut) Game.TribeGroup.GetMyGroups().ForEach(Game.TribeGroup.DestroyUnitGroup);
        var menu = OpenAt<TribeTile_Popup>(what == "sand" ? Sand : new(x, y));
        Assert.Equal(why, menu.IsBaseMove());
        Tap(menu, "MoveBaseBtn");
        Assert.Equal(why == 0, UI.GetCurrentPopup<TribeMoveBase_Popup>() != null);
        Assert.Equal(why > 0, UI.GetCurrentPopup<TextNoti_Popup>() != null);
    }

    [Fact]
    public void Leaders_found_the_land_and_nobody_else()
    {
        Arrive();
        Game.TribeBuild.DestroyStructureByEntityId(Game.TribeBuild.GetMyWareHouseInField()!.Id);
        Game.TribeGroup.TeleportGroup(Idler.Id, new(48, 47));
        Assert.Equal("- Go there Build", Offers(OpenAt<TribeTile_Popup>(new(48, 47))));
        Game.Tribe.Data!.Members![User.Me.Id].Role = TribeRole.Builder;
        Assert.Equal("- Go there", Offers(OpenAt<TribeTile_Popup>(new(48, 47))));
    }

    [Theory]
    [InlineData(47, 45, nameof(TribeBaseInfo_Popup))]
    [InlineData(48, 42, nameof(WarehouseInfo_Popup))]
    [InlineData(45, 40, nameof(WallInfo_Popup))]
    [InlineData(46, 40, nameof(CatapultInfo_Popup))]
    [InlineData(50, 41, nameof(AlarmTowerInfo_Popup))]
    [InlineData(45, 42, nameof(TribeBuffTowerInfo_Popup))]
    [InlineData(50, 44, nameof(TribePortalInfo_Popup))]
    [InlineData(49, 45, nameof(AmmoDistributorInfo_Popup))]
    [InlineData(46, 44, nameof(TribeNoticeBoardInfo_Popup))]
    [InlineData(48, 44, "scarecrow_isactive")]
    [InlineData(44, 47, nameof(GatheringNodeInfo_Popup))]
    [InlineData(42, 52, nameof(Tribe_PointTower_Popup))]
    [InlineData(50, 62, nameof(TribeFieldBuffTowerInfo_Popup))]
    [InlineData(44, 55, nameof(TribeFieldBossInfo_Popup))]
    [InlineData(56, 54, "tribeboss_summonstone")]
    [InlineData(44, 31, nameof(EnemyTribeInfo_Popup))]
    [InlineData(53, 47, nameof(EnemyTribeInfo_Popup))]
    public void One_tap_tells_about_what_stands_there(int x, int y, string about)
    {
        Arrive();
        Tap(OpenAt<TribeTile_Popup>(new(x, y)), "InfoBtn");
        Loop.Advance(0.5);
        if (UI.GetCurrentPopup<TextNoti_Popup>() != null) Assert.Equal(Words(about), Toast);
        else Assert.True(UI.IsShowPopup(popup => popup.GetType().Name == about));
    }

    [Fact]
    public void A_boss_is_meant_wherever_it_is_touched()
    {
        Arrive();
        var boss = Game.TribeBuild.All<TribeFieldBoss>().Single();
        Game.TribeInput.CamFollowTarget(boss.Object.Position);
        Loop.Advance(0.3);
        Finger.Tap(Camera.Main!.WorldToScreen(boss.Object.Position + new Vector3(0, 5, 0)));
        Loop.Advance(0.3);
        Assert.Equal(boss.EntityData.Position, Game.TribeField.SelectedTile?.Pos);
        Assert.True(UI.IsShowPopup(popup => popup is TribeTile_Popup));
    }

    [Theory]
    [InlineData(1.7f, false, 48, 42)]
    [InlineData(1.7f, true, 48, 41)]
    [InlineData(2.7f, false, 48, 41)]
    public void A_building_is_meant_where_it_is_touched_unless_it_hides_something(float height, bool isBehind, int x, int y)
    {
        Arrive();
        var warehouse = Game.TribeBuild.GetMyWareHouseInField()!;
        if (isBehind) Game.TribeGroup.TeleportGroup(Idler.Id, new(48, 41));
        Game.TribeInput.CamFollowTarget(warehouse.Object.Position);
        Loop.Advance(0.5);
        var roof = Camera.Main!.WorldToScreen(warehouse.Object.Position + new Vector3(0, height, 0));
        Assert.Equal(new TilePosition(48, 41), Game.TribeField.GetTileAt(roof)?.Pos);
        Finger.Tap(roof);
        Loop.Advance(0.3);
        Assert.Equal(new TilePosition(x, y), Game.TribeField.SelectedTile?.Pos);
    }

    /// <summary>Where several stand together, some are nearer to the next tile than to the middle of their own.</summary>
    [Fact]
    public void Those_who_stand_are_meant_where_they_are_touched()
    {
        Arrive();
        Game.TribeGroup.TeleportGroup(Idler.Id, new(48, 48));
        Game.TribeInput.CamFollowTarget(Game.TribeField.GetTile(new(48, 48))!.Position);
        Loop.Advance(0.5);
        var head = Camera.Main!.WorldToScreen(Idler.Object.Position + new Vector3(0, 1.6f, 0));
        Assert.Equal(new TilePosition(48, 47), Game.TribeField.GetTileAt(head)?.Pos);
        Finger.Tap(head);
        Loop.Advance(0.3);
        Assert.Equal(new TilePosition(48, 48), Game.TribeField.SelectedTile?.Pos);
    }

    /// <summary>Also when the next one opens before it is back.</summary>
    [Fact]
    public void The_view_makes_room_for_a_sheet_and_comes_back()
    {
        Arrive();
        var (eye, before) = (Game.TribeInput.MainCamTr, Game.TribeInput.MainCamTr.Position);
        for (var i = 0; i < 2; i++)
        {
            var sheet = OpenAt<TribeSetUnit_Popup>(Nest);
            Loop.Advance(0.4);
            Assert.True(Vector3.Distance(before, eye.Position) > 5);
            sheet.ClosePopup();
            Loop.Advance(0.1);
        }
        Loop.Advance(0.4);
        Assert.Equal(0, Vector3.Distance(before, eye.Position), 0.01f);
    }

    [Fact]
    public void The_menu_of_a_tile_stands_there_again_when_those_on_it_have_been_seen()
    {
        Arrive();
        var menu = OpenAt<TribeTile_Popup>(Idler.CurTile!.Pos);
        var before = Part(menu, "BG").Position;
        Tap(menu, "ZorvikInfoBtn");
        Loop.Advance(1);
        UI.GetCurrentPopup<TribeTileGroup_Popup>()!.Exit();
        Loop.Advance(1);
        Assert.Equal(0, Vector3.Distance(before, Part(menu, "BG").Position), 1f);
    }

    /// <summary>Where somebody stands, the base's own name rises above them, and says for all whose they are.</summary>
    [Fact]
    public void Names_make_room_for_each_other()
    {
        Arrive();
        Game.TribeInput.CamFollowTarget(Game.TribeField.GetTile(Nest)!.Position);
        Loop.Advance(0.5);
        float Height() => Game.TribeBuild.GetMyBase()!.Object.Part("UserName").Position.Y;
        var alone = Height();
        Game.TribeGroup.TeleportGroup(Idler.Id, Nest);
        Loop.Advance(0.5);
        Assert.False(Idler.IsNamed);
        Assert.True(Height() > alone + 0.5f);
        Game.TribeGroup.TeleportGroup(Idler.Id, new(48, 48));
        Loop.Advance(0.5);
        Assert.True(Idler.IsNamed);
        Assert.Equal(alone, Height(), 0.01f);
    }

    /// <summary>Side by side, around a building, and in a duel.</summary>
    [Theory]
    [InlineData(48, 48, 3)]
    [InlineData(48, 44, 3)]
    [InlineData(48, 48, 2)]
    [InlineData(52, 45, 0)]
    public void Names_and_levels_of_those_who_stand_together_can_be_read(int x, int y, int count)
    {
        Arrive();
        var place = Game.TribeField.GetTile(new(x, y))!;
        for (var i = 0; i < count; i++)
        {
            var (id, owner) = (9000 + i, i == 0 ? "tokko" : User.Me.Id);
            Game.TribeGroup.SpawnTribeUnitGroup(new() { EntityId = id, UserId = owner, TribeId = SampleField.MyTribe, Position = place.Pos },
                new UnitGroupComponentData { EntityId = id, Level = 148 + i, UnitIds = [i] }, new() { Hp = 9, Origin = new() { Hp = new(9, 0) } }, new());
        }
        if (count > 0) place.SetTileGroupPos();
        Game.TribeInput.CamFollowTarget(place.Position);
        Loop.Advance(1);
        List<Label> words = [];
        Assert.True(Comes(() =>
        {
            words = [.. Game.TribeGroup.GetAllUnitsOnTile(place.Pos).Where(group => group.IsActiveGroup)
                .SelectMany(group => group.Marks.GetAllInChildren<Label>()).Where(label => label.Text != "")];
            return words.Count > Math.Max(count, 2);
        }));
        foreach (var (i, one) in words.Index()) Assert.DoesNotContain(words.Skip(i + 1), other => Overlap(one, other));
    }

    /// <summary>Letters fill some two thirds of their line.</summary>
    static bool Overlap(Label one, Label other)
    {
        var (mine, its) = (one.Object.Position, other.Object.Position);
        var (across, upright) = ((Width(one) + Width(other)) / 2, (Height(one) + Height(other)) / 3);
        return Math.Abs(mine.X - its.X) < across - 0.01f && Math.Abs(mine.Y - its.Y) < upright;

        static float Width(Label label) => label.PreferredWidth * Scale(label);
        static float Height(Label label) => label.Size * Scale(label);
        static float Scale(Label label) => (label.Object.ToWorld(new Vector3(1, 0, 0)) - label.Object.Position).X;
    }

    [Theory]
    [InlineData(TribeRole.Builder, true)]
    [InlineData(TribeRole.Crafter, false)]
    public void Builders_take_land_and_give_it_up_and_others_do_not(TribeRole role, bool isAllowed)
    {
        Arrive();
        Game.Tribe.Data!.Members![User.Me.Id].Role = role;
        Tap(OpenAt<TribeOccupy_Popup>(new(48, 47)), "OccupyBtn");
        Assert.Equal(isAllowed, Toast != Words("no_permission"));
        Tap(OpenAt<TribeNonOccupy_Popup>(new(49, 43)), "NonOccupyBtn");
        Assert.Equal(isAllowed ? [new(48, 47), new(49, 43)] : [],
            End.Commands.Select(command => (command as OccupyCommandWrapper)?.Command?.Position ?? ((NeutralizationCommandWrapper)command).Command!.Position));
    }

    [Fact]
    public void Only_help_that_the_player_has_is_used_on_the_base()
    {
        Arrive();
        User.Me.Inventory[Define.ItemType.BaseBubble24] = 1;
        var nest = Game.TribeBuild.GetMyBase()!;
        nest.Data.UntilBubbleTime = TimeManager.CurrentTime.AddHours(10);
        var bubble = OpenAt<BaseBubble_Popup>(Nest);
        Assert.Contains(TextUtils.GetMomentFormat(TimeManager.CurrentTime.AddHours(18)), bubble.GetTextMesh(BaseBubble_Popup.Texts.UntilText).Text);
        Tap(bubble, "YesBtn");
        Assert.Equal(Words("shop_notenough_money"), Toast);
        UI.ClosePopupUI(UI.GetCurrentPopup<TextNoti_Popup>()!);
        Tap(bubble, "Bubble24Btn");
        Tap(bubble, "YesBtn");
        Assert.False(UI.IsShowPopup());

        var repair = OpenAt<BaseRecovery_Popup>(Nest);
        var hp = nest.Hp;
        nest.StatusComponentData.Hp = 1;
        Tap(repair, "YesBtn");
        Assert.Equal(Words("shop_notenough_money"), Toast);
        UI.ClosePopupUI(UI.GetCurrentPopup<TextNoti_Popup>()!);
        User.Me.Inventory[Define.ItemType.BaseRepairKit] = 1;
        Tap(repair, "YesBtn");
        // Whole again, and there is another kit.
        nest.StatusComponentData.Hp = hp;
        Tap(OpenAt<BaseRecovery_Popup>(Nest), "YesBtn");
        Assert.Equal(Words("structure_maxhp"), Toast);
        Assert.Equal([(int)Define.ItemType.BaseBubble24, (int)Define.ItemType.BaseRepairKit],
            End.Commands.Cast<UsePlayerBaseCommandWrapper>().Select(order => order.Command!.ItemType));
    }

    [Theory]
    [InlineData("NeutralNotiCheck", PingType.Move, 48, 47, false)]
    [InlineData("NeutralNotiCheck", PingType.Move, 49, 43, true)]
    [InlineData("StructureNotiCheck", PingType.Notice, 48, 47, false)]
    [InlineData("UnitNotiCheck", PingType.Notice, 48, 47, true)]
    public void News_that_the_player_has_turned_off_stay_away(string off, PingType news, int x, int y, bool comes)
    {
        Arrive();
        Tap(Open<TribeNoti_Popup>(), off);
        UI.CloseAllPopupUI();
        Handler.Receiver.ProcessMessage(new PingMessage { TribeId = SampleField.MyTribe, Position = new(x, y), PingType = news });
        Assert.Equal(comes, SceneObject.Find("TribePingArrow") != null);
    }

    [Fact]
    public void Arrows_to_tiles_out_of_sight_leave_the_chat_free()
    {
        Arrive();
        foreach (var tile in Game.TribeField.TileList.Where(tile => tile.Pos.X % 4 == 0 && tile.Pos.Y is 10 or 46 or 80))
            Handler.Receiver.ProcessMessage(new PingMessage { TribeId = SampleField.MyTribe, Position = tile.Pos, PingType = PingType.YellowNoti });
        Loop.Advance(1);
        // First folds the chat, then opens it.
        for (var i = 0; i < 2; i++) Tap(UI.GetSceneUI<UI_GameScene_Tribe>(), "ChatActiveBtn");
    }

    [Theory]
    [InlineData(0.05f)]
    [InlineData(0.5f)]
    [InlineData(0.95f)]
    public void The_arrow_to_a_tile_in_sight_points_at_it_and_at_none_beside_it(float share)
    {
        Arrive();
        var camera = Game.TribeInput.mainCamera!;
        var tile = Game.TribeField.TileList.MinBy(tile => Vector2.Distance(camera.WorldToScreen(tile.Position) / Screen.Size, new(share, 0.6f)))!;
        UI.GetSceneUI<UI_GameScene_Tribe>().StartPingUICo(tile.Position, PingType.Attack, tile.Pos, forceShow: true);
        Loop.Advance(0.5);
        var arrow = SceneObject.Find("TribePingArrow")!;
        var way = camera.WorldToScreen(tile.Position) - new Vector2(arrow.Position.X, arrow.Position.Y);
        var angle = arrow.Child(0)!.Child(0)!.LocalAngles.Z;
        Assert.Equal(MathF.Atan2(way.Y, way.X) * 180 / MathF.PI, angle > 180 ? angle - 360 : angle, 5f);
    }

    [Fact]
    public void A_creature_is_sent_once_however_often_one_taps()
    {
        Arrive();
        var popup = OpenAt<TribeSetUnit_Popup>(Nest);
        popup.IsSupportMode(false);
        Tap(popup, "AutoSelectBtn");
        var chosen = popup.GetSelectUnits().Single().UnitId;
        // As if the base had been moved while the sheet stood open.
        Game.TribeField.SelectedTile = Game.TribeField.GetTile(Node);
        Tap(popup, "SpawnBtn");
        Assert.False(Finger.Tap(Part(popup, "SpawnBtn")));
        var order = Assert.IsType<SpawnCommandWrapper>(Assert.Single(End.Commands));
        Assert.Equal((chosen, Nest), (order.Command!.UnitIds!.Single(), order.Command.Position));

        End.Push(HubMethod.OnErrorMessage, new UserErrorMessage { ErrorType = UserErrorType.BurstCallCooldown });
        Assert.True(Comes(() => !Part(popup, "TouchGuard").Active));
        Tap(popup, "SpawnBtn");
        Assert.True(Comes(() => End.Commands.Count == 2));

        Handler.Receiver.ProcessMessage(new SpawnMessage
        {
            EntityData = new() { EntityId = 5000, UserId = User.Me.Id, TribeId = SampleField.MyTribe, Position = Nest },
            UnitGroupData = new() { UnitIds = [chosen] },
            StatusComponentData = new() { Hp = 9, Origin = new() { Hp = new(9, 0), Speed = new(1, 0) } },
        });
        Loop.Advance(0.1);
        Assert.Empty(popup.GetSelectUnits());
        Assert.Equal("4/5", TextOf(popup, "UnitGroupCountText"));
        Tap(popup, "AutoSelectBtn");
        Assert.NotEqual(chosen, popup.GetSelectUnits().Single().UnitId);
    }

    [Fact]
    public void The_server_hears_who_has_grown_up_before_it_is_to_send_them_out()
    {
        Arrive();
        var popup = OpenAt<TribeSetUnit_Popup>(Nest);
        Tap(popup, "AutoSelectBtn");
        Server.Asked.Clear();
        NetworkManager.Instance.UpdateUnitIdList.Add(popup.GetSelectUnits().Single().UnitId);
        Tap(popup, "SpawnBtn");
        Assert.True(Comes(() => End.Commands.Count == 1));
        Assert.Contains(Server.Asked, request => request.Path == "user/character-update");
    }

    [Fact]
    public void A_groups_sheet_adds_what_runes_give_as_fights_do()
    {
        Arrive();
        var group = Idler;
        (group.RuneComponentData.Runes, group.StatusComponentData.Origin) = ([new() { RuneId = 8 }],
            new() { CriticalRate = new(0.05f, 0.03f), BossDamage = new(0, 0.02f) });
        group.CalculateFinalStatus();
        var sheet = Open<Tribe_GroupDetail_Popup>(popup => popup.Init(group));
        Assert.Equal(("8.0%", "2.0%"), (TextOf(sheet, "CriticalRateText"), TextOf(sheet, "BossDamageText")));
        Tap(sheet, "InfoTypeBtn");
        Assert.StartsWith("5.0 ", TextOf(sheet, "CriticalRateText"));
    }

    [Fact]
    public void A_locked_place_for_a_rune_can_be_opened_or_says_from_which_level_on()
    {
        User.Me.Record.BestLevel = 60;
        User.Me.RuneSlots = [.. Enumerable.Range(0, 5).Select(_ => new RuneSlot { Slots = [-1, -1, -1, -1, -1] })];
        Arrive();
        var places = Part(OpenAt<TribeSetUnit_Popup>(Nest), "EmptyRuneSlots").Children;
        Assert.True(Finger.Tap(places[4].Child(0)!));
        Assert.Contains("Lv150", Toast);
        UI.ClosePopupUI(UI.GetCurrentPopup<TextNoti_Popup>()!);
        Assert.True(Finger.Tap(places[0].Child(0)!));
        Assert.NotNull(UI.GetCurrentPopup<Altar_RuneSlotUnlock_Popup>());
    }

    [Fact]
    public void Groups_that_have_gone_meanwhile_are_not_sent()
    {
        Arrive();
        var (idler, popup) = (Idler, OpenAt<TribeSetMoveGroup_Popup>(Nest));
        var row = Part(popup, "Content").Children.Single(child => child.Get<Button>() is { Interactable: true }
            && TextOf(child.Get<TribeMoveGroupBtn>()!, "LvText") == "Lv42");
        Assert.False(popup.GetButton(TribeSetMoveGroup_Popup.Buttons.MoveBtn).Interactable);
        Assert.True(Finger.Tap(row));
        Game.TribeGroup.DestroyUnitGroup(idler);
        Loop.Advance(0.3);
        Tap(popup, "MoveBtn");
        Assert.Empty(End.Commands);
        Assert.False(UI.IsShowPopup());
    }

    [Fact]
    public void Groups_at_the_base_come_home()
    {
        Arrive();
        Game.TribeGroup.TeleportGroup(Idler.Id, Nest);
        var popup = OpenAt<TribeRecall_Popup>(Nest);
        Tap(popup, "RecallBtn");
        Assert.Equal(Words("tribe_recall_none_selected"), Toast);
        UI.ClosePopupUI(UI.GetCurrentPopup<TextNoti_Popup>()!);
        Tap(popup, "AllRecallBtn");
        Assert.True(Comes(() => End.Commands.Count > 0));
        Assert.Equal(Idler.Id, Assert.IsType<RecallCommandWrapper>(Assert.Single(End.Commands)).Command!.EntityId);
    }
}
