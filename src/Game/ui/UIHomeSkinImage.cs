namespace Game;

/// <summary>Shows a home skin on the image beside it.</summary>
public class UIHomeSkinImage : Component
{
    public HomeSkinType Type { get; set; }

    public int Id { get; set; }

    /// <summary>Which picture of the skin, such as full or empty.</summary>
    public int SkinIndex { get; set; }

    public bool IsIcon { get; set; }

    public void Init() => Pictures.ApplyHomeSkinImage(Get<Image>(), Type, Id, SkinIndex, IsIcon);

    public void SetSkin(HomeSkinItem item)
    {
        (Type, Id) = (item.homeSkinType, item.homeSkinId);
        Init();
    }
}
