using Server;
using Zorvik.Tribe.Battle.Shared.Enums;

namespace Play;

/// <summary>From the tickets of the first slot to a rune of the last level, as somebody would play it who has come far enough.</summary>
public class AltarStoryTests : StoryTest
{
    const int Normal = 4;

    /// <summary>Also for somebody who taps everything twice, on a line that loses every request once.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_player_calls_wakes_wears_raises_and_grinds_runes_and_finds_them_again(bool isTroubled)
    {
        ConsentFlow.SaveVersion();
        SignUp("Runa");
        if (!isTroubled)
        {
            await Live();
            return;
        }
        IsHasty = true;
        NetworkManager.Carrier = () => new BadLine();
        await Live();
    }

    async Task Live()
    {
        await ChangePlayer(player => player.Record.BestLevel = 50);
        Enter();
        Picture("altar 1 first");

        Tap("RuneSlot1Btn");
        See(nameof(Altar_RuneSlotUnlock_Popup));
        Rest();
        Answered("UnlockBtn");
        Assert.Equal(5, User.Me.GetItem(Define.ItemType.RuneSummonTicket));
        Tap("RuneSummonBtn");
        Rest();
        Tap("Gacha1Btn");
        Rest();
        Tap("Check_OkBtn");
        See(nameof(RuneGachaAction_Popup));
        while (Shown("OkBtn") == null)
        {
            foreach (var button in new[] { "ActionBtn", "NextResultBtn" })
                if (Shown(button) is { } next) Finger.Tap(next);
            Rest(0.5);
        }
        Picture("altar 2 board");
        Tap("OkBtn");
        Rest();
        Assert.Equal((4, 1), (User.Me.GetItem(Define.ItemType.RuneSummonTicket), Assert.Single(User.Me.Runes).Value.Count));

        // What months of tribe play would bring
        await ChangePlayer(player =>
        {
            player.Runes = new() { [Normal] = new() { Level = -1, Count = 120 }, [20] = new() { Count = 2 }, [21] = new() { Count = 2 } };
            (player.Inventory[Define.ItemType.RunePowder], player.Inventory[Define.ItemType.Heart], player.Inventory[Define.ItemType.HeartShard]) =
                (100_000, 50, 95);
            player.Record.BestLevel = 60;
        });
        Enter();
        Tap("RuneSlot2Btn");
        Rest();
        Answered("UnlockBtn");

        Tap("ManagementBtn");
        Rest();
        World.UI.GetCurrentPopup<Altar_RuneManagement_Popup>()!.QuickShow(Normal);
        Rest();
        Tap("ActiveBtn");
        Rest();
        Answered("InnerActiveBtn");
        Tap("UpgradeBtn");
        Rest();
        while (User.Me.Runes[Normal].Level < Runes.MaxLevel)
        {
            if (User.Me.Runes[Normal].Level == 4) Picture("altar 3 next tier");
            var before = User.Me.Runes[Normal].Level;
            Tap(Shown(nameof(Altar_RuneUpgrade_Popup))!.Part("UpgradeBtn"));
            See(nameof(Altar_RuneUpgradeCheck_Popup));
            Rest(0.5);
            Tap(Shown(nameof(Altar_RuneUpgradeCheck_Popup))!.Part("UpgradeBtn"));
            Until(() => User.Me.Runes[Normal].Level == before + 1, $"rose from {before}");
            Rest(0.5);
        }
        Until(() => Shown(nameof(Altar_RuneUpgrade_Popup)) == null, "was at the top");
        Picture("altar 4 last level");

        var (copies, powder) = (User.Me.Runes[Normal].Count, User.Me.GetItem(Define.ItemType.RunePowder));
        Tap("GrindBtn");
        See(nameof(Altar_RuneGrind_Popup));
        Rest();
        Tap(Shown(nameof(Altar_RuneGrind_Popup))!.Part("GrindBtn"));
        Rest(4);
        Answered("CheckGrindBtn");
        Assert.Equal((copies - 1, powder + Runes.GrindValue(Normal)), (User.Me.Runes[Normal].Count, User.Me.GetItem(Define.ItemType.RunePowder)));

        Tap("LockBtn");
        Rest();
        Answered("InnerLockBtn");

        Tap("HeartBtn");
        Rest();
        var hearts = User.Me.GetItem(Define.ItemType.Heart);
        Answered("CreateBtn");
        Assert.Equal((hearts + 1, 65), (User.Me.GetItem(Define.ItemType.Heart), User.Me.GetItem(Define.ItemType.HeartShard)));
        Tap("LegendaryExchangeBtn");
        Rest();
        Answered("InnerOkBtn");
        Assert.Equal((hearts - 4, 1), (User.Me.GetItem(Define.ItemType.Heart), User.Me.Runes.Count(rune => Runes.GradeOf(rune.Key) == RuneGrade.Legendary)));

        Tap("MainBtn");
        Rest();
        foreach (var id in new[] { Normal, 20 }) Equip(id);
        Tap("Preset2Btn");
        Rest();
        Equip(21);
        Equip(20);
        Assert.Equal([Normal, 20, 21, 0], User.Me.RuneSlots.Take(2).SelectMany(set => set.Slots.Take(2)));
        Picture("altar 5 two sets");

        var known = Record();
        StartGame();
        Until(() => Scenes.Current == "Game" && !NetworkManager.IsWaitingForResponse, "came home again");
        Assert.Equal(known, Record());
    }

    static string Record() => Records.Write(new { User.Me.Runes, User.Me.RuneSlots, User.Me.Inventory });

    static Managers.GameManagers World => Managers.Game!;

    void Enter()
    {
        ReadNews();
        TapInWorld(Shown("Altar")!);
        See(nameof(Altar_Base_Popup));
        Rest();
    }

    void Answered(string button)
    {
        Tap(button);
        Until(() => !NetworkManager.IsWaitingForResponse && NetworkManager.QueueCount == 0, "heard from the server");
        Rest(2);
    }

    void Equip(int id)
    {
        var cell = SceneObject.Find("RuneScroll")!.GetAllInChildren<UI_RuneSlot>()
            .First(slot => slot.Object.Part<Image>("RuneIcon").Sprite == Managers.Global.Resource.GetRuneSprite(id));
        Tap(cell.Object);
        See(nameof(Altar_RuneInfo_Popup));
        Rest(0.5);
        Tap("EquipBtn");
        Until(() => Shown(nameof(Altar_RuneInfo_Popup)) == null, "put it in");
        Rest(0.5);
        if (World.UI.GetCurrentPopup<TextNoti_Popup>() is { } toast) toast.Exit();
        Rest(0.5);
    }

    /// <summary>As if a long time had passed.</summary>
    async Task ChangePlayer(Action<User> change)
    {
        var now = await Server.Time();
        Server.Kill();
        var database = new Database(Server.DataFile);
        await new Archive(database).Change(desk =>
        {
            change(desk.Find(User.Me.Id)!.Player);
            return true;
        });
        await database.DisposeAsync();
        await Server.Start(now.ToString("O"));
        StartGame();
        Until(() => Scenes.Current == "Game" && !NetworkManager.IsWaitingForResponse, "came home");
    }
}
