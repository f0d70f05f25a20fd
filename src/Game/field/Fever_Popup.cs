namespace Game;

/// <summary>Half an hour of a boost, for a ticket or a film.</summary>
public class Fever_Popup : UI_Popup
{
    const int TicketCost = 1;

    public enum Buttons { GetBtn, BGExitBtn }
    public enum Images { TouchGuard, RVTicketImage, TitleIcon }
    public enum Texts { InfoText }

    static readonly Dictionary<Define.FeverType, string> _feverInfoStringKeys = new()
    {
        [Define.FeverType.Food] = "meats_reward_x2",
        [Define.FeverType.MovingSpeed] = "move_speed_x2",
        [Define.FeverType.Recovery] = "heal_speed_x2",
    };

    static bool HasTicket => Me.GetItem(Define.ItemType.GoldTicket) >= TicketCost;

    public void SetFeverType(Define.FeverType type)
    {
        if (_feverInfoStringKeys.TryGetValue(type, out var info))
        {
            GetImage(Images.TitleIcon).Sprite = Pictures.Load<Sprite>($"{type}Double_Icon");
            GetTextMesh(Texts.InfoText).Say(info);
        }
        GetImage(Images.RVTicketImage).Object.Active = HasTicket;
        GetButton(Buttons.GetBtn).AddButtonEvent(() => Offer(type));
    }

    void Offer(Define.FeverType type)
    {
        if (HasTicket) UI.ShowPopupUI<RVTicketQ_Popup>().SetRewardAction(() => Get(type, true), () => Get(type, false), TicketCost);
        else Services.Game.Delay_ShowRewarded(() => Get(type, false));
    }

    void Get(Define.FeverType type, bool isUseGoldTicket)
    {
        RV_FeverAction(type, isUseGoldTicket);
        if (IsAlive) UI.ClosePopupUI(this);
    }

    static void RV_FeverAction(Define.FeverType type, bool isUseGoldTicket) => Api.SetFever(type, isUseGoldTicket).OnResult((ok, _) =>
    {
        Services.Game.IsWaitingReward = false;
        if (!ok) return;
        if (_feverInfoStringKeys.ContainsKey(type)) Managers.Global.Event.SendEvent_Reward_Video($"Fever_{type}");
    });
}
