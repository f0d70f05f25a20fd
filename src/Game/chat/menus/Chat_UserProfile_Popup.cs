namespace Game;

/// <summary>The card of whoever said the line that was touched, as the line tells it.</summary>
public class Chat_UserProfile_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, TribeBtn }
    public enum Images { TouchGuard, BG, BadgeBGBtn }
    public enum Texts { UserLevelText, UserNameText, TotalhatchesText, Profile_TribeName, Profile_TribeSoon }
    public enum GameObjects { UnitImage, UI_TribeSymbol }

    string _tribeId = "";

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.TribeBtn).AddButtonEvent(() =>
        {
            if (_tribeId == "") UI.ShowTextNotify("tribe_none");
            else UserProfile_Popup.OpenTribe(_tribeId);
        });
    }

    public void SetProfile()
    {
        var line = Services.Chat.CurrentChatTab.CurrentChatMessage;
        GetTextMesh(Texts.UserLevelText).Text = $"Lv{line.userlv}";
        GetTextMesh(Texts.UserNameText).Text = line.username ?? "";
        GetTextMesh(Texts.TotalhatchesText).Say("profile_totalhatches", $"{line.total_hatches}");
        GetObject(GameObjects.UnitImage).Get<UI_UnitImage>()!.SetUnitInfo(line.skin ?? new Skin());
        _tribeId = line.tribeid ?? "";
        var symbol = GetObject(GameObjects.UI_TribeSymbol);
        GetTextMesh(Texts.Profile_TribeSoon).Object.Active = _tribeId == "";
        GetTextMesh(Texts.Profile_TribeName).Object.Active = symbol.Parent!.Active = _tribeId != "";
        GetTextMesh(Texts.Profile_TribeName).Text = $"[{line.tribetag}]\n{line.tribename}";
        if (line.tribesymbol is { } emblem) symbol.Get<UI_TribeSymbol>()!.SetSymbolData(emblem);
        foreach (var (i, place) in GetImage(Images.BadgeBGBtn).Object.Children.Index())
        {
            var badge = place.Child(0)!;
            badge.Active = i < line.medals?.Count;
            if (badge.Active) badge.Get<Image>()!.Sprite = Pictures.GetMedalData(line.medals![i].Type)?.GetIcon((int)line.medals[i].Tier);
        }
    }
}
