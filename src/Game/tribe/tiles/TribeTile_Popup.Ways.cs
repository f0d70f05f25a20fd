namespace Game;

/// <summary>Where the buttons lead, or why not.</summary>
public partial class TribeTile_Popup
{
    void InfoBtnClicked()
    {
        UnSelected();
        ShowStructurePopup(Structure);
    }

    static void ShowStructurePopup(TribeEntity? there)
    {
        if (there is { IsOpenToMe: true }) there.ShowInfo();
        else UI.ShowPopupUI<EnemyTribeInfo_Popup>();
    }

    void MovebtnClicked()
    {
        if (!CanSomebodyGo)
        {
            UI.ShowTextNotify("tribe_donthavemovegroup");
            return;
        }
        // Nothing is in front of the board while the camera flies.
        Exit();
        UI.GetSceneUI<UI_GameScene_Tribe>().SetActiveTribeTouchGuard(true);
        var tile = _tile;
        Services.TribeInput.CamFollowTarget(tile.Position, () =>
        {
            if (Field.SelectedTile == tile) UI.ShowPopupUI<TribeSetMoveGroup_Popup>();
        });
    }

    void BuildBtnClicked()
    {
        if (Services.Tribe.Data?.IsCanBuild() != true) UI.ShowTextNotify("no_permission");
        else if (Field.IsEnemyStructureNearby(_tile)) UI.ShowTextNotify("build_isenemystructure");
        else
        {
            if (Build.IsMyWareHouseInField()) GoOn<TribeBuild_Popup>();
            else GoOn<BuildWareHouse_Popup>();
        }
    }

    void OccupyBtnClicked()
    {
        if (WhyNotHold is { } why) UI.ShowTextNotify(why);
        else GoOn<TribeOccupy_Popup>();
    }

    void NonOccupyBtnClicked() => GoOn<TribeNonOccupy_Popup>();

    void SpawnBtnClicked() => GoOn<TribeSetUnit_Popup>()?.IsSupportMode(false);

    void RecallBtnClicked() => GoOn<TribeRecall_Popup>();

    void ZorvikInfoBtnClicked()
    {
        if (Groups.IsMyOrMyTribeUnitOnTile(_tile.Pos)) UI.ShowPopupUI<TribeTileGroup_Popup>();
    }

    void MoveBaseBtnClicked()
    {
        Exit();
        if (IsBaseMove() is > 0 and var why) ShowMoveBaseWarning(Words.GetText(MoveBaseWarnings[why]));
        else if (BaseRest > TimeSpan.Zero) ShowMoveBaseWarning(Words.GetDynamicText("movebase_iscooltime", $"{(int)BaseRest.TotalSeconds}"));
        else UI.ShowPopupUI<TribeMoveBase_Popup>();
    }

    /// <summary>So long the base stays where it is. Of a base that was never seen only the server knows.</summary>
    static TimeSpan BaseRest => Session.ReadData<PlayerBaseComponentData>("mybase") is { } nest
        ? DataRepository.Instance.TribeData.PlayerBaseMoveCoolTime - (TimeManager.CurrentTime - nest.LastMoveTime)
        : TimeSpan.Zero;

    void ShowMoveBaseWarning(string text)
    {
        UI.ShowToast(text);
        _tile.UnSelectedTile();
    }
}
