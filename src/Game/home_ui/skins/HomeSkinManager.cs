using Newtonsoft.Json;

namespace Game;

/// <summary>Remembers which looks for the home the player has got and not yet looked at.</summary>
public class HomeSkinManager : Component
{
    static List<int> News
    {
        get => [.. Settings.NewHomeSkins.Split(',').Where(entry => int.TryParse(entry, out _)).Select(int.Parse)];
        set
        {
            Settings.NewHomeSkins = string.Join(',', value);
            GameObserver.Call(GameObserverType.Data.OnChangeHomeSkinData);
        }
    }

    static HomeSkinType TypeOf(int id) => Constants.HomeSkinData.GetValueOrDefault(id);

    /// <param name="beforeIds">What the player had before the request.</param>
    /// <param name="reply">What the server has answered.</param>
    public void CheckIsContainNewHomeSkin(List<int> beforeIds, string reply)
    {
        try
        {
            if (Json.ReadObject(reply)["HomeSkin"] is not { } text || Json.Read<HomeSkin>(text.ToString()) is not { } skins) return;
            News = [.. News.Union(skins.HomeSkins.Select(skin => skin.SkinId).Except(beforeIds))];
        }
        catch (JsonException e)
        {
            // The skins are there all the same, only without their red dots.
            Log.Error($"[HomeSkinManager] Error parsing HomeSkin data: {e.Message}");
        }
    }

    public bool IsNew() => News.Count > 0;

    public bool IsNewHomeSkinByType(HomeSkinType type) => News.Exists(id => TypeOf(id) == type);

    public bool IsNewHomeSkinById(int id) => News.Contains(id);

    /// <summary>The player has looked at it.</summary>
    public void CheckHomeSkinId(int id)
    {
        if (IsNewHomeSkinById(id)) News = [.. News.Where(other => other != id)];
    }

    public void CheckHomeSkinType(HomeSkinType type) => News = [.. News.Where(id => TypeOf(id) != type)];
}
