using System.Web;
using Newtonsoft.Json;

namespace Game;

/// <summary>Friends who came by invitation, and the thanks for them.</summary>
public class InviteFriends_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, InviteBtn, Reward10, TipBtn, BG, InviteCodeBtn }
    public enum Images { TouchGuard, Fill, FoodBalloon }
    public enum Texts { InvitedCount }

    /// <summary>Who asks friends to come, as the link says it.</summary>
#pragma warning disable CS8981 // The name is the one that the link's readers know.
    sealed record refferrer(string referring_user_id, string referring_user_name);
#pragma warning restore CS8981

    const string Seen = "InviteFriendsClicked";
    const int BubbleHeight = 230;
    const UserPlayPhase LastForCodes = UserPlayPhase.AFTER_HATCH40_NEW;

    readonly Dictionary<int, Tween> _calls = [];
    RewardBubble? currentBubble;
    bool firstOpen = true;

    /// <summary>Run after each claim.</summary>
    public Action? onClameReward { get; set; }

    protected override SceneObject Panel => Part("Panel");

    static int ClaimedReward => Me.FriendInvite.ClaimedReward;

    public static bool CanEnterCode => Me.PlayPhase <= LastForCodes;

    /// <summary>A reward for friends who came, or nobody has looked yet.</summary>
    public static bool HasNews() => !Prefs.Has(Seen) || Constants.InviteRewards.Keys.Any(Me.FriendInvite.IsClaimable);

    /// <summary>Only the server knows how many friends have come.</summary>
    /// <param name="refresh">Run when it has opened, and after each claim.</param>
    public static void Open(Action? refresh = null) => Api.GetInvites().OnResult((ok, _) =>
    {
        if (!ok) return;
        UI.ShowPopupUI<InviteFriends_Popup>().onClameReward = refresh;
        Prefs.SetInt(Seen, 1);
        Prefs.Save();
        UI.GetSceneUI<UI_GameScene_Home>().CheckSettingReddot();
        refresh?.Invoke();
    });

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.InviteBtn).AddButtonEvent(ShareInviteLink);
        GetButton(Buttons.TipBtn).AddTipEvent<Tip_InviteFriend_Popup>();
        GetButton(Buttons.BG).AddButtonEvent(CloseBubble);
        GetButton(Buttons.InviteCodeBtn).AddButtonEvent(EnterCode);
        if (string.IsNullOrEmpty(Settings.InviteLink)) GetInviteLink(null);
        UpdateUI();
        if (ClaimedReward < FriendInvite.MostFriends) GetButton(Buttons.Reward10).Click();
        firstOpen = false;
    }

    public override void Init()
    {
        base.Init();
        UpdateUI();
    }

    public void UpdateUI()
    {
        var friends = Math.Clamp(Me.FriendInvite.Achieve, 0, FriendInvite.MostFriends);
        GetImage(Images.Fill).Fill = (float)friends / FriendInvite.MostFriends;
        foreach (var tier in Constants.InviteRewards.Keys)
            if (FindChild<Button>($"Reward{tier}") is { } button) SetRewardButton(button, tier);
        GetTextMesh(Texts.InvitedCount).SayWords($"{Words.GetText("friends")}{Words.Colon}{Words.Embed($"{friends} / {FriendInvite.MostFriends}")}");
        GetImage(Images.FoodBalloon).Object.Active = CanEnterCode && string.IsNullOrEmpty(Me.InviteUser);
    }

    public void SetRewardButton(Button button, int tier)
    {
        var (before, isClaimed) = (ClaimedReward, ClaimedReward >= tier);
        button.Object.Part("Reddot").Active = Me.FriendInvite.IsClaimable(tier);
        button.Object.Part("Check").Active = isClaimed;
        if (_calls.Remove(tier, out var call)) call.Kill();
        button.Object.LocalScale = Vector3.One;
        if (!isClaimed) _calls[tier] = button.Object.ScaleTo(1.06f, 0.6f).Ease(Ease.InOutSine).Loops(-1, thereAndBack: true);
        button.AddButtonEvent(() => Press(button, tier, before));
    }

    void Press(Button button, int tier, int before)
    {
        CloseBubble();
        if (firstOpen || !Constants.InviteRewards.Keys.Any(Me.FriendInvite.IsClaimable))
        {
            GenerateRewardBubble(button, tier);
            return;
        }
        KeepGuard(true);
        Api.ClaimInvites().OnResult((ok, _) =>
        {
            if (IsAlive) KeepGuard(false);
            if (!ok) return;
            if (IsAlive)
            {
                UpdateUI();
                GenerateRewardBubble(button, tier);
            }
            Fly(before);
            onClameReward?.Invoke();
            UI.GetSceneUI<UI_GameScene_Home>().CheckSettingReddot();
        });
    }

    /// <summary>Of several steps, only the gifts of the highest fly.</summary>
    static void Fly(int before)
    {
        var tier = Constants.InviteRewards.Keys.Where(step => step > before && step <= ClaimedReward).DefaultIfEmpty().Max();
        if (tier == 0) return;
        foreach (var item in Constants.InviteRewards[tier].OrderByDescending(item => item.Type))
            UI.StartNewsLetterEffect(item.Type, item is EggItem egg ? egg.EggType : Define.EggType.INVITE_FRIEND);
    }

    void CloseBubble()
    {
        if (currentBubble is { IsAlive: true }) currentBubble.Close();
        currentBubble = null;
    }

    public void GenerateRewardBubble(Button button, int tier)
    {
        var hasSkin = Constants.InviteRewards[tier].Any(item => item is EggItem);
        currentBubble = Pictures.Instantiate(hasSkin ? "RewardBubble_Skin" : nameof(RewardBubble), button.Object)?.Get<RewardBubble>();
        if (hasSkin)
        {
            var look = new Skin();
            Looks.SetPart(look, FriendInvite.GetSkinPart(tier), Looks.OfFriends);
            currentBubble?.Object.Part<UI_UnitImage>("Wearer").SetUnitInfo(look);
        }
        currentBubble?.Set(Constants.InviteRewards[tier], tier);
        currentBubble?.Object.Rect!.AnchoredPosition = new Vector2(0, BubbleHeight);
    }

    // --- The link

    public void GetInviteLink(Action? done)
    {
        Settings.InviteLink = GetInviteLongLink();
        Settings.InviteLinkCreated = TimeManager.CurrentTime;
        done?.Invoke();
    }

    public static string GetInviteLongLink()
    {
        var who = JsonConvert.SerializeObject(new refferrer(Me.Id, Me.UserName));
        return (Managers.Global.Config.GetConfig<string>("Url.InviteFriendDeepLongLink") ?? "").Replace("@encodedJson", HttpUtility.UrlEncode(who));
    }

    /// <summary>Ready to be pasted wherever the player writes to friends.</summary>
    public void ShareInviteLink()
    {
        if (string.IsNullOrEmpty(Settings.InviteLink)) GetInviteLink(null);
        Device.Clipboard = $"{Words.GetDynamicText("friend_invite_share", Me.InviteCode ?? "")}\n{Settings.InviteLink}";
        UI.ShowTextNotify("setting_copied");
    }

    void EnterCode()
    {
        if (!CanEnterCode) UI.ShowTextNotify("invite_friends_invaild");
        else if (string.IsNullOrEmpty(Me.InviteUser)) UI.ShowPopupUI<InviteFriendsCode_Popup>();
        else UI.ShowTextNotify("invite_code_already");
    }
}
