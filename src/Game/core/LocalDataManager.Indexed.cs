namespace Game;

/// <summary>Preferences of which there is one for each category, notification or event.</summary>
public partial class LocalDataManager
{
    public PushNotificationActiveData PushNotificationActive { get; }
    public AndroidNotificationIdsData AndroidNotificationIds { get; }
    public EventPromotionShowData EventPromotionShow { get; }
    public EventPromotionStartData EventPromotionStart { get; }

    public LocalDataManager()
    {
        PushNotificationActive = new(this);
        AndroidNotificationIds = new(this);
        EventPromotionShow = new(this);
        EventPromotionStart = new();
    }

    /// <summary>Which kinds of notice the player wants.</summary>
    public class PushNotificationActiveData(LocalDataManager data)
    {
        public bool this[PushCategoryType category]
        {
            get => data.Int($"PUSH_NOTIFICATION_{category}", 1) != 0;
            set => data.SetPlain($"PUSH_NOTIFICATION_{category}", value);
        }
    }

    /// <summary>Ids of the notices that are scheduled on this device.</summary>
    public class AndroidNotificationIdsData(LocalDataManager data)
    {
        const string Prefix = "ANDROID_NOTIFICATION_ID_";

        public int this[string key]
        {
            get => data.Int(Prefix + key, -1);
            set => data.Set(Prefix + key, value);
        }

        public void Remove(string key)
        {
            Prefs.Delete(Prefix + key);
            data.IsSave = true;
        }

        public void Clear()
        {
            foreach (var key in GetAllKeys()) Remove(key);
        }

        public List<string> GetAllKeys() =>
        [
            .. Enum.GetNames<PushCategoryType>()
                .SelectMany(name => Enumerable.Range(0, 100).Select(n => $"NOTIFICATION_{name}_{n}").Prepend($"NOTIFICATION_{name}"))
                .Where(key => Prefs.Has(Prefix + key)),
        ];
    }

    public class EventPromotionShowData(LocalDataManager data)
    {
        public int this[EventType type]
        {
            get => data.Int($"Event_{type}_Promo_Show", Define.LocalDataNull);
            set => data.Set($"Event_{type}_Promo_Show", value);
        }
    }

    /// <summary>When an event's offer first appeared. It must survive a crash, so it goes to disk at once.</summary>
    public class EventPromotionStartData
    {
        public DateTimeOffset this[EventType type]
        {
            get => Prefs.GetInt($"Event_{type}_Promo_Start_Time") is var seconds and > 0
                ? DateTimeOffset.FromUnixTimeSeconds(seconds) : DateTimeOffset.MinValue;
            set
            {
                Prefs.SetInt($"Event_{type}_Promo_Start_Time", (int)value.ToUnixTimeSeconds());
                Prefs.Save();
            }
        }
    }
}
