namespace Game;

public static class VelkardLogger
{
    public static void Info(string text) => Log.Info("[VELKARD][INFO] " + text);
}
