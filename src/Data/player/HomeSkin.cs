namespace Game;

/// <summary>The looks of things at home: those owned, and the one that each thing wears.</summary>
public class HomeSkin
{
    public Dictionary<HomeSkinType, int> Slots { get; set; } = [];
    public List<HomeSkinInfo> HomeSkins { get; set; } = [];

    public HomeSkinInfo? GetHomeSkinInfo(int id) => HomeSkins.Find(skin => skin.SkinId == id);

    /// <summary>What to show, or 0 for the plain look: a skin that has run out no longer shows.</summary>
    public int GetSlotSkin(HomeSkinType type)
    {
        var id = Slots.GetValueOrDefault(type);
        return GetHomeSkinInfo(id)?.IsExpired() == false ? id : 0;
    }

    public bool IsHasHomeSkin(int id) => GetHomeSkinInfo(id) is not null;

    /// <summary>Things that still wear a skin that has run out, the newest skin first.</summary>
    public List<HomeSkinType> GetExpiredSlots()
    {
        var types = DataRepository.Instance.ConstantsData.HomeSkinData;
        return [.. HomeSkins.AsEnumerable().Reverse()
            .Where(skin => skin.IsExpired() && types.TryGetValue(skin.SkinId, out var type)
                && Slots.TryGetValue(type, out var worn) && worn == skin.SkinId)
            .Select(skin => types[skin.SkinId])];
    }

    public List<int> GetDeepCopyedHomeSkinIds() => [.. HomeSkins.Select(skin => skin.SkinId)];
}

public class HomeSkinInfo(int skinId, DateTimeOffset? expiresAt)
{
    public int SkinId { get; set; } = skinId;

    /// <summary>Null for a skin that stays.</summary>
    [Granted] public DateTimeOffset? ExpiresAt { get; set; } = expiresAt;

    public bool IsExpired() => TimeManager.CurrentTime > ExpiresAt;
}
