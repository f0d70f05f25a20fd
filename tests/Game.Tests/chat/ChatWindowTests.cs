using Engine;

namespace Game.Tests;

public class ChatWindowTests : HomeTest
{
    [Fact]
    public void Emoji_show_their_faces_as_soon_as_their_panel_opens()
    {
        var chat = Open<Chat_Popup>();
        chat.ToggleEmoji(true);
        Advance(1);
        var faces = chat.Object.GetAllInChildren<UI_EmojiItem>().Select(item => Part(item, "Emoji").Get<Image>()!.Sprite?.Name ?? "").ToList();
        Assert.NotEmpty(faces);
        Assert.All(faces, face => Assert.StartsWith("Emoji_", face));
    }

    [Fact]
    public void The_chat_follows_those_who_talk_unless_the_player_reads_what_was_said_before()
    {
        var chat = Open<Chat_Popup>();
        var view = Part(chat, "HomeChat").Get<ScrollView>()!;
        void Hear(int lines)
        {
            for (; lines > 0; lines--)
            {
                MainThread.Post(() =>
                    chat.CreateChatBox(new() { userid = "ada", username = "Ada", message = "Hello", timestamp = TimeManager.CurrentTime }, false, true));
                Loop.Advance(0.4);
            }
        }
        Hear(20);
        Assert.True(view.Position01.Y < 0.01, $"{view.Position01}");
        view.Position01 = new(0, 0.5f);
        Loop.Advance(0.1);
        Hear(2);
        Assert.False(view.IsAtBottom);
    }

    [Fact]
    public void Whoever_has_yet_to_join_is_told_so_once_however_often_he_sends()
    {
        var chat = Open<Chat_Popup>();
        Part(chat, "ChatInputField").Get<TextInput>()!.Edit();
        for (var line = 0; line < 3; line++)
        {
            Input.Strike(Key.Enter);
            Loop.Advance(0.4);
        }
        Assert.Equal((true, 2), (UI.IsShowPopup<Tip_Chat_Popup>(), UI.GetPopupCount()));
    }

    [Fact]
    public void The_menu_of_a_line_leaves_the_line_to_be_read()
    {
        var line = Box(500);
        var menu = Open<Chat_TouchChatBox_Popup>(menu => menu.SetPos(line));
        var box = Part(menu, "BG");
        float Edge(Rect of, float y) => menu.Object.ToLocal(of.Object.ToWorld(new Vector3(0, y, 0))).Y;
        Assert.True(Edge(box.Rect!, box.Rect!.Max.Y) <= Edge(line, line.Min.Y), "The menu covers the line");
    }

    [Fact]
    public void A_panel_that_comes_late_shows_what_was_said_before()
    {
        Game.Chat.CurrentChatTab.ShowMessage(new() { userid = "ada", username = "Ada", message = "Hello" }, false);
        var hud = UI.GetSceneUI<UI_GameScene_Tribe>();
        Assert.Equal(("Ada : Hello", false), (TextOf(hud, "ChatText_3"), Part(hud, "ChatQuiet").Active));
    }

    [Fact]
    public void Whoever_is_blocked_is_not_heard_on_the_tribe_map_either()
    {
        Game.Chat.GlobalChat.CurrentChatMessage = new() { userid = "pest" };
        Game.Chat.GlobalChat.AddBlackList();
        foreach (var (i, speaker) in new[] { "ada", "pest" }.Index())
            Game.Chat.TribeServerChat.OnChatMessageReceived(
                new() { userid = speaker, username = speaker, message = "Hello", timestamp = TimeManager.CurrentTime.AddSeconds(i) });
        Advance(1);
        Assert.Equal("ada : Hello", TextOf(UI.GetSceneUI<UI_GameScene_Tribe>(), "ChatText_3"));
    }

    static Rect Box(float y)
    {
        var box = new SceneObject("Line", SceneObject.Find("UI_GameScene_Home")!).Add<Rect>();
        (box.Size, box.AnchoredPosition) = (new(400, 120), new(0, y));
        return box;
    }
}
