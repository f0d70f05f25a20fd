namespace Game;

/// <summary>Rewards of a contest that wait for the player.</summary>
[Flags]
public enum ContestClaimType
{
    NONE = 0,
    RANK1 = 1,
    RANK2 = 2,
    RANK3 = 4,
    RANK4 = 8,
    RANK5 = 16,
    VOTE_REWARD = 32,
    VOTE_SEL1 = 64,
    VOTE_SEL2 = 128,
    VOTE_SEL3 = 256,
    VOTE_SEL4 = 512,
    VOTE_SEL5 = 1024,
}

public static class ContestUtil
{
    const ContestClaimType Ranks = ContestClaimType.RANK1 | ContestClaimType.RANK2 | ContestClaimType.RANK3
        | ContestClaimType.RANK4 | ContestClaimType.RANK5;
    const ContestClaimType Votes = ContestClaimType.VOTE_SEL1 | ContestClaimType.VOTE_SEL2 | ContestClaimType.VOTE_SEL3
        | ContestClaimType.VOTE_SEL4 | ContestClaimType.VOTE_SEL5;

    /// <summary>For the player's own place.</summary>
    public static bool HasRank(ContestClaimType type) => (type & Ranks) != 0;

    /// <summary>For having voted for one of the best.</summary>
    public static bool HasVote(ContestClaimType type) => (type & Votes) != 0;

    /// <summary>The judges want to see at least two special parts.</summary>
    public static bool IsSpecial(Skin look) => look.GetMutationScore() > 1;

    /// <summary>Whether the colour, body, head and legs of a look may enter.</summary>
    public static bool[] Check(Skin look, IReadOnlyCollection<Skin> banned)
    {
        bool IsFree(Func<Skin, int> part) => banned.All(other => part(other) < 1 || part(other) != part(look));
        return
        [
            banned.All(other => other.BodyColorNum != look.BodyColorNum),
            IsFree(skin => skin.Skin_0), IsFree(skin => skin.Skin_1), IsFree(skin => skin.Skin_2),
        ];
    }
}
