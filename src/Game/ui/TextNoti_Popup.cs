namespace Game;

/// <summary>A toast: a few words that go by themselves, or with a tap.</summary>
public class TextNoti_Popup : UI_Popup
{
    public enum Buttons { ExitBGBtn }
    public enum Images { TouchGuard, TextBox }
    public enum Texts { NotiText }

    const float Stay = 6, Gap = 40;

    /// <summary>Whoever taps on sooner has not seen it yet.</summary>
    const double Unseen = 0.3;

    static readonly Vector2 _defaultSize = new(850, 250), _line = new(850, 100);

    /// <summary>For the texts "noti_text_1" to "noti_text_7".</summary>
    static readonly Vector2[] _sizes =
        [new(800, 250), new(750, 250), new(800, 250), new(500, 250), new(700, 450), new(800, 450), new(800, 300)];

    TaskUtil.TaskMethod? _closeDelayCo;
    Action? _action;
    double _since;

    /// <summary>Goes by itself, so fingers, wheel and keys reach what lies below, and send it off.</summary>
    public bool IsPassing { get; private set; }

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ExitBGBtn).AddButtonEvent(Exit);
    }

    public override void Init()
    {
        base.Init();
        Touches.Answer();
        _since = Time.RealNow;
    }

    protected override void OnUpdate()
    {
        if (!IsPassing || Time.RealNow - _since <= Unseen) return;
        if (Input.Down || Input.Pinch != 0 || Input.KeyDown(Key.Escape) || UI.IsShowPopup(other => other is TextNoti_Popup newer && newer._since > _since)) Exit();
    }

    void Pass()
    {
        IsPassing = true;
        _closeDelayCo = TaskUtil.TaskDelay(this, Stay, Exit);
        GetButton(Buttons.ExitBGBtn).Object.Active = GetImage(Images.TouchGuard).Object.Active = false;
    }

    public void SetString(string infoText, bool isAutoClose) => SetStringAndSize(infoText, _defaultSize, isAutoClose);

    public void SetStringType(int index, bool isAutoClose) =>
        SetStringAndSize(Words.GetText($"noti_text_{index + 1}"), _sizes.ElementAtOrDefault(index) is { X: > 0 } size ? size : _defaultSize, isAutoClose);

    public void SetStringAndSize(string infoText, Vector2 size, bool isAutoClose)
    {
        GetTextMesh(Texts.NotiText).SayWords(infoText);
        GetImage(Images.TextBox).Object.Rect!.SizeDelta = size;
        if (isAutoClose) Pass();
    }

    /// <summary>Speaks of something on the screen, and leaves it in view.</summary>
    public void SetStringBelow(string infoText, SceneObject thing)
    {
        SetString(infoText, isAutoClose: true);
        var (box, rect) = (GetImage(Images.TextBox).Object.Rect!, thing.Rect!);
        var foot = Object.ToLocal(thing.ToWorld(new Vector3(rect.Min, 0))).Y;
        box.AnchoredPosition = box.AnchoredPosition with { Y = foot - Gap - _defaultSize.Y / 2 };
    }

    /// <summary>A line in the place of something that has no buttons, between others that have.</summary>
    public void SetStringOver(string infoText, SceneObject thing)
    {
        SetStringAndSize(infoText, _line, isAutoClose: true);
        var (box, rect) = (GetImage(Images.TextBox).Object.Rect!, thing.Rect!);
        var middle = Object.ToLocal(thing.ToWorld(new Vector3((rect.Min + rect.Max) / 2, 0))).Y;
        box.AnchoredPosition = box.AnchoredPosition with { Y = middle };
    }

    /// <summary>The action runs when the toast has gone.</summary>
    public void SetText_Action(string text, Action action)
    {
        GetTextMesh(Texts.NotiText).SayWords(text);
        _action = action;
    }

    public void NestUpgradeNoti(int level)
    {
        var mating = Line($"{Words.GetText("mating_boost")} {UpgradePopup.Boost(Constants.NestLevelBoostValue, level)}");
        SetStringAndSize($"{Words.GetText("noti_text_25")}!\n{mating}", _defaultSize, false);
    }

    /// <summary>Up to level 5 there is more than the speed of hatching to tell.</summary>
    public void IncubatorUpgradeNoti(int level)
    {
        var hatching = Line($"{Words.GetText("hatching_boost")}{Words.Colon}{UpgradePopup.Boost(Constants.IncubatorLevelBoostValue, level)}");
        var title = $"{Words.GetText("noti_text_25")}!\n\n";
        if (level > 5)
        {
            SetStringAndSize(title + hatching, new Vector2(800, 350), false);
            return;
        }
        string[] lines =
        [
            Line(UpgradePopup.Room("base_population", Constants.BaseUnitCount, level)),
            Line(UpgradePopup.Room("maximum_nest", Constants.IncubatorMaxEggCount, level)),
            Line(UpgradePopup.Room("group_unit_count", Constants.GroupUnitCount, level)),
            hatching,
        ];
        SetStringAndSize(title + string.Join('\n', lines), new Vector2(800, 500), false);
    }

    /// <summary>Shrinks in long languages instead of breaking.</summary>
    static string Line(string text) => text.Replace(' ', '\u00A0');

    public override void Exit()
    {
        _closeDelayCo?.Kill();
        _closeDelayCo = null;
        Exit(_action);
        _action = null;
        if (IsPassing) GetImage(Images.TouchGuard).Object.Active = false;
    }
}
