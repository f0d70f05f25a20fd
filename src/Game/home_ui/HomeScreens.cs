namespace Game;

/// <summary>Screens of the home that others bring up to date while they are open.</summary>
public static class HomeScreens
{
    extension(UIManager ui)
    {
        public Nest_Popup? Nest => ui.Slot<Nest_Popup>();
        public SelectNestUnit_Popup? SelectNestUnit => ui.Slot<SelectNestUnit_Popup>();
        public UnitChoose_Popup? UnitChoose => ui.Slot<UnitChoose_Popup>();
        public UnitInfo_Popup? Unitinfo => ui.Slot<UnitInfo_Popup>();
        public AllUnit_Popup? AllUnit => ui.Slot<AllUnit_Popup>();
        public NestOverview_Popup? nestOverview => ui.Slot<NestOverview_Popup>();
        public Incubator_Popup? Incubator => ui.Slot<Incubator_Popup>();
        public IncubatorCloseUp_Popup? IncubatorCloseUp => ui.Slot<IncubatorCloseUp_Popup>();
        public NewUnit_Popup? newUnit => ui.Slot<NewUnit_Popup>();
        public DeadUnit_Popup? DeadUnit => ui.Slot<DeadUnit_Popup>();
        public FoodValue_Popup? FoodValue => ui.Slot<FoodValue_Popup>();
        public GreenPheromone_Popup? GreenPheromone => ui.Slot<GreenPheromone_Popup>();
    }
}
