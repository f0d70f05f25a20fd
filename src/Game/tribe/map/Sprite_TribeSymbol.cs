namespace Game;

/// <summary>The emblem of a tribe, as it flies over what belongs to it.</summary>
public class Sprite_TribeSymbol : Component
{
    SpriteView Flag = null!, Pattern = null!, FlagFrame = null!, Mark = null!;

    /// <summary>The pattern ends where the flag does.</summary>
    Mask Mask = null!;

    protected override void OnCreate()
    {
        (Flag, Pattern, FlagFrame) = (Part<SpriteView>("Flag"), Part<SpriteView>("Pattern"), Part<SpriteView>("FlagFrame"));
        (Mark, Mask) = (Part<SpriteView>("Mark"), Part<Mask>("Mask"));
    }

    public void SetSymbolData(TribeSymbol? symbol)
    {
        if (symbol != null) Show(symbol, "Mini/");
    }

    public void SetSymbolData(TribeSymbolData symbol) => Show(symbol.ToTribeSymbol(), "");

    public void DefaultSymbol() => Show(new(), "");

    void Show(TribeSymbol symbol, string size)
    {
        Paint(Flag, $"TribeSymbol_Flag_{symbol.Flag}", symbol.FlagColor);
        Paint(Pattern, $"TribeSymbol_Pattern_{symbol.Pattern}", symbol.PatternColor);
        FlagFrame.Sprite = Pictures.Load<Sprite>($"{size}TribeSymbol_FlagFrame_{symbol.Flag}");
        Paint(Mark, $"{size}TribeSymbol_Mark_{symbol.Mark}", symbol.MarkColor);
        Mask.Sprite = Flag.Sprite;
    }

    static void Paint(SpriteView part, string picture, int color)
    {
        part.Sprite = Pictures.Load<Sprite>(picture);
        part.Color = Define.TribeSymbolColors[Math.Clamp(color, 0, Define.TribeSymbolColors.Count - 1)];
    }
}
