namespace Game;

/// <summary>A place for a group that defends a base: taken, free or still locked.</summary>
public class TribeDefenseUnitBtn : Component
{
    TribeUnitGroup? _tribeUnitGroup;
    TribeBase? _tribeBase;

    public void Init(TribeBase tribeBase)
    {
        _tribeBase = tribeBase;
        Get<Button>()!.AddButtonEvent(ShowDefenseUnit, sound: false);
    }

    public void SetSlotButtonInfo(TribeUnitGroup group)
    {
        Show(group, isLocked: false);
        Part<Label>("UnitLvText").Text = $"Lv{group.Level}";
        Part<UI_UnitImage>("UnitImage").SetTribeUnitInfo(group.Skin);
    }

    public void Lock() => Show(null, isLocked: true);

    public void Empty() => Show(null, isLocked: false);

    void Show(TribeUnitGroup? group, bool isLocked)
    {
        _tribeUnitGroup = group;
        Part("Shadow").Active = Part("UnitImage").Active = Part("UnitLvText").Active = group != null;
        Part("LockImg").Active = isLocked;
    }

    void ShowDefenseUnit()
    {
        if (_tribeUnitGroup != null && _tribeBase is { IsMine: true } nest) UI.ShowPopupUI<TribeDefenseUnitInfo_Popup>().LoadUnit(_tribeUnitGroup, nest);
    }
}
