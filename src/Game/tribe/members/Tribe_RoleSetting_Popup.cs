namespace Game;

/// <summary>Gives a member a role, after saying what each of them may do.</summary>
public class Tribe_RoleSetting_Popup : TribePopup
{
    public enum Buttons { BGExitBtn, OkBtn, SettingCheckExitBtn, Check_CancelBtn, Check_OkBtn }
    public enum Images { TouchGuard, CheckRoleImage }
    public enum Texts { CheckRoleText }

    Dictionary<TribeRole, UI_TribeRoleInfoButton> _infoButtonDic = [];
    TribeMemberInfo _memberData = null!;
    TribeRole _selectedRole;

    SceneObject Question => Part("Ask");

    public override void FirstSetting()
    {
        base.FirstSetting();
        _infoButtonDic = Part("Content").GetAllInChildren<UI_TribeRoleInfoButton>(inactive: true).ToDictionary(info => info.MyRole);
        foreach (var info in _infoButtonDic.Values) info.Init(OtherInfoClose, SelectedRole);
        GetButton(Buttons.OkBtn).AddButtonEvent(ShowCheckPopup);
        GetButton(Buttons.SettingCheckExitBtn).AddButtonEvent(() => Question.Active = false);
        GetButton(Buttons.Check_CancelBtn).AddButtonEvent(() => Question.Active = false);
        GetButton(Buttons.Check_OkBtn).AddButtonEvent(Change);
    }

    public void SetMemberData(TribeMemberInfo member)
    {
        _memberData = member;
        _selectedRole = member.Role;
        _infoButtonDic.GetValueOrDefault(member.Role)?.ActiveCheck(true);
        Object.GetInChildren<UI_TribeMemberProfileButton>(inactive: true)!.SetMemberInfo(member, isShowLastUpdatedTime: false);
    }

    public void SelectedRole(TribeRole role)
    {
        if (role == TribeRole.SubMaster && Tribe?.GetMyRole() == TribeRole.SubMaster)
        {
            UI.ShowTextNotify("no_permission");
            return;
        }
        _infoButtonDic.GetValueOrDefault(_selectedRole)?.ActiveCheck(false);
        _infoButtonDic[role].ActiveCheck(true);
        _selectedRole = role;
    }

    public void OtherInfoClose(UI_TribeRoleInfoButton opened)
    {
        foreach (var info in _infoButtonDic.Values.Where(info => info != opened)) info.CloseInfo();
    }

    public void ShowCheckPopup()
    {
        if (_selectedRole == _memberData.Role)
        {
            UI.ShowTextNotify("tribe_role_already_role");
            return;
        }
        Question.Active = true;
        GetImage(Images.CheckRoleImage).Sprite = Pictures.Load<Sprite>($"Tribe_Role_Icon_{(int)_selectedRole}");
        GetTextMesh(Texts.CheckRoleText).Say($"{_selectedRole}".ToLowerInvariant());
    }

    void Change()
    {
        var (id, role) = (_memberData.UserId, _selectedRole);
        Save(Api.ChangeTribeRole(id, role).CloseOnRefusal(), tribe => tribe.Members?.GetValueOrDefault(id)?.Role == role,
            () => UI.ShowTextNotify("no_permission"));
    }

    /// <summary>The list below shows it.</summary>
    protected override void Saved() { }
}
