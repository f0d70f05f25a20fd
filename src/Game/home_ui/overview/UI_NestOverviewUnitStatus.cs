namespace Game;

/// <summary>One of the pair, or the free place for it.</summary>
public class UI_NestOverviewUnitStatus : UI_Base
{
    public enum Texts { SpeedText, DamageText, HPText, LevelText, NameText, TimerText }
    public enum Images { TimerGauge }
    public enum BuffImages { MatingFeverIcon = 1, MutationFeverIcon, PheromoneIcon, VipFeverIcon, TowerFeverIcon }
    public enum Buttons { ZorvikAddBtn, ZorvikClearBtn }
    public enum Transforms { ActiveParent }

    UI_UnitImage _unitImage = null!;
    UnitInfo? _unit;
    int _unitId, _slotNum;
    Nest _nest = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        _unitImage = Object.GetInChildren<UI_UnitImage>(inactive: true)!;
        GetButton(Buttons.ZorvikAddBtn).AddButtonEvent(Choose);
    }

    /// <param name="unitId">0 for a free place.</param>
    public void Setting(int unitId, int slotNum, Nest nest)
    {
        (_unitId, _slotNum, _nest) = (unitId, slotNum, nest);
        _unit = Me.GetUnit(unitId);
        UpdateUI();
    }

    public void UpdateUI()
    {
        GetObject(Transforms.ActiveParent).Active = _unit != null;
        // It stays to be tapped: a creature can be replaced.
        GetButton(Buttons.ZorvikAddBtn).Get<Image>()!.Color = Color.White with { A = _unit == null ? 1 : 0 };
        if (_unit is not { } unit) return;
        GetTextMesh(Texts.NameText).Text = unit.Name;
        GetTextMesh(Texts.LevelText).Text = unit.Status.GetLevelString();
        GetTextMesh(Texts.DamageText).Text = $"{unit.Status.Damage}";
        GetTextMesh(Texts.HPText).Text = $"{unit.Status.Hp}";
        GetTextMesh(Texts.SpeedText).Text = $"{unit.Status.Speed}";
        GetImage(BuffImages.VipFeverIcon).Sprite = Pictures.GetCurrentVIPIcon();
        _unitImage.SetUnitInfo(unit.Status.Skin);
        SetTimerColor();
    }

    public void SetTimerColor()
    {
        // A reply puts a new record in the place of the old one.
        _unit = Me.GetUnit(_unitId);
        if (_unit != null) GetImage(Images.TimerGauge).Color = PairView.GaugeColor(_nest, _unit);
    }

    public void SetTimer(int remainingCoolDown, int slotCoolDown)
    {
        PairView.ShowTime(GetImage(Images.TimerGauge), GetTextMesh(Texts.TimerText), remainingCoolDown, slotCoolDown);
        if (_unit != null)
            PairView.ShowBoosts(_nest, _unit, GetImage(BuffImages.MatingFeverIcon), GetImage(BuffImages.MutationFeverIcon), GetImage(BuffImages.PheromoneIcon),
                GetImage(BuffImages.VipFeverIcon), GetImage(BuffImages.TowerFeverIcon));
    }

    void Choose()
    {
        if (_nest.IsLove)
        {
            UI.ShowTextNotify("nest_love_noti");
            return;
        }
        Services.Breed.CurrentNest = _nest;
        _nest.SlotIndex = _slotNum;
        var picker = UI.ShowPopupUI<UnitChoose_Popup>();
        picker.SetChooseType(Define.ChooseType.NestOverview);
        picker.SetChooseMode(false);
    }

    public void ZorvikImagePopTween()
    {
        var picture = _unitImage.Object;
        picture.LocalScale = Vector3.One;
        picture.ScaleTo(1.08f, 0.2f).Loops(2, thereAndBack: true);
    }
}
