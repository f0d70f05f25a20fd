namespace Game;

/// <summary>The own tribe's members. Its leaders can do something about the others.</summary>
public class Tribe_Members_Popup : MemberList
{
    UI_MemberOptionSet _optionSet = null!;

    static TribeRole _myRole => Tribe?.GetMyRole() ?? TribeRole.Normal;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _optionSet = Object.GetInChildren<UI_MemberOptionSet>(inactive: true)!;
    }

    public override void Init()
    {
        base.Init();
        Follow(SettingTribeData);
    }

    void SettingTribeData(TribeData tribe)
    {
        Show(tribe.Members?.Values ?? (IReadOnlyCollection<TribeMemberInfo>)[]);
        _optionSet.Follow(tribe);
    }

    protected override void Fill(SceneObject row, TribeMemberInfo member)
    {
        row.Get<UI_TribeMemberProfileButton>()!.SetMemberInfo(member, isShowLastUpdatedTime: true);
        var button = row.Get<Button>()!;
        button.Interactable = member.UserId != Me.Id && member.Role != TribeRole.Master && Tribe?.IsMasterOrSubMaster() == true;
        button.AddButtonEvent(() => ShowMemberOptionSet(member, row));
    }

    void ShowMemberOptionSet(TribeMemberInfo member, SceneObject row)
    {
        if (_myRole == TribeRole.SubMaster && member.Role == TribeRole.SubMaster) UI.ShowTextNotify("no_permission");
        else _optionSet.SetMemberData(member, row.Position);
    }
}
