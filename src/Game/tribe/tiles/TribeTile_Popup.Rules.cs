namespace Game;

/// <summary>Which buttons a tile offers.</summary>
public partial class TribeTile_Popup
{
    static readonly Color Possible = TribeDefine.HexToColor("FFFFFF"), Impossible = TribeDefine.HexToColor("989898");

    static readonly Buttons[] Offers =
        [Buttons.InfoBtn, Buttons.MoveBtn, Buttons.OccupyBtn, Buttons.NonOccupyBtn, Buttons.BuildBtn, Buttons.SpawnBtn, Buttons.RecallBtn];

    /// <summary>Why the base cannot move here, in the order of <see cref="IsBaseMove"/>.</summary>
    static readonly string[] MoveBaseWarnings =
    [
        "", "movebase_isstructure", "movebase_isenemy", "movebase_issandtile", "movebase_isenemytile",
        "movebase_isunit", "movebase_isenemystructure", "movebase_ispointtower",
    ];

    static TribeBuildManager Build => Services.TribeBuild;
    static TribeGroupManager Groups => Services.TribeGroup;
    static TribeFieldManager Field => Services.TribeField;

    /// <summary>Whoever has a tribe fights for it, all others for themselves.</summary>
    bool IsEnemyHere => Groups.IsEnemyUnitOnTile(_tile.Pos, Services.Tribe.HasTribe ? Me.TribeId! : Me.Id, shouldCheckTribeId: Services.Tribe.HasTribe);

    TribeEntity? Structure => Build.GetStructureOnTile(_tile.Pos);

    void SetBtn()
    {
        foreach (var button in Offers) SetButtonActive(button, false);
        UpdateMoveButtonState();
        UpdateBaseButtonsState();
        UpdateBuildOccupyButtons();
        Tint(Buttons.MoveBaseBtn, Images.MoveBaseIcon, IsBaseMove() == 0);
        Tint(Buttons.ZorvikInfoBtn, Images.ZorvikInfoIcon, Groups.IsMyOrMyTribeUnitOnTile(_tile.Pos));
    }

    void SetButtonActive(Buttons button, bool isActive) => GetButton(button).Object.Active = isActive;

    void Tint(Buttons button, Images icon, bool isPossible) =>
        GetButton(button).Get<Image>()!.Color = GetImage(icon).Color = isPossible ? Possible : Impossible;

    /// <summary>Nobody turns round on the way.</summary>
    bool CanSomebodyGo => Groups.GetMyGroups().Exists(group => !group.IsMoving && group.CurTile != _tile);

    void UpdateMoveButtonState()
    {
        SetButtonActive(Buttons.MoveBtn, Groups.GetMyGroups().Count > 0);
        SetButtonActive(Buttons.InfoBtn, true);
        var isHostile = IsEnemyHere || _tile.IsEnemyTile || Build.IsEnemyStructureOnTile(_tile.Pos) || _tile.IsBoss;
        GetButton(Buttons.MoveBtn).Get<Image>()!.Sprite =
            Pictures.Load<Sprite>(!CanSomebodyGo ? "button-off" : isHostile ? "Btn_R2_R20_DSA8" : "Btn_Y_R20_DSA8");
        GetTextMesh(Texts.MoveBtnText).Say(isHostile ? "attack" : "move");
    }

    void UpdateBaseButtonsState()
    {
        if (!Build.IsMyBase(_tile.Pos)) return;
        SetButtonActive(Buttons.SpawnBtn, true);
        SetButtonActive(Buttons.RecallBtn, !_tile.IsBattleTile && Groups.IsNonMovingMyGroupOnTile(_tile.Pos));
    }

    /// <summary>Land is taken and built on by whoever stands there.</summary>
    void UpdateBuildOccupyButtons()
    {
        var (isBuilt, isHeld, canHold, isNode) = (Structure != null, _tile.Info.IsOccupied, _tile.Info.IsBuildable(), Build.IsResourceNodeOnTile(_tile.Pos));
        GetButton(Buttons.InfoBtn).Interactable = isBuilt || isHeld;
        if (Build.IsPointTowerOnTile(_tile.Pos) || !Services.Tribe.HasTribe || _tile.IsBattleTile || !Groups.IsNonMovingMyGroupOnTile(_tile.Pos)) return;
        var hasWarehouse = Build.IsMyWareHouseInField();
        SetButtonActive(Buttons.OccupyBtn, canHold && hasWarehouse && !isHeld && !isNode);
        // Greyed out, it can still say why.
        GetButton(Buttons.OccupyBtn).ShowReady(WhyNotHold == null, look: "fern");
        if (isBuilt) return;
        var isFirst = !hasWarehouse && !isHeld && Services.Tribe.Data?.IsMasterOrSubMaster() == true;
        SetButtonActive(Buttons.BuildBtn, canHold && (isFirst || _tile.IsMyTile));
        SetButtonActive(Buttons.NonOccupyBtn, _tile.IsMyTile);
    }

    /// <summary>What keeps the tribe from taking the land here.</summary>
    string? WhyNotHold =>
        !Field.IsMyTileInNeighbors(_tile) ? "iscannotoccupy"
        : Build.IsEnemyStructureOnTile(_tile.Pos) || Field.IsEnemyStructureNearby(_tile) ? "occupy_isenemystructure"
        : null;

    /// <summary>0 when the player's base may come here, else what is in its way.</summary>
    public int IsBaseMove() =>
        Structure != null ? 1
        : IsEnemyHere ? 2
        : !_tile.Info.IsBuildable() ? 3
        : _tile.IsEnemyTile ? 4
        : Groups.GetMyGroups().Count > 0 ? 5
        : Field.IsEnemyStructureNearby(_tile) ? 6
        : Field.IsPointTowerNearby(_tile) ? 7
        : 0;
}
