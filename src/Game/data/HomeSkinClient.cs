namespace Game;

/// <summary>The player's looks for the home, as the screens ask for them.</summary>
public static class HomeSkinClient
{
    extension(HomeSkin skins)
    {
        /// <summary>What the slot shows: the chosen skin, or the usual one.</summary>
        public HomeSkinData? GetData(HomeSkinType type) => skins.GetSlotSkin(type) is >= 1 and var id
            ? Pictures.GetHomeSkinData(type, id)
            : Pictures.GetDefaultSkin(type);

        /// <summary>Takes off what is no longer the player's.</summary>
        public void CheckExpiredSkin()
        {
            foreach (var type in skins.GetExpiredSlots())
                Api.ChangeHomeSkin(type, 0).OnResult((ok, _) =>
                {
                    if (ok) GameObserver.Call(type == HomeSkinType.egg ? GameObserverType.Data.EggSkinChange : GameObserverType.Data.HomeSkinChange);
                });
        }
    }

    extension(ProfileSkin skins)
    {
        public void CheckExpiredSkin()
        {
            foreach (var type in skins.GetExpiredSlots())
                Api.ChangeProfileSkin(type, 0).OnResult((ok, _) =>
                {
                    if (ok) GameObserver.Call(GameObserverType.Data.ProfileSkinChange);
                });
        }
    }
}
