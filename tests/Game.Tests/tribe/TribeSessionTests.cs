using Engine;
using Zorvik.Tribe.Battle;
using Zorvik.Tribe.Battle.Shared.Models.Unions;
using Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

namespace Game.Tests;

/// <summary>Onto a field of a battle server, and what keeps the player there.</summary>
public class TribeSessionTests : TribeTest
{
    static BroadcastedMessageUnion Number(int id) => new InventoryUpdateMessage { Id = (ulong)id };

    [Fact]
    public void A_field_has_addresses_and_an_address_has_a_field()
    {
        var server = new ServerInfo();
        server.SetUrlsFromServerFieldIndex("a1", 3);
        Assert.Equal(("http://tribe-a1.zz:6000", "http://tribe-a1.zz:7000/field-03"), (server.GrpcUrl, server.HttpUrl));

        server.SetUrlsFromTargetUrl("http://tribe-b2.zz:7000/FIELD-12");
        Assert.Equal(("b2", 12, "http://tribe-b2.zz:6000"), (server.ServerName, server.FieldIndex, server.GrpcUrl));
        server.SetUrlsFromTargetUrl("http://tribe-b2.zz:7000/field-x9");
        Assert.Equal(-1, server.FieldIndex);

        ServerInfo.Read("""{"body":"{\"ServerUrlTemplate\":\"http://other.zz\"}"}""");
        Assert.Equal(["001"], ServerInfo.ServerList);
    }

    [Theory]
    [InlineData("101 102 103", 103, true, false)]
    [InlineData("100 101", 100, true, false)]       // an old one ends the bundle
    [InlineData("101 - 102", 101, true, false)]     // so does one that says nothing
    [InlineData("101 103 104", 104, true, true)]    // what is missing is fetched, and brings the rest
    [InlineData("10100", 10100, true, true)]
    [InlineData("10101", 100, false, false)]        // too far behind: all over again
    public void Broadcasts_count_in_their_order(string ids, int last, bool staysConnected, bool fetches)
    {
        Join();
        var end = End;
        end.Answer(HubMethod.GetLatesteBroadcastables, frame =>
            Enumerable.Range((int)HubBody.Read<ulong>(frame.Body) + 1, last - (int)HubBody.Read<ulong>(frame.Body))
                .Select(id => (BroadcastedMessageUnion?)Number(id)).ToList());

        end.Broadcast([.. ids.Split(' ').Select(id => id == "-" ? null : Number(int.Parse(id)))]);
        // What comes later tells that the bundle has been heard.
        end.Push(HubMethod.OnUserInventoryUpdateMessage, new UserInventoryUpdateMessage { FreeMove = 77 });
        Assert.True(Comes(() => User.Me.DailyCount.FreeBaseMoveCount == 77 && Ends.Count == (staysConnected ? 1 : 2)));
        Assert.True(Comes(() => Game.Tribe.IsLoaded && Handler.Receiver.IsListening));

        Assert.Equal(fetches, end.Asked.Contains(HubMethod.GetLatesteBroadcastables));
        if (staysConnected) Assert.True(Handler.Receiver.OnBroadcastMessage(Number(last + 1)));
    }

    /// <summary>Even if the field is silent afterwards.</summary>
    [Fact]
    public void What_happens_while_the_game_is_busy_is_not_lost()
    {
        static TileUpdateMessage Taken(int id) => new() { Id = (ulong)id, Position = new(id - 100, 0), OccupyingTribeID = "suns" };
        static bool IsTaken(int id) => Game.TribeField.GetTile(Taken(id).Position)!.Info.IsOccupied;
        TribeBattleHandler.OpenLine = (_, _) =>
        {
            var end = new BattleEnd();
            Ends.Add(end);
            end.Answer(HubMethod.GetFieldDetailsAsync, _ =>
            {
                end.Broadcast(Taken(100), Taken(101));
                return end.Field;
            });
            end.Answer(HubMethod.GetLatesteBroadcastables, _ =>
            {
                end.Broadcast(Taken(103), Taken(104));
                return new List<BroadcastedMessageUnion?> { Taken(102), Taken(103) };
            });
            return Task.FromResult<IHubLine>(end);
        };
        Join();
        Assert.True(Comes(() => IsTaken(101)));
        Assert.False(IsTaken(100));

        End.Broadcast(Taken(103));
        Assert.True(Comes(() => IsTaken(104)));
        Assert.Single(Ends);
    }

