using System.Collections;

namespace Game;

/// <summary>How the player looks in the chat: frame and ground of the portrait, and of the speech bubbles.</summary>
public class ProfileSkinSelect_Popup : UI_Popup
{
    public enum Buttons { ExitBtn, ProfileBGTabBtn, ProfileFrameTabBtn, SpeechBGTabBtn, SpeechFrameTabBtn, EquipSkinBtn, BuySkinBtn }
    public enum Images { TouchGuard }
    public enum Texts { MenuText, EmeraldText, SelectSkinPriceText }

    const float TabSeconds = 0.2f, OpenTab = -15;
    static readonly Color[] TAB_COLORS = [Color.White, Color.Parse("#D4D4D4")];

    static readonly (Buttons Tab, ProfileSkinType Type, string Name)[] Tabs =
    [
        (Buttons.ProfileBGTabBtn, ProfileSkinType.ProfileBackground, "profile_skin_background"),
        (Buttons.ProfileFrameTabBtn, ProfileSkinType.ProfileFrame, "profile_skin_frame"),
        (Buttons.SpeechBGTabBtn, ProfileSkinType.SpeechBubbleBackground, "speechbubble_skin_background"),
        (Buttons.SpeechFrameTabBtn, ProfileSkinType.SpeechBubbleFrame, "speechbubble_skin_frame"),
    ];

    ProfileSkinType _selectedTab;
    SceneObject _profileSkinContent = null!, _speechSkinContent = null!;
    PreviewObject _chatBoxOther = null!;
    PreviewObject[] _chatBoxMe = [];
    List<ChatProfileData> _orderedData = [];

    public static int CostOf(ChatProfileData? skin) => skin == null ? 0 : DataRepository.Instance.ShopData.ProfileSkinCost.GetValueOrDefault((int)skin.Tier);

    public override void FirstSetting()
    {
        base.FirstSetting();
        (_profileSkinContent, _speechSkinContent) = (Part("ProfileSkinContent"), Part("SpeechSkinContent"));
        _chatBoxOther = Part<PreviewObject>("ChatBoxOther");
        _chatBoxMe = [.. Object.GetAllInChildren<PreviewObject>(inactive: true).Where(line => line != _chatBoxOther)];
        GetButton(Buttons.ExitBtn).AddButtonEvent(Exit);
        foreach (var (tab, type, _) in Tabs) GetButton(tab).AddButtonEvent(() => SelectTab(type));
    }

    public override void Init()
    {
        base.Init();
        SelectTab(ProfileSkinType.ProfileBackground, isImmediate: true);
        _chatBoxOther.SetSkin(0, 0, 0, 0);
        this.SetListener(GameObserverType.Data.ProfileSkin, UpdateUI);
    }

    // --- Tabs

    public void SelectTab(ProfileSkinType type, bool isImmediate = false)
    {
        if (type != _selectedTab || isImmediate) StartRoutine(Turn(type, isImmediate));
    }

    IEnumerator Turn(ProfileSkinType type, bool isImmediate)
    {
        _selectedTab = type;
        foreach (var (tab, kind, _) in Tabs)
        {
            var (face, isOpen) = (GetButton(tab).Object.Part("Tap"), kind == type);
            face.Get<Image>()!.Color = TAB_COLORS[isOpen ? 0 : 1];
            if (isImmediate) face.Rect!.AnchoredPosition = new Vector2(0, isOpen ? OpenTab : 0);
            else face.Rect!.AnchorY(isOpen ? OpenTab : 0, TabSeconds);
        }
        // What the player has stands first, and stays there while this tab is open.
        _orderedData = [.. Assets.All<ChatProfileData>().OrderBy(skin => Me.ProfileSkin.ProfileSkins.Exists(owned => owned.SkinId == skin.Id) ? 0 : skin.Id)];
        UpdateUI();
        if (isImmediate) yield break;
        KeepGuard(true);
        yield return Wait.RealSeconds(TabSeconds);
        KeepGuard(false);
    }

    public void UpdateUI()
    {
        RefreshMySkin();
        GetTextMesh(Texts.EmeraldText).Text = $"{Me.GetItem(Define.ItemType.Emerald)}";
        GetTextMesh(Texts.MenuText).Say(Array.Find(Tabs, tab => tab.Type == _selectedTab).Name);
        var isProfile = _selectedTab is ProfileSkinType.ProfileFrame or ProfileSkinType.ProfileBackground;
        Fill(_profileSkinContent, isProfile, "UI_ProfileSkinSlot");
        Fill(_speechSkinContent, !isProfile, "UI_SpeechSkinSlot");
        CheckActionButton(Me.ProfileSkin.WornId(_selectedTab), _selectedTab);
    }

    void Fill(SceneObject content, bool isOpen, string slot)
    {
        foreach (var old in content.Children.ToList()) Pictures.Destroy(old);
        content.Parent!.Active = isOpen;
        if (!isOpen) return;
        foreach (var skin in _orderedData.Where(skin => skin.HasSkin(_selectedTab)))
            Pictures.Instantiate(slot, content)?.Get<UI_ChatSkinSlot>()!.Setting(skin, _selectedTab, this);
    }

    // --- Trying on

    public void RefreshMySkin()
    {
        TryOn(_selectedTab, Me.ProfileSkin.WornId(_selectedTab));
        foreach (var line in _chatBoxMe) line.SetUser();
    }

    void TryOn(ProfileSkinType type, int id)
    {
        int Look(ProfileSkinType part) => part == type ? id : Me.ProfileSkin.WornId(part);
        foreach (var line in _chatBoxMe)
            line.SetSkin(Look(ProfileSkinType.ProfileBackground), Look(ProfileSkinType.ProfileFrame), Look(ProfileSkinType.SpeechBubbleBackground),
                Look(ProfileSkinType.SpeechBubbleFrame));
    }

    /// <summary>Only shows it. Nothing is worn before the player says so.</summary>
    public void SelectSkin(int id, ProfileSkinType type)
    {
        TryOn(type, id);
        CheckActionButton(id, type);
    }

    public void CheckActionButton(int id, ProfileSkinType type)
    {
        var (isOwned, equip, buy) = (Me.ProfileSkin.IsOwned(id, type), GetButton(Buttons.EquipSkinBtn), GetButton(Buttons.BuySkinBtn));
        (equip.Object.Active, buy.Object.Active) = (isOwned, !isOwned);
        equip.AddButtonEvent(() => Api.ChangeProfileSkin(type, id));
        if (isOwned) return;

        var skin = Pictures.GetProfileSkin(id);
        var (cost, isLimited) = (CostOf(skin), skin?.Tier == Define.CollectionTierType.Limited);
        (buy.Object.Part("Price").Active, buy.Object.Part("Event").Active) = (!isLimited, isLimited);
        GetTextMesh(Texts.SelectSkinPriceText).Text = $"{cost}";
        buy.AddButtonEvent(() =>
        {
            if (Me.GetItem(Define.ItemType.Emerald) < cost) UI.ShowTextNotify("shop_notenough_money");
            else if (isLimited) UI.ShowTextNotify("profile_purchase_event");
            else Buy(id, type);
        });
    }

    /// <summary>What was bought is put on at once.</summary>
    static void Buy(int id, ProfileSkinType type) => Api.PurchaseProfileSkin(type, id).OnResult((ok, _) =>
    {
        if (ok) Api.ChangeProfileSkin(type, id);
    });

    public override void Exit() => ClosePopupUI();
}
