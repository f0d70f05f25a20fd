using static Game.PostApocalypseDefine;

namespace Game;

/// <summary>Who goes to the chosen tile.</summary>
public class PostApocalypseSetMoveGroup_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, MoveBtn, SortBtn, SpawnSortBtn, LevelSortBtn, DistanceSortBtn, UI_UnitSort, SelectAllBtn }
    public enum Images { BG }
    public enum Texts { SortText, SpawnSortText, LevelSortText, DistanceSortText }
    public enum GameObjects { Content }

    public enum SortType { Spawn = 0, Level = 1, Distance = 2 }

    readonly List<PostApocalypseUnitGroup> _selectedGroups = [];
    PostApocalypseTile _tile = null!;
    SceneObject _sortBtnSet = null!;

    static PostApocalypseManager Stage => Services.postApocalypse;

    static PostApocalypseFieldManager Field => Services.postApocalypseField;

    static PostApocalypseTile Goal => Field.Goal!;

    static SortType Sort => (SortType)Settings.PostApocalypseMoveUnitSortType;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _sortBtnSet = Part("SortBtnSet");
        GetButton(Buttons.MoveBtn).AddButtonEvent(MoveSelectedGroups);
        GetButton(Buttons.SelectAllBtn).AddButtonEvent(SelectAll);
        GetButton(Buttons.SortBtn).AddButtonEvent(() => OnOffSortView(true));
        GetButton(Buttons.UI_UnitSort).AddButtonEvent(() => OnOffSortView(false));
        foreach (var (sort, button, text) in new[]
        {
            (SortType.Spawn, Buttons.SpawnSortBtn, Texts.SpawnSortText), (SortType.Level, Buttons.LevelSortBtn, Texts.LevelSortText),
            (SortType.Distance, Buttons.DistanceSortBtn, Texts.DistanceSortText),
        })
        {
            GetTextMesh(text).Say(NameOf(sort));
            GetButton(button).AddButtonEvent(() =>
            {
                UpdateUI(sort);
                OnOffSortView(false);
            });
        }
    }

    static string NameOf(SortType sort) => $"{sort}".ToLowerInvariant();

    public override void Init()
    {
        base.Init();
        _tile = Field.SelectTile!;
        _selectedGroups.Clear();
        OnOffSortView(false);
        UpdateUI(Sort);
        this.SetListener(GameObserverType.Data.PAC_ChangeUnitStatus, () => UpdateUI(Sort));
    }

    public override void Exit()
    {
        _tile.UnSelectedTile();
        ClosePopupUI();
    }

    void OnOffSortView(bool isOn)
    {
        _sortBtnSet.Active = isOn;
        GetButton(Buttons.UI_UnitSort).Object.Active = isOn;
    }

    public void UpdateUI(SortType sort)
    {
        GetTextMesh(Texts.SortText).Say(NameOf(sort));
        Settings.PostApocalypseMoveUnitSortType = (int)sort;
        // Whoever has fallen meanwhile goes nowhere.
        _selectedGroups.RemoveAll(group => !Stage.playerUnitGroups.Contains(group));
        var content = GetObject(GameObjects.Content);
        Assets.ReleaseChildren(content);
        IEnumerable<PostApocalypseUnitGroup> groups = Stage.playerUnitGroups;
        if (sort == SortType.Distance) groups = groups.OrderBy(group => (int)Vector3.Distance(group.Object.Position, Goal.Position));
        foreach (var group in groups)
        {
            var row = Pictures.Instantiate(nameof(PostApocalypseMoveGroupBtn), content)!.Get<PostApocalypseMoveGroupBtn>()!;
            row.SetMoveGroupBtn(group, Goal, StateOf(group), () => ToggleGroupSelection(group, row));
            if (_selectedGroups.Contains(group)) row.SetSelected(true);
        }
        GetButton(Buttons.SelectAllBtn).Interactable = Stage.playerUnitGroups.Any(group => group.IsFree);
        CheckChoice();
    }

    void CheckChoice() => GetButton(Buttons.MoveBtn).Interactable = _selectedGroups.Count > 0;

    UnitState StateOf(PostApocalypseUnitGroup group) => group switch
    {
        { IsMoving: true } => UnitState.Move,
        { IsAttackingUnit: true } or { isAttackingBoss: true } => UnitState.Battle,
        _ => group.CurTile == Goal ? UnitState.SameTile : UnitState.Idle,
    };

    void ToggleGroupSelection(PostApocalypseUnitGroup group, PostApocalypseMoveGroupBtn row)
    {
        var isChosen = !_selectedGroups.Remove(group);
        if (isChosen) _selectedGroups.Add(group);
        row.SetSelected(isChosen);
        CheckChoice();
    }

    /// <summary>Also those who stand there already.</summary>
    void SelectAll()
    {
        _selectedGroups.Clear();
        _selectedGroups.AddRange(Stage.playerUnitGroups.Where(group => group.IsFree));
        UpdateUI(Sort);
    }

    void MoveSelectedGroups()
    {
        foreach (var group in _selectedGroups.ToList())
        {
            if (Field.FindPath(group.CurTile, Goal) is not { } path)
            {
                UI.ShowTextNotify("profile_tribesoon");
                return;
            }
            group.SetPath(path, Field.SelectEnemy);
        }
        Managers.Global.Sound.Play("ZorvikMove", 0.05f);
        Exit();
    }
}
