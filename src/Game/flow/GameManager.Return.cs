using System.Collections;

namespace Game;

/// <summary>The player leaves the game and comes back to it.</summary>
public partial class GameManager
{
    /// <summary>Whoever was away for longer begins again.</summary>
    static readonly TimeSpan LongestPause = TimeSpan.FromMinutes(30);

    bool _pause;
    DateTimeOffset _pauseTime, _seenAt = TimeManager.CurrentTime;
    Routine? _resumeCo;

    /// <summary>Raised after a return; <see cref="PauseTimeValue"/> says how long it has been.</summary>
    public event Action? PauseTimerEvent;

    /// <summary>Whole seconds.</summary>
    public int PauseTimeValue { get; private set; }

    /// <summary>A film or a purchase is about to be rewarded.</summary>
    public bool IsWaitingReward { get; set; }

    TimeSpan Away => TimeManager.CurrentTime - _pauseTime;

    protected override void OnUpdate() => _seenAt = TimeManager.CurrentTime;

    /// <summary>After a sleep both are told at once, so the pause begins with the last frame.</summary>
    protected override void OnPause(bool paused)
    {
        if (paused) (_pause, _pauseTime) = (true, _seenAt);
        else if (_pause)
        {
            _pause = false;
            StartRoutine(ReturnCo());
        }
    }

    /// <summary>Brings everything up to date, as if the player had just been away.</summary>
    public void OnManualResume()
    {
        _pauseTime = TimeManager.CurrentTime;
        StartRoutine(ReturnCo());
    }

    public void PauseTimer(int seconds)
    {
        PauseTimeValue = seconds;
        PauseTimerEvent?.Invoke();
    }

    IEnumerator ReturnCo()
    {
        while (IsWaitingReward || NetworkManager.IsWaitingForResponse || NetworkManager.QueueCount > 0) yield return null;
        StopRoutine(_resumeCo);
        _resumeCo = StartRoutine(ResumeCo());
    }

    IEnumerator ResumeCo()
    {
        if (Away > LongestPause)
        {
            Managers.GameRestart();
            yield break;
        }
        yield return VersionValidate.Validate();
        if (VersionValidate.RequireUpdate()) yield break;
        yield return UserEvent.GetUserEvent(ignoreTime: true);

        // What has grown meanwhile is in the answer, so nothing may move on before it is here.
        TimeManager.Pause();
        NetworkManager.Instance.UpdateUnitIdList.Clear();
        Api.ResumeGame().OnResult((ok, reply) =>
        {
            if (ok) GoOn(reply);
        });
    }

    void GoOn(string reply)
    {
        if (reply != "" && Json.ReadObject(reply).ContainsKey("ChangedCharacters")) Services.Breed.UsedFoodValue = 0;
        if (Me.IsFirstLessonOver) PauseTimer((int)Away.TotalSeconds);
        if (Me.IsNestLessonOver) User.IsNewUser = false;
        TimeManager.Resume();
        Services.Tribe.IsSyncData = true;
        Services.Tribe.SyncTribeData(false);
    }

    /// <summary>The player's whole record is new, since something has happened of which the game did not know.</summary>
    public void ShowAnew()
    {
        Services.Breed.ShowAnew();
        // A card may offer what is gone, and whoever taps again would be refused for good. Lessons, newborns and fights lead on by themselves.
        if (Mode.UsesHomeInput && !UI.IsShowPopup(popup => popup is Tutorial_Popup_Base or NewUnit_Popup)) UI.CloseAllPopupUI();
        Services.Tribe.SyncTribeData(forceSync: true);
    }

    /// <summary>Learns from the server what the tribe map has done to the player's creatures.</summary>
    public void SyncUserField(Action? onComplete = null) => Api.SyncUserField().OnResult((ok, reply) =>
    {
        if (!ok || reply == "" || Managers.Game == null) return;
        var data = Json.ReadObject(reply);
        // Whoever guards a base, when the line broke before the map could tell.
        if (data["LivingCharacters"] is { } living) Me.LetGo([.. Me.UnitDatas.Select(unit => unit.Id).Except(Json.Read<List<int>>(living)!)]);
        onComplete?.Invoke();
    });
}
