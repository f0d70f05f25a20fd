namespace Game;

/// <summary>A new look for the profile.</summary>
public class ProfileSkinItem : Item
{
    public int ProfileSkinId { get; set; }
    public ProfileSkinType ProfileSkinType { get; set; }
}
