namespace Game;

/// <summary>What players can set.</summary>
public class Setting_Popup : UI_Popup
{
    /// <summary>0, 1 or 2; anything else changes nothing.</summary>
    public static void SetGraphicQuality(int level)
    {
        if (level is >= 0 and <= 2) Device.Quality = level;
    }
}
