using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Game;

/// <summary>Calls groups from the tribe's other portals to this one.</summary>
public class PortalRecall_Popup : TilePopup, ITribeUnitSelector
{
    public enum Buttons { BGExitBtn, RecallBtn, AllRecallBtn, SortBtn, UI_UnitSort }
    public enum Images { BG }
    public enum GameObjects { Content }

    /// <summary>In the order in which they were chosen.</summary>
    readonly List<TribeUnitGroup> _selectedGroups = [];

    IEnumerable<TribeUnitGroup> Recallable => Services.TribeGroup.GetMyGroups().Where(group => PortalBelow(group) is { } portal && portal.CurTile != Tile);

    static TribePortal? PortalBelow(TribeUnitGroup group) =>
        group is { IsAlive: true, CurTile: { } tile } && Services.TribeBuild.GetStructureOnTile(tile.Pos) is TribePortal { IsMyTribe: true } portal
            ? portal
            : null;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.RecallBtn).AddButtonEvent(() => Recall(_selectedGroups));
        GetButton(Buttons.AllRecallBtn).AddButtonEvent(() => Recall(Recallable));
        // There is only one order.
        GetButton(Buttons.SortBtn).Object.Active = GetButton(Buttons.UI_UnitSort).Object.Active = false;
    }

    public override void Init()
    {
        base.Init();
        if (!Services.Tribe.HasTribe) return;
        ActiveRecallableGroups();
    }

    void ActiveRecallableGroups()
    {
        foreach (var group in Recallable) Pictures.Instantiate("TribeRecallBtn", GetObject(GameObjects.Content))!.Get<TribeMoveGroupBtn>()!.Setup(group, this);
        var isEmpty = GetObject(GameObjects.Content).ChildCount == 0;
        Part("None").Active = isEmpty;
        GetButton(Buttons.AllRecallBtn).Interactable = !isEmpty;
        CheckChoice();
    }

    void CheckChoice() => GetButton(Buttons.RecallBtn).Interactable = _selectedGroups.Count > 0;

    public void ToggleGroupSelection(TribeUnitGroup group, TribeMoveGroupBtn button)
    {
        if (_selectedGroups.Remove(group)) button.SetDeselected();
        else
        {
            _selectedGroups.Add(group);
            button.SetSelected();
        }
        Look(_selectedGroups.Contains(group) && group.IsAlive ? group.Object.Position : Tile.Position);
        CheckChoice();
    }

    static void Look(Vector3 at) => Services.TribeInput.CamFollowTarget(at);

    /// <summary>Who has left the portal meanwhile stays where it is.</summary>
    void Recall(IEnumerable<TribeUnitGroup> chosen)
    {
        var groups = chosen.Where(group => PortalBelow(group) != null).ToList();
        if (groups.Count == 0) return;
        if (Services.TribeBuild.GetStructureOnTile(Tile.Pos) is not TribePortal target)
        {
            Log.Warning("Target tile is not a portal.");
            return;
        }
        Services.Tribe.Order(new TribePortalCommandWrapper
        {
            Command = new()
            {
                FromPortals = [.. groups.Select(group => PortalBelow(group)!.Id).Distinct()], ToPortal = target.Id,
                Entities = [.. groups.Select(group => group.Id)],
            },
        });
        if (Util.InCameraTransform(target.Object)) Managers.Global.Sound.Play("Spawn", 0.1f);
        Exit();
    }

    public override void Exit()
    {
        ClosePopupUI();
        Look(Tile.Position);
    }
}
