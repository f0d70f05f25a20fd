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

    Button Own => Get<Button>()!;

    /// <summary>Rows of those who come back have none.</summary>
    Label? Distance => Object.FindChild("DistanceText")?.Get<Label>();

    /// <summary>On the way to a tile. Who cannot go says why; who would leave work says so too.</summary>
    public void SetMoveGroupBtn(TribeUnitGroup group, TribeTile tile, ITribeUnitSelector selector, bool isActive, TribeDefine.TribeUnitState state)
    {
        Setup(group, selector);
        var leavesWork = state is TribeDefine.TribeUnitState.Gathering or TribeDefine.TribeUnitState.AttackStructure;
        ShowState(isActive && !leavesWork ? TribeDefine.TribeUnitState.Idle : state);
        if (isActive) Distance?.Text = $"{(int)Vector3.Distance(group.CurTile?.Position ?? tile.Position, tile.Position)}m";
        else
        {
            Own.ClearListeners();
            Paint(Unavailable);
        }
    }

    /// <summary>On the way back through a portal.</summary>
    public void Setup(TribeUnitGroup group, ITribeUnitSelector selector)
    {
        Object.GetInChildren<UI_UnitImage>(inactive: true)!.SetTribeUnitInfo(group.Skin);
        Object.FindChild("LvText")!.Get<Label>()!.Text = $"Lv {group.Level}";
        Distance?.Text = "";
        ShowState(TribeDefine.TribeUnitState.Idle);
        Own.AddButtonEvent(() => selector.ToggleGroupSelection(group, this), sound: false);
        SetDeselected();
    }

    void ShowState(TribeDefine.TribeUnitState state)
    {
        if (Object.FindChild("StateIcon") is not { } icon) return;
        icon.Active = StateIcons.ContainsKey(state);
        if (icon.Active) icon.Get<Image>()!.Sprite = Pictures.Load<Sprite>(StateIcons[state]);
    }

    public void SetSelected() => Paint(Selected);

    public void SetDeselected() => Paint(Color.White);

    void Paint(Color color) => Get<Image>()!.Color = color;
}
