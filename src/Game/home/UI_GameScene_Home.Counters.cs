namespace Game;

/// <summary>Food, bones, creatures, the best level and VIP.</summary>
public partial class UI_GameScene_Home
{
    static readonly string[] VipColors = ["#FFEFC2", "#FFDBBA", "#FFCECF", "#F1DCFF"];

    long _prevFood;
    int _prevBone;
    bool _isEnoughFood = true, _isShowFoodPopup, _isFoodCheckDue;

    /// <summary>Food falls in two steps, in the reply and in what follows it. Only what is left at the end of the frame counts.</summary>
    void RefreshFood()
    {
        _isFoodCheckDue = true;
        var food = Services.Breed.ClientFood;
        TextUtils.UINumberTween(GetTextMesh(Texts.FoodText), _prevFood, food, 0.5f, ts: true);
        _prevFood = food;
    }

    protected override void OnLateUpdate()
    {
        if (!_isFoodCheckDue) return;
        _isFoodCheckDue = false;
        CheckEnoughFood();
    }

    /// <summary>Tells the player once of each shortage.</summary>
    public void CheckEnoughFood()
    {
        var food = GetTextMesh(Texts.FoodText);
        _isEnoughFood = Services.Breed.ClientFood >= Services.Unit.GetNeedFoodValue();
        food.Color = _isEnoughFood ? Ink : Color.Parse("#C4402F");
        if (_isEnoughFood) _isShowFoodPopup = false;
        else if (!_isShowFoodPopup && !UI.IsShowPopup())
        {
            _isShowFoodPopup = true;
            UI.ShowPopupUI<FoodValue_Popup>();
        }
    }

    static readonly Color Ink = Color.Parse("#42281F");

    void RefreshBone()
    {
        var bones = Me.GetItem(Define.ItemType.Bone);
        TextUtils.UINumberTween(GetTextMesh(Texts.BoneText), _prevBone, bones, 1, ts: true);
        _prevBone = bones;
    }

    void RefreshUnitCount() => GetTextMesh(Texts.UnitCountText).Text = $"{Me.UnitDatas.Count}/{Services.Unit.MaxUnitCount}";

    public void SettingBestLevel() => GetTextMesh(Texts.BestLevelText).Text = $"Lv{Me.Record.BestLevel}";

    public void SettingProfileZorvik() => _profileImage?.SetUnitInfo(Me.GetMyZorvik()?.Status.Skin);

    void RefreshVip()
    {
        var vip = Me.Vip;
        var text = GetTextMesh(Texts.VipText);
        text.Text = $"VIP {vip.Level + 1}";
        text.Color = vip.IsApply ? Color.Parse(Util.SafeGet(VipColors, vip.Tier)) : Color.White;
        GetImage(Images.VipIcon).Sprite = Pictures.GetCurrentVIPIcon();
        var button = GetButton(Buttons.VipBtn).Object;
        button.Get<Image>()!.Sprite = Pictures.Load<Sprite>($"Vip_Slot{vip.Tier}");
        foreach (var image in button.GetAllInChildren<Image>(inactive: true)) image.Saturation = vip.IsApply ? 1 : 0;
    }
}
