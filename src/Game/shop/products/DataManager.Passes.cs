namespace Game;

/// <summary>What the player has bought for a time: daily passes, and boosts that invite to a second one.</summary>
public partial class DataManager
{
    static PassData? PassOf(Define.PassType type) => Me.PassData.Find(pass => pass.PassType == type);

    public bool IsValidPass(Define.PassType type) => PassOf(type)?.IsValid() == true;

    public bool IsCanClaimPass(Define.PassType type) => PassOf(type)?.CanClaim() == true;

    /// <summary>Also for a pass that is over, but not for one that was never bought.</summary>
    public bool IsAlreadyClaimPass(Define.PassType type) => PassOf(type)?.CanClaim() == false;

    public int GetPassValidDay(Define.PassType type) => LeftOf(type).Days;

    public double GetPassValidSeconds(Define.PassType type) => LeftOf(type).TotalSeconds;

    static TimeSpan LeftOf(Define.PassType type) =>
        (PassOf(type) is { } pass ? pass.StartTime.AddDays(pass.PeriodValue) : DateTimeOffset.MinValue) - TimeManager.CurrentTime;

    public int GetPassPeriodValue(Define.PassType type) => PassOf(type)?.PeriodValue ?? 0;

    /// <summary>Seconds since then.</summary>
    public int TimeCheck(DateTimeOffset startedTime) => (int)(TimeManager.CurrentTime - startedTime).TotalSeconds;

    /// <summary>Also when it still lies in the mailbox.</summary>
    public bool IsGetEverlastFever(Define.FeverType type)
    {
        var (isOwned, product) = type == Define.FeverType.CoolTime
            ? (Me.Fever.IsCoolTimeFever_Ever, "zorvik_everlastfever_cooltime_new")
            : (Me.Fever.IsMutationRateFever_Ever, "zorvik_everlastfever_mutationrate_new");
        return isOwned || Me.IapRewardDatas.Exists(mail => mail.Key == product);
    }

    /// <summary>Whoever has bought one boost is offered the other, unless they have it for ever. A longer offer stays.</summary>
    public void CheckCombiData(string productId)
    {
        if (CombiOffers.After(productId) is not { } offer) return;
        var other = productId.Contains("cooltime", StringComparison.Ordinal) ? Define.FeverType.Mutation : Define.FeverType.CoolTime;
        if (IsGetEverlastFever(other)) SetCombiOffer(Define.LocalDataNull, Define.LocalDataNull);
        else if (Services.Fever.CombiData is not { } running || running.DayLength < offer.DayLength) SetCombiOffer(offer.FeverType, offer.DayLength);
        var home = UI.GetSceneUI<UI_GameScene_Home>();
        home.ShowFeverCombiPopup();
        home.ShowCombinationFeverBtn();
    }

    static void SetCombiOffer(int feverType, int dayLength)
    {
        (Settings.Combi_FeverType, Settings.Combi_DayLength) = (feverType, dayLength);
        Services.Fever.SettingCombiData();
    }

    static void EndCombiOffer() => SetCombiOffer(Define.LocalDataNull, Define.LocalDataNull);

    /// <summary>The offer ends with the boosts. What was remembered of it stays for the next start.</summary>
    public void CheckCombi_EndFever()
    {
        if (Services.Fever.CombiData == null) return;
        if (!Services.Fever.IsMutationRateFever && !Services.Fever.IsCoolTimeFever) Services.Fever.CombiData = null;
        UI.GetSceneUI<UI_GameScene_Home>().ShowCombinationFeverBtn();
    }
}
