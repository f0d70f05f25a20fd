using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game.Tests;

public class ManagersTests : HomeTest
{
    [Fact]
    public void Parents_can_close_the_shop()
    {
        Managers.Global.LocalData.ParentalControl_Purchase = 1;
        Managers.PurchaseProduct("zorvik_gold_1");
        Assert.Equal(Words("parental_control_purchase"), Toast);
    }

    [Fact]
    public void A_home_that_cannot_begin_says_so_with_a_code()
    {
        Scenes.Declare("Splash");
        Managers.GameRestart();
        Loop.Step(0);
        User.Me.Map = null!;
        Managers.CreateGameManagers();

        Assert.Matches("Code - I[0-9A-Z]{6}<", Notice.Instance!.desc.Text);
        Assert.NotNull(UI.Root.GetInChildren<UI_GameScene_Home>(inactive: true));
        Assert.NotEmpty(Errors);
        Errors.Clear();
    }

    [Fact]
    public void A_popup_that_is_leaving_opens_nothing_when_the_game_starts_again()
    {
        Scenes.Declare("Splash");
        Finger.Tap(Part(Open<StoreOpen_Popup>(), "ClaimBtn"));
        MainThread.Post(Managers.GameRestart);
        Loop.Step(1);
        Assert.Empty(Errors);
    }

    [Fact]
    public void No_question_is_left_over_when_the_game_starts_again()
    {
        Scenes.Declare("Splash");
        NetworkLoading.ShowConnectionPopup();
        Assert.True(NetworkLoading.IsInTheWay);
        Managers.GameRestart();
        Assert.False(NetworkLoading.IsInTheWay);
    }

    [Theory]
    [InlineData(500, "")]
    [InlineData(501, "\n...(truncated)")]
    public void A_report_says_what_happened_where_and_to_whom(int length, string end)
    {
        Log.Enabled = true;
        VelkardSettings.SetLogLevel(LogLevel.Info);
        var sent = new List<string>();
        Log.Written += line => sent.Add(line.Text);
        Managers.ThrowSlackError(new string('x', length), "Home", "{}", "I123", "http://127.0.0.1:1/");
        Assert.True(Comes(() => sent.Exists(line => line.Contains("Failed to send"))));
        VelkardSettings.SetLogLevel(LogLevel.Warning);

        var blocks = JObject.Parse(sent.First(line => line.StartsWith('{')))["blocks"]!.Select(block => (string?)block["text"]?["text"]
            ?? block.ToString(Formatting.None)).ToList();
        Assert.Contains("*Name*", blocks[1]);
        blocks.RemoveAt(1);
        const string line = """{"type":"divider"}""";
        Assert.Equal(["*Client Error* - I123", line, "*URL* - Home", "*Body* - {}", line, $"```{new string('x', 500)}{end}```"], blocks);
    }
}
