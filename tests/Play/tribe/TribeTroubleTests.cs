namespace Play;

/// <summary>The way to the tribe map when something is wrong.</summary>
public class TribeTroubleTests : TroubledTest
{
    [Fact]
    public void Servers_that_were_not_told_at_the_start_are_asked_for_again()
    {
        ServerInfo.Read("""{"body":"{\"ServerUrlTemplate\":\"\",\"ServerList\":[]}"}""");
        Trouble("GetTribeServeList", 500, "");
        SignUp();
        Managers.Game!.Tribe.MakeConnection();
        Until(() => Shown(nameof(UI_AlertText))?.GetInChildren<Label>()?.Text == Managers.Global.Text.GetText("tribe_unreachable"), "heard why");

        Line.Troubles.Clear();
        Until(() => !Managers.Game.Tribe.IsConnecting, "could try again");
        Managers.Game.Tribe.MakeConnection();
        Until(() => Managers.Game.Tribe.IsLoaded, "joined");
    }
}
