namespace Game;

/// <summary>Short names for what nearly every class asks for. All of <c>src/Game</c> knows them.</summary>
public static class Shortcuts
{
    public static User Me => User.Me;
    public static ConstantsData Constants => DataRepository.Instance.ConstantsData;

    /// <summary>The services of the game scene, for those who live in it.</summary>
    public static Managers.GameManagers Services => Managers.Game!;

    public static UIManager UI => Managers.Game!.UI;
    public static TextManager Words => Managers.Global.Text;
    public static ResourceManager Pictures => Managers.Global.Resource;
    public static LocalDataManager Settings => Managers.Global.LocalData;
    public static SessionDataManager Session => Managers.Global.Session;
}
