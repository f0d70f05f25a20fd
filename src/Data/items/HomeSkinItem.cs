namespace Game;

/// <summary>A new look for something at home.</summary>
public class HomeSkinItem : Item
{
    public HomeSkinItem() { }

    public HomeSkinItem(int homeskinId, HomeSkinType skinType, int limitDateDay) : base(Define.ItemType.HomeSkin, 1) =>
        (homeSkinId, homeSkinType, limitDataDay) = (homeskinId, skinType, limitDateDay);

    public HomeSkinType homeSkinType { get; set; }
    public int homeSkinId { get; set; }

    /// <summary>Days that it lasts; 0 for one that stays.</summary>
    public int limitDataDay { get; set; }

    public override bool IsLike(Item entry) => entry is HomeSkinItem { Type: Define.ItemType.HomeSkin } skin && skin.homeSkinId == homeSkinId;
}
