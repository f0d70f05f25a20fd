namespace Game.Tests;

public class CollectionManagerTests : HomeTest
{
    [Theory]
    [InlineData(CollectionType.BodyColor, 0, "N-0")]
    [InlineData(CollectionType.PatternColor, 57, "L-4")]
    [InlineData(CollectionType.BellyColor, 58, "-")]
    [InlineData(CollectionType.Pattern, 47, "N-22")]
    [InlineData(CollectionType.SkinHead, 5, "L-H-1")]      // body, head and legs share one numbering
    [InlineData(CollectionType.SkinLeg, 1016, "LT-L-50")]
    [InlineData(CollectionType.SkinBody, 45, "-")]
    [InlineData((CollectionType)7, 1, "")]
    public void Every_look_has_a_short_name_with_its_tier(CollectionType type, int id, string name) =>
        Assert.Equal(name, Game.Collection.GetName(type, id));

    [Fact]
    public void Looks_seen_here_are_not_yet_in_the_record()
    {
        Game.Collection.Collections.AddCollection(CollectionType.Pattern, 40);
        Assert.False(User.Me.Collections.HasCollection(CollectionType.Pattern, 40));
        Assert.True(Game.Collection.Collections.HasCollection(CollectionType.Pattern, 40));
    }
}
