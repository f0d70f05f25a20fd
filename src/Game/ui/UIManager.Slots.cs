namespace Game;

/// <summary>Popups that others bring up to date while they are open.</summary>
public partial class UIManager
{
    readonly Dictionary<Type, UI_Popup> _slots = [];

    T? Slot<T>() where T : UI_Popup => _slots.TryGetValue(typeof(T), out var popup) && popup.IsAlive ? (T)popup : null;

    public Nest_Popup? Nest => Slot<Nest_Popup>();
    public SelectNestUnit_Popup? SelectNestUnit => Slot<SelectNestUnit_Popup>();
    public UnitChoose_Popup? UnitChoose => Slot<UnitChoose_Popup>();
    public UnitInfo_Popup? Unitinfo => Slot<UnitInfo_Popup>();
    public AllUnit_Popup? AllUnit => Slot<AllUnit_Popup>();
    public NestOverview_Popup? nestOverview => Slot<NestOverview_Popup>();
    public Incubator_Popup? Incubator => Slot<Incubator_Popup>();
    public IncubatorCloseUp_Popup? IncubatorCloseUp => Slot<IncubatorCloseUp_Popup>();
    public SelectQ_Popup? SelectQ => Slot<SelectQ_Popup>();
    public NewUnit_Popup? newUnit => Slot<NewUnit_Popup>();
    public FoodValue_Popup? FoodValue => Slot<FoodValue_Popup>();
    public GreenPheromone_Popup? GreenPheromone => Slot<GreenPheromone_Popup>();
    public HuntSetting_Popup? HuntSetting => Slot<HuntSetting_Popup>();
    public LootSetting_Popup? LootSetting => Slot<LootSetting_Popup>();
    public RaidSetting_Popup? RaidSetting => Slot<RaidSetting_Popup>();
    public TribeSetUnit_Popup? TribeUnitSetting => Slot<TribeSetUnit_Popup>();
    public PostApocalypseSetUnit_Popup? PostApocalypseSetUnit => Slot<PostApocalypseSetUnit_Popup>();

    void Remember(UI_Popup popup)
    {
        if (!_slots.TryGetValue(popup.GetType(), out var held) || !held.IsAlive) _slots[popup.GetType()] = popup;
    }

    /// <summary>A popup that closes frees its place at once: the same one may open again in this very call.</summary>
    void Forget(UI_Popup popup)
    {
        if (_slots.GetValueOrDefault(popup.GetType()) == popup) _slots.Remove(popup.GetType());
    }
}
