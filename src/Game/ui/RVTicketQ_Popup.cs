namespace Game;

/// <summary>Asks whether a boost is paid with gold tickets or with a film.</summary>
public class RVTicketQ_Popup : UI_Popup
{
    public enum Buttons { TicketBtn, VideoBtn, BGExitBtn, CloseBtn }
    public enum Images { TouchGuard }
    public enum Texts { CostTicketText, TotalTicketText, ContentText }

    static long Tickets => Me.GetItem(Define.ItemType.GoldTicket);

    public override void Init()
    {
        base.Init();
        GetTextMesh(Texts.TotalTicketText).Text = $"({Tickets})";
        SetContentText("rvticket_use");
    }

    public void SetContentText(string langKey)
    {
        var content = GetTextMesh(Texts.ContentText);
        content.Say(langKey);
    }

    /// <summary>Tickets or a film.</summary>
    public void SetRewardAction(Action ticketAction, Action videoAction, int ticketCost)
    {
        Offer(ticketCost, hasFilm: true);
        GetButton(Buttons.TicketBtn).AddButtonEvent(() =>
        {
            ClosePopupUI();
            ticketAction();
        });
        GetButton(Buttons.VideoBtn).AddButtonEvent(() =>
        {
            if (Services.Game.Delay_ShowRewarded(videoAction)) ClosePopupUI();
        });
    }

    /// <summary>Tickets only. The action hears whether there are enough of them.</summary>
    public void SetRewardAction(Action<bool> ticketAction, int cost)
    {
        Offer(cost, hasFilm: false);
        GetTextMesh(Texts.TotalTicketText).Color = Tickets < cost ? Tones.Bad : Tones.Ink;
        GetButton(Buttons.TicketBtn).AddButtonEvent(() =>
        {
            var isEnough = Tickets >= cost;
            if (isEnough) ClosePopupUI();
            ticketAction(isEnough);
        });
        GetButton(Buttons.CloseBtn).AddButtonEvent(ClosePopupUI);
    }

    void Offer(int cost, bool hasFilm)
    {
        GetButton(Buttons.VideoBtn).Object.Active = hasFilm;
        GetButton(Buttons.CloseBtn).Object.Active = !hasFilm;
        GetTextMesh(Texts.CostTicketText).Text = $"{cost}";
    }
}
