namespace Game;

/// <summary>Where the way through the wasteland begins.</summary>
public class PostApocalypse_Event_Popup : EventCampPopup
{
    public new enum Buttons { StartBtn, FieldTipBtn, GetSkinBtn }
    public new enum Images { BackGround, EggIcon }
    public new enum Texts { StageText, GoldClawCountText }

    static readonly Color Dusk = new(82 / 255f, 82 / 255f, 82 / 255f);

    public override EventType Event => EventType.PostApocalypse;

    static int Stage => UserEvent.Instance.PostApocalypse?.Progress.Stage ?? 0;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.StartBtn).AddButtonEvent(StartStage);
        GetButton(Buttons.GetSkinBtn).AddButtonEvent(() => OpenShop(PostApocalypse_Gacha_Popup.Buttons.SkinTabBtn));
        GetButton(Buttons.FieldTipBtn).AddButtonEvent(() => UI.ShowPopupUI<PostApocalypse_Tip_Field_Popup>());
        GetButton(EventCampPopup.Buttons.ShopTipBtn).AddButtonEvent(() => UI.ShowPopupUI<PostApocalypse_Tip_Shop_Popup>());
        if (Running?.MetaData.RollingRewardHomeSkin?.homeSkinItem is { } prize)
            GetImage(Images.EggIcon).Sprite = Pictures.GetHomeSkinData(prize.homeSkinType, prize.homeSkinId)?.icon;
    }

    protected override void OpenShop() => OpenShop(PostApocalypse_Gacha_Popup.Buttons.GoldClawTabBtn);

    static void OpenShop(PostApocalypse_Gacha_Popup.Buttons tab) => UI.ShowPopupUI<PostApocalypse_Gacha_Popup>().OpenTap(tab);

    protected override void OpenPass() => UI.ShowPopupUI<PostApocalypse_Pass_Popup>();

    protected override void OpenOffers() => UI.ShowPopupUI<PostApocalypse_IAP_Popup>();

    public override void Init()
    {
        base.Init();
        MoveBackGround();
    }

    /// <summary>The land behind drifts as long as somebody looks.</summary>
    void MoveBackGround()
    {
        var land = GetImage(Images.BackGround);
        Tweens.Kill(land.Object);
        // Wherever it drifts, it reaches from edge to edge.
        land.Object.LocalScale = new(Math.Max(1, (Screen.Width + 900) / land.Object.Rect!.Width));
        (land.Object.LocalPosition, land.Color) = (new(450, -100, 0), Dusk.WithAlpha(0));
        land.FadeTo(1, 0.2);
        land.Object.MoveLocalTo(new(-450, 100, 0), 50).Ease(Ease.Linear).Loops(-1, thereAndBack: true);
    }

    public override void Exit()
    {
        BGClose();
        base.Exit();
    }

    void BGClose() => GetImage(Images.BackGround).FadeTo(0, 0.22);

    protected override void ShowCoins(int coins, bool isOngoing)
    {
        GetTextMesh(Texts.StageText).Say("postapocalypse_stage", $"{Stage + 1}");
        GetTextMesh(Texts.GoldClawCountText).Text = $"{coins}";
        GetButton(Buttons.StartBtn).ShowReady(isOngoing);
    }

    /// <summary>Beyond the last stage there are no more golden claws, and who wants to go on is asked.</summary>
    void StartStage()
    {
        if (!DataRepository.Event.IsOngoing(Event)) UI.ShowTextNotify("event_period_expired");
        else if (Stage < PostApocalypseDefine.MaxStage) Enter();
        else UI.Ask(Define.ChooseType.PAC_MaxStage, Enter);
    }

    void Enter()
    {
        UI.CloseAbove(this);
        ClosePopupUI();
        Services.Game.ChangePlayMode(Define.PlayType.PostApocalypse);
        Managers.Global.Event.SendEvent_TryPostApocalypseStage(Stage, Me.Record.BestLevel);
    }
}
