namespace Game;

/// <summary>One pattern to choose, on the flag that is chosen already.</summary>
public class UI_SymbolPart_Pattern_Button : Component
{
    static readonly Color _none = Color.Parse("#FF452B");

    public Image Flag { get; set; } = null!;
    public Image Pattern { get; set; } = null!;
    public Image FlagFrame { get; set; } = null!;
    public Mask Cut { get; set; } = null!;

    public void SettingPatternSprite(int index)
    {
        Flag.Object.Active = FlagFrame.Object.Active = index > 0;
        Pattern.Sprite = Pictures.Load<Sprite>(index > 0 ? $"TribeSymbol_Pattern_{index}" : "Tribe_Symbol_Non");
        if (index == 0) Pattern.Color = _none;
    }

    public void SettingFlagSprite(int index)
    {
        Flag.Sprite = Pictures.Load<Sprite>($"TribeSymbol_Flag_{index}");
        FlagFrame.Sprite = Pictures.Load<Sprite>($"TribeSymbol_FlagFrame_{index}");
        Cut.Sprite = Flag.Object.Active ? Flag.Sprite : null;
    }
}
