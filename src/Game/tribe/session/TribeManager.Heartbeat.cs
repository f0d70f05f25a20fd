using System.Collections;

namespace Game;

/// <summary>Asks every few seconds whether the battle server still answers.</summary>
public partial class TribeManager
{
    const float HeartbeatPause = 3;
    const int MostFailures = 3;

    Routine? _heartbeat;

    public void StartHeartbeat()
    {
        StopRoutine(_heartbeat);
        _heartbeat = StartRoutine(Heartbeat());
    }

    public void StopHeartbeat()
    {
        NetworkLoading.HideTribe();
        StopRoutine(_heartbeat);
        _heartbeat = null;
    }

    IEnumerator Heartbeat()
    {
        for (var failures = 0; Services.Game.PlayType == Define.PlayType.Tribe;)
        {
            if (!Handler.Receiver.IsListening || !Handler.IsConnected)
            {
                Abandon("Connection to TribeBattle server lost, stopping heartbeat");
                yield break;
            }
            var answer = Handler.Sender!.GetServerTimeAsync();
            yield return Wait.RealSeconds(HeartbeatPause);
            if (answer.IsCompletedSuccessfully)
            {
                failures = 0;
                NetworkLoading.HideTribe();
                continue;
            }
            // Whatever comes of it later, somebody has to look at its failure.
            answer.ContinueWith(late => late.Exception, CancellationToken.None, TaskContinuationOptions.OnlyOnFaulted, TaskScheduler.Default).Forget();
            if (++failures < MostFailures) NetworkLoading.ShowTribe(failures - 1);
            else
            {
                Abandon($"Heartbeat failed {MostFailures} times in a row. Exception: {answer.Exception?.GetBaseException().Message ?? "No exception"}");
                yield break;
            }
        }
        NetworkLoading.HideTribe();
    }

    void Abandon(string why)
    {
        Log.Warning(why);
        NetworkLoading.HideTribe();
        IsLoaded = false;
        UI.ShowAlertText(Words.GetText("tribe_networkerror"));
        Reconnect();
    }
}
