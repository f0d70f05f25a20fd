using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Game;

/// <summary>Chooses who of the player's groups goes to the tile.</summary>
public class TribeSetMoveGroup_Popup : TilePopup, ITribeUnitSelector
{
    public enum Buttons { BGExitBtn, MoveBtn, MoveAllBtn, SortBtn, SpawnSortBtn, LevelSortBtn, DistanceSortBtn, UI_UnitSort }
    public enum Images { BG }
    public enum Texts { SortText, SpawnSortText, LevelSortText, DistanceSortText }
    public enum GameObjects { Content }

    public enum SortType { Spawn = 0, Level = 1, Distance = 2 }

    static readonly (SortType Sort, Buttons Button, Texts Text)[] Sorts =
    [
        (SortType.Spawn, Buttons.SpawnSortBtn, Texts.SpawnSortText), (SortType.Level, Buttons.LevelSortBtn, Texts.LevelSortText),
        (SortType.Distance, Buttons.DistanceSortBtn, Texts.DistanceSortText),
    ];

    /// <summary>In the order in which they were chosen.</summary>
    readonly List<TribeUnitGroup> _selectedGroups = [];
    Menu _sortMenu = null!;

    static List<TribeUnitGroup> Mine => Services.TribeGroup.GetMyGroups();

    IEnumerable<TribeUnitGroup> Free => Mine.Where(group => group is { IsMoving: false, IsBattle: false } && group.CurTile != Tile);

    public override void FirstSetting()
    {
        base.FirstSetting();
        _sortMenu = new Menu(GetButton(Buttons.UI_UnitSort), Part("SortBtnSet"));
        GetButton(Buttons.MoveBtn).AddButtonEvent(() => Move(_selectedGroups.Where(group => group.IsAlive)));
        GetButton(Buttons.MoveAllBtn).AddButtonEvent(() => Move(Free));
        GetButton(Buttons.SortBtn).AddButtonEvent(() => _sortMenu.Toggle());
        foreach (var (sort, button, text) in Sorts)
        {
            GetTextMesh(text).Say(NameOf(sort));
            GetButton(button).AddButtonEvent(() =>
            {
                ActiveGroupButtons(sort);
                _sortMenu.Show(false);
            });
        }
        TribeBattleReceiver.OnFinishedMoving.Listen(this, OnFinishedMovingEvent);
        TribeBattleReceiver.OnFinishedBattle.Listen(this, OnFinishedBattleEvent);
    }

    static string NameOf(SortType sort) => $"{sort}".ToLowerInvariant();

    public override void Init()
    {
        base.Init();
        OnFinishedBattleEvent();
        ShowPlace(Tile.Position);
    }

    void OnFinishedMovingEvent(TilePosition at) => OnFinishedBattleEvent();

    void OnFinishedBattleEvent() => ActiveGroupButtons((SortType)Settings.TribeMoveUnitSortType);

    // --- The list

    public void ActiveGroupButtons(SortType sort)
    {
        Settings.TribeMoveUnitSortType = (int)sort;
        GetTextMesh(Texts.SortText).Say(NameOf(sort));
        var content = GetObject(GameObjects.Content);
        Assets.ReleaseChildren(content);
        foreach (var group in Sort(Mine, sort))
        {
            var row = Pictures.Instantiate(nameof(TribeMoveGroupBtn), content)!.Get<TribeMoveGroupBtn>()!;
            var state = StateOf(group);
            row.SetMoveGroupBtn(group, Tile, this,
                isActive: state is not (TribeDefine.TribeUnitState.Move or TribeDefine.TribeUnitState.Battle or TribeDefine.TribeUnitState.SameTile), state);
            if (_selectedGroups.Contains(group)) row.SetSelected();
        }
        Part("None").Active = Mine.Count == 0;
        GetButton(Buttons.MoveAllBtn).Interactable = Free.Any();
        CheckChoice();
    }

    IEnumerable<TribeUnitGroup> Sort(List<TribeUnitGroup> groups, SortType sort) => sort switch
    {
        SortType.Level => groups.OrderByDescending(group => group.Level),
        SortType.Distance => groups.OrderBy(group => (int)Vector3.Distance(group.Object.Position, Tile.Position)),
        _ => groups,
    };

    TribeDefine.TribeUnitState StateOf(TribeUnitGroup group) =>
        group.IsMoving ? TribeDefine.TribeUnitState.Move
        : group.CurTile?.IsBattleTile == true ? TribeDefine.TribeUnitState.Battle
        : group.CurTile?.IsAttackStructure == true ? TribeDefine.TribeUnitState.AttackStructure
        : group.CurTile == Tile ? TribeDefine.TribeUnitState.SameTile
        : Services.TribeBuild.IsResourceNodeOnTile(group.EntityData.Position) ? TribeDefine.TribeUnitState.Gathering
        : TribeDefine.TribeUnitState.Idle;

    /// <summary>The board shows who is meant.</summary>
    public void ToggleGroupSelection(TribeUnitGroup group, TribeMoveGroupBtn button)
    {
        if (_selectedGroups.Remove(group))
        {
            button.SetDeselected();
            ShowPlace(Tile.Position);
        }
        else
        {
            _selectedGroups.Add(group);
            button.SetSelected();
            ShowPlace(group.Object.Position);
        }
        CheckChoice();
    }

    /// <summary>Or it would close, and nobody would go.</summary>
    void CheckChoice() => GetButton(Buttons.MoveBtn).Interactable = _selectedGroups.Exists(group => group.IsAlive);

    void ShowPlace(Vector3 place) => Services.TribeInput.ShowAbove(GetImage(Images.BG).Object, place);

    // --- Off they go

    void Move(IEnumerable<TribeUnitGroup> groups)
    {
        foreach (var group in groups.ToList())
        {
            group.CurTile?.UnSelectedTile();
            Services.Tribe.Order(new MovementCommandWrapper { Command = new() { EntityId = group.Id, TargetPos = Tile.Pos } });
        }
        Managers.Global.Sound.Play("ZorvikMove", 0.05f);
        Exit();
    }

    public override void Exit()
    {
        ClosePopupUI();
        Services.TribeInput.CamFollowTarget(Tile.Position);
    }
}
