namespace Game;

/// <summary>A pass for every fifty mutant bosses. Each boss that is beaten is a level.</summary>
public class IAP_NormalMBRPass_Popup : UI_Popup
{
    public enum Buttons { PurchaseBtn, TabBtn1, TabBtn2, TabBtn3, ExitBtn }
    public enum Texts { PriceText, TitleText }

    const float OpenTab = 200, ClosedTab = 150;

    static readonly (Buttons Tab, LevelPassType Type)[] Passes =
    [
        (Buttons.TabBtn1, LevelPassType.NORMALMBR1),
        (Buttons.TabBtn2, LevelPassType.NORMALMBR2),
        (Buttons.TabBtn3, LevelPassType.NORMALMBR3),
    ];

    LevelPassType _levelPassType = LevelPassType.NORMALMBR1;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ExitBtn).AddButtonEvent(Exit);
        GetButton(Buttons.PurchaseBtn).AddButtonEvent(() => UI.ShowPopupUI<NormalMBR_PassPage_Popup>());
        foreach (var (tab, type) in Passes)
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
        GetTextMesh(Texts.TitleText).Say(LevelPasses.NameOf(_levelPassType));
        var isBought = LevelPasses.Of(Me, _levelPassType) is { Tier: >= LevelPassTierType.Tier2 };
        GetTextMesh(Texts.PriceText).Say(isBought ? "rollingiap_paid" : "buy");
        GetButton(Buttons.PurchaseBtn).Interactable = !isBought;
        Object.GetInChildren<LevelPassBoard>(inactive: true)!.Show(_levelPassType, keepPosition);
        foreach (var (tab, type) in Passes)
            GetButton(tab).Object.Rect!.SizeDelta = new(type == _levelPassType ? OpenTab : ClosedTab);
    }
}
