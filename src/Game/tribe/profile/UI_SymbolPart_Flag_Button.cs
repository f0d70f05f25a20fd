namespace Game;

/// <summary>One shape of flag to choose.</summary>
public class UI_SymbolPart_Flag_Button : Component
{
    public Image Flag { get; set; } = null!;
    public Image FlagFrame { get; set; } = null!;

    public void SettingSprite(int index)
    {
        Flag.Sprite = Pictures.Load<Sprite>($"TribeSymbol_Flag_{index}");
        FlagFrame.Sprite = Pictures.Load<Sprite>($"TribeSymbol_FlagFrame_{index}");
    }
}
