namespace Game;

/// <summary>The player's looks for the home, as the screens ask for them.</summary>
public static class HomeSkinClient
{
    extension(HomeSkin skins)
    {
        /// <summary>What the slot shows: the chosen skin, or the usual one.</summary>
        public HomeSkinData? GetData(HomeSkinType type) => skins.GetSlotSkin(type) is >= 1 and var id
            ? Managers.Global.Resource.GetHomeSkinData(type, id)
            : Managers.Global.Resource.GetDefaultSkin(type);

        public void CheckExpiredSkin() { }
    }

    extension(ProfileSkin skins)
    {
        public void CheckExpiredSkin() { }
    }
}
