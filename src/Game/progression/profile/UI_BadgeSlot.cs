namespace Game;

/// <summary>A place for a badge.</summary>
public class UI_BadgeSlot : UI_Base
{
    Action<Medal>? clickEvent;
    Medal? _medal;

    public void SettingSlot(Medal medal, Action<Medal>? click, bool pops)
    {
        (clickEvent, _medal) = (click, medal);
        if (pops) PopTween();
        Get<Image>()!.Sprite = Pictures.GetMedalData(medal.Type)?.GetIcon((int)medal.Tier);
    }

    public void Init() => Get<Button>()!.AddButtonEvent(ClickThisBadge);

    public void ClickThisBadge()
    {
        if (_medal != null) clickEvent?.Invoke(_medal);
    }

    public void PopTween()
    {
        Object.LocalScale = new Vector3(0.8f);
        Object.ScaleTo(1, 0.2f).Ease(Ease.OutBack);
    }

    public void Reset()
    {
        (clickEvent, _medal) = (null, null);
        Get<Image>()!.Sprite = Pictures.Load<Sprite>("Transparent");
        Get<Button>()!.ClearListeners();
    }
}
