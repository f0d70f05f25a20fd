namespace Game;

/// <summary>Who comes first when the nests are filled by themselves.</summary>
public class NestAutoFillSetting_Popup : UI_Popup
{
    public enum Buttons { BG, Panel, SortBtn, HighLevelSortBtn, LowLevelSortBtn, AvailableMatingSortBtn, AvailableFillCheck }
    public enum Images { TouchGuard, AvailableCheck }
    public enum Texts { SortText }
    public enum Transforms { SortBtnSet }

    static readonly (Buttons Button, Define.NestAutoFillSort Sort)[] Orders =
    [
        (Buttons.HighLevelSortBtn, Define.NestAutoFillSort.HighLevel), (Buttons.LowLevelSortBtn, Define.NestAutoFillSort.LowLevel),
        (Buttons.AvailableMatingSortBtn, Define.NestAutoFillSort.AvailableMating),
    ];

    SceneObject List => GetObject(Transforms.SortBtnSet);

    protected override SceneObject Panel => Part("Panel");

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.BG).AddButtonEvent(OnClickBG);
        GetButton(Buttons.Panel).AddButtonEvent(() => ShowList(false));
        GetButton(Buttons.SortBtn).AddButtonEvent(OnOffSort);
        foreach (var (button, sort) in Orders) GetButton(button).AddButtonEvent(() => OnSelectSort((int)sort));
        GetButton(Buttons.AvailableFillCheck).AddButtonEvent(CheckBabyZorvik);
        UpdateUI();
    }

    public override void Init()
    {
        base.Init();
        RefreshSortText((Define.NestAutoFillSort)Settings.NestAutoFillSort, init: true);
    }

    void UpdateUI() => GetImage(Images.AvailableCheck).Object.Active = Settings.NestOverViewAvailableOnlyCheck;

    public static string NameOf(Define.NestAutoFillSort sort) => sort switch
    {
        Define.NestAutoFillSort.LowLevel => "sort_low_level",
        Define.NestAutoFillSort.AvailableMating => "sort_nested_first",
        _ => "sort_high_level",
    };

    public void RefreshSortText(Define.NestAutoFillSort sortType, bool init)
    {
        GetTextMesh(Texts.SortText).Say(NameOf(sortType));
        if (!init) OnOffSort();
    }

    public void OnOffSort() => ShowList(!List.Active);

    void ShowList(bool isOpen)
    {
        List.Active = isOpen;
        Menu.Lift(List, isOpen);
    }

    public void OnSelectSort(int type)
    {
        Settings.NestAutoFillSort = type;
        Prefs.Save();
        RefreshSortText((Define.NestAutoFillSort)type, init: false);
    }

    public void CheckBabyZorvik()
    {
        Settings.NestOverViewAvailableOnlyCheck = !Settings.NestOverViewAvailableOnlyCheck;
        UpdateUI();
    }

    public void OnClickBG()
    {
        if (List.Active) ShowList(false);
        else Exit();
    }

    public override void OnEscape() => OnClickBG();
}
