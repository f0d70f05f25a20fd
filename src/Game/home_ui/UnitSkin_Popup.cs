namespace Game;

/// <summary>The look of a creature, part by part, and the code that passes it on.</summary>
public class UnitSkin_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, CodeCopyBtn, BodyColorBtn, BellyColorBtn, PatternBtn, PatternColorBtn, Skin0Btn, Skin1Btn, Skin2Btn }
    public enum Images { TouchGuard }
    public enum Texts { BodyColorText, BellyColorText, PatternText, PatternColorText, Skin0Text, Skin1Text, Skin2Text, CodeText }

    const string NoCode = "-";

    static readonly (Buttons Button, Texts Text, CollectionType Type, Func<Skin, int> Id)[] Codes =
    [
        (Buttons.BodyColorBtn, Texts.BodyColorText, CollectionType.BodyColor, skin => skin.BodyColorNum),
        (Buttons.BellyColorBtn, Texts.BellyColorText, CollectionType.BellyColor, skin => skin.BellyColorNum),
        (Buttons.PatternBtn, Texts.PatternText, CollectionType.Pattern, skin => skin.PatternNum),
        (Buttons.PatternColorBtn, Texts.PatternColorText, CollectionType.PatternColor, skin => skin.PatternColorNum),
        (Buttons.Skin0Btn, Texts.Skin0Text, CollectionType.SkinBody, skin => skin.Skin_0),
        (Buttons.Skin1Btn, Texts.Skin1Text, CollectionType.SkinHead, skin => skin.Skin_1),
        (Buttons.Skin2Btn, Texts.Skin2Text, CollectionType.SkinLeg, skin => skin.Skin_2),
    ];

    UI_UnitImage _unitImage = null!;
    Skin skin = new();

    public override void FirstSetting()
    {
        base.FirstSetting();
        _unitImage = Part<UI_UnitImage>("UnitImage");
        foreach (var (button, _, type, id) in Codes) GetButton(button).AddButtonEvent(() => OpenCollectionFinder(type, id(skin)));
    }

    public void SetSkin(Skin shown)
    {
        skin = shown;
        _unitImage.SetUnitInfo(skin);
        foreach (var (button, text, type, id) in Codes) ShowCode(GetButton(button), GetTextMesh(text), type, id(skin));
        GetTextMesh(Texts.CodeText).Text = skin.ToBase64();
        CopyIcon = "copy";
        GetButton(Buttons.CodeCopyBtn).AddButtonEvent(Copy);
    }

    void ShowCode(Button button, Label label, CollectionType type, int id)
    {
        var hasCode = type != CollectionType.PatternColor || skin.PatternNum >= 1;
        label.Text = hasCode ? Services.Collection.GetName(type, id) : NoCode;
        button.Interactable = label.Text != NoCode;
        var tier = Services.Collection.GetTier(type, id);
        button.Object.Part<Image>("Tier").Color = label.Text == NoCode ? Define.InValidButtonColor : Services.Collection.GetTierColor(tier);
    }

    void Copy()
    {
        Device.Clipboard = skin.ToBase64();
        CopyIcon = "check";
    }

    /// <summary>Tells that the code is in the player's hands.</summary>
    string CopyIcon { set => GetButton(Buttons.CodeCopyBtn).Object.Part<Image>("Icon").Sprite = Pictures.Load<Sprite>(value); }

    /// <summary>Leaves the card, but not the reveal of a newborn, which goes on showing it.</summary>
    public void OpenCollectionFinder(CollectionType type, int id)
    {
        UI.RemovePopup<CollectionFinder_Popup>();
        ClosePopupUI();
        UI.RemovePopup<UnitInfo_Popup>();
        if (UI.newUnit != null) Services.Game.ShowSavedCam();
        UI.ShowPopupUI<CollectionFinder_Popup>().Setting(type, id);
    }
}
