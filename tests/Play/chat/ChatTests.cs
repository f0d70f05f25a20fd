using Microsoft.AspNetCore.SignalR.Client;
using Server;
using Zorvik.Chat.Methods;
using Zorvik.Chat.Models;
using static Game.Shortcuts;

namespace Play;

/// <summary>Two who talk while the line comes and goes.</summary>
public class ChatTests : StoryTest
{
    static string[] Lines => [.. SceneObject.Find("HomeChatBoxParent")!.GetAllInChildren<ChatBox>().Select(line => line.ChatMessage.message!)];

    void Hear(params string[] lines) => Until(() => Lines.SequenceEqual(lines), $"heard {string.Join(", ", lines)}");

    /// <summary>The game goes on meanwhile, and stays on its own thread.</summary>
    T Done<T>(T task) where T : Task
    {
        Until(() => task.IsCompleted, "had an answer");
        return task;
    }

    void Say(string text)
    {
        SceneObject.Find("ChatInputField")!.Get<TextInput>()!.Text = text;
        Tap("SendChatBtn");
    }

    [Fact]
    public async Task Both_read_the_same_also_when_the_server_dies_meanwhile()
    {
        ConsentFlow.SaveVersion();
        SignUp("Mira");
        var ada = await Done(ChatGuest.Come(Server));
        await Done(ada.Join(0));
        await Done(ada.Say("hello"));
        Services.Chat.OpenChat();
        Hear("hello");
        // Speaking takes the tip's button once.
        Say("hi");
        See("Tip_Chat_Popup");
        UI.ClosePopupUI();
        Services.Chat.IsActiveChat = true;
        Say("<size=500>hi");
        Hear("hello", "_size=500_hi");
        Say("too soon");
        Picture("chat");

        Server.Kill();
        Until(() => !Managers.Global.ChatHub.IsConnected, "lost the line");
        await Done(Server.Start());
        Until(() => ada.Line.State == HubConnectionState.Connected, "saw Ada come back");
        await Done(ada.Say("still there?"));
        Hear("hello", "_size=500_hi", "still there?");
        // The chat can be read while another window is in front.
        Loop.Focus(false);
        await Done(ada.Say("good"));
        Hear("hello", "_size=500_hi", "still there?", "good");
        Loop.Focus(true);
        Assert.Equal(Lines, ada.Texts);

        // Whoever is blocked is gone at once, and stays away.
        Services.Chat.GlobalChat.CurrentChatMessage = SceneObject.Find("HomeChatBoxParent")!.GetInChildren<ChatBox>()!.ChatMessage;
        Services.Chat.GlobalChat.AddBlackList();
        Hear("_size=500_hi");
        Assert.DoesNotContain(UI.GetSceneUI<UI_GameScene_Home>().Object.GetAllInChildren<Label>(inactive: true),
            line => line.Text.EndsWith(" : good", StringComparison.Ordinal));
        await Done(ada.Say("hey"));
        Rest();
        Hear("_size=500_hi");
        await Done(ada.DisposeAsync().AsTask());
    }

    [Fact]
    public async Task Whoever_is_sent_away_hears_so_in_the_middle_of_a_talk()
    {
        ConsentFlow.SaveVersion();
        SignUp("Mira");
        var (ada, ben) = (await Done(ChatGuest.Come(Server)), await Done(ChatGuest.Come(Server)));
        var now = await Done(Server.Time());
        await ChangeRecords(desk =>
        {
            var tribe = new Tribe { Data = new() { Id = "ferns", Name = "Ferns", Tag = "FRN", Master = ada.Player.UserId! } };
            desk.Add("ferns", tribe);
            tribe.Add(desk.Find(ada.Player.UserId!)!.Player, TribeRole.Master, now);
            foreach (var member in new[] { Me.Id, ben.Player.UserId! }) tribe.Add(desk.Find(member)!.Player, TribeRole.Normal, now);
        });
        Rest();
        Services.Chat.OpenChat();
        See("TribeChatBtn");
        Until(() => Shown("TribeChatBtn")!.Get<Button>()!.Interactable, "could choose a channel");
        Tap("TribeChatBtn");
        Until(() => Services.Chat.CurrentChatType == ChatType.TRIBE, "talked to the tribe");

        foreach (var guest in new[] { ada, ben }) Assert.True(await Done(guest.Line.InvokeAsync<bool>(Invokeable.ConnectToTribeChannel, "ferns")));
        ada.Player.TribeId = "ferns";
        foreach (var member in new[] { ben.Player.UserId, Me.Id }) await Done(ada.Player.Do("tribe/banish", new { id = member }));
        Until(() => UI.GetCurrentPopup<TextNoti_Popup>()?.Object.GetInChildren<Label>()?.Text == Words.GetText("tribe_sent_away"), "heard of it");
        Assert.Equal((false, ChatType.GLOBAL), (Services.Tribe.HasTribe, Services.Chat.CurrentChatType));

        // Nor does a line that has stayed open bring what is said from now on.
        await Done(ada.Line.InvokeAsync(Invokeable.SendTribeChatMessage, new ChatMessage { message = "at last" }));
        await Done(ben.Line.InvokeAsync(Invokeable.GetLatestTribeMessageWithTimestamp, DateTimeOffset.MinValue));
        Rest();
        Assert.Empty(ben.Heard);
        foreach (var guest in new[] { ada, ben }) await Done(guest.DisposeAsync().AsTask());
    }

    [Fact]
    public async Task Nothing_is_lost_or_said_twice_when_a_line_breaks_and_another_channel_begins_empty()
    {
        ConsentFlow.SaveVersion();
        SignUp("Mira");
        var ada = await Done(ChatGuest.Come(Server));
        await Done(ada.Join(2));
        Managers.Global.LocalData.ChannelSortType = 2;
        Services.Chat.OpenChat();
        See("ChatInputField");
        Until(() => Services.Chat.GlobalChat.ChannelConnectionState == GlobalChatChannelState.CONNECTED, "joined");
        List<string> said = [];
        async Task Chatter(int lines)
        {
            for (var i = 0; i < lines; i++)
            {
                var line = $"{said.Count}";
                said.Add(line);
                await Done(ada.Say(line));
            }
        }
        await Chatter(3);
        Hear([.. said]);
        // What is said while the game calls again waits for it.
        for (var breaks = 0; breaks < 3; breaks++)
        {
            await Done(Server.Tell("hangup"));
            Until(() => ada.Line.State != HubConnectionState.Connected, "lost Ada");
            ada = await Done(ChatGuest.Come(Server, ada.Player));
            await Done(ada.Join(2));
            await Chatter(2);
            Hear([.. said]);
        }

        Tap("ChannelBtn");
        Tap("DEBtn");
        await Chatter(3);
        Until(() => Services.Chat.GlobalChat.ChannelConnectionState == GlobalChatChannelState.CONNECTED, "joined another one");
        Rest();
        Assert.Empty(Lines);
        await Done(ada.DisposeAsync().AsTask());
    }
}
