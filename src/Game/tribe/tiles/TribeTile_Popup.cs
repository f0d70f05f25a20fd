using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Game;

/// <summary>The menu of a tile: what is there, and what the player can do there.</summary>
public partial class TribeTile_Popup : BubblePopup, IAboutTile
{
    /// <summary>The bubble is so much higher than its buttons.</summary>
    const float Around = 235, Width = 400;

    /// <summary>Whoever stands on the tile stays in sight.</summary>
    const float Free = 150;

    public new enum Buttons
    {
        InfoBtn, BuildBtn, OccupyBtn, MoveBtn, SpawnBtn, RecallBtn, MoveBaseBtn, ZorvikInfoBtn, NonOccupyBtn,
        PingBtn, CancelPingBtn, YellowNotiPingBtn, MovePingBtn, AttackPingBtn, PingExitBtn,
    }

    public new enum Images { TouchGuard, MoveBaseIcon, ZorvikInfoIcon }
    public enum Texts { InfoText, TilePosText, MoveBtnText }

    TribeTile _tile = null!;
    bool _isGoingOn;
    SceneObject _pingSet = null!, _btns = null!;

    protected override SceneObject Panel => GetImage(BubblePopup.Images.BG).Object;

    protected override float Above => Panel.Rect!.Height / 2 + Free;

    protected override (float Left, float Right) Sides => (200, 300);

    public override void FirstSetting()
    {
        base.FirstSetting();
        (_pingSet, _btns) = (Part("PingSet"), Part("Btns"));
        GetButton(BubblePopup.Buttons.BGExitBtn).AddButtonEvent(UnSelected);
        GetButton(Buttons.InfoBtn).AddButtonEvent(InfoBtnClicked);
        GetButton(Buttons.MoveBtn).AddButtonEvent(MovebtnClicked);
        GetButton(Buttons.BuildBtn).AddButtonEvent(BuildBtnClicked);
        GetButton(Buttons.OccupyBtn).AddButtonEvent(OccupyBtnClicked);
        GetButton(Buttons.NonOccupyBtn).AddButtonEvent(NonOccupyBtnClicked);
        GetButton(Buttons.SpawnBtn).AddButtonEvent(SpawnBtnClicked);
        GetButton(Buttons.RecallBtn).AddButtonEvent(RecallBtnClicked);
        GetButton(Buttons.MoveBaseBtn).AddButtonEvent(MoveBaseBtnClicked);
        GetButton(Buttons.ZorvikInfoBtn).AddButtonEvent(ZorvikInfoBtnClicked);
        GetButton(Buttons.PingBtn).AddButtonEvent(() => _pingSet.Active = true);
        GetButton(Buttons.PingExitBtn).AddButtonEvent(() => _pingSet.Active = false);
        foreach (var (button, ping) in new[]
        {
            (Buttons.AttackPingBtn, PingType.Attack), (Buttons.YellowNotiPingBtn, PingType.YellowNoti),
            (Buttons.MovePingBtn, PingType.Move), (Buttons.CancelPingBtn, PingType.Cancel),
        })
            GetButton(button).AddButtonEvent(() => SendPing(ping));
        TribeBattleReceiver.OnFinishedMoving.Listen(this, OnFinishedMovingEvent);
    }

    public void SetPos(TribeTile tile)
    {
        _tile = tile;
        SetBtn();
        _btns.Rect!.Rebuild();
        Panel.Rect!.Size = new(Width, _btns.Rect.Height + Around);
        PlaceOver(tile.Position);
        GetTextMesh(Texts.TilePosText).Text = $"X:{tile.Pos.X} Y:{tile.Pos.Y}";
        Open();
    }

    /// <summary>One of the player's groups has arrived: there is more to do now.</summary>
    void OnFinishedMovingEvent(TilePosition at)
    {
        if (at == _tile?.Pos) SetPos(_tile);
    }

    // --- Leaving

    /// <summary>The tile still glows: what is opened from here is about it too.</summary>
    public override void Exit()
    {
        _isGoingOn = true;
        ClosePopupUI();
    }

    public override void Reset()
    {
        if (!_isGoingOn) _tile?.UnSelectedTile();
    }

    void UnSelected()
    {
        _tile.UnSelectedTile();
        Exit();
    }

    T? GoOn<T>() where T : UI_Popup
    {
        Exit();
        return UI.ShowPopupUI<T>();
    }

    // --- Signals to the tribe

    public void SendPing(PingType type)
    {
        if (!Services.Tribe.HasTribe)
        {
            UI.ShowTextNotify("not_exist_tribe");
            _pingSet.Active = false;
            return;
        }
        if (Services.Tribe.PingCount >= TribeRules.MostPings)
        {
            UI.ShowTextNotify("tribe_many_ping");
            _pingSet.Active = false;
            return;
        }
        Services.Tribe.CheckPingCount();
        Services.Tribe.Order(new PingCommandWrapper { Command = new() { TilePos = _tile.Pos, PingType = type } });
        UnSelected();
    }
}
