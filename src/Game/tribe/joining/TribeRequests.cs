namespace Game;

/// <summary>What all screens share from which one can join a tribe.</summary>
static class TribeRequests
{
    /// <summary>What is open speaks of a tribe that is not as it was.</summary>
    public static NetworkRequest CloseOnRefusal(this NetworkRequest request) => request.OnSuppress(code =>
    {
        UI.CloseAllPopupUI();
        return Explain(code);
    });

    /// <summary>Its leader has raised the bar since the player looked: what is open shows what the tribe asks for now.</summary>
    public static NetworkRequest LookAgainIfTooLate(this NetworkRequest request, TribeData tribe, Action show) => request.AddResult((_, _) =>
    {
        if (request.IsTooLate) Api.GetOtherTribeData(tribe.Id).CloseOnRefusal().OnResult((ok, reply) =>
        {
            if (!ok || Json.ReadObject(reply)["tribe"] is not { } found || Json.Read<TribeData>(found) is not { } now) return;
            (tribe.RecruitCondition, tribe.Members) = (now.RecruitCondition, now.Members);
            show();
        });
    });

    /// <summary>Says it in its own words, if it has some.</summary>
    public static bool Explain(int code)
    {
        var key = (NetworkErrorCode)code switch
        {
            NetworkErrorCode.TribeNotFound => "tribe_not_found",
            NetworkErrorCode.TribeMaxMember => "tribe_already_full",
            NetworkErrorCode.TribeMemberNotFound => "tribe_member_not_found",
            _ => null,
        };
        if (key != null) UI.ShowTextNotify(key);
        return key != null;
    }

    /// <summary>Otherwise says what is missing.</summary>
    public static bool IsStrongEnough()
    {
        if (Me.Record.BestLevel >= TribeData.LeastLevel) return true;
        UI.ShowPopupUI<TextNoti_Popup>().SetStringAndSize(
            $"{Words.GetText("tribe_join_requir")}<br><br>{Words.GetText("tribe_join_requir_1")}<br>{$"Lv{Me.Record.BestLevel}".In(Tones.BadOnDark)}",
            new(900, 450), true);
        return false;
    }

    /// <summary>Whoever belongs to a tribe now sees it in place of the screen that led there.</summary>
    public static void Enter(UI_Popup? from)
    {
        if (from is { IsAlive: true }) from.ClosePopupUI();
        UI.ShowPopupUI<Tribe_MainInfo_Popup>();
    }
}
