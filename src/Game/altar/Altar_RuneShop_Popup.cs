/*
 * Sells calls of one or ten runes for tickets, and asks before it spends them. A tap on a count
 * goes to OpenInner_Gacha, which checks the tickets held and opens an inner question whose OK
 * button runs Gacha. Gacha sends the request and, when it succeeds, hands the reply to Reveal,
 * which opens the popup that plays the result. Reveal is static, so that RuneGachaAction_Popup can
 * use it too for a repeated call.
 */
using Newtonsoft.Json.Linq;

namespace Game;

/// <summary>Calls runes with tickets, one or ten at a time.</summary>
public class Altar_RuneShop_Popup : AltarPopup
{
    public enum Buttons { ProbBtn, Gacha1Btn, Gacha10Btn, RuneIAP2_Btn1, RuneIAP2_Btn2, GachaCheckPopup, Check_OkBtn, Check_CancelBtn }
    public enum Images { TouchGuard }
    public enum Texts { Gacha1Text, Gacha10Text, GachaNotiText, CallInfoText }

    protected override bool IsPage => true;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ProbBtn).AddButtonEvent(() => UI.ShowPopupUI<RuneProbTable_Popup>());
        GetButton(Buttons.Gacha1Btn).AddButtonEvent(() => OpenInner_Gacha(1));
        GetButton(Buttons.Gacha10Btn).AddButtonEvent(() => OpenInner_Gacha(10));
        GetButton(Buttons.GachaCheckPopup).AddButtonEvent(CloseInner);
        GetButton(Buttons.Check_CancelBtn).AddButtonEvent(CloseInner);
        GetTextMesh(Texts.Gacha1Text).Say("rune_gacha_count", "1");
        GetTextMesh(Texts.Gacha10Text).Say("rune_gacha_count", "10");
    }

    public override void Init()
    {
        base.Init();
        if (RuneManager.NeedsFirstTicket) GetTextMesh(Texts.CallInfoText).Say("rune_first_ticket");
    }

    void OpenInner_Gacha(int count)
    {
        // A ten call with 9 tickets ends here with a notice; exactly 10 are enough.
        if (Me.GetItem(Define.ItemType.RuneSummonTicket) < count)
        {
            UI.ShowTextNotify("noti_text_7");
            return;
        }
        GetTextMesh(Texts.GachaNotiText).Say("rune_gacha_noti", $"{count}");
        GetButton(Buttons.Check_OkBtn).AddButtonEvent(() => Gacha(count));
        OpenInner(GetButton(Buttons.GachaCheckPopup));
    }

    void Gacha(int count) => Ask(Api.RuneGacha(count), (ok, text) =>
    {
        // After a failed call the question stays open, since CloseInner is not reached.
        if (!ok) return;
        Reveal(text, _basePopup);
        CloseInner();
    });

    /// <summary>Shows what has answered the call.</summary>
    public static void Reveal(string reply, Altar_Base_Popup? frame)
    {
        var reveal = UI.ShowPopupUI<RuneGachaAction_Popup>();
        reveal.SetBasePopup(frame);
        // A reply without an array under "results" gives an empty list.
        reveal.SetRuneIdsAndStartAction(Json.ReadObject(reply)["results"] is JArray runes ? [.. runes.Values<int>()] : []);
    }
}
