namespace Game;

/// <summary>Looks for players without a tribe, to invite them.</summary>
public class Tribe_Invite_Popup : TribePopup
{
    public enum Buttons { BGExitBtn, SearchBtn }
    public enum Images { TouchGuard }

    RecyclingList _userListScroll = null!;
    TextInput _userSearchInput = null!;
    List<SearchUserData> _searchUserList = [];

    public override void FirstSetting()
    {
        base.FirstSetting();
        _userSearchInput = Part<TextInput>("UserSearchInput");
        _userSearchInput.TakeNames();
        _userSearchInput.Submitted += _ => SearchUser();
        _userListScroll = Part<RecyclingList>("UserListScroll");
        _userListScroll.Fill += OnUserDataFill;
        GetButton(Buttons.SearchBtn).AddButtonEvent(SearchUser);
    }

    /// <summary>Begins with some who could come, for those who know no names yet.</summary>
    public override void Init()
    {
        base.Init();
        SearchUser();
    }

    void SearchUser()
    {
        KeepGuard(true);
        Api.SearchUsers(_userSearchInput.Text).OnResult((ok, reply) =>
        {
            if (!IsAlive) return;
            KeepGuard(false);
            if (!ok || Json.ReadObject(reply)["users"] is not { } users) return;
            _searchUserList = Json.Read<List<SearchUserData>>(users) ?? [];
            _userListScroll.Init(_searchUserList.Count);
        });
    }

    void OnUserDataFill(int index, SceneObject row)
    {
        var user = _searchUserList[index];
        var slot = row.Get<UI_InviteUserProfileButton>()!;
        slot.SetUserData(user);
        slot.Button.AddButtonEvent(() => ShowInviteCheckPopup(user));
    }

    static void ShowInviteCheckPopup(SearchUserData user) => UI.ShowPopupUI<Tribe_InviteCheck_Popup>().SetUserData(user);
}
