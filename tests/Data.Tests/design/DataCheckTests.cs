using Game;

namespace Data.Tests;

public sealed class DataCheckTests
{
    readonly string _folder = TemporaryFolder.Make();

    public DataCheckTests()
    {
        foreach (var file in Directory.GetFiles(DesignData.Folder, "*.json")) File.Copy(file, Path.Combine(_folder, Path.GetFileName(file)));
    }

    /// <summary>Looks at the real calendar: the special shop must not run out of weeks.</summary>
    [Fact]
    public void The_shipped_design_data_keeps_its_rules()
    {
        // In full: a comparison would cut it off after the first words.
        var faults = string.Join("\n", DataCheck.Run(DesignData.Folder));
        Assert.True(faults == "", faults);
    }

    [Theory]
    [InlineData("gacha", "\"Prop\": 15", "\"Prop\": 16", "gacha.json: BoneGachaItems: the chances add up to 103 instead of 100")]
    [InlineData("supply", "\"NeedMinuet\": 30", "\"NeedMinute\": 30", "supply.json: SupplyRewards.1.NeedMinute: Could not find member")]
    [InlineData("supply", "\"Amount\": 900", "\"Amount\": 0", "supply.json: SupplyRewards.0.Reward[1]: an item needs")]
    [InlineData("tribe", "\"4\": 40,", "\"4\": \"forty\",", "tribe.json: TribeGiftExpTable.4: Could not convert")]
    [InlineData("tribe", "\"LastPlace\": 10,", "\"LastPlace\": 2,", "tribe.json: SeasonPrizes: must rise")]
    [InlineData("event_data", "\"MilestoneData\": {", "\"MilestoneData\": null, \"X\": {", "event_data.json: EventMetaData.Adventure.1.MilestoneData: is null")]
    [InlineData("mbr", ", 45300", "", "mbr.json: BaseHp[68]: the next boss has")]
    [InlineData("shop", "\"Price\"", "\"Price", "shop.json: shop: ")]
    [InlineData("event_schedule", "\"PeriodWeek\": 4", "\"PeriodWeek\": 0", "event_schedule.json: EventSchedules[0]: PeriodWeek")]
    [InlineData("quest", ", {\"Type\": \"LootFastMoveTicket\", \"Amount\": 1}", "", "quest.json: LootFastMoveTicket: the bag says that it comes from here")]
    [InlineData("tribe_properties", "\"Thatch\": 300, ", "", "tribe_properties.json: Thatch: the tribe takes it, but no recipe needs it")]
    [InlineData("event_data", ", \"Soul\": 8", "", "tribe_properties.json: Soul: can be had, but nothing takes it")]
    [InlineData("supply", "DAILY_SUPPLY", "COLOR", "supply.json: DAILY_SUPPLY: the book of looks says that this egg comes from here")]
    [InlineData("selection_item", "\"10002\": ", "\"10003\": ", "event_data.json: CollectionEggSelection: can be had, but nothing takes it")]
    [InlineData("event_data", ", \"Soul\": 8", "", "shop.json: Soul: can be had, but nothing takes it")]
    [InlineData("iap_specialshop", "\"zorvik_beginner_golden_meat_package\"", "\"zorvik_beginner_package\"",
        "iap_specialshop.json: zorvik_beginner_golden_meat_package_1: is sold on no page")]
    public void A_mistake_is_named_with_file_key_and_reason(string sheet, string right, string wrong, string told)
    {
        var file = Path.Combine(_folder, $"{sheet}.json");
        File.WriteAllText(file, File.ReadAllText(file).Replace(right, wrong));

        Assert.Contains(DataCheck.Run(_folder), fault => fault.ToString().StartsWith(told, StringComparison.Ordinal));
    }
}
