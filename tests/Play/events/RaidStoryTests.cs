namespace Play;

/// <summary>The raid of an event, from its camp and back.</summary>
public class RaidStoryTests : StoryTest
{
    const string RaidWeek = "2027-02-03T12:00:00Z";

    static Managers.GameManagers World => Managers.Game!;

    static MutantBossUser Record => UserEvent.Instance.MbrEvent!;

    [Fact]
    public async Task Bubbles_keep_the_herd_and_golden_bones_open_eggs_on_a_line_that_loses_everything_once()
    {
        ConsentFlow.SaveVersion();
        SignUp("Ronja");
        await Become(player =>
        {
            (player.Record.BestLevel, player.IncubatorLevel) = (25, 5);
            player.UnitDatas = [.. Enumerable.Range(1, 60).Select(id => new UnitInfo { Id = id, Growth = null, Status = { Hp = 20, Damage = 3, Speed = 20 } })];
        }, RaidWeek);
        ReadNews();
        NetworkManager.Carrier = () => new BadLine();
        NetworkManager.CreateClient();
        EventDoors.Open(DataRepository.Event.GetEventInValid(EventType.MBR)!);
        See("MBRBtn");
        Until(() => TextOf("PassLevelText") == "Lv0", "had the camp's records");
        Picture("raid 1 camp");
        Raid(withBubble: true);
        Assert.Equal((60, 2, 20), (User.Me.UnitDatas.Count, Record.BubbleTicket, Record.ShopPoint));
        Raid(withBubble: false);
        Assert.InRange(User.Me.UnitDatas.Count, 20, 59);

        Tap("GachaBtn");
        Rest();
        Tap("ShopGacha1Btn");
        Tap("OpenBtn");
        Until(() => Shown("ClaimBtn") != null, "saw what was drawn");
        Picture("raid 4 egg");
        Tap("ClaimBtn");
    }

    void Raid(bool withBubble)
    {
        Tap("MBRBtn");
        Until(() => World.Game is { PlayType: Define.PlayType.MutantRaid, IsSceneLoading: false }, "stood before the boss");
        if (withBubble) Tap("MBRBubbleBtn");
        Tap("MutantRaidSelectBtn");
        Rest();
        Tap("ClearModeBtn");
        Rest();
        Tap("ChooseBtn");
        Rest();
        Picture($"raid 2 party {withBubble}");
        Tap("MutantRaidBattleBtn");
        See(nameof(MutantRaidReward_Popup));
        Rest(3);
        Picture($"raid 3 end {withBubble}");
        Tap("ClaimBtn");
        Until(() => World.Game is { PlayType: Define.PlayType.Home, IsSceneLoading: false }, "came home");
        See("MBRBtn");
        Rest(2);
    }
}
