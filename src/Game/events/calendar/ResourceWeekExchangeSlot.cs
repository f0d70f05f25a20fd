namespace Game;

/// <summary>How much of one resource is given. Each step is worth about one of what comes back.</summary>
public class ResourceWeekExchangeSlot : UI_Base
{
    public enum Buttons { PlusBtn, MinusBtn }
    public enum Images { Icon }
    public enum Texts { CountText, valueText }

    Slider _slider = null!;
    Define.ItemType itemType;

    /// <summary>In one step.</summary>
    int fixedValue = 1;
    Action<Define.ItemType, int>? onValueChange;

    protected override void OnCreate()
    {
        base.OnCreate();
        _slider = Object.GetInChildren<Slider>(inactive: true)!;
        _slider.Changed += value => Change((int)value);
        GetButton(Buttons.PlusBtn).AddButtonEvent(() => _slider.Value = Math.Min(_slider.Value + 1, _slider.Max));
        GetButton(Buttons.MinusBtn).AddButtonEvent(() => _slider.Value = Math.Max(_slider.Value - 1, 0));
    }

    public void Setting(Define.ItemType input, int selectedResourceValue, Action<Define.ItemType, int> changed)
    {
        (itemType, onValueChange) = (input, changed);
        var currentResourceValue = DataRepository.Event.ResourceWeekData.ResourceWeekItemValues.GetValueOrDefault(input);
        fixedValue = Math.Max(1, currentResourceValue == 0 ? 0 : selectedResourceValue / currentResourceValue);
        GetImage(Images.Icon).Sprite = Pictures.GetItemSprite(input, Define.EggType.NORMAL);
        ResetUI();
    }

    public void ResetUI()
    {
        var owned = Me.GetItem(itemType);
        _slider.Value = 0;
        _slider.Max = owned / fixedValue;
        GetTextMesh(Texts.valueText).Say("owned_count", $"{owned}");
        Change(0);
    }

    void Change(int steps)
    {
        GetTextMesh(Texts.CountText).Text = $"{steps * fixedValue}";
        onValueChange?.Invoke(itemType, steps * fixedValue);
    }
}
