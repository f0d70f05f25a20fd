namespace Game;

/// <summary>The members of a tribe: the leader above, the others by role below.</summary>
public abstract class MemberList : TribePopup
{
    public enum Buttons { BGExitBtn, FilterBtn }
    public enum Images { TouchGuard, CurrentFilterImage }
    public enum Texts { MemberCountText }

    RecyclingList _memberScroll = null!;
    UI_TribeRoleFilter _filter = null!;
    SceneObject _mainSet = null!, _loading = null!;

    /// <summary>Everybody, the leader too.</summary>
    IReadOnlyCollection<TribeMemberInfo> _all = [];
    List<TribeMemberInfo> _memberList = [];
    int _role;

    protected SceneObject MasterRow { get; private set; } = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        (_mainSet, _loading) = (Part("MainSet"), Part("LoadingImage"));
        MasterRow = Part("MasterProfileButton");
        _memberScroll = Part<RecyclingList>("MemberList");
        _memberScroll.Fill += OnMemberDataFill;
        _filter = Object.GetInChildren<UI_TribeRoleFilter>(inactive: true)!;
        GetButton(Buttons.FilterBtn).AddButtonEvent(() =>
        {
            _filter.Object.Active = true;
            _filter.SetMemberCount(_all);
        });
        for (var i = 0; i < UI_TribeRoleFilter.Count; i++)
        {
            var role = i;
            _filter.SetButtonEvent(i, () =>
            {
                RefreshFilter(role);
                _filter.Object.Active = false;
            });
        }
    }

    public override void Init()
    {
        base.Init();
        (_loading.Active, _mainSet.Active) = (true, false);
    }

    protected void Show(IReadOnlyCollection<TribeMemberInfo> all)
    {
        var isFirst = _loading.Active;
        _all = all;
        (_loading.Active, _mainSet.Active) = (false, true);
        if (all.FirstOrDefault(member => member.Role == TribeRole.Master) is { } leader) Fill(MasterRow, leader);
        Choose(_role);
        if (isFirst) _memberScroll.Init(_memberList.Count);
        else _memberScroll.Refresh(_memberList.Count);
    }

    /// <param name="role">As in <see cref="TribeRole"/>; 0 shows everybody.</param>
    public void RefreshFilter(int role)
    {
        Choose(role);
        _memberScroll.Init(_memberList.Count);
    }

    void Choose(int role)
    {
        _role = role;
        GetImage(Images.CurrentFilterImage).Sprite = Pictures.Load<Sprite>(role == 0 ? "Tribe_Role_Icon_All" : $"Tribe_Role_Icon_{role}");
        _memberList = [.. Sort(_all.Where(member => role == 0 ? member.Role != TribeRole.Master : (int)member.Role == role))];
        GetTextMesh(Texts.MemberCountText).Text = $"{_memberList.Count + (role == 0 ? 1 : 0)}/{TribeData.MaxMember}";
    }

    protected virtual IEnumerable<TribeMemberInfo> Sort(IEnumerable<TribeMemberInfo> members) =>
        members.OrderBy(member => member.Role).ThenByDescending(member => member.BestLevel);

    void OnMemberDataFill(int index, SceneObject row)
    {
        var member = _memberList[index];
        Fill(row, member);
        row.Get<Image>()!.Sprite = Pictures.Load<Sprite>(member.UserId == Me.Id ? "Tribe_Member_Panel_User" : "Tribe_Btn_Normal");
    }

    protected abstract void Fill(SceneObject row, TribeMemberInfo member);
}
