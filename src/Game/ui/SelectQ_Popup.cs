namespace Game;

/// <summary>
/// Asks before something is done. What is asked, and what a yes does, follows from the purpose; the player may choose
/// never to be asked again.
/// </summary>
public class SelectQ_Popup : UI_Popup
{
    public enum Buttons { LeftBtn, RightBtn, BGExitBtn, SkipThisSessionBtn }
    public enum Images { TouchGuard, CheckImage }
    public enum Texts { Q_Text, LeftBtnText, RightBtnText }

    const int WithPicker = 2, WithPickerAndCard = 3;

    Unit? _selectedUnit;
    Define.ChooseType _type;
    Action? _action;
    readonly string[] _qTextStringKeys = ["selectq_1", "selectq_2", "selectq_3", "selectq_4"];
    readonly string[] _leftBtnTextStringKeys = ["yes", "banish"];
    readonly string[] _rightBtnTextStringKeys = ["no", "return_text"];
    Sprite? _blueBtnSprite, _redBtnSprite;
    SceneObject skipThisSession = null!;
    bool _skipThisSession;

    public override void FirstSetting()
    {
        base.FirstSetting();

        GetButton(Buttons.LeftBtn).AddButtonEvent(OnYes);
        GetButton(Buttons.RightBtn).AddButtonEvent(Exit);
        GetButton(Buttons.SkipThisSessionBtn).AddButtonEvent(() => Tick(!_skipThisSession));
        _blueBtnSprite = GetButton(Buttons.LeftBtn).Get<Image>()!.Sprite;
        _redBtnSprite = GetButton(Buttons.RightBtn).Get<Image>()!.Sprite;
        skipThisSession = Object.FindChild("SkipThisSession")!;
        GetTextMesh(Texts.Q_Text).RightToLeft = Words.IsArabic;
    }

    public override void Init()
    {
        base.Init();
        GetButton(Buttons.LeftBtn).Interactable = true;
        Tick(false);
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
        if (Question(type) is { } question) SetText(question);
        var isBanish = type is Define.ChooseType.Banish or Define.ChooseType.NewUnitBanish or Define.ChooseType.MultiBanish;
        if (isBanish) ShowButtons(_leftBtnTextStringKeys[1], _rightBtnTextStringKeys[1], isDanger: true);
        else if (type == Define.ChooseType.Push) ShowButtons("selectq_push_yes", "selectq_push_no", isDanger: false);
        else SetButtons(0, 0);
    }

    /// <summary>Nothing where the caller words the question.</summary>
    string? Question(Define.ChooseType type) => type switch
    {
        Define.ChooseType.Nest or Define.ChooseType.NestOverview =>
            Words.GetText(WouldWasteBoost() ? "nest_unset_noti" : _qTextStringKeys[0]),
        Define.ChooseType.Hunt or Define.ChooseType.Loot or Define.ChooseType.Raid or Define.ChooseType.FreezeUnit
            or Define.ChooseType.PostApocalypse => Words.GetText(_qTextStringKeys[0]),
        Define.ChooseType.Banish or Define.ChooseType.NewUnitBanish or Define.ChooseType.MultiBanish or Define.ChooseType.MyZorvik
            or Define.ChooseType.GoldenHammer or Define.ChooseType.GoldenPheromone or Define.ChooseType.GoldenMeat
            or Define.ChooseType.VIPExp or Define.ChooseType.VIPActive => Words.GetText(_qTextStringKeys[1]),
        Define.ChooseType.MeltUnit => Words.GetText(_qTextStringKeys[2]),
        Define.ChooseType.FavoriteCheck => Words.GetText(_qTextStringKeys[3]),
        Define.ChooseType.Push => Words.GetText("selectq_push"),
        Define.ChooseType.NestUnset => Words.GetText("nest_unset_noti"),
        Define.ChooseType.AutoFillWarning => Words.GetDynamicText("nest_overview_auto_fill_warning",
            Words.GetText(Settings.NestAutoFillSort == (int)Define.NestAutoFillSort.HighLevel ? "sort_high_level" : "sort_low_level")),
        Define.ChooseType.PAC_MaxStage => Words.GetDynamicText("postapocalypse_max_stage", $"{PostApocalypseDefine.MaxStage + 1}"),
        Define.ChooseType.PAC_BubbleDisappear => Words.GetText("bubble_disappear_warning"),
        Define.ChooseType.PAC_GoHome => Words.GetText("go_home_check"),
        Define.ChooseType.PAC_PurchaseHomeSkin => Words.GetText("homeskin_purcahse_noti"),
        Define.ChooseType.MultiMelt => Words.GetText("icebox_multi_melt"),
        Define.ChooseType.GoldenPheromoneWarning => Words.GetText("golden_pheromone_warning"),
        Define.ChooseType.PheromoneLoss => Words.GetText("pheromone_loss"),
        Define.ChooseType.PheromoneAuto => Words.GetText("pheromone_auto_loss"),
        _ => null,
    };

    static bool WouldWasteBoost() => Services.Breed is { CurrentNest: { } nest } breed && breed.CheckIsActiveEffet(nest);

    public void SetText(string text) => GetTextMesh(Texts.Q_Text).Text = text;

