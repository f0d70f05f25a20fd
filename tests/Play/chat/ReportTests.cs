using Server;
using Zorvik.Chat.Models;
using static Game.Shortcuts;

namespace Play;

/// <summary>Somebody has a name, or says something, that hurts others.</summary>
public class ReportTests : StoryTest
{
    List<ChatReport> Stored()
    {
        using var file = Server.OpenFile();
        return file.All("SELECT report FROM chat_report WHERE report ->> 'reportedBy' = $1", row => Json.Read<ChatReport>(row.GetString(0)), Me.Id);
    }

    void Report()
    {
        Tap("ReportBtn");
        Tap("SwearBtn");
        IsHasty = true;
        Tap("SubmitBtn");
        IsHasty = false;
    }

    void Hear(string toast)
    {
        Until(() => TextOf("TextBox") == Words.GetText(toast), $"heard {toast}");
        Until(() => Shown("TextBox") == null, "could go on");
    }

    [Fact]
    public async Task Whoever_stands_in_a_ranking_can_be_reported_once()
    {
        ConsentFlow.SaveVersion();
        SignUp("Mira");
        UI.ShowPopupUI<RankingList_Popup>().Setting(Define.RankingType.Hatch);
        See("MyRanking");
        Rest();
        Tap(SceneObject.Find("RankingList_Popup")!.GetInChildren<RecyclingList>()!.LiveRows[0].Object);
        See("UserProfile_Popup");
        Report();
        Hear("chat_reported");
        Report();
        Hear("chat_reported_before");
        var report = Assert.Single(Stored());
        Assert.Equal(("", "Swear"), (report.message, report.reason));
        Assert.True(Neighbours.Are(report.userId!));

        Server.Kill();
        Until(() => !Managers.Global.ChatHub.IsConnected, "lost the line");
        Report();
        Hear("connection_desc");
        await Server.Start();
    }

    [Fact]
    public async Task A_line_is_reported_with_its_words()
    {
        ConsentFlow.SaveVersion();
        SignUp("Mira");
        await using var ada = await ChatGuest.Come(Server);
        await ada.Join(0);
        await ada.Say("hello");
        // The scene belongs to this thread from the next frame on.
        Rest();
        Services.Chat.OpenChat();
        Tap("ChatBox");
        Report();
        Until(() => SceneObject.Find("HomeChatBoxParent")!.GetInChildren<SystemChat>() != null, "heard of it");
        Rest();
        Picture("reported");
        var report = Assert.Single(Stored());
        Assert.Equal((ada.Player.UserId, "hello", "Swear"), (report.userId, report.message, report.reason));
    }
}
