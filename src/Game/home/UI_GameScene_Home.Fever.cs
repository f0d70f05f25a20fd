using System.Collections;

namespace Game;

/// <summary>How long boosts still run, and the offer to add a second one to the first.</summary>
public partial class UI_GameScene_Home
{
    const int CoolTimeBought = 1;

    /// <summary>By the length of the bought boost: the ends of the product ids, the window for the offer, and what the boost lasts beyond it.</summary>
    static readonly (string CoolTime, string Mutation, int Window, int Beyond)[] Offers =
    [
        ("zorvik_1dayfever_cooltime", "zorvik_1dayfever_mutationrate", 14400, 72000),
        ("zorvik_7day_fever_cooltime", "zorvik_7day_fever_mutationrate", 86400, 518400),
        ("zorvik_everlastfever_cooltime_new", "zorvik_everlastfever_mutationrate_new", 86400, 0),
    ];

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
            var left = GetCombiTime(offer);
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

    static int GetCombiTime(FeverCombiData offer)
    {
        var (coolTime, mutation, window, beyond) = Util.SafeGet(Offers, offer.DayLength);
        var isCoolTime = offer.FeverType == CoolTimeBought;
        var product = isCoolTime ? coolTime : mutation;
        if (Me.IapRewardDatas.Find(reward => reward.Key == product) is { PurchasedAt: { } at })
            return window + (int)(at - TimeManager.CurrentTime).TotalSeconds;
        if (beyond > 0) return (isCoolTime ? Services.Fever.Cool_Time : Services.Fever.MR_Time) - beyond;
        var end = isCoolTime ? Me.Fever.UntilCoolTime : Me.Fever.UntilMutationRate;
        return (int)Math.Clamp((end - TimeManager.CurrentTime).TotalSeconds + 86400, int.MinValue, int.MaxValue);
    }

    public void ShowCombinationFeverBtn()
    {
        var button = GetButton(Buttons.FeverCombinationBtn);
        button.Object.Active = Services.Fever.CombiData is { } running && !OwnsBothFevers && Assets.HasTemplate(OfferOf(running));
        if (Services.Fever.CombiData is { } offer)
            button.Get<Image>()!.Sprite = Pictures.Load<Sprite>(offer.FeverType == CoolTimeBought ? "Combi_MR_Icon" : "Combi_CT_Icon");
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
        if (Services.Fever.CombiData is { } offer) Open(OfferOf(offer));
    }

    static string OfferOf(FeverCombiData offer) => offer.FeverType == CoolTimeBought ? "IAP_Combi_MutationRate_Popup" : "IAP_Combi_Cooltime_Popup";
}
