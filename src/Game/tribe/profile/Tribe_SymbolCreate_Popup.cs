namespace Game;

/// <summary>Puts an emblem together from a flag, a pattern and a mark, each in a colour.</summary>
public class Tribe_SymbolCreate_Popup : TribePopup
{
    public enum Buttons { BGExitBtn, OkBtn, RandomSymbolBtn }
    public enum Images { TouchGuard }

    /// <summary>How one of the six choices is made and shown.</summary>
    sealed record Choice(string Row, int Count, string Template, Func<TribeSymbolData, int> Get, Action<TribeSymbolData, int> Set,
        Action<SceneObject, int> Show);

    const string Simple = "UI_SymbolPart_Simple_Button";
    const float ColorSide = 140, MarkSide = 200;
    static int Colors => Define.TribeSymbolColors.Count;

    static readonly Choice[] _parts =
    [
        new("FlagContent", TribeSymbolData.Flags, nameof(UI_SymbolPart_Flag_Button), s => s.Flag, (s, i) => s.Flag = i,
            (button, i) => button.Get<UI_SymbolPart_Flag_Button>()!.SettingSprite(i)),
        new("FlagColorContent", Colors, Simple, s => s.FlagColor, (s, i) => s.FlagColor = i, ShowColor),
        new("PatternContent", TribeSymbolData.Patterns, nameof(UI_SymbolPart_Pattern_Button), s => s.Pattern, (s, i) => s.Pattern = i,
            (button, i) => button.Get<UI_SymbolPart_Pattern_Button>()!.SettingPatternSprite(i)),
        new("PatternColorContent", Colors, Simple, s => s.PatternColor, (s, i) => s.PatternColor = i, ShowColor),
        new("MarkContent", TribeSymbolData.Marks, Simple, s => s.Mark, (s, i) => s.Mark = i, ShowMark),
        new("MarkColorContent", Colors, Simple, s => s.MarkColor, (s, i) => s.MarkColor = i, ShowColor),
    ];

    readonly TribeSymbolData _mySymbolData = new();
    readonly List<SceneObject> _checkImageList = [];
    readonly List<SceneObject> _scrolls = [];
    List<UI_SymbolPart_Pattern_Button> _patternButtonList = [];
    UI_TribeSymbol _mySymbolUI = null!;
    Action _confirm = () => { };

    public static TribeSymbolData Random()
    {
        TribeSymbolData symbol = new();
        foreach (var part in _parts) part.Set(symbol, Device.Random.Next(part.Count));
        return symbol;
    }

    static void ShowColor(SceneObject button, int index)
    {
        button.Rect!.Size = new(ColorSide);
        button.Get<Image>()!.Color = Define.TribeSymbolColors[index];
    }

    static void ShowMark(SceneObject button, int index)
    {
        button.Rect!.Size = new(MarkSide);
        button.Get<Image>()!.Sprite = Pictures.Load<Sprite>($"TribeSymbol_Mark_{index}");
    }

    public override void FirstSetting()
    {
        base.FirstSetting();
        _mySymbolUI = Object.GetInChildren<UI_TribeSymbol>(inactive: true)!;
        foreach (var (p, part) in _parts.Index()) FillRow(p, part);
        _patternButtonList = [.. _scrolls[2].GetAllInChildren<UI_SymbolPart_Pattern_Button>(inactive: true)];
        GetButton(Buttons.RandomSymbolBtn).AddButtonEvent(() => Show(Random()));
        GetButton(Buttons.OkBtn).AddButtonEvent(() => _confirm());
        Show(new());
    }

    void FillRow(int p, Choice part)
    {
        var row = Part("ScrollParent").Part(part.Row);
        _scrolls.Add(row);
        for (var i = 0; i < part.Count; i++)
        {
            var (index, button) = (i, Pictures.Instantiate(part.Template, row)!);
            part.Show(button, i);
            button.Get<Button>()!.AddButtonEvent(() =>
            {
                part.Set(_mySymbolData, index);
                MoveCheckImage(p, index);
                Redraw();
            });
        }
        _checkImageList.Add(Pictures.Instantiate("SymbolTick", row.Child(0))!);
    }

    void MoveCheckImage(int part, int index) => _checkImageList[part].SetParent(_scrolls[part].Child(index), keepWorld: false);

    void Show(TribeSymbolData symbol)
    {
        _mySymbolData.Copy(symbol);
        foreach (var (p, part) in _parts.Index()) MoveCheckImage(p, part.Get(symbol));
        Redraw();
    }

    void Redraw()
    {
        _mySymbolUI.SetSymbolData(_mySymbolData);
        foreach (var button in _patternButtonList) button.SettingFlagSprite(_mySymbolData.Flag);
    }

    /// <summary>For a tribe that is only being founded: the choice goes back to where it came from.</summary>
    public void SetSymbolData_Create(TribeSymbolData symbol, UI_TribeSymbol view)
    {
        Show(symbol);
        _confirm = () =>
        {
            symbol.Copy(_mySymbolData);
            view.SetSymbolData(symbol);
            Exit();
        };
    }

    /// <summary>For the player's tribe.</summary>
    public void SetSymbolData_Change()
    {
        if (Tribe is { } tribe) Show(tribe.Symbol);
        _confirm = () =>
        {
            TribeSymbolData wish = new();
            wish.Copy(_mySymbolData);
            Save(Api.ChangeTribeSymbol(wish), changed => _parts.All(part => part.Get(changed.Symbol) == part.Get(wish)));
        };
    }
}
