namespace Game;

/// <summary>How the player's invitations are doing.</summary>
public class FriendInvite
{
    public string? LinkUserId { get; set; }

    /// <summary>Steps of the reward taken.</summary>
    public int ClaimedReward { get; set; }

    /// <summary>Steps reached.</summary>
    public int Achieve { get; set; }
    public List<string> Installs { get; set; } = [];
    public List<string> Users { get; set; } = [];

    /// <summary>The part of the look that friends bring: legs first, then the head, and the body for the last step.</summary>
    public static int GetSkinPart(int friends) => friends >= 10 ? 0 : friends >= 6 ? 1 : 2;
}