    [Fact]
    public void A_server_that_drops_the_line_or_goes_silent_holds_nobody()
    {
        Join();
        End.End();
        Assert.True(Comes(() => !Handler.IsConnected));
        Assert.False(Handler.Receiver.IsListening);

        Join();
        End.FallSilent(HubMethod.LeaveAsync);
        Game.Tribe.DisconnectFromTribeBattleServerAsync().Forget();
        Game.Tribe.DisconnectFromTribeBattleServerAsync().Forget();
        Assert.False(Handler.IsConnected);
        Join();
        Assert.Equal(3, Ends.Count);
    }

    [Theory]
    [InlineData(HubMethod.JoinAsync)]
    [InlineData(HubMethod.RequestDataAsync)]
    public void A_field_that_takes_nobody_leaves_no_line_open(HubMethod refused)
    {
        TribeBattleHandler.OpenLine = (_, _) =>
        {
            Ends.Add(new BattleEnd());
            End.Answer(refused, _ => (object?)null);
            return Task.FromResult<IHubLine>(End);
        };
        Game.Tribe.MakeConnection("001", 7);
        Assert.True(Comes(() => !Game.Tribe.IsConnecting && !Handler.IsConnected));
        Assert.Contains(HubMethod.LeaveAsync, End.Asked);
        Assert.Equal(Define.PlayType.Home, Game.Game.PlayType);
    }

    /// <summary>There is no board any more to go back to.</summary>
    [Fact]
    public void Whoever_finds_no_next_field_hears_so_and_comes_home()
    {
        Join();
        Assert.True(Comes(() => !Game.Game.IsSceneLoading));
        TribeBattleHandler.OpenLine = (_, _) => throw new IOException("Nobody is there.");
        Game.Tribe.MoveTo("001", 8).Forget();
        Assert.True(Comes(() => Game.Game.PlayType == Define.PlayType.Home));
        Assert.Equal(Words("tribe_unreachable"), Alert);
    }

    static string? Alert => SceneObject.Find(nameof(UI_AlertText))?.GetInChildren<Label>()?.Text;

    [Fact]
    public void At_home_too_a_map_that_does_not_answer_says_so()
    {
        TribeBattleHandler.OpenLine = (_, _) => throw new IOException("Nobody is there.");
        Game.Tribe.MakeConnection("001", 7);
        Assert.True(Comes(() => Alert == Words("tribe_unreachable")));
    }

    [Fact]
    public void What_nobody_can_read_does_not_end_the_stay()
    {
        Join();
        // Its number is too large.
        End.Push([0x93, 0xCF, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF, 0x01, 0x01]);
        End.Push(HubMethod.OnUserInventoryUpdateMessage, new UserInventoryUpdateMessage { FreeMove = 2 });
        Assert.True(Comes(() => User.Me.DailyCount.FreeBaseMoveCount == 2));
        Assert.Single(Ends);

        // Something has happened on the field, and nobody knows what.
        End.Push(HubMethod.OnBroadcastMessages, "nonsense");
        Assert.True(Comes(() => Ends.Count == 2 && Game.Tribe.IsLoaded));
    }

