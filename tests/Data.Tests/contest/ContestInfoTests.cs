using Game;

namespace Data.Tests;

public class ContestInfoTests
{
    [Theory]
    [InlineData(ContestState.ThirdRound, 23, 3, true)]
    [InlineData(ContestState.ThirdRound, 23, 4, false)]
    [InlineData(ContestState.ThirdRound, 3, 0, true)]     // one vote for everybody
    [InlineData(ContestState.ThirdRound, 3, 1, false)]
    [InlineData(ContestState.ThirdRound, 400, 49, true)]
    [InlineData(ContestState.ThirdRound, 400, 50, false)]
    [InlineData(ContestState.FinalRound, 23, 50, true)]
    [InlineData(ContestState.Awards, 23, 0, false)]
    public void Votes_depend_on_how_many_entered(ContestState state, int entries, int votes, bool can) =>
        Assert.Equal(can, new ContestInfo { State = state, TotalEntryCount = entries, VoteCount_Round3 = votes }.IsCanVote());

    [Fact]
    public void An_entry_drops_out_with_the_round_it_missed()
    {
        var contest = new ContestInfo { State = ContestState.ThirdRound, FinalRoundEntryId = "x" };
        Assert.False(contest.IsDrop());
        contest.Entry = new() { Round = 2 };
        Assert.True(contest.IsDrop());
        contest.State = ContestState.SecondRound;
        Assert.False(contest.IsDrop());
        contest.State = ContestState.FinalRound;
        Assert.Equal((5, false), (contest.GetRound(), contest.IsCanVote()));
    }
}
