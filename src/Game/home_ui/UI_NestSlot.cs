namespace Game;

/// <summary>One half of a pair, or the free place for it.</summary>
public class UI_NestSlot : UI_Base
{
    public enum Buttons { InfoBtn }
    public enum Images { TimerGauge, PlusImage, MatingFeverIcon, MutationFeverIcon, PheromoneIcon, VipFeverIcon, TowerFeverIcon }
    public enum Texts { NameText, LevelText, StatusText, TimerText }

    UI_UnitImage _unitImage = null!;
    Button _button = null!;
    Nest? _nest;
    int _slotNum;
    Unit? _unit;

    protected override void OnCreate()
    {
        base.OnCreate();
        _button = Get<Button>()!;
        _unitImage = Object.GetInChildren<UI_UnitImage>(inactive: true)!;
        _button.Clicked += Choose;
        GetButton(Buttons.InfoBtn).AddButtonEvent(ShowInfo);
    }

    public void Setting(Nest? nest, Unit? unit, int index)
    {
        (_nest, _unit, _slotNum) = (nest, unit, index);
        Part("ActiveSet").Active = unit != null;
        GetImage(Images.PlusImage).Object.Active = unit == null;
        if (unit?.Info is not { } info) return;
        GetTextMesh(Texts.NameText).Text = info.Name;
        GetTextMesh(Texts.LevelText).Text = info.Status.GetLevelString();
        GetTextMesh(Texts.StatusText).Text = $"{info.Status.Hp}\n{info.Status.Damage}\n{info.Status.Speed}";
        _unitImage.SetUnitInfo(info.Status.Skin);
        GetImage(Images.VipFeverIcon).Sprite = Pictures.GetCurrentVIPIcon();
    }

    public void OnTimer()
    {
        if (_nest == null || _unit?.Info is not { } info) return;
        var gauge = GetImage(Images.TimerGauge);
        gauge.Color = PairView.GaugeColor(_nest, info);
        PairView.ShowTime(gauge, GetTextMesh(Texts.TimerText), PairView.CoolDown(_nest, info), info.GetNeedCoolDown());
        PairView.ShowBoosts(_nest, info, GetImage(Images.MatingFeverIcon), GetImage(Images.MutationFeverIcon), GetImage(Images.PheromoneIcon),
            GetImage(Images.VipFeverIcon), GetImage(Images.TowerFeverIcon));
    }

    void Choose()
    {
        if (_nest == null) return;
        if (_nest.IsLove)
        {
            UI.ShowTextNotify("nest_love_noti");
            return;
        }
        _nest.SlotIndex = _slotNum;
        var picker = UI.ShowPopupUI<UnitChoose_Popup>();
        picker?.SetChooseType(Define.ChooseType.Nest);
        picker?.SetChooseMode(false);
    }

    void ShowInfo()
    {
        if (_unit is not { } unit) return;
        unit.ShowUnit();
        UI.ShowPopupUI<UnitInfo_Popup>().SetUnitInfo(unit);
    }
}
