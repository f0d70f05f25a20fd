using Engine;

namespace Game.Tests;

/// <summary>A line written in the middle of a battle.</summary>
public class LobbyChatTests : TribeTest
{
    [Fact]
    public void Words_stand_over_their_speaker_for_a_moment()
    {
        (User.Me.TribeId, Field) = (SampleField.MyTribe, SampleField.Make());
        Join();
        Assert.True(Comes(() => !Game.Game.IsSceneLoading));
        void Say(string user, string words)
        {
            var said = MainThread.PostAsync(() => Game.Chat.Hear(new() { userid = user, message = words }));
            Loop.Advance(0.5);
            said.GetAwaiter().GetResult();
        }
        string[] Read() => [.. Game.TribeField.Things!.GetAllInChildren<TribeChatBubble>().Select(bubble => bubble.Object.Part<Label>("ChatText").Text)];

        Say("nobody who is here", "Hello");
        Say(User.Me.Id, "On my way");
        Say(User.Me.Id, "<b>Here</b>");
        Assert.Equal(["<b>Here</b>"], Read());
        Loop.Advance(6);
        Assert.Empty(Read());

        // Whoever is out of sight when it is said.
        MainThread.Post(() =>
        {
            foreach (var group in Game.TribeGroup.TribeGroups.Values) group.SetSeen(false);
            foreach (var nest in Game.TribeBuild.TribeBaseDictionary.Values) nest.Object.Child("Marks")!.Active = false;
        });
        Say(User.Me.Id, "Far away");
        Assert.Empty(Read());

        Managers.Global.LocalData.ParentalControl_Chat = 1;
        Say(User.Me.Id, "Again");
        Assert.Empty(Read());
    }

    [Fact]
    public void Whoever_is_taken_in_on_the_map_hears_the_tribe_talk()
    {
        (User.Me.TribeId, Field) = ("", SampleField.Make());
        Join();
        Assert.True(Comes(() => Game.Chat.CurrentChatType == ChatType.TRIBESERVER));
        Server.Answer("tribe/get", new { tribe = new TribeData { Id = SampleField.MyTribe } });
        Game.Tribe.SyncTribeData(true);
        Assert.True(Comes(() => Game.Chat.CurrentChatType == ChatType.TRIBE));
    }

    [Fact]
    public void It_is_there_in_battle_only_and_takes_one_line_a_second()
    {
        (User.Me.TribeId, Field) = (SampleField.MyTribe, SampleField.Make());
        Join();
        Assert.True(Comes(() => !Game.Game.IsSceneLoading));
        Game.Chat.SetTribeChat();
        var (hud, chat) = (UI.GetSceneUI<UI_GameScene_Tribe>(), UI.GetSceneUI<UI_GameScene_Tribe>().Object.GetInChildren<UI_LobbyChat>(inactive: true)!);
        Assert.False(chat.Object.IsActive);
        Tap(hud, "BattleModeBtn");
        Assert.True(chat.Object.IsActive);

        var field = chat.Object.GetInChildren<TextInput>()!;
        field.Edit();
        foreach (var (text, note) in new[] { ("a<b>", "Message.."), ("again", "Please wait a moment..") })
        {
            field.Text = text;
            Assert.Equal(text.Replace('<', '_').Replace('>', '_'), field.Text);
            Input.Strike(Key.Enter);
            Loop.Step(1 / 60d);
            Assert.Equal(("", note), (field.Text, field.Placeholder));
        }
        Loop.Advance(1.1);
        Assert.Equal("Message..", field.Placeholder);

        Tap(hud, "BattleModeBtn");
        Managers.Global.LocalData.ParentalControl_Chat = 1;
        Tap(hud, "BattleModeBtn");
        Assert.False(chat.Object.IsActive);
    }
}
