namespace Game;

/// <summary>The pictures of a medal, one for each tier.</summary>
public class MedalData
{
    public int Type { get; init; }

    /// <summary>Names its words.</summary>
    public int Id { get; init; }
    public List<Sprite> Sprites { get; init; } = [];

    public string NameKey => $"badge_name_{Id}";
    public string DescKey => $"badge_desc_{Id}";

    public Sprite? GetIcon(int tier) => Sprites.ElementAtOrDefault(tier);

    static MedalData() => DesignAssets.Register<MedalData>("medals", medal => $"Medal_{medal.Type}");
}
