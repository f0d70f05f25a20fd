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
}
