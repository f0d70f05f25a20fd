namespace Game;

/// <summary>Who carries a certain look, at home or in the ice.</summary>
public class CollectionFinder_Popup : UI_Popup
{
    public enum Texts { Name, NotFoundText, SortText, UnobtaionColletionText }
    public enum Images { TouchGuard }
    public enum Transforms { Content, SelectedCollection, UnitSort, SortBtnSet }
    public enum Buttons { BGExitBtn, SortBtn, AscendingBtn, NameSortBtn, IceBoxSortBtn, NestSortBtn, BGBtn, LostMutationBtn }
    public enum SortType { Name, IceBox, Nest }

    static readonly (SortType Type, Buttons Button, string Key)[] Orders =
    [
        (SortType.Name, Buttons.NameSortBtn, "name"), (SortType.IceBox, Buttons.IceBoxSortBtn, "icebox"), (SortType.Nest, Buttons.NestSortBtn, "nest"),
    ];

    CollectionType type;
    int id;
    SortType currentSortType;
    bool isAscending = true;
    HashSet<int> iceIdList = [], _nestIds = [];
    List<UnitInfo> unitList = [];
    RecyclingList _unitScroll = null!;
    Menu _menu = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _menu = new Menu(GetButton(Buttons.BGBtn), GetObject(Transforms.SortBtnSet));
        _unitScroll = Part<RecyclingList>("Scroll View");
        _unitScroll.Fill += OnUnitSlotFill;
        GetButton(Buttons.SortBtn).AddButtonEvent(() => _menu.Toggle());
        GetButton(Buttons.AscendingBtn).AddButtonEvent(() =>
        {
            isAscending = !isAscending;
            UpdateUI(true);
        });
        foreach (var (order, button, _) in Orders) GetButton(button).AddButtonEvent(() => OnClickSortBtn(order));
        GetButton(Buttons.LostMutationBtn).AddButtonEvent(() => UI.ShowPopupUI<NewLostMutationRevive_Popup>().Setting(type, id));
    }

    public override void Init()
    {
        base.Init();
        this.SetListener(GameObserverType.Data.UnitDatas, () => UpdateUI(false));
    }

    public void Setting(CollectionType wanted, int wantedId)
    {
        (type, id) = (wanted, wantedId);
        var card = GetObject(Transforms.SelectedCollection).GetInChildren<UI_Collection_Item>()!;
        card.Setting(type, id);
        GetTextMesh(Texts.Name).Text = Services.Collection.GetName(type, id);
        UpdateUI(false);
    }

    void OnClickSortBtn(SortType order)
    {
        currentSortType = order;
        _menu.Show(false);
        UpdateUI(true);
    }

    /// <param name="refresh">Stays where the player has scrolled to.</param>
    public void UpdateUI(bool refresh)
    {
        GetButton(Buttons.AscendingBtn).Get<Overlay>()!.Sprite = Pictures.Load<Sprite>(isAscending ? "AscendingImage" : "DescendingImage");
        GetTextMesh(Texts.SortText).Say(Orders.First(order => order.Type == currentSortType).Key);

        var iced = Me.IceUnitDatas.OfType<UnitInfo>().ToList();
        iceIdList = [.. iced.Select(unit => unit.Id)];
        _nestIds = [.. Me.NestDatas.SelectMany(nest => new[] { nest.Slot1UnitId, nest.Slot2UnitId })];
        unitList = [.. Me.UnitDatas.Concat(iced).Where(unit => Looks.Wears(unit.Status.Skin, type, id))];
        SortUnits();
        RefreshUI(refresh);
        ShowMessages();
    }

    void SortUnits()
    {
        if (currentSortType == SortType.Name) unitList.Sort((a, b) => UnitManager.UnitCompare_Name(a, b, isAscending));
        else
        {
            var first = currentSortType == SortType.IceBox ? iceIdList : _nestIds;
            unitList = [.. unitList.OrderBy(unit => first.Contains(unit.Id) != isAscending)];
        }
    }

    public void RefreshUI(bool keepRefresh)
    {
        _unitScroll.RecycleAll();
        if (keepRefresh) _unitScroll.Refresh(unitList.Count);
        else _unitScroll.Init(unitList.Count);
    }

    /// <summary>Nobody wears it: was it lost, or never found?</summary>
    void ShowMessages()
    {
        var isLost = unitList.Count == 0 && Me.Collections.HasCollection(type, id);
        GetTextMesh(Texts.NotFoundText).Say("not_found_mutation_zorvik", Services.Collection.GetName(type, id));
        GetTextMesh(Texts.NotFoundText).Object.Active = isLost;
        GetTextMesh(Texts.UnobtaionColletionText).Object.Active = unitList.Count == 0 && !isLost;
        GetButton(Buttons.LostMutationBtn).Object.Active = isLost && Me.PlayPhase >= UserPlayPhase.AFTER_HATCH60_SHOP;
        Part("Nobody").Active = unitList.Count == 0;
    }

    void OnUnitSlotFill(int index, SceneObject row)
    {
        var (item, unit) = (row.Get<UI_CollectionFinderItem>()!, unitList[index]);
        item.Setting(unit, iceIdList.Contains(unit.Id) ? "Ice" : _nestIds.Contains(unit.Id) ? "Nest" : "");
    }
}