    /// <summary>Yes and no, for a question of which the purpose says nothing.</summary>
    public void SetButtons(int leftButton, int rightButton) =>
        ShowButtons(_leftBtnTextStringKeys[0], _rightBtnTextStringKeys[0], isDanger: false);

    /// <summary>Where a yes destroys something, it is the red one.</summary>
    void ShowButtons(string left, string right, bool isDanger)
    {
        GetTextMesh(Texts.LeftBtnText).Say(left);
        GetTextMesh(Texts.RightBtnText).Say(right);
        GetButton(Buttons.LeftBtn).Get<Image>()!.Sprite = isDanger ? _redBtnSprite : _blueBtnSprite;
        GetButton(Buttons.RightBtn).Get<Image>()!.Sprite = isDanger ? _blueBtnSprite : _redBtnSprite;
    }

    public void SetUnit(Unit unit) => _selectedUnit = unit;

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
        switch (_type)
        {
            case Define.ChooseType.Nest or Define.ChooseType.NestOverview:
                PutIntoNest(_selectedUnit!);
                break;
            case Define.ChooseType.Banish or Define.ChooseType.NewUnitBanish:
                Banish(_selectedUnit!);
                break;
            case Define.ChooseType.FreezeUnit:
                Freeze(_selectedUnit!);
                break;
            case Define.ChooseType.MeltUnit:
                Melt();
                break;
            case Define.ChooseType.MyZorvik:
                // The reply has brought the new portrait into the player's record.
                Ask(Api.SetMyZorvik(_selectedUnit!.UnitId), _ =>
                {
                    ClosePopups(WithPickerAndCard);
                    UI.ShowPopupUI<Setting_Popup>();
                    UI.GetSceneUI<UI_GameScene_Home>()?.SettingProfileZorvik();
                });
                break;
            case Define.ChooseType.MultiBanish:
                ClosePopups(1);
                UI.AllUnit?.MultiBanish();
                break;
            case Define.ChooseType.Hunt:
                SendOut(UI.HuntSetting);
                break;
            case Define.ChooseType.Loot:
                SendOut(UI.LootSetting);
                break;
            case Define.ChooseType.Raid:
                SendOut(UI.RaidSetting);
                break;
            case Define.ChooseType.PostApocalypse:
                ClosePopups(WithPicker);
                break;
            case Define.ChooseType.Push:
                ClosePopups(1);
                PushNativeBindings.OpenPushSettings();
                break;
            case Define.ChooseType.MutantBossRaid or Define.ChooseType.Contest or Define.ChooseType.Tribe or Define.ChooseType.GreenPheromone:
                break;
            default:
                ClosePopups(1);
                _action?.Invoke();
                break;
        }
    }

    /// <summary>After a failure the player may answer again.</summary>
    void Ask(NetworkRequest request, Action<string> done) => request.OnResult((ok, text) =>
    {
        if (ok) done(text);
        else AskAgain();
    });

    void AskAgain()
    {
        if (IsAlive) GetButton(Buttons.LeftBtn).Interactable = true;
    }

    void SendOut(UnitSetting_Popup? group)
    {
        ClosePopups(WithPicker);
        group?.SetUnit(_selectedUnit!);
    }

    void PutIntoNest(Unit unit)
    {
        Services.Breed.CurrentNest!.MoveIn(unit, ok =>
        {
            if (!ok)
            {
                AskAgain();
                return;
            }
            ClosePopups(_type == Define.ChooseType.Nest ? WithPickerAndCard : WithPicker);
            if (_type == Define.ChooseType.Nest) Services.Breed.ShowCurrentNestPopup();
        });
    }

    void Banish(Unit unit) => Ask(Api.RemoveUnit([unit.UnitId]), reply =>
    {
        var game = Managers.Game!;
        if (unit.Info is { } info) Me.RemoveUnit(info);
        ClosePopups(WithPicker);
        game.Breed.TakeConsumedFood(reply);
        game.Unit.RemoveUnit_Client(unit, isBoneEffect: true);
        if (game.UI.AllUnit is { Object.IsActive: true } list) list.RefreshUI(true);
        if (_type == Define.ChooseType.Banish && game.UI.newUnit != null) game.Game.ShowSavedCam();
    });

    void Freeze(Unit unit)
    {
        var game = Managers.Game!;
        var place = game.Unit.IceboxIndex;
        Ask(Api.FreezeUnit([unit.UnitId], [place]), _ =>
        {
            if (unit.Info is { } info) Me.FreezeUnit([info], [place]);
            game.Unit.RemoveUnit_Client(unit, isBoneEffect: false);
            ClosePopups(WithPicker);
        });
    }

    void Melt()
    {
        var game = Managers.Game!;
        var place = game.Unit.IceboxIndex;
        if (Me.IceUnitDatas.ElementAtOrDefault(place) is not { Id: var id }) return;
        Ask(Api.MeltUnit([id], [place]), _ =>
        {
            if (Me.IceUnitDatas[place] is { } info) Me.MeltUnit([info], [place]);
            game.Unit.Ice_SpawnUnit([id]);
            ClosePopups(1);
        });
    }

    /// <summary>The question and those right below it, at once. A player who has left it meanwhile keeps what is open now.</summary>
    void ClosePopups(int count)
    {
        if (!Object.IsActive) return;
        for (var i = 0; i < count; i++) UI.ClosePopupUI();
    }
}
