using System.Collections;

namespace Game;

/// <summary>Popups that come by themselves and interrupt nothing.</summary>
public partial class UIManager
{
    /// <summary>At most once a run, as soon as the player is at home with nothing open.</summary>
    public void ShowCleanPopup<T>(Action<T>? onShow = null, string name = "") where T : UI_Popup
    {
        if (name == "") name = typeof(T).Name;
        if (Session.ReadData<bool>(name)) return;
        Session.WriteData(name, true);
        StartRoutine(WaitAndShow(onShow, name));
    }

    /// <summary>Several of them follow one another.</summary>
    public void ShowStackablePopup<T>(Action<T>? onShow = null) where T : UI_Popup => StartRoutine(WaitAndShow(onShow, typeof(T).Name));

    public OneTimePopup OneTime { get; } = new();

    /// <summary>Whoever is on the way to the tribes would leave the popup behind unread.</summary>
    public bool IsHomeClear => Services.Game.PlayType == Define.PlayType.Home && !IsShowPopup() && !Services.Tribe.IsConnecting;

    IEnumerator WaitAndShow<T>(Action<T>? onShow, string name) where T : UI_Popup
    {
        yield return null;
        while (!IsHomeClear) yield return null;
        var popup = ShowPopupUI<T>(name);
        onShow?.Invoke(popup);
        // It may have brought another one along, which lies in front.
        GetCurrentPopup<UI_Popup>()?.Surprise();
    }
}
