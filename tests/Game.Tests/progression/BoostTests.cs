using static Game.Setting_Popup;

namespace Game.Tests;

public class BoostTests : HomeTest
{
    static BoostRow Row(Boosts place) => BoostRow.All().Single(row => row.Place == place);

    [Fact]
    public void Boosts_halve_what_the_others_have_left()
    {
        User.Me.IncubatorLevel = 0;
        var later = TimeManager.CurrentTime.AddHours(1);
        (User.Me.Fever.UntilCoolTime, User.Me.Fever.UntilIncubator) = (later, later);
        Assert.Equal(("75%", "50%"), (Row(Boosts.IncubatingBoost).Total, Row(Boosts.MatingBoost).Total));
        Assert.Equal(["<sprite name=Cooltime>+50%", "<sprite name=IncubatingBoost>+50%"], Row(Boosts.IncubatingBoost).Sources);
        Assert.False(Row(Boosts.GrowthBoost).IsRunning);
    }

    /// <summary>Owners of both rows of the quest pass have the guards too.</summary>
    [Theory]
    [InlineData(LevelPassTierType.Tier1, false)]
    [InlineData(LevelPassTierType.Tier2, false)]
    [InlineData(LevelPassTierType.Tier3, true)]
    [InlineData(LevelPassTierType.Tier2 | LevelPassTierType.Tier3, true)]
    public void The_last_row_of_the_pass_brings_guards(LevelPassTierType tier, bool hasGuards)
    {
        User.Me.Quests.LevelPass.Tier = tier;
        Assert.Equal((hasGuards, hasGuards ? "2" : "0"), (Row(Boosts.TribeDefenceGroupBoost).IsRunning, Row(Boosts.TribeDefenceGroupBoost).Total));
    }
}
