using Engine;
using Zorvik.Tribe.Battle.Shared.Api;

namespace Game.Tests;

/// <summary>What members give, and what they look at before they go to the land of the tribes.</summary>
public class TribeGivingTests : HomeTest
{
    static UI_DonationSetter Row(Component popup, string name) => Part(popup, name).Get<UI_DonationSetter>()!;

    static void Type(Component row, string text)
    {
        var field = Part(row, "InputField").Get<TextInput>()!;
        field.Edit();
        field.Text = text;
        field.EndEditing();
    }

    /// <summary>Above the day's limit goods can still be given, for nothing.</summary>
    [Theory]
    [InlineData(0, "36", "")]
    [InlineData(29990, "10", "(26)")]
    [InlineData(31000, "0", "(36)")]
    public void A_day_credits_so_many_points(int today, string credited, string lost)
    {
        (User.Me.TribeDonation.TodayPoint, User.Me.Inventory[Define.ItemType.Wood]) = (today, 40);
        var popup = Open<Tribe_ResourceDonation_Popup>();
        Type(Row(popup, "Wood"), "1a2");
        Assert.Matches($"^<[^>]*>{credited}(<[^>]*>{System.Text.RegularExpressions.Regex.Escape(lost)}<[^>]*>)?$", TextOf(popup, "AddPointText"));
        Tap(popup, "DonationBtn");
        Assert.Equal("{\"items\":{\"Wood\":12}}", Server.Asked.Single(asked => asked.Path == "tribe/donation").Body.ToString(Newtonsoft.Json.Formatting.None));
    }

    [Theory]
    [InlineData(40, "99999", 40)]
    [InlineData(12000, "99999999999999", 5000)]
    [InlineData(40, "", 0)]
    public void Nobody_gives_more_than_there_is_or_fits(int owned, string typed, int count)
    {
        User.Me.Inventory[Define.ItemType.Claw] = owned;
        var row = Row(Open<Tribe_ResourceDonation_Popup>(), "Claw");
        Type(row, typed);
        Assert.Equal(count, row.GetSelectedItemCount());
        row.AddCount(1 - count);
        Assert.Equal((true, false), (Part(row, "PlusBtn").Get<Button>()!.Interactable, Part(row, "MinusBtn").Get<Button>()!.Interactable));
    }

    [Theory]
    [InlineData(new[] { 2, 4, 6 }, new[] { 0f, 150, 300 }, "6")]
    [InlineData(new[] { 5, 5 }, new[] { 0f, 0 }, "5")]
    [InlineData(new int[0], new float[0], "0")]
    public void Bars_compare_the_hours_of_a_field(int[] fallen, float[] heights, string most)
    {
        var popup = Open<Tribe_AreaInfo_Popup>(popup =>
            popup.SetInfo(new() { TotalTrophy = 500 }, new FieldInformation { DeadZorvikCountOverTime = [.. fallen] }));
        Loop.Advance(0.5);
        Assert.Equal(heights, Part(popup, "GraphContainer").Children.Select(bar => bar.Rect!.Height));
        Assert.Equal((most, "0", "-"), (TextOf(popup, "MaxValueText"), TextOf(popup, "TrophyAvgText"), TextOf(popup, "BossRespawnText")));
    }
}
