namespace Game;

/// <summary>The crate that fills a few times a day.</summary>
public class DailySupply : Component, IHitCasting, ISkinable
{
    SceneObject gague = null!;
    SpriteView fillSprite = null!, frontRenderer = null!, backRenderer = null!;
    Animator animator = null!;
    bool claimable;

    public HomeSkinType _homeSkinType => HomeSkinType.dailysupply;

    static bool IsOpen => Me.PlayPhase >= UserPlayPhase.AFTER_LEVEL20_PTERA;

    protected override void OnStart()
    {
        gague = Part("Gague");
        fillSprite = gague.Part<SpriteView>("Fill");
        frontRenderer = Part<SpriteView>("FrontBody");
        backRenderer = Part<SpriteView>("BackBody");
        animator = Get<Animator>()!;
        if (IsOpen) Init();
        else
        {
            gague.Active = false;
            this.SetListener(GameObserverType.Data.UnitCounter, () =>
            {
                if (!IsOpen) return;
                this.RemoveListener(GameObserverType.Data.UnitCounter);
                Init();
            });
        }
        Services.Game.AddSkinable(this);
        ChangeSkin_Default();
    }

    public void Init()
    {
        UpdateUI();
        this.SetListener(GameObserverType.Data.DailySupply, UpdateUI);
        this.SetListener(GameObserverType.Game.TIMER, UpdateUI);
    }

    protected override void OnDisable()
    {
        this.RemoveListener(GameObserverType.Data.DailySupply);
        this.RemoveListener(GameObserverType.Game.TIMER);
    }

    public void UpdateUI()
    {
        var (supply, count) = (DataRepository.Instance.SupplyData, Me.DailyCount);
        if (count.SupplyProgress >= supply.SupplyRewards.Count)
        {
            OnClaimDone();
            return;
        }
        fillSprite.Fill = supply.GetAchievePercent();
        SetClaimable(supply.IsAchieveAvailable(animator));
        gague.Active = count.SupplyProgress != 0;
    }

    void SetClaimable(bool isReady)
    {
        if (isReady && Settings.DailySupplyPing)
            UI.GetSceneUI<UI_GameScene_Home>().StartHomePingCo(Object, HomePingType.DailySupply,
                () => DataRepository.Instance.SupplyData.IsAchieveAvailable(animator));
        if (claimable == isReady) return;
        claimable = isReady;
        animator.SetBool("Claimable", isReady);
    }

    /// <summary>Nothing more today.</summary>
    public void OnClaimDone()
    {
        gague.Active = false;
        SetClaimable(false);
    }

    public void ChangeSkin_Default()
    {
        HomeLook.Apply(backRenderer, _homeSkinType, 0, "HomeSkinMain/Main_DailySupply_1-0");
        HomeLook.Apply(frontRenderer, _homeSkinType, 1, "HomeSkinMain/Main_DailySupply_1-1");
    }

    public void Hit()
    {
        if (Me.PlayPhase >= UserPlayPhase.AFTER_LEVEL20_PTERA) UI.ShowPopupUI<DailySupply_Popup>();
        else UI.ShowToast(Words.GetDynamicText("need_level", $"{Me.Record.BestLevel}", "20"));
    }
}
