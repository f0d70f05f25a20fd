namespace Game;

/// <summary>The player's groups: always in sight at the left edge, and with more about them in a panel. A tap leads to one.</summary>
public partial class UI_GameScene_Tribe
{
    const int InOneRow = 5;

    readonly List<MoveCam_UnitGroup> _unitGroupBtnList = [];
    List<UI_TribeGroupInfoBtn> _groupInfoBtnList = [];

    SceneObject GroupPanel => GetImage(Images.GroupInfoSet).Object;

    void BindGroupInfo()
    {
        GroupPanel.Get<UI_OutsideClickCloser>()!.ButtonGO = GetButton(Buttons.MyZorvikBtn).Object;
        _groupInfoBtnList = GroupPanel.GetAllInChildren<UI_TribeGroupInfoBtn>(inactive: true);
    }

    // --- At the edge

    SceneObject Sidebar => Part("Sidebar");

    /// <summary>One has come or gone.</summary>
    public void RefreshSidebar()
    {
        DestroyAllSidebar();
        foreach (var group in Services.TribeGroup.GetMyGroups())
        {
            var button = Pictures.Instantiate(nameof(MoveCam_UnitGroup), Sidebar)!.Get<MoveCam_UnitGroup>()!;
            button.SetGroupInfo(group, () => ShowUnitInfo(button));
            _unitGroupBtnList.Add(button);
        }
    }

    public void DestroyAllSidebar()
    {
        foreach (var button in _unitGroupBtnList) Pictures.Destroy(button.Object);
        _unitGroupBtnList.Clear();
    }

    /// <summary>Unless it has fallen on the way there.</summary>
    void ShowUnitInfo(MoveCam_UnitGroup button)
    {
        var group = button.GetGroup();
        SetActiveTribeTouchGuard(true);
        Services.TribeInput.CamFollowTarget(group.Object.Position, () =>
        {
            if (group.IsAlive) group.ShowTribeUnitGroup();
        });
    }

    // --- The panel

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
        (GroupPanel.Rect!.AnchoredPosition, GroupPanel.Rect.SizeDelta) = groups.Count > InOneRow
            ? (new(26, 990), new(800, 587))
            : (new Vector2(26, 875), new Vector2(800, 355));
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
