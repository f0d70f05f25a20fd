namespace Game;

/// <summary>An old skull that gives something for bones, once or ten times.</summary>
public partial class BoneShop_Popup : ShopPage
{
    public enum Buttons { IAP_BoneShopBtn, GachaClaimBtn, Gacha1Btn, Gacha10Btn, ItemOpenBtn, TipBtn, GachaProbBtn }
    public enum Images { Gacha, Shadow, Reddot_1, Reddot_10, Star1, Star2, Star3 }
    public enum Texts { BoneCountText, GachaCeilingCountText }

    static readonly (Images Star, float Angle, double Seconds)[] Stars = [(Images.Star1, 45, 1), (Images.Star2, -15, 0.9), (Images.Star3, -15, 0.8)];

    readonly List<Tween> _starTws = [];
    Tween? _boneShopActionTw;
    SceneObject _boneShopActionPivot = null!;

    static GachaRepository Sheet => DataRepository.Instance.GachaData;

    static long Bones => Me.GetItem(Define.ItemType.Bone);

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.IAP_BoneShopBtn).AddButtonEvent(() => UI.ShowPopupUI<IAP_Bone_Popup>());
        GetButton(Buttons.TipBtn).AddTipEvent<Tip_BoneShop_Popup>();
        GetButton(Buttons.GachaProbBtn)
            .AddButtonEvent(() => UI.ShowPopupUI<GachaProb_Popup>().SetItems(Sheet.BoneGachaItems, "gacha_prob_bone", "gacha_prob_desc_boneshop"));
        SetPrice(Buttons.Gacha1Btn, 1);
        SetPrice(Buttons.Gacha10Btn, GachaRepository.ManyDraws);
        _boneShopActionPivot = Part("BoneActionPivot");
        FindDrawParts();
        ShowPrizes();
    }

    void SetPrice(Buttons button, int count)
    {
        var price = Sheet.BoneGachaCost * count;
        GetButton(button).Object.GetInChildren<Label>(inactive: true)!.Text = $"{price}";
        GetButton(button).AddButtonEvent(() =>
        {
            if (Bones >= price) StartRoutine(Draw(count));
            else UI.ShowTextNotify("noti_text_12");
        });
    }

    /// <summary>A strip with everything that can come out.</summary>
    void ShowPrizes()
    {
        var content = Part("Content");
        foreach (var prize in Sheet.BoneGachaItems)
            if (Pictures.Instantiate("BonePrize", content) is { } place)
            {
                place.Part<Image>("Icon").Sprite = Pictures.GetItemSprite(prize);
                place.GetInChildren<Label>()!.Text = $"{prize.Amount}";
            }
    }

    public override void Init()
    {
        base.Init();
        GetImage(Images.Gacha).Object.Active = false;
        Idle();
        Refresh();
        this.SetListener(GameObserverType.Data.Inventory, RefreshBones);
        Session.WriteData("IsShowBoneShopReddot", false);
        UI.Slot<BoneAmmoShop_Popup>()?.ShowReddot_BoneShop(false);
    }

    void Idle()
    {
        StopIdle();
        _boneShopActionPivot.LocalAngles = Vector3.Zero;
        _boneShopActionTw = _boneShopActionPivot.TurnTo(new(0, 0, 30), 0.5).Delay(0.3).Ease(Ease.InSine).OnComplete(() =>
            _boneShopActionTw = _boneShopActionPivot.TurnTo(new(0, 0, 26), 0.6).Ease(Ease.OutSine).Loops(-1, thereAndBack: true));
        foreach (var (star, angle, seconds) in Stars)
            _starTws.Add(GetImage(star).Object.TurnTo(new(0, 0, angle), seconds).Loops(-1, thereAndBack: true));
    }

    void StopIdle()
    {
        _boneShopActionTw?.Kill();
        foreach (var star in _starTws) star.Kill();
        _starTws.Clear();
    }

    void Refresh()
    {
        RefreshBones();
        GetTextMesh(Texts.GachaCeilingCountText).Text = $"({Me.BoneCeilingCounter}/{Sheet.BoneGachaCeiling})";
    }

    /// <summary>What a draw has cost shows when its prizes have been seen.</summary>
    void RefreshBones()
    {
        if (IsDrawing) return;
        GetTextMesh(Texts.BoneCountText).Text = $"{Bones}";
        GetImage(Images.Reddot_1).Object.Active = Bones >= Sheet.BoneGachaCost;
        GetImage(Images.Reddot_10).Object.Active = Bones >= Sheet.BoneGachaCost * GachaRepository.ManyDraws;
    }

    public override void Reset()
    {
        base.Reset();
        StopIdle();
    }
}
