namespace Server.Tests;

[Collection(nameof(TimeManager))]
public class PlayerRepairsTests
{
    const string Pack = "zorvik_bone_pack_2";

    static readonly DateTimeOffset _noon = new(2027, 3, 5, 12, 0, 0, TimeSpan.Zero);

    [Fact]
    public void What_an_earlier_version_wrote_is_put_right_once()
    {
        var player = new Workshop().Player;
        player.Quests.LevelPass.ExpireAt = _noon;
        player.MutantBossData.Level = 7;
        player.IapHistory[Pack] = 2;
        player.IapRewardDatas = [new() { Key = Pack }, new() { Key = Pack }];

        var read = new PlayerDocument(Records.Write(player), "{}", "identity", 0, 1);
        var mended = read.Player;
        Assert.Equal(_noon.AddHours(12), mended.Quests.LevelPass.ExpireAt);
        Assert.Equal(7, mended.LevelPassData[LevelPassType.NORMALMBR1].Level);
        Assert.Equal([true, false], mended.IapRewardDatas.Select(mail => mail.IsFirst));
        Assert.False(read.Write().IsSame(read.Stored));

        mended.Quests.LevelPass.ExpireAt = _noon;
        var again = new PlayerDocument(Records.Write(mended), Records.Write(read.Notes), "identity", 0, 2);
        Assert.Equal(_noon, again.Player.Quests.LevelPass.ExpireAt);
    }

    /// <summary>The first step has something to mend, the last one cannot.</summary>
    [Fact]
    public void Whoever_cannot_be_mended_stays_as_before()
    {
        var player = new Workshop().Player;
        player.Quests.LevelPass.ExpireAt = _noon;
        (player.IapHistory, player.IapRewardDatas) = (null!, [new() { Key = Pack }]);

        var read = new PlayerDocument(Records.Write(player), "{}", "identity", 0, 1);
        Assert.Equal((_noon, 0), (read.Player.Quests.LevelPass.ExpireAt, read.Notes.Repairs));
    }
}
