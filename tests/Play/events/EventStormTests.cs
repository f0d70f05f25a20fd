namespace Play;

/// <summary>Whoever takes something twice, over a line that breaks or from a server that dies, has it once.</summary>
public class EventStormTests : TroubledTest
{
    static int Mails => User.Me.OtherRewardDatas.Count;

    static int Crates => User.Me.DailyCount.SupplyProgress;

    /// <summary>Two taps on the button, with something in their way.</summary>
    async Task Open(Func<Task> trouble)
    {
        await Server.Wait(DataRepository.Instance.SupplyData.SupplyRewards[Crates].GetSec() + 2);
        TimeManager.Instance.SetTime(await Server.Time());
        var (crates, mails) = (Crates, Mails);
        var claim = Util.FindChild<Button>(SceneObject.Find(nameof(DailySupply_Popup))!, "ClaimBtn", true)!;
        MainThread.Post(() =>
        {
            claim.Click();
            claim.Click();
        });
        Loop.Advance(0.1);
        await trouble();
        Until(() => Crates > crates && !NetworkManager.IsWaitingForResponse, "had the crate", seconds: 200);
        Loop.Advance(2);
        Assert.Equal((crates + 1, mails + 1), (Crates, Mails));
    }

    [Fact]
    public async Task Each_crate_is_opened_once()
    {
        ConsentFlow.SaveVersion();
        SignUp("Storm");
        Until(() => !NetworkManager.IsWaitingForResponse, "had peace");
        MainThread.Post(() => Managers.Game!.UI.ShowPopupUI<DailySupply_Popup>());
        Loop.Advance(1);

        await Open(() => Task.CompletedTask);
        Cut("user/supply-claim", times: 1);
        await Open(() => Task.CompletedTask);
        await Open(async () =>
        {
            var now = await Server.Time();
            Server.Kill();
            Loop.Advance(0.5);
            await Server.Start(now.ToString("O"));
        });
    }
}
