namespace Game;

/// <summary>A tribe's emblem: a flag, what is painted on it, and a mark, each in its own colour.</summary>
public class UI_TribeSymbol : Component
{
    Image? _flag, _pattern, _flagFrame, _mark;
    Mask? _cut;

    /// <summary>Bolder lines, for small pictures.</summary>
    public bool IsMini { get; set; }

    public void SetSymbolData(TribeSymbolData? symbol) => SetSymbolData(symbol?.ToTribeSymbol());

    public void SetSymbolData(TribeSymbol? symbol)
    {
        if (symbol == null) RefreshSymbol();
        else Init(symbol.Flag, symbol.FlagColor, symbol.Pattern, symbol.PatternColor, symbol.Mark, symbol.MarkColor);
    }

    public void RefreshSymbol() => Init(0, 0, 0, 0, 0, 0);

    public void Init(int flag, int flagColor, int pattern, int patternColor, int mark, int markColor)
    {
        var folder = IsMini ? "Mini/" : "";
        Paint(_flag ??= Part<Image>("Flag"), $"TribeSymbol_Flag_{flag}", flagColor);
        Paint(_pattern ??= Part<Image>("Pattern"), $"TribeSymbol_Pattern_{pattern}", patternColor);
        (_flagFrame ??= Part<Image>("FlagFrame")).Sprite = Pictures.Load<Sprite>($"{folder}TribeSymbol_FlagFrame_{flag}");
        Paint(_mark ??= Part<Image>("Mark"), $"{folder}TribeSymbol_Mark_{mark}", markColor);
        (_cut ??= _pattern.Object.Parent!.Get<Mask>()!).Sprite = _flag.Sprite;
    }

    static void Paint(Image image, string sprite, int color)
    {
        image.Sprite = Pictures.Load<Sprite>(sprite);
        image.Color = Define.TribeSymbolColors[Math.Clamp(color, 0, Define.TribeSymbolColors.Count - 1)];
    }
}
