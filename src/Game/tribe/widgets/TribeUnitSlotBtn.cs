namespace Game;

/// <summary>One of the player's creatures in a picker of the tribe map.</summary>
public class TribeUnitSlotBtn : Component
{
    /// <summary>The rules of the picker.</summary>
    public class TribeChooseSetting
    {
        public required Func<UnitInfo, UI_SlotBtn.ChooseCheckType> ChooseSelect { get; init; }
        public required Func<bool> IsMultiMode { get; init; }
        public required Func<UnitInfo, bool> IsChoose { get; init; }
    }

    const int MostChosen = 5;

    static readonly Color Chosen = new(196 / 255f, 1, 252 / 255f);

    public void SetSlotButtonInfo(UnitInfo unit, TribeChooseSetting? rules = null)
    {
        void Say(string name, string text) => Part<Label>(name).Text = text;

        var status = unit.Status;
        Say("NameText", unit.Name);
        Say("LevelText", $"Lv{unit.GetLevel()}");
        Say("HPText", status.Hurt < 1 ? $"{status.Hp}" : $"{status.GetCurrentHp()}".In(Tones.Bad));
        Say("DamageText", $"{status.Damage}");
        Say("SpeedText", $"{status.Speed}");
        Object.GetInChildren<UI_UnitImage>(inactive: true)!.SetUnitInfo(status.Skin);
        SetChosen(rules?.IsChoose(unit) == true);
        Get<Button>()!.AddButtonEvent(() => Choose(unit, rules));
    }

    void Choose(UnitInfo unit, TribeChooseSetting? rules)
    {
        if (rules?.IsMultiMode() != true) return;
        switch (rules.ChooseSelect(unit))
        {
            case UI_SlotBtn.ChooseCheckType.SUCCESS: SetChosen(true); break;
            case UI_SlotBtn.ChooseCheckType.CONTAIN: SetChosen(false); break;
            case UI_SlotBtn.ChooseCheckType.FULL: UI.ShowPopupUI<TextNoti_Popup>().SetStringType(MostChosen, isAutoClose: true); break;
        }
    }

    void SetChosen(bool isChosen)
    {
        Get<Image>()!.Color = isChosen ? Chosen : Color.White;
        Part("StateIcon").Active = isChosen;
    }
}
