using System.Collections;
using System.Diagnostics;

namespace Game;

/// <summary>
/// Which groups of assets the player needs now, and their way onto the device. Loading by name is the resource service's.
/// </summary>
public class AddressableManager
{
    static readonly EventType[] EventsWithAssets =
    [
        EventType.Adventure, EventType.MBR, EventType.BoardReward, EventType.BestHunter,
        EventType.PostApocalypse, EventType.ResourceWeek, EventType.TribalClash,
    ];

    /// <summary>Milliseconds in one frame.</summary>
    const int LongestWork = 10;

    long _totalRequireSize;

    public static string BundleProfile => "ABPRS";

    /// <summary>Bytes that were still missing when last asked.</summary>
    public long GetRequireUpdateSize() => _totalRequireSize;

    /// <summary>Events bring their own, and only while they can be seen.</summary>
    public List<string> GetRequireLabels() =>
    [
        .. EventsWithAssets.Where(type => DataRepository.Event.GetEventInPreviewWithValid(type) != null).Select(type => type.ToString()),
        "DailySupply", "Game",
    ];

    public IEnumerator CalculateUpdateSizeAsync()
    {
        _totalRequireSize = 0;
        var size = Bundles.SizeAsync(GetRequireLabels());
        yield return size;
        _totalRequireSize = size.IsCompletedSuccessfully ? size.GetAwaiter().GetResult() : 0;
    }

    /// <summary>Each group counts with its share of the whole. One that fails ends the download.</summary>
    public IEnumerator DownloadDependenciesAsync(Action<long, long>? onDownload, Action? onCompleted)
    {
        var total = _totalRequireSize;
        long done = 0;
        foreach (var label in total > 0 ? GetRequireLabels() : [])
        {
            var size = Bundles.SizeAsync([label]);
            yield return size;
            if (size.GetAwaiter().GetResult() is not (> 0 and var bytes)) continue;

            var download = Bundles.Download(label);
            while (download.IsWaiting)
            {
                onDownload?.Invoke(done + (long)(download.Progress * bytes), total);
                yield return null;
            }
            if (!download.IsSuccess) yield break;
            done += bytes;
        }
        onCompleted?.Invoke();
    }

    /// <summary>Loads what designers have written down, kind by kind, so that no screen waits for it later.</summary>
    public IEnumerator LoadMultipleLabelsInParallel(Action<int, int>? onProgress)
    {
        Action[] kinds = [Load<HomeSkinData>, Load<EmojiData>, Load<ChatProfileData>, Load<MedalData>, Load<EventScheduleData>, Load<EventPromotionData>];
        var work = Stopwatch.StartNew();
        for (var loaded = 0; loaded < kinds.Length; loaded++)
        {
            onProgress?.Invoke(loaded, kinds.Length);
            kinds[loaded]();
            // Most take no time, and a frame for each would be longer than all of them.
            if (work.ElapsedMilliseconds < LongestWork) continue;
            yield return null;
            work.Restart();
        }
        onProgress?.Invoke(kinds.Length, kinds.Length);
    }

    static void Load<T>() where T : class => Assets.All<T>();

    public void Clear() => _totalRequireSize = 0;
}
