using System.Collections;
using System.Globalization;

namespace Game;

/// <summary>What the statistics learn of the whole game.</summary>
public partial class GameManager
{
    const float Minute = 60;
    const int HatchesBeforeStock = 100;

    /// <summary>Once on each device.</summary>
    static void CountFirstStart()
    {
        if (Settings.ClearZero != Define.LocalDataNull) return;
        Settings.ClearZero = 9;
        EventTracker.ClearStage(0, "Stage");
    }

    /// <summary>The version with which the player began stands in front of what the statistics hear.</summary>
    static void RememberFirstVersion()
    {
        if (!Prefs.Has("VersionCheck"))
        {
            Prefs.SetString("VersionCheck", User.IsNewUser ? Define.VersionCode + "_" : Me.SignUpVersion);
            Prefs.Save();
        }
        Managers.Global.Event.VersionCode = Prefs.GetString("VersionCheck");
    }

    /// <summary>Minutes played; the next sign-in reports them.</summary>
    static IEnumerator PlayTimeCo()
    {
        while (true)
        {
            yield return Util.GetRealWait(Minute);
            Settings.LastSessionPlayTime = Math.Max(0, Settings.LastSessionPlayTime) + 1;
        }
    }

    /// <summary>Tells the statistics once a day what the player has in stock.</summary>
    void ItemFirebase()
    {
        if (Me.UnitCounter < HatchesBeforeStock) return;
        try
        {
            var today = TimeManager.Midnight(TimeZoneInfo.ConvertTime(TimeManager.CurrentTime, Device.TimeZone));
            if (Settings.ItemOrsuna is { Length: > 0 } last && today <= DateTimeOffset.Parse(last, CultureInfo.InvariantCulture)) return;
            Settings.ItemOrsuna = today.ToString("O", CultureInfo.InvariantCulture);
            EventTracker.LogCustomEvent("item_contain", "item_contain",
                $"{Me.Id}_{Me.GetItem(Define.ItemType.Pheromone)}_{Me.GetItem(Define.ItemType.GoldTicket)}");
        }
        catch (Exception failure)
        {
            // Statistics never stop the game.
            Managers.ReportFailure("I", failure.ToString(), "ItemFirebase Error", "ItemFirebase Error");
        }
    }
}
