namespace Game;

public class NetworkRequest
{
    public NetworkRequest OnResult(Action<bool, string> result) => this;
}

public interface IWaitingResponse
{
    bool IsWaiting { get; set; }
    void OnWaitingResponse();
    void OnResponse();
}

public static class Api
{
    public static NetworkRequest InvitesAchieve() => new();
    public static NetworkRequest ClaimTutorialReward() => new();
    public static NetworkRequest AddNest(int place, bool reward, bool useTicket) => new();
    public static NetworkRequest MoveNest(int id, int place) => new();
    public static NetworkRequest SetNest(List<(int, int, int)> nests) => new();
    public static NetworkRequest UpgradeNest(int id) => new();
    public static NetworkRequest UpgradeIncubator() => new();
    public static NetworkRequest EggMoveToIncubator(int id, Egg egg) => new();
    public static NetworkRequest EggMoveToIncubator_Tutorial(int id) => new();
    public static NetworkRequest GetContestLastWinner() => new();
}

public static class NetworkManagerUntilThen
{
    static readonly List<int> ids = [];

    extension(NetworkManager)
    {
        public static NetworkManager Instance => new();
        public static string PrevURL => "";
        public static bool IsWaitingForResponse => false;
        public static int GetGroupQueueCount(string path) => 0;
    }

    extension(NetworkManager manager)
    {
        public List<int> UpdateUnitIdList => ids;
    }
}
