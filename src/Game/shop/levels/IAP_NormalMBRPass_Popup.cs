namespace Game;

/// <summary>A pass for every fifty mutant bosses. Each boss that is beaten is a level.</summary>
public class IAP_NormalMBRPass_Popup : UI_Popup
{
    public enum Buttons { PurchaseBtn, TabBtn1, TabBtn2, TabBtn3, ExitBtn }
    public enum Texts { PriceText, TitleText }

    const float OpenTab = 200, ClosedTab = 150;

    static readonly (Buttons Tab, LevelPassType Type, string Product)[] Passes =
    [
        (Buttons.TabBtn1, LevelPassType.NORMALMBR1, "zorvik_normal_mbr_pass_1"),
        (Buttons.TabBtn2, LevelPassType.NORMALMBR2, "zorvik_normal_mbr_pass_2"),
        (Buttons.TabBtn3, LevelPassType.NORMALMBR3, "zorvik_normal_mbr_pass_3"),
    ];

    LevelPassType _levelPassType = LevelPassType.NORMALMBR1;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ExitBtn).AddButtonEvent(Exit);
        GetButton(Buttons.PurchaseBtn).AddButtonEvent(() => UI.ShowPopupUI<NormalMBR_PassPage_Popup>());
        foreach (var (tab, type, _) in Passes)
        {
            GetButton(tab).AddButtonEvent(() => ShowTab(type));
            GetButton(tab).Get<UIRedDotHandler>()!.Init(() => LevelPasses.Of(Me, type)?.IsClaimable() == true, GameObserverType.Data.LevelPassData);
        }
    }

    public override void Init()
    {
        base.Init();
        ShowTab(GetUserLevelPassType());
        this.SetListener(GameObserverType.Data.LevelPassData, () => RefreshUI(keepPosition: true));
    }

    static LevelPassType GetUserLevelPassType() => Util.SafeGet(Passes, (Me.MutantBossData.Level - 1) / LevelPasses.RaidLevels).Type;

    public void ShowTab(LevelPassType type)
    {
        _levelPassType = type;
        RefreshUI(keepPosition: false);
    }

    void RefreshUI(bool keepPosition)
    {
        var isBought = LevelPasses.Of(Me, _levelPassType) is { Tier: >= LevelPassTierType.Tier2 };
        GetTextMesh(Texts.PriceText).Say(isBought ? "rollingiap_paid" : "buy");
        GetButton(Buttons.PurchaseBtn).Interactable = !isBought;
        Object.GetInChildren<LevelPassBoard>(inactive: true)!.Show(_levelPassType, keepPosition);
        foreach (var (tab, type, product) in Passes)
        {
            var isOpen = type == _levelPassType;
            if (isOpen) GetTextMesh(Texts.TitleText).Say(product);
            GetButton(tab).Object.Rect!.SizeDelta = new(isOpen ? OpenTab : ClosedTab);
        }
    }
}
