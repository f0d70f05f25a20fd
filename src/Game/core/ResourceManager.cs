using System.Collections;
using Newtonsoft.Json.Linq;

namespace Game;

/// <summary>Finds pictures and things by name, and takes back what it has built.</summary>
public partial class ResourceManager
{
    /// <summary>News of the operators in the player's language, newest first.</summary>
    public List<AnnouncementData> AnnouncementDatas { get; private set; } = [];

    public T? Load<T>(string name) where T : class => Assets.Get<T>(name);

    public IReadOnlyList<T> LoadAll<T>(string path) where T : class => Assets.All<T>(path);

    public SceneObject? Instantiate(string name, SceneObject? parent = null) => Assets.Instantiate(name, parent);

    /// <summary>The object goes by itself after the time.</summary>
    public SceneObject? Instantiate(string name, float timer, SceneObject? parent)
    {
        var copy = Instantiate(name, parent);
        if (copy != null) Assets.ReleaseAfter(copy, timer);
        return copy;
    }

    public SceneObject? Instantiate(string name, Vector3 position, float timer)
    {
        var copy = Instantiate(name);
        if (copy == null) return null;
        copy.Position = position;
        if (timer > 0) Assets.ReleaseAfter(copy, timer);
        return copy;
    }

    public void Destroy(SceneObject? go) => Assets.Release(go);

    public void DestroyInChild(SceneObject go) => Assets.ReleaseChildren(go);

    // --- What designers describe beside a picture

    public EmojiData? GetEmoji(int id) => Load<EmojiData>($"Emoji_{id}");

    public ChatProfileData? GetProfileSkin(int id) => Load<ChatProfileData>($"ChatProfile_{id}");

    public MedalData? GetMedalData(int type) => Load<MedalData>($"Medal_{type}");

    public HomeSkinData? GetHomeSkinData(HomeSkinType type, int id) =>
        Assets.All<HomeSkinData>().FirstOrDefault(skin => skin.type == type && skin.id == id);

    public HomeSkinData? GetDefaultSkin(HomeSkinType type) =>
        Assets.All<HomeSkinData>().FirstOrDefault(skin => skin.type == type && skin.defaultSkin);

    public EventScheduleData? GetEventSchedule(Event? eventData) => Closest(Assets.All<EventScheduleData>(), eventData);

    public EventPromotionData? GetEventPromotion(Event? eventData) => Closest(Assets.All<EventPromotionData>(), eventData);

    /// <summary>The one of the event's own theme, or any of its type.</summary>
    static T? Closest<T>(IReadOnlyList<T> all, Event? of) where T : class, IEventAsset => of == null ? null
        : all.FirstOrDefault(a => a.EventType == of.Type && a.EventTheme == of.Theme) ?? all.FirstOrDefault(a => a.EventType == of.Type);

    // --- News

    public IEnumerator AnnouncementFetch()
    {
        AnnouncementDatas = [];
        var request = WebRequest.Get($"{Servers.Gateway}/zorvik/fetch-announcement?language={Texts.Language}");
        yield return request;
        if (!request.IsSuccess) yield break;
        try
        {
            foreach (var post in Json.ReadObject(request.Text)["announcements"]!) AnnouncementDatas.Add(AnnouncementData.Read((JObject)post));
            AnnouncementDatas = [.. AnnouncementDatas.OrderByDescending(a => a.PostDate)];
        }
        // No news may keep the game from starting.
        catch (Exception failure)
        {
            Log.Error($"Malformed announcements: {failure.Message}");
            Managers.ReportFailure("I", failure.ToString(), "Announcement Fetch");
        }
    }
}