    [Fact]
    public void Whoever_has_no_tribe_is_led_from_the_map_to_those_that_one_could_join()
    {
        (Game.Tribe.Data, User.Me.TribeId) = (null, "");
        // Some have been recommended already.
        Managers.Global.Session.WriteData("RecommendedTribePopup", true);
        Join();
        Assert.True(Comes(() => Game.Game is { IsSceneLoading: false } && !UI.IsShowPopup()));
        Tap(UI.GetSceneUI<UI_GameScene_Tribe>(), "TribeInfoBtn");
        var door = UI.GetCurrentPopup<Tribe_CreateOrJoin_Popup>()!;
        Sprite? Tab(Tribe_CreateOrJoin_Popup.Buttons tab) => door.GetButton(tab).Get<Image>()!.Sprite;
        Assert.NotEqual(Tab(Tribe_CreateOrJoin_Popup.Buttons.CreateTabBtn), Tab(Tribe_CreateOrJoin_Popup.Buttons.JoinTabBtn));
    }

    [Fact]
    public void What_the_server_tells_the_player_alone_arrives()
    {
        Join();
        User.Me.Inventory.Remove((Define.ItemType)3000);
        End.Push(HubMethod.OnUserInventoryUpdateMessage, new UserInventoryUpdateMessage { FreeMove = 2, InventoryAdd = new() { [3000] = 5 } });
        End.Push([0x93, 0xC1]);
        End.Push(HubMethod.OnBaseKickMessage, new PlayerBaseKickMessage { ServerName = "002", FieldIndex = 9 });
        Assert.True(Comes(() => User.Me.UserField.BaseLocation is { Server: "002", FieldIndex: 9 }));
        Assert.Equal((2, 5), (User.Me.DailyCount.FreeBaseMoveCount, User.Me.GetItem((Define.ItemType)3000)));
    }

    /// <summary>The line ends a little later than the game.</summary>
    [Fact]
    public void News_that_comes_while_the_game_starts_again_is_let_go()
    {
        Join();
        var (end, line) = (End, Handler.Sender!);
        end.FallSilent(HubMethod.LeaveAsync);
        Scenes.Declare("Splash");
        Managers.GameRestart();
        end.Push(HubMethod.OnFieldInboxMessage, new FieldInboxMessage { InboxId = "late" });
        var answer = line.GetServerTimeAsync();
        Assert.True(Comes(() => answer.IsCompletedSuccessfully));
        Loop.Step(1 / 60d);
    }

    [Fact]
    public void An_order_that_nobody_hears_is_not_lost_in_silence()
    {
        Join();
        End.Answer<object?>(HubMethod.SendCommand, _ => throw new ObjectDisposedException("line"));
        Loop.Step(1 / 60d);
        MainThread.Post(() => Game.Tribe.Order(new MovementCommandWrapper { Command = new() }));
        Assert.True(Comes(() => Toast == Words("tribe_networkerror")));
    }

    [Fact]
    public void Questions_that_fail_say_why()
    {
        Join();
        End.Refuse(HubMethod.GetPlayerAsync);
        var asked = Game.Tribe.Handler.Sender!.GetPlayerAsync("x");
        Assert.True(Comes(() => asked.IsCompleted));
        Assert.Equal("No\nnever", Assert.IsType<HubException>(asked.Exception?.InnerException).Message);
    }

    [Theory]
    [InlineData("""{"tribe":{"Id":"t1","Master":"me"}}""", "t1", "t1", null, true)]
    [InlineData("""{"tribe":null}""", null, "", null, true)]
    [InlineData("""{"newMember":{"UserId":"u"}}""", null, "old", null, true)]
    [InlineData("""{"tribeInventory":{"Wood":3}}""", null, "old", null, true)]
    [InlineData("""{"exception":"isOutTribe"}""", null, "", "tribe_none", false)]
    [InlineData("""{"exception":"isCanceled"}""", null, "old", "tribe_cancel_applicant", false)]
    [InlineData("""{"exception":"somethingNew"}""", null, "old", null, false)]
    public void Replies_change_what_is_known_of_the_tribe(string reply, string? known, string id, string? toast, bool goesOn)
    {
        (Game.Tribe.Data, User.Me.TribeId) = (null, "old");
        var went = false;
        Game.Tribe.ApplyTribeData(reply, () => went = true);
        Assert.Equal((known, id, goesOn), (Game.Tribe.Data?.Id, User.Me.TribeId, went));
        Assert.Equal(toast == null ? null : Words(toast), Toast);
    }
}
