namespace Game;

/// <summary>The player's records of the running events.</summary>
public static class UserEventClient
{
    extension(UserEvent)
    {
        /// <summary>Everything is fetched anew.</summary>
        public static void Reset() { }
    }
}
