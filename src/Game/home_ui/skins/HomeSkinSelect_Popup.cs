namespace Game;

/// <summary>The wardrobe of the home: what each thing can wear, and how it looks in it.</summary>
public partial class HomeSkinSelect_Popup : UI_Popup
{
    /// <summary>A tab's number is the kind of thing that it dresses.</summary>
    public enum Buttons
    {
        EggSkinTap, IceBoxSkinTap, FoodSpotSkinTap, MBRSkinTap, TombSkinTap, DailySupplySkinTap, NestSkinTap, BackgroundTap,
        EquipSkinBtn, ExitBtn, TribeBtn, HomeBtn,
    }

    public enum Images { TouchGuard, BG_Tribe, BG_Home, SkinName, EggSkin, NestSkin, HomeSkin, BG_bgSkin }
    public enum Texts { SelectedSkinNameText, SelectedSkinDescText, SkinText, EggSkinInfoText }

    const float TapSeconds = 0.2f, OpenTap = -15;
    static readonly Color[] tapColors = [Color.White, Color.Parse("#D4D4D4")];

    SceneObject HomeSkinContent = null!;
    ScrollView scrollRect = null!;
    HomeSkinType selectedSkinType;
    int selectedSkinId = -1;
    Buttons selectedTap = Buttons.EggSkinTap;

    static IEnumerable<Buttons> Taps => Enum.GetValues<HomeSkinType>().Select(type => (Buttons)type);

    int WornId => Me.GetCurrentHomeSkinId((int)selectedSkinType);

    HomeSkinData? Selected => Pictures.GetHomeSkinData(selectedSkinType, selectedSkinId);

    public override void FirstSetting()
    {
        base.FirstSetting();
        scrollRect = Part<ScrollView>("SkinTaps");
        HomeSkinContent = Part("HomeSkinContent");
        GetButton(Buttons.ExitBtn).AddButtonEvent(Exit);
        GetButton(Buttons.EquipSkinBtn).AddButtonEvent(ChangeSkin);
        GetButton(Buttons.TribeBtn).AddButtonEvent(() => OnClickBGTypeBtn(BackGroundType.Tribe));
        GetButton(Buttons.HomeBtn).AddButtonEvent(() => OnClickBGTypeBtn(BackGroundType.Home));
        foreach (var tap in Taps)
        {
            GetButton(tap).AddButtonEvent(() => SelectTab(tap));
            GetButton(tap).Get<UIRedDotHandler>()!.Init(() => Services.HomeSkin.IsNewHomeSkinByType((HomeSkinType)tap),
                GameObserverType.Data.OnChangeHomeSkinData);
            Face(tap).Get<Image>()!.Color = tapColors[tap == selectedTap ? 0 : 1];
        }
        Face(selectedTap).Rect!.AnchoredPosition = new Vector2(0, OpenTap);
    }

    SceneObject Face(Buttons tap) => GetButton(tap).Object.Part("Tap");

    public override void Init()
    {
        base.Init();
        scrollRect.Position01 = new Vector2(0, 1);
        this.SetListener(GameObserverType.Data.HomeSkinChange, UpdateUI);
        this.SetListener(GameObserverType.Data.EggSkinChange, UpdateUI);
        this.SetListener(GameObserverType.Game.TIMER, ShowButton);
    }

    public void Setting(HomeSkinType type)
    {
        selectedSkinType = type;
        selectedSkinId = WornId;
        UpdateUI();
    }

    public void SelectTab(Buttons tap)
    {
        if (tap == selectedTap) return;
        Turn(selectedTap, isOpen: false);
        selectedTap = tap;
        Turn(tap, isOpen: true);
        Setting((HomeSkinType)tap);
    }

    void Turn(Buttons tap, bool isOpen)
    {
        Face(tap).Get<Image>()!.Color = tapColors[isOpen ? 0 : 1];
        Face(tap).Rect!.AnchorY(isOpen ? OpenTap : 0, TapSeconds);
    }

    public void SelectSkinSlot(int skinId)
    {
        selectedSkinId = skinId;
        UpdateUI();
    }

    public void UpdateUI()
    {
        ShowSlots();
        ShowButton();
        GetTextMesh(Texts.EggSkinInfoText).Object.Active = selectedSkinType is HomeSkinType.egg or HomeSkinType.nest;
        GetTextMesh(Texts.EggSkinInfoText).Say(selectedSkinType == HomeSkinType.nest ? "nest_skin_info" : "egg_skin_info");
        GetTextMesh(Texts.SelectedSkinNameText).Say($"{selectedSkinType}_skin_name_{selectedSkinId}");
        GetTextMesh(Texts.SelectedSkinDescText).Say($"{selectedSkinType}_skin_desc_{selectedSkinId}");
        GetTextMesh(Texts.SkinText).Say($"{selectedSkinType}_skin");
        ShowPreview();
    }

    /// <summary>A lent look may run out while somebody looks at it.</summary>
    void ShowButton() => GetButton(Buttons.EquipSkinBtn).Object.Active = selectedSkinId != WornId && Me.IsClaimedHomeSkin(selectedSkinId);

    /// <summary>What the player has comes first.</summary>
    void ShowSlots()
    {
        foreach (var old in HomeSkinContent.Children.ToArray())
        {
            old.Active = false;
            Pictures.Destroy(old);
        }
        var skins = Assets.All<HomeSkinData>().Where(skin => skin.type == selectedSkinType);
        foreach (var skin in skins.OrderBy(skin => !Me.IsClaimedHomeSkin(skin.id)).ThenBy(skin => skin.id))
        {
            var slot = Pictures.Instantiate(nameof(UI_HomeSkinSlot), HomeSkinContent)!.Get<UI_HomeSkinSlot>()!;
            slot.Setting(selectedSkinType, skin.id, () => SelectSkinSlot(skin.id));
            slot.Object.Part("Chosen").Active = skin.id == selectedSkinId;
        }
    }

    void ChangeSkin()
    {
        if (Selected?.defaultSkin != true && !Me.IsClaimedHomeSkin(selectedSkinId)) return;
        var type = selectedSkinType;
        Api.ChangeHomeSkin(type, selectedSkinId).OnResult((ok, _) =>
        {
            if (ok) GameObserver.Call(type == HomeSkinType.egg ? GameObserverType.Data.EggSkinChange : GameObserverType.Data.HomeSkinChange);
        });
    }
}
