namespace Game;

/// <summary>The members of another tribe, as they are now.</summary>
public class Tribe_OtherMembers_Popup : MemberList
{
    public void SettingTribeData(string id) => Api.GetTribeMembers(id)
        .OnSuppress(code =>
        {
            if (code != (int)NetworkErrorCode.TribeNotFound) return false;
            if (IsAlive) ClosePopupUI();
            return TribeRequests.Explain(code);
        })
        .OnResult((ok, reply) =>
        {
            if (ok && IsAlive && Json.ReadObject(reply)["members"] is { } members) Show(Json.Read<List<TribeMemberInfo>>(members) ?? []);
        });

    protected override void Fill(SceneObject row, TribeMemberInfo member) =>
        row.Get<UI_TribeMemberProfileButton>()!.SetMemberInfo(member, isShowLastUpdatedTime: false);
}
