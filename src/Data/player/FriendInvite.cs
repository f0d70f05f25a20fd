namespace Game;

/// <summary>How the player's invitations are doing.</summary>
public class FriendInvite
{
    /// <summary>More friends bring nothing.</summary>
    public const int MostFriends = 10;

    /// <summary>A friend counts who has hatched so many creatures.</summary>
    public const int HatchesToStay = 40;

    public string? LinkUserId { get; set; }

    /// <summary>Steps of the reward taken.</summary>
    public int ClaimedReward { get; set; }

    /// <summary>Steps reached.</summary>
    public int Achieve { get; set; }
    public List<string> Installs { get; set; } = [];
    public List<string> Users { get; set; } = [];

    /// <summary>Whether the reward for so many friends waits.</summary>
    public bool IsClaimable(int friends) => friends > ClaimedReward && friends <= Achieve;

    /// <summary>The part of the look that friends bring: legs first, then the head, and the body for the last step.</summary>
    public static int GetSkinPart(int friends) => friends >= MostFriends ? 0 : friends >= 6 ? 1 : 2;
}
