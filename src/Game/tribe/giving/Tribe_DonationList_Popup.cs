namespace Game;

/// <summary>Who has given how much, and when.</summary>
public class Tribe_DonationList_Popup : MemberList
{
    public override void Init()
    {
        base.Init();
        Follow(tribe => Show(tribe.Members?.Values ?? (IReadOnlyCollection<TribeMemberInfo>)[]));
    }

    /// <summary>As they have come.</summary>
    protected override IEnumerable<TribeMemberInfo> Sort(IEnumerable<TribeMemberInfo> members) => members;

    protected override void Fill(SceneObject row, TribeMemberInfo member) =>
        row.Get<UI_TribeMemberDonationItem>()!.SetMemberInfo(member, isShowLastUpdatedTime: true);
}
