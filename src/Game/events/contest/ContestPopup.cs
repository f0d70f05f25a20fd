using Newtonsoft.Json.Linq;

namespace Game;

/// <summary>A screen of the weekly contest. All of them read and change the same record.</summary>
public abstract class ContestPopup : UI_Popup
{
    public enum Images { TouchGuard }

    protected static readonly Color Dim = new(0.5f, 0.5f, 0.5f, 1);

    protected static ContestInfo? _contestInfo { get => Session.ReadData<ContestInfo>("ContestInfo"); set => Session.WriteData("ContestInfo", value); }

    public static bool IsCounting => ContestInfo.IsCounting(TimeManager.CurrentTime);

    /// <summary>Says that the votes are being counted. All popups go with this one.</summary>
    protected static void ShowCounting() => UI.ShowPopupUI<Contest_Text_Popup>().SetString("contest_vote_counting");

    /// <summary>Sends a request, with fingers kept off until there is an answer.</summary>
    protected void Ask(NetworkRequest request, Action<JObject> then, Action? otherwise = null)
    {
        KeepGuard(true);
        request.OnResult((ok, text) =>
        {
            // Closed meanwhile by the end of the day, or by whatever closes all.
            if (!IsAlive) return;
            KeepGuard(false);
            if (!ok) otherwise?.Invoke();
            else if (Json.ReadObject(text) is var reply && (bool?)reply["calculating"] == true) ShowCounting();
            else then(reply);
        });
    }
}
