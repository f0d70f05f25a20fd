using Engine;
using Game;

namespace Benchmarks;

/// <summary>A mailbox that nobody has emptied for months, over the full home.</summary>
static class Mailbox
{
    const int Mails = 1000;

    internal static void Run()
    {
        User.Me.OtherRewardDatas = [.. Enumerable.Range(1, Mails).Select(id => new OtherRewardData { Id = id, RewardValue = id })];
        var ui = Managers.Game!.UI;
        Measure.Below($"mailbox: open with {Mails:N0} mails", Measure.Time(() =>
        {
            ui.ShowPopupUI<Reward_Popup>().ChangeRewardTab(Reward_Popup.FocusType.Other);
            Draw();
        }, () =>
        {
            ui.CloseAllPopupUI();
            Loop.Step(0);
        }), 100);

        var list = ui.GetPopupObject<Reward_Popup>()!.FindChild("OtherRewardBody")!.Get<RecyclingList>()!;
        Loop.Advance(1);
        Measure.Below("mailbox: a frame while it scrolls", Measure.Time(() =>
        {
            list.ContentPosition += new Vector2(0, 400);
            Draw();
        }), 16);
        ui.CloseAllPopupUI();
    }

    static void Draw()
    {
        Loop.Step(1 / 60d);
        _ = Drawing.Quads.Length;
    }
}
