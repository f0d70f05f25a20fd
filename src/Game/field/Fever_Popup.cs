namespace Game;

/// <summary>Half an hour of a boost, for a ticket or a film.</summary>
public class Fever_Popup : UI_Popup
{
    const int TicketCost = 1;

    public enum Buttons { GetBtn, BGExitBtn }
    public enum Images { TouchGuard, RVTicketImage, TitleIcon }
    public enum Texts { InfoText }

    static readonly Dictionary<Define.FeverType, (string Icon, string Text)> _fevers = new()
    {
        [Define.FeverType.Food] = ("FoodDouble_Icon", "meats_reward_x2"),
        [Define.FeverType.MovingSpeed] = ("MovingSpeedDouble_Icon", "move_speed_x2"),
        [Define.FeverType.Recovery] = ("RecoveryDouble_Icon", "heal_speed_x2"),
    };

    static bool HasTicket => Me.GetItem(Define.ItemType.GoldTicket) >= TicketCost;

    public void SetFeverType(Define.FeverType type)
    {
        if (_fevers.TryGetValue(type, out var fever))
        {
            GetImage(Images.TitleIcon).Sprite = Pictures.Load<Sprite>(fever.Icon);
            GetTextMesh(Texts.InfoText).Say(fever.Text);
        }
        GetImage(Images.RVTicketImage).Object.Active = HasTicket;
        GetButton(Buttons.GetBtn).AddButtonEvent(() => Offer(type));
    }

    void Offer(Define.FeverType type)
    {
        if (HasTicket) UI.ShowPopupUI<RVTicketQ_Popup>()?.SetRewardAction(() => Get(type, true), () => Get(type, false), TicketCost);
        else Services.Game.Delay_ShowRewarded(() => Get(type, false));
    }

    void Get(Define.FeverType type, bool isUseGoldTicket)
    {
        RV_FeverAction(type, isUseGoldTicket);
        if (IsAlive) UI.ClosePopupUI(this);
    }

    static void RV_FeverAction(Define.FeverType type, bool isUseGoldTicket) => Api.SetFever(type, isUseGoldTicket).OnResult((ok, _) =>
    {
        if (!ok) return;
        Services.Game.IsWaitingReward = false;
        if (_fevers.ContainsKey(type)) Managers.Global.Event.SendEvent_Reward_Video($"Fever_{type}");
    });
}
