namespace Game;

/// <summary>A new look for the profile.</summary>
public class ProfileSkinItem : Item
{
    public ProfileSkinItem() { }

    public ProfileSkinItem(int id, ProfileSkinType type, DateTimeOffset? expiresAt = null) : base(Define.ItemType.ProfileSkin, 1) =>
        (ProfileSkinId, ProfileSkinType, ExpiresAt) = (id, type, expiresAt);

    public int ProfileSkinId { get; set; }
    public ProfileSkinType ProfileSkinType { get; set; }

    /// <summary>When the skin runs out once owned.</summary>
    [Granted] public DateTimeOffset? ExpiresAt { get; set; }

    public override Item DeepCopy() => new ProfileSkinItem(ProfileSkinId, ProfileSkinType);
}
