namespace Game;

/// <summary>The HUD of the wasteland: the stage, who is left on it, and a drawer with the player's groups and portals.</summary>
public class UI_GameScene_PostApocalypse : UI_Scene
{
    public enum Buttons { HomeBtn, PortalBtn, ShortcutBtn, UnitGroupBtn }
    public enum Transforms { UnitStatus, PortalParent, UnitParent, UnitGroupListPanel, PortalListPanel }
    public enum Images { Arrow, TouchGuard }
    public enum Texts { UnitGroupCountText, StageText, BossCountText, EnemyCountText, ScoreText }

    const float ClosedX = 20, OpenX = -630, Seconds = 0.3f;

    readonly List<PostApocalypse_MoveCam_UnitGroup> _unitGroupBtnList = [];
    readonly List<PostApocalypse_MoveCam_Portal> _portalBtnList = [];
    bool _isOpenShortCut;

    static PostApocalypseManager Stage => Services.postApocalypse;

    protected override Button? WayOut => GetImage(Images.TouchGuard).Object.Active ? null : GetButton(Buttons.HomeBtn);

    protected override void OnCreate()
    {
        base.OnCreate();
        GetButton(Buttons.UnitGroupBtn).AddButtonEvent(() => SelectTab(0));
        GetButton(Buttons.PortalBtn).AddButtonEvent(() => SelectTab(1));
        GetButton(Buttons.ShortcutBtn).AddButtonEvent(() => ShortcutBtn(isClose: false));
        GetButton(Buttons.HomeBtn).AddButtonEvent(AskHome);
        this.SetListener(GameObserverType.Data.PAC_ChangeUnitStatus, RefreshShortcutUnitGroupBtnList);
        this.SetListener(GameObserverType.Data.PAC_Data_Change, UpdateUI);
        this.SetListener(GameObserverType.Game.TIMER, () =>
        {
            Stage.CheckEventEnd();
            if (Stage.stageEnd) return;
            Stage.KeepBook();
            UpdateUI();
        });
    }

    /// <summary>A bubble bursts with the visit.</summary>
    static void AskHome()
    {
        if (Stage.stageEnd) return;
        var type = Stage.playerUnitGroups.Exists(group => group.isBubble) ? Define.ChooseType.PAC_BubbleDisappear : Define.ChooseType.PAC_GoHome;
        UI.Ask(type, Stage.Leave);
    }

    public void SetStageText() => GetTextMesh(Texts.StageText).Say("postapocalypse_stage", $"{Stage.Progress.Stage + 1}");

    public void UpdateUI()
    {
        var data = DataRepository.Event.PostApocalypseData;
        var fallen = Stage.enemyUnits.Count(group => group.IsDead);
        var isBossDead = Stage.boss is { isDead: true };
        GetTextMesh(Texts.EnemyCountText).Text = $"x {Stage.enemyUnits.Count - fallen}";
        GetTextMesh(Texts.BossCountText).Text = $"x {(isBossDead ? 0 : 1)}";
        GetTextMesh(Texts.ScoreText).Text = $"{fallen * data.KillScore + (isBossDead ? data.ClearScore : 0)}";
        RefreshShortcutUnitGroupBtnList();
    }

    public void SetActiveTouchGuard(bool isActive) => GetImage(Images.TouchGuard).Object.Active = isActive;

    // --- The drawer

    public void Reset()
    {
        foreach (var button in _portalBtnList) Pictures.Destroy(button.Object);
        foreach (var button in _unitGroupBtnList) Pictures.Destroy(button.Object);
        Assets.ReleaseChildren(GetObject(Transforms.UnitStatus));
        _portalBtnList.Clear();
        _unitGroupBtnList.Clear();
        ShowCount();
        ShortcutBtn(isClose: true);
    }

    public void AddMovePortalBtnList(PostApocalypseTile portalTile)
    {
        var button = Pictures.Instantiate("PostApocalypse_ShortCutPortalBtn", GetObject(Transforms.PortalParent))!.Get<PostApocalypse_MoveCam_Portal>()!;
        button.Init(portalTile, () => ShowPortal(portalTile));
        _portalBtnList.Add(button);
    }

    public void AddMoveGroupBtnList(PostApocalypseUnitGroup group)
    {
        var button = Pictures.Instantiate("PostApocalypse_ShortCutUnitGroupBtn", GetObject(Transforms.UnitParent))!.Get<PostApocalypse_MoveCam_UnitGroup>()!;
        button.SetGroupInfo(group, () => MoveCam(group.Object.Position, () => ShowGroupInfo(group)));
        _unitGroupBtnList.Add(button);
        ShowCount();
    }

    /// <summary>Its face stands at the edge of the screen as long as it lives.</summary>
    public void OnSpawnUnit(Skin skin, PostApocalypseUnitGroup group)
    {
        var status = Pictures.Instantiate("PostapocalypseUnitStatus", GetObject(Transforms.UnitStatus))!.Get<PostApocalypseUnitStatus>()!;
        status.Setting(skin, group, () => MoveCam(group.Object.Position));
    }

    public void RemoveShortcutUnitGroupBtnList(PostApocalypseUnitGroup group)
    {
        if (_unitGroupBtnList.Find(button => button.Group == group) is not { } gone) return;
        _unitGroupBtnList.Remove(gone);
        Pictures.Destroy(gone.Object);
        RefreshShortcutUnitGroupBtnList();
    }

    void RefreshShortcutUnitGroupBtnList()
    {
        foreach (var button in _unitGroupBtnList) button.RefreshInfo();
        ShowCount();
    }

    void ShowCount() => GetTextMesh(Texts.UnitGroupCountText).Text = $"{Stage.playerUnitGroups.Count}/{PostApocalypseDefine.UnitGroupMaxCount}";

    /// <summary>The other portals are open now.</summary>
    public void OnActivePortal()
    {
        foreach (var button in _portalBtnList) button.UpdatePortalIamge();
    }

    void ShowPortal(PostApocalypseTile portalTile) => MoveCam(portalTile.Position);

    /// <summary>Unless it has fallen on the way there.</summary>
    static void ShowGroupInfo(PostApocalypseUnitGroup group)
    {
        if (group.IsAlive && !group.IsDead) group.ShowUnitGroup();
    }

    void MoveCam(Vector3 place, Action? action = null)
    {
        SetActiveTouchGuard(true);
        Services.PostApocalypseInput.CamFollowTarget(place, action);
        ShortcutBtn(isClose: true);
    }

    public void ShortcutBtn(bool isClose)
    {
        _isOpenShortCut = !isClose && !_isOpenShortCut;
        GetButton(Buttons.ShortcutBtn).Object.Rect!.AnchorX(_isOpenShortCut ? OpenX : ClosedX, Seconds).Ease(Ease.OutCubic);
        GetImage(Images.Arrow).Object.LocalScale = new(_isOpenShortCut ? 1 : -1, 1, 1);
        if (!_isOpenShortCut) return;
        RefreshShortcutUnitGroupBtnList();
        SelectTab(0);
    }

    void SelectTab(int index)
    {
        Object.GetInChildren<UITabController>(inactive: true)!.Refresh($"{(index == 0 ? Buttons.UnitGroupBtn : Buttons.PortalBtn)}");
        GetObject(Transforms.UnitGroupListPanel).Active = index == 0;
        GetObject(Transforms.PortalListPanel).Active = index == 1;
    }
}
