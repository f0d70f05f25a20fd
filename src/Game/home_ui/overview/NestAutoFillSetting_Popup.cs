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

    SceneObject List => GetTransform(Transforms.SortBtnSet);

    protected override SceneObject Panel => Object.FindChild("Panel")!;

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

    /// <summary>Who is ready to mate comes in no order of levels, so the last of those goes on being named.</summary>
    public void RefreshSortText(Define.NestAutoFillSort sortType, bool init)
    {
        if (sortType == Define.NestAutoFillSort.HighLevel) GetTextMesh(Texts.SortText).Say("sort_high_level");
        else if (sortType == Define.NestAutoFillSort.LowLevel) GetTextMesh(Texts.SortText).Say("sort_low_level");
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
