using Engine;

namespace Game.Tests;

public class NetworkManagerTests : HomeTest
{
    sealed class Waiting : IWaitingResponse
    {
        public bool IsWaiting { get; set; }

        public int Responses { get; private set; }

        public void OnWaitingResponse() { }

        public void OnResponse() => Responses++;
    }

    string[] Paths => [.. Server.Asked.Select(request => request.Path)];

    [Fact]
    public void Who_has_grown_is_told_before_anything_that_may_depend_on_it()
    {
        Server.Asked.Clear();
        NetworkManager.Instance.UpdateUnitIdList.Add(3);
        var isDone = false;
        Api.UpgradeNest(1).OnResult((ok, _) => isDone = ok && Paths.Length == 2);
        Assert.True(Comes(() => isDone));
        Assert.Equal(["user/character-update", "user/nest-upgrade"], Paths);
        Assert.Equal([3], Server.Asked[0].Body["ids"]!.Values<int>());
    }

    /// <summary>The next request follows all the same, and first of all the one that fetches the field anew.</summary>
    [Fact]
    public void A_refused_hunt_is_no_matter_for_a_notice()
    {
        Server.Asked.Clear();
        Server.Refuse("user/hunt-battle", 10500);
        var answer = "";
        Api.HuntingBattle(1, default).OnResult((ok, text) => answer = $"{ok} {text}");
        var next = Api.GetInvites();
        Assert.True(Comes(() => !next.IsWaiting));
        Assert.Equal("False 10500", answer);
        Assert.True(Comes(() => Paths.Contains("user/field-refresh")));
        Assert.False(Notice.Instance is { popUp.IsActive: true });
    }

    [Fact]
    public void Too_late_for_an_event_is_a_word_and_no_end_of_the_game()
    {
        Server.Refuse("event/gacha", 10301);
        Api.PurchaseEventGacha(1, isMultiple: false);
        var next = Api.GetInvites();
        Assert.True(Comes(() => next.IsSuccess));
        Assert.Equal(Words("event_period_expired"), Toast);
        Assert.False(Notice.IsShown);
    }

    [Theory]
    [InlineData(417, "10103-1 May", "banned_user")]
    [InlineData(417, "10201", "please_update")]
    [InlineData(417, "10102", "duplicate_login_desc")]
    [InlineData(417, "10500", "server_error")]
    [InlineData(417, "no code", "server_error")]
    [InlineData(401, "", "token_failure")]
    [InlineData(500, "", "server_error")]
    [InlineData(502, "", "server_unavailable_desc")]
    [InlineData(503, "<html>", "server_unavailable_desc")]   // something in front of the server speaks
    [InlineData(503, """{"endTime":"2001-01-01T00:00:00Z"}""", "maintenance_waiting")]
    public void A_refusal_says_why(int status, string text, string words)
    {
        Server.Answer("user/toggle-gift-name", status, text);
        Api.ToggleHideNameOnGift();
        Assert.True(Comes(() => Notice.IsShown));
        var notice = Notice.Instance!;
        Assert.Contains(Words(words).Replace("@1", "1 May"), $"{notice.title.Text}|{notice.desc.Text}");
        Errors.Clear();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Requests_in_quick_succession_travel_as_one(bool isAllowed)
    {
        Server.Asked.Clear();
        if (!isAllowed) Server.Refuse("test/group");
        Waiting[] owners = [new(), new(), new()];
        List<bool> answers = [];
        foreach (var (i, owner) in owners.Index())
        {
            var request = new UserRequest { Body = { ["ids"] = i } };
            if (i == 1) request.Body["log"] = "second";
            NetworkManager.RequestGroup("test/group", request, owner).OnResult((ok, _) => answers.Add(ok)).OnSuppress(_ => true);
            Loop.Advance(0.4);
        }
        Assert.Empty(Server.Asked);
        Assert.Equal(3, NetworkManager.GetGroupQueueCount("test/group"));

        Assert.True(Comes(() => answers.Count == 3));
        Assert.Equal("""{"ids":[0,1,2],"log":["second"]}""", Assert.Single(Server.Asked).Body.ToString(Newtonsoft.Json.Formatting.None));
        Assert.All(answers, answer => Assert.Equal(isAllowed, answer));
        Assert.All(owners, owner => Assert.Equal((!isAllowed, isAllowed ? 1 : 0), (owner.IsWaiting, owner.Responses)));
    }

    [Fact]
    public void Whatever_waits_leaves_before_the_next_request()
    {
        Server.Asked.Clear();
        foreach (var path in new[] { "test/one", "test/other" }) NetworkManager.RequestGroup(path, new UserRequest(), new Waiting());
        NetworkManager.Request("test/next", new UserRequest());
        Assert.True(Comes(() => Server.Asked.Count == 3));
        Assert.Equal(["test/one", "test/other", "test/next"], Server.Asked.Select(asked => asked.Path));
    }

    [Fact]
    public void What_nobody_answers_yet_succeeds_by_itself()
    {
        Server.Asked.Clear();
        var answer = "";
        Api.GetInvitesAndAppliesList().OnResult((ok, text) => answer = $"{ok}{text}");
        Loop.Advance(0.2);
        Assert.Equal("True", answer);
        Assert.Empty(Server.Asked);
    }
}
