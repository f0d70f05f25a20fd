namespace Game;

/// <summary>A screen about the player's tribe. On top, it lets the tribe's record come anew after a return to the game.</summary>
public abstract class TribePopup : UI_Popup
{
    protected TribePopup() => Type = PopupType.Tribe;

    protected static TribeData? Tribe => Services.Tribe.Data;

    /// <summary>Shows the record now and whenever it changes. Without a tribe there is nothing to show, and the screen goes.</summary>
    protected void Follow(Action<TribeData> show)
    {
        void Refresh()
        {
            if (Tribe is { } tribe) show(tribe);
            else if (!Services.Tribe.HasTribe) Leave();
            // The game has only just begun, or the record was dropped: it is on its way.
        }
        this.SetListener(GameObserverType.Data.tribe, Refresh);
        Refresh();
        if (Tribe == null && IsAlive && Services.Tribe.HasTribe) Services.Tribe.SyncTribeData(true);
    }

    /// <summary>There is no tribe any more.</summary>
    protected virtual void Leave() => ClosePopupUI();

    /// <summary>
    /// Sends a change of the tribe and closes once it is there. The server passes over what a role may not do, and over a
    /// name that somebody else took first: then the screen stays, and says so.
    /// </summary>
    protected void Save(NetworkRequest change, Func<TribeData, bool> isDone, Action? refused = null, bool isClosing = true)
    {
        KeepGuard(true);
        change.OnResult((ok, reply) =>
        {
            if (IsAlive) KeepGuard(false);
            if (!ok) return;
            Services.Tribe.ApplyTribeData(reply, () =>
            {
                if (Tribe is not { } tribe) return;
                if (isDone(tribe))
                {
                    if (IsAlive && isClosing) ClosePopupUI();
                    Saved();
                }
                else if (!tribe.IsMasterOrSubMaster()) UI.ShowTextNotify("no_permission");
                else refused?.Invoke();
            });
        });
    }

    protected virtual void Saved() => UI.ShowTextNotify("tribe_change_success");
}
