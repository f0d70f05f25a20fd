using Zorvik.Tribe.Battle.Shared.Models;

namespace Game;

/// <summary>A tribe's emblem. Until tribes can choose their shapes, its colours tell them apart.</summary>
public class UI_TribeSymbol : Component
{
    public void SetSymbolData(TribeSymbolData symbol) => SetSymbolData(symbol.ToTribeSymbol());

    public void SetSymbolData(TribeSymbol symbol)
    {
        Paint("Flag", symbol.FlagColor);
        Paint("Mark", symbol.MarkColor);
    }

    void Paint(string part, int color)
    {
        if (Object.Child(part)?.Get<Image>() is { } image) image.Color = Define.TribeSymbolColors[Math.Clamp(color, 0, Define.TribeSymbolColors.Count - 1)];
    }
}
