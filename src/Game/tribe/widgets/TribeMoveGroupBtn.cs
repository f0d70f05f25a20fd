namespace Game;

/// <summary>A screen on which groups are chosen.</summary>
public interface ITribeUnitSelector
{
    void ToggleGroupSelection(TribeUnitGroup group, TribeMoveGroupBtn button);
}

/// <summary>A group that can be chosen, to go somewhere or to come back.</summary>
public class TribeMoveGroupBtn : Component
{
    static readonly Color Selected = new(0.76862746f, 1, 0.9882353f), Unavailable = new(0.7f, 0.7f, 0.7f);

    static readonly Dictionary<TribeDefine.TribeUnitState, string> StateIcons = new()
    {
        [TribeDefine.TribeUnitState.Move] = "Tribe_Move_Icon",
        [TribeDefine.TribeUnitState.Battle] = "Tribe_Kill_Icon",
        [TribeDefine.TribeUnitState.AttackStructure] = "Tribe_AttackStructure_Icon",
        [TribeDefine.TribeUnitState.SameTile] = "Tribe_CurTile_Icon",
        [TribeDefine.TribeUnitState.Gathering] = "Gathering_Icon",
    };

    UI_UnitImage _unitImg = null!;
    Label _LvText = null!;

    /// <summary>Rows of those who come back have neither.</summary>
    Label? _distanceText;
    Image? _stateIcon;

    Button Own => Get<Button>()!;

    protected override void OnCreate()
    {
        (_unitImg, _LvText) = (Object.GetInChildren<UI_UnitImage>(inactive: true)!, Part<Label>("LvText"));
        (_distanceText, _stateIcon) = (FindChild<Label>("DistanceText"), FindChild<Image>("StateIcon"));
    }

    /// <summary>On the way to a tile. Who cannot go says why; who would leave work says so too.</summary>
    public void SetMoveGroupBtn(TribeUnitGroup group, TribeTile tile, ITribeUnitSelector selector, bool isActive, TribeDefine.TribeUnitState state)
    {
        Setup(group, selector);
        var leavesWork = state is TribeDefine.TribeUnitState.Gathering or TribeDefine.TribeUnitState.AttackStructure;
        ShowState(isActive && !leavesWork ? TribeDefine.TribeUnitState.Idle : state);
        _distanceText?.Object.Active = isActive;
        if (isActive) _distanceText?.Text = $"{(int)Vector3.Distance(group.CurTile?.Position ?? tile.Position, tile.Position)}m";
        else
        {
            Own.ClearListeners();
            Paint(Unavailable);
        }
    }

    /// <summary>On the way back through a portal.</summary>
    public void Setup(TribeUnitGroup group, ITribeUnitSelector selector)
    {
        _unitImg.SetTribeUnitInfo(group.Skin);
        _LvText.Text = $"Lv{group.Level}";
        _distanceText?.Text = "";
        _distanceText?.Object.Active = false;
        ShowState(TribeDefine.TribeUnitState.Idle);
        Own.AddButtonEvent(() => selector.ToggleGroupSelection(group, this), sound: false);
        SetDeselected();
    }

    void ShowState(TribeDefine.TribeUnitState state)
    {
        if (_stateIcon == null) return;
        _stateIcon.Object.Active = StateIcons.TryGetValue(state, out var icon);
        if (icon != null) _stateIcon.Sprite = Pictures.Load<Sprite>(icon);
    }

    public void SetSelected() => Paint(Selected);

    public void SetDeselected() => Paint(Color.White);

    void Paint(Color color) => Get<Image>()!.Color = color;
}
