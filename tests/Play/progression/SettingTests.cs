using static Game.Shortcuts;

namespace Play;

/// <summary>What the player can set about the game and the account.</summary>
public class SettingTests : PlayTest
{
    void OpenSettings()
    {
        Until(() => Managers.Game?.Game.PlayType == Define.PlayType.Home && !NetworkManager.IsWaitingForResponse, "was at home");
        UI.CloseAllPopupUI();
        Tap("SettingBtn");
        Tap("GameSettingTapBtn");
    }

    [Fact]
    public void Another_language_starts_the_game_again_and_nobody_has_to_sign_in()
    {
        ConsentFlow.SaveVersion();
        SignUp("Mira");
        var id = User.Me.Id;
        OpenSettings();
        Tap("LanguageBtn");
        See("LanguageButtons");
        Until(() => Finger.Tap(SceneObject.Find("LanguageButtons")!.Child(4)!), "chose German");
        Tap("LeftBtn");
        Until(() => Scenes.Current != "Game", "started again");
        Until(() => Scenes.Current == "Game", "came home");
        Assert.Equal((4, id), (Words.LangIndex, User.Me.Id));
        Assert.Equal("Mira", User.Me.UserName);
    }

    [Fact]
    public void Who_deletes_the_account_leaves_nothing_on_any_disk()
    {
        const string name = "Zyxwvuts";
        ConsentFlow.SaveVersion();
        SignUp(name);
        var id = User.Me.Id;
        Attribution.Event("First_Open");
        Assert.Equal((true, true), (Server.Remembers(name), TestServer.Remembers(Device.DataFolder, id)));

        OpenSettings();
        Tap("UserAccountDeleteBtn");
        See("YesBtn");
        Loop.Advance(3.5);
        Tap("YesBtn");
        See("RestartSet");
        Loop.Advance(1);
        foreach (var words in new[] { name, id })
            Assert.False(Server.Remembers(words) || TestServer.Remembers(Device.DataFolder, words), words);

        StartGame();
        SignUp("Rex");
        Assert.NotEqual(id, User.Me.Id);
    }
}
