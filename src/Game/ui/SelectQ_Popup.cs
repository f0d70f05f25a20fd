namespace Game;

/// <summary>
/// Asks before something is done. What is asked, and what a yes does, follows from the purpose; the player may choose
/// never to be asked again.
/// </summary>
public class SelectQ_Popup : UI_Popup
{
    public enum Buttons { LeftBtn, RightBtn, BGExitBtn, SkipThisSessionBtn }
    public enum Images { TouchGuard, CheckImage, SubjectItem }
    public enum Texts { Q_Text, LeftBtnText, RightBtnText, SubjectName }

    Define.ChooseType _type;
    Action? _action;
    Sprite? _yesSprite;
    SceneObject skipThisSession = null!;
    bool _skipThisSession;

    /// <summary>Whom the question is about.</summary>
    public Unit? Unit { get; private set; }

    ChoosePurpose Purpose => ChoosePurpose.Of(_type);

    public override void FirstSetting()
    {
        base.FirstSetting();

        GetButton(Buttons.LeftBtn).AddButtonEvent(OnYes);
        GetButton(Buttons.RightBtn).AddButtonEvent(Exit);
        GetButton(Buttons.SkipThisSessionBtn).AddButtonEvent(() => Tick(!_skipThisSession));
        _yesSprite = GetButton(Buttons.LeftBtn).Get<Image>()!.Sprite;
        skipThisSession = Part("SkipThisSession");
    }

    public override void Init()
    {
        base.Init();
        GetButton(Buttons.LeftBtn).Interactable = true;
        Tick(false);
        ShowSubject(null, null);
    }

    void Tick(bool isTicked)
    {
        _skipThisSession = isTicked;
        GetImage(Images.CheckImage).Object.Active = isTicked;
    }

    // --- The question

    public void SetType(Define.ChooseType type, bool enableSkipNextTime = false)
    {
        _type = type;
        skipThisSession.Active = enableSkipNextTime;
        if (Purpose.Question() is { } question) SetText(question);
        ShowButtons(Purpose.Yes, Purpose.No, Purpose.IsDanger);
        if (Purpose.Item is { } item) ShowSubject(null, item);
    }

    public void SetText(string text) => GetTextMesh(Texts.Q_Text).SayWords(text);

    /// <summary>Yes and no, for a question of which the purpose says nothing.</summary>
    public void SetButtons(int leftButton, int rightButton) => ShowButtons("yes", "no", isDanger: false);

    /// <summary>Where a yes destroys something, it is the red one.</summary>
    void ShowButtons(string left, string right, bool isDanger)
    {
        GetTextMesh(Texts.LeftBtnText).Say(left);
        GetTextMesh(Texts.RightBtnText).Say(right);
        GetButton(Buttons.LeftBtn).Get<Image>()!.Sprite = isDanger ? Assets.Sprite("button-red") : _yesSprite;
    }

    public void SetUnit(Unit unit)
    {
        Unit = unit;
        ShowSubject(unit.Info, null);
    }

    /// <summary>The badge shows whom or what it is about.</summary>
    public void ShowSubject(UnitInfo? creature, Define.ItemType? item)
    {
        var portrait = Part("SubjectUnit");
        portrait.Active = creature != null;
        portrait.Get<UI_UnitImage>()!.SetUnitInfo(creature?.Status.Skin);
        GetImage(Images.SubjectItem).Object.Active = item != null;
        if (item is { } type) GetImage(Images.SubjectItem).Sprite = Pictures.GetItemSprite(type);

        var name = GetTextMesh(Texts.SubjectName);
        name.Text = creature?.Name ?? (item is { } goods ? Words.GetItemName(goods) : "");
        (name.IsPlain, name.RightToLeft) = (creature != null, creature == null && Words.IsArabic);
        name.Object.Active = name.Text != "";
        Part("Subject").Active = creature != null || item != null;
        Part("Badge").Active = creature == null && item == null;
    }

    /// <summary>For more than one picture could show. Not everybody has a name.</summary>
    public void ShowNames(IEnumerable<string> names)
    {
        var label = GetTextMesh(Texts.SubjectName);
        (label.IsPlain, label.RightToLeft, label.Text) = (true, false, string.Join(", ", names.Where(name => name != "")));
        label.Object.Active = label.Text != "";
    }

    /// <summary>Comes last: whoever does not want to be asked has already said yes.</summary>
    public void SetAction(Action action)
    {
        _action = action;
        if (Settings.SelectQDontAskAnyMore(_type)) OnYes();
    }

    // --- The answer

    public void OnYes()
    {
        if (!GetButton(Buttons.LeftBtn).Interactable) return;
        GetButton(Buttons.LeftBtn).Interactable = false;
        if (_skipThisSession) Settings.SetSelectQDontAskAnyMore(_type);
        Purpose.OnYes(this);
    }

    public override void OnEnter()
    {
        if (!IsGuarded && !Purpose.WantsTap) OnYes();
    }

    /// <summary>The question goes, and what the caller wanted happens.</summary>
    public void GoOn()
    {
        Close();
        _action?.Invoke();
    }

    /// <summary>After a failure the player may answer again.</summary>
    public void Send(NetworkRequest request, Action<string> done) => request.OnResult((ok, text) =>
    {
        if (ok) done(text);
        else AskAgain();
    });

    public void AskAgain()
    {
        if (IsAlive) GetButton(Buttons.LeftBtn).Interactable = true;
    }

    /// <summary>The question and those that led to it, at once. A player who has left it meanwhile keeps what is open now.</summary>
    public void Close(params ReadOnlySpan<UI_Popup?> others)
    {
        if (!Object.IsActive) return;
        UI.ClosePopupUI(this);
        foreach (var popup in others)
            if (popup != null) UI.ClosePopupUI(popup);
    }
}
