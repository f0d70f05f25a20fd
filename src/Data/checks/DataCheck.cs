using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game;

/// <summary>Reads all design data of a folder and says what would break a screen, a formula or a layout.</summary>
public static class DataCheck
{
    static readonly (string Name, Type Record)[] Sheets =
    [
        ("event_schedule", typeof(EventRepositoryScheduleData)), ("event_data", typeof(EventData)),
        ("quest", typeof(QuestRepository)), ("attendance", typeof(AttendanceRepository)), ("shop", typeof(ShopRepository)),
        ("gacha", typeof(GachaRepository)), ("mbr", typeof(MutantBossRepository)), ("supply", typeof(SupplyData)),
        ("field", typeof(FieldRepository)), ("lost_mutation", typeof(JObject)), ("constants", typeof(ConstantsData)),
        ("iap", typeof(IAPRepository)), ("iap_additional", typeof(IAPAdditionalRepository)),
        ("iap_specialshop", typeof(IAPSpecialShopData)), ("selection_item", typeof(SelectionItemData)),
        ("tribe", typeof(TribeRepository)), ("tribe_properties", typeof(TribeProperty)),
    ];

    public static List<DataFault> Run(string folder)
    {
        var faults = new List<DataFault>();
        foreach (var (name, record) in Sheets) CheckForm(folder, name, record, faults);
        // Rules compare sheets with each other, so they need all of them.
        if (faults.Count > 0) return faults;

        var data = new DataRepository();
        data.Apply(SheetFiles.Read(folder));
        data.TribeData = SheetFiles.ReadMapRules(folder);

        Faults In(string sheet) => new($"{sheet}.json", faults);
        var sheets = Sheets.ToDictionary(sheet => sheet.Name, sheet => Json.ReadObject(File.ReadAllText(PathOf(folder, sheet.Name))));
        foreach (var (name, sheet) in sheets) ItemCheck.Run(sheet, data.ConstantsData.HomeSkinData, In(name));
        ConstantsCheck.Run(data.ConstantsData, In("constants"));
        FieldCheck.Run(data.FieldData, In("field"));
        FieldCheck.RunBosses(data.MutantBossRaidData, In("mbr"));
        QuestCheck.Run(data.QuestData, In("quest"));
        QuestCheck.RunAttendance(data.AttendanceData, In("attendance"));
        QuestCheck.RunSupply(data.SupplyData, In("supply"));
        ShopCheck.Run(data.ShopData, In("shop"));
        ShopCheck.RunBoxes(data.GachaData, data.SelectionItemData, In("gacha"), In("selection_item"));
        ProductCheck.Run(data, In("iap"), In("iap_additional"));
        ProductCheck.RunSpecialShop(data, In("iap_specialshop"));
        TribeCheck.Run(data.Tribes, In("tribe"));
        TribeCheck.RunMap(data.TribeData, In("tribe_properties"));
        ScheduleCheck.Run(data, In("event_schedule"));
        EventCheck.Run(data, In("event_data"));
        RuneCheck.Run(folder, faults);
        PromiseCheck.Run(data, sheets, In);
        return faults;
    }

    static string PathOf(string folder, string name) => Path.Combine(folder, $"{name}.json");

    /// <summary>Whether a file can be read at all, without members that nobody would ever look at.</summary>
    static void CheckForm(string folder, string name, Type record, List<DataFault> all)
    {
        var faults = new Faults($"{name}.json", all);
        if (!File.Exists(PathOf(folder, name)))
        {
            faults.Add(name, "the file is missing");
            return;
        }
        var text = File.ReadAllText(PathOf(folder, name));
        try
        {
            foreach (var entry in Json.ReadObject(text).Descendants().Where(entry => entry.Type == JTokenType.Null))
                faults.Add(entry.Path, "is null; what has no value is left out");
        }
        catch (JsonException fault)
        {
            faults.Add(name, fault.Message);
            return;
        }

        JsonConvert.DeserializeObject(text, record, new JsonSerializerSettings(Json.Settings)
        {
            MissingMemberHandling = MissingMemberHandling.Error,
            Error = (_, e) =>
            {
                // The same failure is told again on every level above it.
                if (e.CurrentObject == e.ErrorContext.OriginalObject) faults.Add(e.ErrorContext.Path, e.ErrorContext.Error.Message);
                e.ErrorContext.Handled = true;
            },
        });
    }
}
