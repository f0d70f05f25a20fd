namespace Game;

/// <summary>The emblem of a tribe, as it flies over what belongs to it.</summary>
public class Sprite_TribeSymbol : Component
{
    public void SetSymbolData(TribeSymbol? symbol)
    {
        if (symbol != null) Show(symbol, "Mini/");
    }

    public void SetSymbolData(TribeSymbolData symbol) => Show(symbol.ToTribeSymbol(), "");

    public void DefaultSymbol() => Show(new(), "");

    void Show(TribeSymbol symbol, string size)
    {
        Paint("Flag", $"TribeSymbol_Flag_{symbol.Flag}", symbol.FlagColor);
        Paint("Pattern", $"TribeSymbol_Pattern_{symbol.Pattern}", symbol.PatternColor);
        Paint("FlagFrame", $"{size}TribeSymbol_FlagFrame_{symbol.Flag}", null);
        Paint("Mark", $"{size}TribeSymbol_Mark_{symbol.Mark}", symbol.MarkColor);
    }

    void Paint(string part, string picture, int? color)
    {
        var view = Object.FindChild(part)!.Get<SpriteView>()!;
        view.Sprite = Pictures.Load<Sprite>(picture);
        if (color is { } index) view.Color = Define.TribeSymbolColors[Math.Clamp(index, 0, Define.TribeSymbolColors.Count - 1)];
    }
}
