namespace Game;

/// <summary>Ways to other players, and the pages of the house.</summary>
public partial class Setting_Popup
{
    const string Shop = "Url.SouvenirShop", ShopSeen = "IsShowZorvikShop";

    SceneObject? _discordRewardInfo;
    Tween? _discordRewardTw, _discordRewardCloseTw;

    static string Page(string name) => $"{Servers.Gateway}/{name}.html";

    static string? Address(string key) => Managers.Global.Config.GetConfig<string>(key);

    void BindCommunity()
    {
        GetButton(Buttons.DiscordLinkBtn).AddButtonEvent(OpenCommunity);
        Link(Buttons.Youtube_LinkBtn, "Url.Youtube");
        Link(Buttons.X_LinkBtn, "Url.x");
        GetButton(Buttons.PrivacyPolicyBtn).AddButtonEvent(() => CustomOpenURL.OpenURL(Page("privacyPolicy")));
        GetButton(Buttons.TermsofServiceBtn).AddButtonEvent(() => CustomOpenURL.OpenURL(Page("tos")));
        GetButton(Buttons.SouvenirShopBtn).AddButtonEvent(OpenSouvenirShop);
        GetButton(Buttons.SouvenirShopBtn).Object.Active = HasSouvenirs;
        GetImage(Images.SouvenirShopReddot).Object.Active = !Prefs.Has(ShopSeen);
        GetImage(Images.SouvenirShopIcon).Object.ScaleTo(1.08f, 0.4f).Ease(Ease.InOutSine).Loops(-1, thereAndBack: true);

        GetButton(Buttons.InviteFriendsBtn).AddButtonEvent(OpenInvites, sound: false);
        var isDone = Me.FriendInvite.ClaimedReward == FriendInvite.MostFriends;
        GetImage(Images.Invite_Halo).Object.Active = !isDone;
        if (!isDone) GetImage(Images.Invite_Shadow).Object.ScaleTo(1.1f, 0.6f).Ease(Ease.InOutSine).Loops(-1, thereAndBack: true);
        GetButton(Buttons.CommunityTabBtn)
            .Get<UIRedDotHandler>()?.Init(() => InviteFriends_Popup.HasNews() || HasUnseenPages, GameObserverType.Data.FriendInvite);
    }

    /// <summary>A page without an address has no button.</summary>
    void Link(Buttons button, string key)
    {
        GetButton(button).AddButtonEvent(() => CustomOpenURL.OpenURL(Address(key)));
        GetButton(button).Object.Active = !string.IsNullOrEmpty(Address(key));
    }

    // --- The community's page, with a gift for the first visit

    static bool IsGreeted => Me.PromotionClaims.Contains((int)Define.FreePromotionType.Discord);

    /// <summary>They bring points for VIPs. Not every server has a shop for them.</summary>
    public static bool HasSouvenirs => !string.IsNullOrEmpty(Address(Shop));

    public static bool HasUnseenPages => !IsGreeted || HasSouvenirs && !Prefs.Has(ShopSeen);

    void CheckTabReddot() => GetButton(Buttons.CommunityTabBtn).Get<UIRedDotHandler>()?.Refresh();

    public void ShowDiscordRewardInfo()
    {
        GetImage(Images.DiscordReddot).Object.Active = !IsGreeted;
        if (IsGreeted) return;
        if (_discordRewardInfo == null)
        {
            if (Pictures.Instantiate("DiscordRewardInfo", GetButton(Buttons.DiscordLinkBtn).Object) is not { } bubble) return;
            _discordRewardInfo = bubble;
            bubble.Get<Button>()!.AddButtonEvent(HideBubble);
        }
        _discordRewardInfo.Child(0)!.LocalScale = Vector3.One;
        _discordRewardInfo.Get<Button>()!.Interactable = true;
        _discordRewardInfo.Rect!.AnchoredPosition = new(0, 130);
        _discordRewardTw?.Kill();
        _discordRewardTw = _discordRewardInfo.Rect.AnchorY(145, 0.6f).Ease(Ease.InOutSine).Loops(-1, thereAndBack: true);
    }

    void HideBubble()
    {
        if (_discordRewardCloseTw != null) return;
        _discordRewardCloseTw = _discordRewardInfo!.Child(0)!.ScaleTo(0, 0.2f).Ease(Ease.InBack).OnComplete(() =>
        {
            _discordRewardInfo.Get<Button>()!.Interactable = false;
            _discordRewardCloseTw = null;
        });
    }

    void OpenCommunity()
    {
        if (!IsGreeted) Api.ClaimFreePromotionReward(Define.FreePromotionType.Discord).OnResult((ok, _) =>
        {
            if (!ok) return;
            UI.StartNewsLetterEffect(Define.ItemType.Food);
            Hud.CheckSettingReddot();
            if (!IsAlive) return;
            _discordRewardTw?.Kill();
            _discordRewardInfo?.Active = false;
            GetImage(Images.DiscordReddot).Object.Active = false;
            CheckTabReddot();
        });
        CustomOpenURL.OpenURL(Address("Url.Discord"));
    }

    // --- Friends

    void ShowInvites() =>
        GetTextMesh(Texts.InviteCountText).Text = $"{Math.Clamp(Me.FriendInvite.Achieve, 0, FriendInvite.MostFriends)}/{FriendInvite.MostFriends}";

    public void CheckInviteFriendReddot()
    {
        GetImage(Images.InviteFriendsReddot).Object.Active = InviteFriends_Popup.HasNews();
        CheckTabReddot();
    }

    void OpenInvites() => InviteFriends_Popup.Open(() =>
    {
        if (IsAlive) CheckInviteFriendReddot();
    });

    void OpenSouvenirShop()
    {
        Managers.Global.Event.SendEvent_OnlineShopEvent();
        CustomOpenURL.OpenURL(Address(Shop));
        if (Prefs.Has(ShopSeen)) return;
        Prefs.SetInt(ShopSeen, 1);
        Prefs.Save();
        Hud.CheckSettingReddot();
        GetImage(Images.SouvenirShopReddot).Object.Active = false;
        CheckTabReddot();
    }
}
