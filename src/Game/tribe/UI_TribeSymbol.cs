namespace Game;

/// <summary>A tribe's emblem: a flag, what is painted on it, and a mark, each in its own colour.</summary>
public class UI_TribeSymbol : Component
{
    Image _flag = null!, _pattern = null!, _flagFrame = null!, _mark = null!;
    Mask _cut = null!;

    /// <summary>Bolder lines, for small pictures.</summary>
    public bool IsMini { get; set; }

    protected override void OnCreate()
    {
        (_flag, _pattern, _flagFrame, _mark) = (Part<Image>("Flag"), Part<Image>("Pattern"), Part<Image>("FlagFrame"), Part<Image>("Mark"));
        _cut = _pattern.Object.Parent!.Get<Mask>()!;
    }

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
        Paint(_flag, $"TribeSymbol_Flag_{flag}", flagColor);
        Paint(_pattern, $"TribeSymbol_Pattern_{pattern}", patternColor);
        _flagFrame.Sprite = Pictures.Load<Sprite>($"{folder}TribeSymbol_FlagFrame_{flag}");
        Paint(_mark, $"{folder}TribeSymbol_Mark_{mark}", markColor);
        _cut.Sprite = _flag.Sprite;
    }

    static void Paint(Image image, string sprite, int color)
    {
        image.Sprite = Pictures.Load<Sprite>(sprite);
        image.Color = Define.TribeSymbolColors[Math.Clamp(color, 0, Define.TribeSymbolColors.Count - 1)];
    }
}
