namespace Game;

/// <summary>The panel of the player's groups: a tap leads to one.</summary>
public partial class UI_GameScene_Tribe
{
    const int InOneRow = 5;

    List<UI_TribeGroupInfoBtn> _groupInfoBtnList = [];

    SceneObject GroupPanel => GetImage(Images.GroupInfoSet).Object;

    void BindGroupInfo()
    {
        GroupPanel.Get<UI_OutsideClickCloser>()!.ButtonGO = GetButton(Buttons.MyZorvikBtn).Object;
        _groupInfoBtnList = GroupPanel.GetAllInChildren<UI_TribeGroupInfoBtn>(inactive: true);
    }

    void ToggleGroupInfo()
    {
        var groups = Services.TribeGroup.GetMyGroups().Count;
        if (groups == 0)
        {
            UI.ShowTextNotify(Me.UserField.UnitGroupIds.Count == 0 ? "not_exist_unitgroup" : "not_exist_unitgroup_in_field");
            return;
        }
        InitGroupInfo();
        GroupPanel.Active = !GroupPanel.Active;
    }

    /// <summary>The strongest come first.</summary>
    void InitGroupInfo()
    {
        var groups = Services.TribeGroup.GetMyGroups().OrderByDescending(group => group.Level).ToList();
        (GroupPanel.Rect!.AnchoredPosition, GroupPanel.Rect.SizeDelta) = groups.Count > InOneRow ? (new(26, 990), new(800, 587)) : (new Vector2(26, 875), new Vector2(800, 355));
        foreach (var (i, slot) in _groupInfoBtnList.Index())
        {
            slot.Object.Active = i < groups.Count;
            if (i < groups.Count) slot.SetInfo(groups, i);
        }
    }

    public void CloseGroupInfo() => GroupPanel.Active = false;

    public void RefreshGroupInfo()
    {
        if (!GroupPanel.Active) return;
        InitGroupInfo();
        GroupPanel.Active = Services.TribeGroup.GetMyGroups().Count > 0;
    }
}
