namespace Game;

/// <summary>What a leader can do about a member, in a small menu below the row.</summary>
public class UI_MemberOptionSet : Component
{
    const float TallMenu = 440, ShortMenu = 300, BelowTall = 370, BelowShort = 300;

    SceneObject _pivot = null!;
    Button _transferLeaderBtn = null!;
    TribeMemberInfo? _memberData;

    protected override void OnCreate()
    {
        _pivot = Part("OptionPivot");
        _transferLeaderBtn = Part<Button>("TransferLeaderBtn");
        Get<Button>()!.AddButtonEvent(Hide);
        _transferLeaderBtn.AddButtonEvent(() => Go(member => UI.ShowPopupUI<Tribe_TransferLeader_Popup>().SetMemberInfo(member)));
        Part<Button>("RoleBtn").AddButtonEvent(() => Go(member => UI.ShowPopupUI<Tribe_RoleSetting_Popup>().SetMemberData(member)));
        Part<Button>("BanishBtn").AddButtonEvent(() =>
        {
            if (DataRepository.Event.IsValid(EventType.TribalClash)) UI.ShowTextNotify("tribe_banish_not_available");
            else Go(member => UI.ShowPopupUI<Tribe_QuitCheck_Popup>().SetPopupType_Banish(member.UserId));
        });
    }

    protected override void OnEnable() => Menu.Lift(Object, isInFront: true);

    void Hide() => Object.Active = false;

    void Go(Action<TribeMemberInfo> open)
    {
        Hide();
        open(_memberData!);
    }

    public void SetMemberData(TribeMemberInfo member, Vector3 pos)
    {
        _memberData = member;
        Object.Active = true;
        var canTransfer = _transferLeaderBtn.Object.Active = Services.Tribe.IsMaster && Services.Game.PlayType == Define.PlayType.Home;
        var menu = _pivot.Rect!;
        menu.SizeDelta = menu.SizeDelta with { Y = canTransfer ? TallMenu : ShortMenu };
        _pivot.Position = pos;
        // The sheet is lower in a wide window.
        var lowest = (menu.Height - Object.Rect!.Height) / 2;
        menu.AnchoredPosition = menu.AnchoredPosition with { Y = Math.Max(lowest, menu.AnchoredPosition.Y - (canTransfer ? BelowTall : BelowShort)) };
    }

    /// <summary>The member may have left, or the player's own role may have changed, while the menu was open.</summary>
    public void Follow(TribeData tribe)
    {
        if (!Object.Active || _memberData == null) return;
        if (tribe.IsMasterOrSubMaster() && tribe.Members?.GetValueOrDefault(_memberData.UserId) is { } member && member.Role > tribe.GetMyRole())
            _memberData = member;
        else Hide();
    }
}
