using System.Collections;

namespace Game;

/// <summary>The altar's hall, with a tab for each page. The pages are popups of their own and stand above it.</summary>
public class Altar_Base_Popup : UI_Popup
{
    public enum AltarPopupType { None, Main, Management, RuneSummon, Heart }
    public enum Buttons { ExitBtn, MainBtn, ManagementBtn, RuneSummonBtn, HeartBtn }
    public enum Images { TouchGuard, ManagementReddot }
    public enum Texts { RunePowderText, RuneSummonTicketText }

    const float ChosenSize = 150, ChosenHeight = 50, OtherSize = 120, OtherHeight = 30, IconShare = 0.68f;
    static readonly Color Shaded = new(0.5f, 0.5f, 0.5f);

    static readonly Dictionary<AltarPopupType, (Buttons Tab, Func<AltarPopup?> Show)> Pages = new()
    {
        [AltarPopupType.Main] = (Buttons.MainBtn, () => UI.ShowPopupUI<Altar_Main_Popup>()),
        [AltarPopupType.Management] = (Buttons.ManagementBtn, () => UI.ShowPopupUI<Altar_RuneManagement_Popup>()),
        [AltarPopupType.RuneSummon] = (Buttons.RuneSummonBtn, () => UI.ShowPopupUI<Altar_RuneShop_Popup>()),
        [AltarPopupType.Heart] = (Buttons.HeartBtn, () => UI.ShowPopupUI<Altar_HeartManagement_Popup>()),
    };

    AltarPopupType _currentPopupType;
    AltarPopup? _currentPopup;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ExitBtn).AddButtonEvent(Exit);
        foreach (var (type, page) in Pages) GetButton(page.Tab).AddButtonEvent(() => ShowAltarPopup(type));
    }

    public override void Init()
    {
        base.Init();
        RefreshUI();
        ShowAltarPopup(AltarPopupType.Main);
        this.SetListener(GameObserverType.Data.Inventory, RefreshUI);
        if (Constants.RuneDatas.Count == 0) StartRoutine(LoadRunes());
    }

    protected override void Open() { }

    /// <summary>The tables did not come with the start of the game.</summary>
    IEnumerator LoadRunes()
    {
        yield return new RuneDataReader().LoadRune();
        if (Constants.RuneDatas.Count == 0) yield break;
        var type = _currentPopupType;
        ClosePage();
        ShowAltarPopup(type);
    }

    public void ShowAltarPopup(AltarPopupType type)
    {
        if (type == _currentPopupType) return;
        ClosePage();
        _currentPopupType = type;
        UpdateButtonPositions(type);
        _currentPopup = Pages.TryGetValue(type, out var page) ? page.Show() : null;
        _currentPopup?.SetBasePopup(this);
        RefreshUI();
    }

    void ClosePage()
    {
        _currentPopup?.ClosePopupUI();
        (_currentPopup, _currentPopupType) = (null, AltarPopupType.None);
    }

    /// <summary>Goes to the rune among all others.</summary>
    public void QuickShow(int runeId)
    {
        ShowAltarPopup(AltarPopupType.Management);
        (_currentPopup as Altar_RuneManagement_Popup)?.QuickShow(runeId);
    }

    public void RefreshUI()
    {
        GetTextMesh(Texts.RunePowderText).Text = $"{Me.GetItem(Define.ItemType.RunePowder)}";
        GetTextMesh(Texts.RuneSummonTicketText).Text = $"{Me.GetItem(Define.ItemType.RuneSummonTicket)}";
        GetImage(Images.ManagementReddot).Object.Active = Me.Runes.Values.Any(rune => rune is { Count: > 0, Level: < 0 });
    }

    public void UpdateButtonPositions(AltarPopupType type)
    {
        foreach (var (page, (tab, _)) in Pages)
        {
            var (button, isChosen) = (GetButton(tab).Object, page == type);
            var size = isChosen ? ChosenSize : OtherSize;
            button.Rect!.AnchoredPosition = button.Rect.AnchoredPosition with { Y = isChosen ? ChosenHeight : OtherHeight };
            button.Rect.SizeDelta = new Vector2(size);
            var icon = button.Get<Overlay>()!;
            icon.Size = new Vector2(size * IconShare);
            button.Get<Image>()!.Color = icon.Color = isChosen ? Color.White : Shaded;
        }
    }

    public override void Exit() => UI.CloseAllPopupUI();

    public override void Reset()
    {
        (_currentPopup, _currentPopupType) = (null, AltarPopupType.None);
        base.Reset();
    }
}
