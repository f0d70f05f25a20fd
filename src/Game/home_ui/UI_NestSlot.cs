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
    bool _init;

    public override void Init()
    {
        if (_init) return;
        _init = true;
        BindControls();
        _button = Get<Button>()!;
        _unitImage = Object.GetInChildren<UI_UnitImage>(inactive: true)!;
        _button.Clicked += Choose;
        GetButton(Buttons.InfoBtn).AddButtonEvent(ShowInfo);
    }

    public void Setting(Nest? nest, Unit? unit, int index)
    {
        Init();
        (_nest, _unit, _slotNum) = (nest, unit, index);
        Object.Child("ActiveSet")!.Active = unit != null;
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
        var seconds = CoolDown(_nest, info);
        GetTextMesh(Texts.TimerText).Text = Util.ToTimerTextFormat(seconds);
        var gauge = GetImage(Images.TimerGauge);
        gauge.Color = Define.TimerFillGaugeColors[info.IsPheromone || info.IsMatingBoost ? 1 : 0];
        gauge.Fill = 1 - (float)seconds / info.GetNeedCoolDown();

        Show(Images.MatingFeverIcon, info.IsMatingBoost || info.IsPheromone);
        Show(Images.MutationFeverIcon, info.IsMutationBoost || info.IsPheromone);
        Show(Images.PheromoneIcon, info.IsPheromone);
        Show(Images.VipFeverIcon, info.IsVip);
        Show(Images.TowerFeverIcon, info.IsTower);
        if (info.IsPheromone) GetImage(Images.PheromoneIcon).Sprite = Pictures.Load<Sprite>(PheromoneSprite(info.FeverEffect));
    }

    void Show(Images icon, bool isShown) => GetImage(icon).Object.Active = isShown;

    /// <summary>The server counts the rest from the moment in which the egg was due, before the game has heard of it.</summary>
    static int CoolDown(Nest nest, UnitInfo info)
    {
        var seconds = info.GetRemainingCoolDown();
        return seconds == 0 && nest.GetNestData().EggStatus is { } egg && egg.IsParent(info.Id) && egg.CreatedTime <= TimeManager.CurrentTime
            ? info.GetRemainingCoolDownPreview(egg.CreatedTime, nest.GetNestLevel()) : seconds;
    }

    static string PheromoneSprite(FeverEffectType effect) =>
        (effect.HasFlag(FeverEffectType.Mating_Pheromone), effect.HasFlag(FeverEffectType.Mutation_Pheromone)) switch
        {
            (true, true) => "Pheromone_Fever_Full",
            (true, false) => "Pheromone_Fever_Cooltime",
            _ => "Pheromone_Fever_Mutation",
        };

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
        UI.ShowPopupUI<UnitInfo_Popup>()?.SetUnitInfo(unit);
    }
}
