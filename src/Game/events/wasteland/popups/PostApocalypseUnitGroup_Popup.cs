namespace Game;

/// <summary>One group from near: its members, and how they fare. The box goes where the group goes.</summary>
public class PostApocalypseUnitGroup_Popup : UI_Popup
{
    public enum Buttons { ReturnBtn, BGExitBtn }
    public enum Images { BG }
    public enum Texts { HPText, DamageText, SpeedText, GroupIndexText, GroupUnitCountText }

    const float Above = 500, SideRoom = 300, EndRoom = 350;

    PostApocalypseUnitGroup _UnitGroup = null!;
    RecyclingList _scroll = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _scroll = Object.GetInChildren<RecyclingList>(inactive: true)!;
        _scroll.Fill += OnFill;
        GetButton(Buttons.ReturnBtn).AddButtonEvent(GroupStop);
    }

    public void Init(PostApocalypseUnitGroup group)
    {
        _UnitGroup = group;
        _scroll.Init(group.Data.units.Count);
        SetGroupInfo();
        this.SetListener(GameObserverType.Data.PAC_ChangeUnitStatus, SetGroupInfo);
    }

    void OnFill(int index, SceneObject row)
    {
        var item = row.Get<UI_UnitGroupReturnItem>()!;
        item.PostApocalypseInit(_UnitGroup.Data.units[index]);
        item.ShowBottomLine(index < _UnitGroup.Data.units.Count - 1);
    }

    void SetGroupInfo()
    {
        if (!_UnitGroup.IsAlive || _UnitGroup.IsDead)
        {
            ClosePopupUI();
            return;
        }
        var left = _UnitGroup.Data.GetCurrentStat();
        GetTextMesh(Texts.HPText).Text = $"{left.Hp}";
        GetTextMesh(Texts.DamageText).Text = $"{left.Damage}";
        GetTextMesh(Texts.SpeedText).Text = $"{_UnitGroup.AvgSpeed}";
        GetTextMesh(Texts.GroupIndexText).Text = $"#{_UnitGroup.GetGroupIndex()}";
        GetTextMesh(Texts.GroupUnitCountText).Text = $"{_UnitGroup.Data.units.Count}/{PostApocalypseDefine.GroupUnitCount}";
        Part<UI_UnitImage>("GroupImage").SetUnitInfo(_UnitGroup.Data.units[0].Skin);
        var (icon, state) = (Part("StateIcon"), GroupCard.StateOf(_UnitGroup));
        icon.Active = state != PostApocalypseDefine.UnitState.Idle;
        if (icon.Active) icon.Get<Image>()!.Sprite = PostApocalypseDefine.GetStateSprite(state);
        GetButton(Buttons.ReturnBtn).Object.Active = _UnitGroup.IsMoving;
        _scroll.RecycleAll();
        _scroll.Refresh(_UnitGroup.Data.units.Count);
    }

    void GroupStop()
    {
        _UnitGroup.CancleMoving();
        Exit();
    }

    public override void Exit()
    {
        UI.GetSceneUI<UI_GameScene_PostApocalypse>().ShortcutBtn(isClose: true);
        ClosePopupUI();
    }

    protected override void OnLateUpdate()
    {
        if (_UnitGroup is not { IsAlive: true } || Camera.Main is not { } camera) return;
        var at = camera.WorldToScreen(_UnitGroup.Object.Position);
        var place = Object.ToLocal(new Vector3(at.X, at.Y, 0)) + new Vector3(0, Above, 0);
        var room = Object.Rect!.Size / 2 - new Vector2(SideRoom, EndRoom);
        GetImage(Images.BG).Object.LocalPosition = new(Vector2.Clamp(new(place.X, place.Y), -room, room), 0);
    }
}
