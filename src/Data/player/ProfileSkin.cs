namespace Game;

/// <summary>The looks of profile and chat: those owned, and the one in each place.</summary>
public class ProfileSkin
{
    public Dictionary<ProfileSkinType, int> Slots { get; set; } = [];
    public List<ProfileSkinInfo> ProfileSkins { get; set; } = [];

    /// <summary>Two kinds of skin may share an id.</summary>
    public ProfileSkinInfo? GetProfileSkinInfo(int id, ProfileSkinType type) =>
        ProfileSkins.Find(skin => skin.SkinId == id && skin.SkinType == type);

    /// <summary>0 is the usual look, which everybody has.</summary>
    public int WornId(ProfileSkinType type) => Slots.GetValueOrDefault(type);

    public bool IsOwned(int id, ProfileSkinType type) => id < 1 || GetProfileSkinInfo(id, type) != null;

    /// <summary>Places that still wear a skin that has run out.</summary>
    public List<ProfileSkinType> GetExpiredSlots() =>
        [.. ProfileSkins
            .Where(skin => skin.IsExpired() && Slots.TryGetValue(skin.SkinType, out var worn) && worn == skin.SkinId)
            .Select(skin => skin.SkinType)];
}

public class ProfileSkinInfo(int skinId, ProfileSkinType skinType, DateTimeOffset? expiresAt)
{
    public int SkinId { get; set; } = skinId;
    public ProfileSkinType SkinType { get; set; } = skinType;

    /// <summary>Null for a skin that stays.</summary>
    [Granted] public DateTimeOffset? ExpiresAt { get; set; } = expiresAt;

    public bool IsExpired() => TimeManager.CurrentTime > ExpiresAt;
}
