namespace Game;

/// <summary>All design data: prices, limits, rewards and the calendar of events.</summary>
public class DataRepository
{
    /// <summary>The sheets without which none is applied.</summary>
    public static readonly IReadOnlyList<string> SheetNames =
    [
        "event_schedule", "event_data", "quest", "attendance", "shop", "gacha", "mbr", "supply", "field",
        "lost_mutation", "constants", "iap", "iap_additional", "iap_specialshop", "selection_item", "tribe",
    ];

    /// <summary>The data in force; absent until the first load begins.</summary>
    public static DataRepository Instance { get; private set; } = null!;

    /// <summary>The wait for the data is over, with or without success.</summary>
    public static bool IsLoaded { get; private set; }

    public static EventData Event => Instance.EventData;
    public static EventRepositoryScheduleData EventSchedule => Instance.EventScheduleData;

    public Dictionary<string, StaticData>? Data { get; private set; }

    /// <summary>Sent with each request, so that the server can turn away outdated data.</summary>
    public int CheckSum { get; private set; }

    /// <summary>Every sheet has arrived and could be read.</summary>
    public bool IsComplete { get; private set; }

    public EventData EventData { get; set; } = new();
    public EventRepositoryScheduleData EventScheduleData { get; set; } = new();
    public ConstantsData ConstantsData { get; set; } = null!;
    public FieldRepository FieldData { get; set; } = null!;
    public GachaRepository GachaData { get; set; } = null!;
    public ShopRepository ShopData { get; set; } = null!;
    public AttendanceRepository AttendanceData { get; set; } = null!;
    public MutantBossRepository MutantBossRaidData { get; set; } = null!;
    public QuestRepository QuestData { get; set; } = null!;
    public IAPRepository IAPData { get; set; } = null!;

    /// <summary>The rules of the tribe map, sent by its server when the player joins.</summary>
    public TribeProperty TribeData { get; set; } = null!;

    public SupplyData SupplyData { get; set; } = new();
    public SelectionItemData SelectionItemData { get; set; } = new();
    public TribeRepository Tribes { get; set; } = null!;
    public IAPAdditionalRepository IAPAdditionalRepository { get; set; } = null!;
    public IAPSpecialShopData IAPSpecialShopData { get; set; } = null!;

    /// <summary>Puts this data in force. An empty one begins a load: whatever was known before is gone.</summary>
    public static void Use(DataRepository data) => Instance = data;

    /// <summary>Ends the wait for a load. The answer says whether the game may go on with what arrived.</summary>
    public static bool End()
    {
        IsLoaded = true;
        return Instance.IsComplete;
    }

    /// <summary>Takes in the reply that carries all sheets, and says whether none was missing.</summary>
    public bool Apply(string data) => Apply(Json.Read<Dictionary<string, StaticData>>(data) ?? []);

    public bool Apply(Dictionary<string, StaticData> sheets)
    {
        Data = sheets;
        IsComplete = false;
        if (SheetNames.Any(name => !sheets.ContainsKey(name)))
        {
            DataLog.Error("Some data is missing. Please check the data.");
            return false;
        }

        EventData = Read<EventData>("event_data");
        EventScheduleData = Read<EventRepositoryScheduleData>("event_schedule");
        QuestData = Read<QuestRepository>("quest");
        AttendanceData = Read<AttendanceRepository>("attendance");
        ShopData = Read<ShopRepository>("shop");
        GachaData = Read<GachaRepository>("gacha");
        MutantBossRaidData = Read<MutantBossRepository>("mbr");
        SupplyData = Read<SupplyData>("supply");
        FieldData = Read<FieldRepository>("field");
        ConstantsData = Read<ConstantsData>("constants");
        IAPData = Read<IAPRepository>("iap");
        IAPSpecialShopData = Read<IAPSpecialShopData>("iap_specialshop");
        IAPAdditionalRepository = Read<IAPAdditionalRepository>("iap_additional");
        SelectionItemData = Read<SelectionItemData>("selection_item");
        Tribes = Read<TribeRepository>("tribe");

        CheckSum = sheets.Values.Aggregate(0, (sum, sheet) => unchecked(sum + sheet.Version));
        IsComplete = true;
        return true;
    }

    /// <summary>Takes the event sheet alone, from a map of sheet name to text.</summary>
    public static bool Parse(string data)
    {
        if (Json.ReadObject(data)["EventData"] is not { } text)
        {
            DataLog.Error("EventData not found");
            return false;
        }
        Instance.EventData = Json.Read<EventData>(text.ToString())!;
        return true;
    }

    T Read<T>(string sheet) => Json.Read<T>(Data![sheet].RawData)!;
}
