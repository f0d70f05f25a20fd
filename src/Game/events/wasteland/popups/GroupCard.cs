using static Game.PostApocalypseDefine;

namespace Game;

/// <summary>A group at a glance: its first creature, what is left of it, and what it does.</summary>
public abstract class GroupCard : Component
{
    public PostApocalypseUnitGroup Group { get; private set; } = null!;

    protected void Show(PostApocalypseUnitGroup group)
    {
        Group = group;
        Object.GetInChildren<UI_UnitImage>(inactive: true)!.SetUnitInfo(group.Data.units[0].Skin);
        RefreshInfo();
    }

    /// <summary>Whoever is fighting strikes; the others walk, or stand.</summary>
    public static UnitState StateOf(PostApocalypseUnitGroup group) =>
        group.IsMoving ? UnitState.Move : group.IsAttackingUnit || group.isAttackingBoss || group.IsAttackingStructure ? UnitState.Battle : UnitState.Idle;

    public virtual void RefreshInfo()
    {
        var left = Group.Data.GetCurrentStat();
        Part<Label>("HPText").Text = $"{left.Hp}";
        Part<Label>("DamageText").Text = $"{left.Damage}";
        Part<Label>("SpeedText").Text = $"{Group.AvgSpeed}";
        SetIndexText();
        Part<Label>("CountText").Text = $"{Group.Data.units.Count}/{GroupUnitCount}";
        ShowState(StateOf(Group));
    }

    /// <summary>Whoever falls makes the others move up.</summary>
    void SetIndexText() => Part<Label>("IndexText").Text = $"#{Group.GetGroupIndex()}";

    protected void ShowState(UnitState state)
    {
        var icon = Part("StateIcon");
        icon.Active = state != UnitState.Idle;
        if (icon.Active) icon.Get<Image>()!.Sprite = GetStateSprite(state);
    }
}

/// <summary>In the drawer: takes the player to the group.</summary>
public class PostApocalypse_MoveCam_UnitGroup : GroupCard
{
    public void SetGroupInfo(PostApocalypseUnitGroup group, Action onTap)
    {
        Show(group);
        Get<Button>()!.AddButtonEvent(onTap);
    }
}

/// <summary>In the drawer: takes the player to a portal.</summary>
public class PostApocalypse_MoveCam_Portal : Component
{
    PostApocalypseTile tile = null!;

    public void Init(PostApocalypseTile portalTile, Action onTap)
    {
        tile = portalTile;
        Part<Label>("PosText").Text = $"X: {tile.Pos.X}  Y: {tile.Pos.Y}";
        Get<Button>()!.AddButtonEvent(onTap);
        UpdatePortalIamge();
    }

    public void UpdatePortalIamge() => Part<Image>("PortalImg").Sprite =
        Pictures.Load<Sprite>(PostApocalypseManager.CheckIsActivePortal(tile.Portal) ? "Nest_Active" : "Nest_InActive");
}

/// <summary>In the list of those who can be sent: a tap chooses the group.</summary>
public class PostApocalypseMoveGroupBtn : GroupCard
{
    static readonly Color Chosen = new(196 / 255f, 1, 252 / 255f), Busy = new(0.7f, 0.7f, 0.7f);

    /// <param name="state">Why it cannot go; idle when it can.</param>
    public void SetMoveGroupBtn(PostApocalypseUnitGroup group, PostApocalypseTile tile, UnitState state, Action onTap)
    {
        Show(group);
        var isFree = state == UnitState.Idle;
        ShowState(isFree && group.IsAttackingStructure ? UnitState.AttackStructure : state);
        Part<Label>("DistanceText").Object.Active = isFree && !group.IsAttackingStructure;
        Part<Label>("DistanceText").Text = $"{(int)Vector3.Distance(group.CurTile.Position, tile.Position)}m";
        Get<Button>()!.AddButtonEvent(isFree ? onTap : () => { });
        Get<Image>()!.Color = isFree ? Color.White : Busy;
    }

    public void SetSelected(bool isSelected) => Get<Image>()!.Color = isSelected ? Chosen : Color.White;
}
