namespace Game;

/// <summary>A small box at the chosen tile: who goes there, or who comes out of it.</summary>
public class PostApocalypseTile_Popup : BubblePopup
{
    public new enum Buttons { SpawnBtn, MoveBtn, AttackBtn, MoveClosestBtn, MoveAllBtn, AttackClosestBtn, AttackAll }
    public enum Texts { TilePosText }

    /// <summary>Above the tile, in units of the screen. At a portal the box has one button more.</summary>
    const float defaultPosY = 330, spawnPostY = 390;

    static readonly Buttons[] _moves = [Buttons.MoveBtn, Buttons.MoveClosestBtn, Buttons.MoveAllBtn];
    static readonly Buttons[] _attacks = [Buttons.AttackBtn, Buttons.AttackClosestBtn, Buttons.AttackAll];

    PostApocalypseTile _tile = null!;

    protected override float Above => _tile.Portal != null ? spawnPostY : defaultPosY;

    static PostApocalypseManager Stage => Services.postApocalypse;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.SpawnBtn).AddButtonEvent(SpawnBtn);
        foreach (var (i, buttons) in new[] { _moves, _attacks }.Index())
        {
            GetButton(buttons[0]).AddButtonEvent(Movebtn);
            GetButton(buttons[1]).AddButtonEvent(() => Send(Stage.MoveOneGroup));
            GetButton(buttons[2]).AddButtonEvent(() => Send(Stage.MoveAllGroup));
        }
    }

    void Send(Action order)
    {
        ClosePopupUI();
        order();
    }

    public override void Exit()
    {
        _tile.UnSelectedTile();
        ClosePopupUI();
    }

    public void SetPos(PostApocalypseTile tile)
    {
        _tile = tile;
        GetTextMesh(Texts.TilePosText).Text = $"X:{tile.Pos.X} Y:{tile.Pos.Y}";
        SetBtn();
        GetImage(Images.BG).Object.Rect!.Rebuild();
        PlaceOver(tile.Position);
    }

    /// <summary>Somebody or something there will fight.</summary>
    bool IsHostile => _tile.TileState != PostApocalypseDefine.TileState.Safety
        && (_tile.GetEnemyGroup() != null || _tile.currentStructure != null || _tile.boss != null
        || Services.postApocalypseField.GetNeighbors(_tile).Any(near => near.boss != null));

    void SetBtn()
    {
        GetButton(Buttons.SpawnBtn).Object.Active = _tile.Portal != null;
        foreach (var button in _attacks) GetButton(button).Object.Active = IsHostile;
        foreach (var button in _moves) GetButton(button).Object.Active = !IsHostile;
    }

    void SpawnBtn()
    {
        if (!PostApocalypseManager.CheckIsActivePortal(_tile.Portal)) UI.ShowTextNotify("postapocalypse_noti_inactive_portal");
        else if (Stage.playerUnitGroups.Count >= PostApocalypseDefine.UnitGroupMaxCount) UI.ShowTextNotify("tribe_maxgroup");
        else
        {
            ClosePopupUI();
            UI.ShowPopupUI<PostApocalypseSetUnit_Popup>();
        }
    }

    /// <summary>The player picks who goes.</summary>
    void Movebtn()
    {
        if (!Stage.playerUnitGroups.Exists(group => !group.IsMoving && group.CurTile != Services.postApocalypseField.Goal))
        {
            UI.ShowTextNotify("tribe_donthavemovegroup");
            return;
        }
        ShowMoveGroupPopup();
    }

    void ShowMoveGroupPopup()
    {
        ClosePopupUI();
        UI.ShowPopupUI<PostApocalypseSetMoveGroup_Popup>();
    }
}
