namespace Game;

/// <summary>What a resource is worth.</summary>
public class ResourceWeekValueSlot : UI_Base
{
    public enum Images { Icon }
    public enum Texts { ValueText }

    public void Setting(Define.ItemType type)
    {
        GetImage(Images.Icon).Sprite = Pictures.GetItemSprite(type, Define.EggType.NORMAL);
        GetTextMesh(Texts.ValueText).Text = $"{DataRepository.Event.ResourceWeekData.ResourceWeekItemValues.GetValueOrDefault(type)}";
    }
}
