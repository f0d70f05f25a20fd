namespace Game;

/// <summary>Who plays here. The record is filled again and again, never replaced, so everybody may hold on to it.</summary>
public static class CurrentUser
{
    static readonly User me = new();
    static bool isNewUser;

    extension(User)
    {
        public static User Me => me;

        /// <summary>The player has signed up in this run.</summary>
        public static bool IsNewUser { get => isNewUser; set => isNewUser = value; }
    }

    extension(Define)
    {
        /// <summary>The version of the game, as the device knows it.</summary>
        public static string VersionCode => Device.Version;

        /// <summary>Eggs that the player's incubator holds.</summary>
        public static int IncubatorEggMaxCount => Breeding.MaxEggCount(me);
    }
}
