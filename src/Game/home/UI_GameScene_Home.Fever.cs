using System.Collections;

namespace Game;

/// <summary>How long boosts still run, and the offer to add a second one to the first.</summary>
public partial class UI_GameScene_Home
{
    static bool OwnsBothFevers => Me.Fever is { IsMutationRateFever_Ever: true, IsCoolTimeFever_Ever: true };

    /// <summary>Once a second while the HUD shows.</summary>
    public override void OnFeverUpdate()
    {
        var (fever, owned) = (Services.Fever, Me.Fever);
        ShowTimer(Texts.MutationFeverTimerText, fever.IsMutationRateFever && !owned.IsMutationRateFever_Ever, fever.MR_Time);
        ShowTimer(Texts.CoolTimeFeverTimerText, fever.IsCoolTimeFever && !owned.IsCoolTimeFever_Ever, fever.Cool_Time);
        ShowTimer(Texts.RecoveryFeverTimerText, fever.IsRecoveryFever, fever.Reco_Time);
        if (fever.CombiData is { } offer)
        {
            var left = CombiOffers.GetCombiTime(offer);
            if (left < 1) EndOffer();
            else GetTextMesh(Texts.CombiTimerText).Text = Util.ToTimerTextFormat(left);
        }
        if (owned.IsMutationRateFever_Ever) ShowFeverInfIcon(GetButton(Buttons.MutationFeverIcon));
        if (owned.IsCoolTimeFever_Ever) ShowFeverInfIcon(GetButton(Buttons.CoolTimeFeverIcon));
    }

    void ShowTimer(Texts text, bool isRunning, int seconds)
    {
        var label = GetTextMesh(text);
        label.Object.Parent!.Active = isRunning;
        if (isRunning && seconds > 0) label.Text = Util.ToTimerTextFormat(seconds);
    }

    void EndOffer()
    {
        Settings.Combi_FeverType = Settings.Combi_DayLength = Define.LocalDataNull;
        Services.Fever.SettingCombiData();
        ShowCombinationFeverBtn();
    }

    public void ShowCombinationFeverBtn()
    {
        var button = GetButton(Buttons.FeverCombinationBtn);
        button.Object.Active = Services.Fever.CombiData != null && !OwnsBothFevers;
        if (Services.Fever.CombiData is { } offer)
            button.Get<Image>()!.Sprite = Pictures.Load<Sprite>(offer.FeverType == CombiOffers.CoolTimeBought ? "Combi_MR_Icon" : "Combi_CT_Icon");
    }

    /// <summary>The offer waits until the player has read the toast of the purchase.</summary>
    public void ShowFeverCombiPopup() => StartRoutine(CombiPopupCo());

    IEnumerator CombiPopupCo()
    {
        while (UI.GetCurrentPopup<TextNoti_Popup>() != null) yield return null;
        if (!OwnsBothFevers) OpenCombinationOffer();
    }

    /// <summary>Whoever has bought one boost is offered the other.</summary>
    static void OpenCombinationOffer()
    {
        if (Services.Fever.CombiData is not { } offer) return;
        if (offer.FeverType == CombiOffers.CoolTimeBought) UI.ShowPopupUI<IAP_Combi_MutationRate_Popup>();
        else UI.ShowPopupUI<IAP_Combi_Cooltime_Popup>();
    }
}
