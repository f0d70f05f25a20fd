namespace Game;

/// <summary>The card of a player who could join, with the button that invites.</summary>
public class Tribe_InviteCheck_Popup : TribePopup
{
    public enum Buttons { BGExitBtn, InviteBtn, CancelBtn }
    public enum Images { TouchGuard }
    public enum Texts { Power, IncubatorLevel, NameText, PowerText, IncubatorLevelText }

    string _userId = "";

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetTextMesh(Texts.Power).SayWords(Words.Heading("power"));
        GetTextMesh(Texts.IncubatorLevel).SayWords(Words.Heading("incubator_level"));
        GetButton(Buttons.CancelBtn).AddButtonEvent(Exit);
        GetButton(Buttons.InviteBtn).AddButtonEvent(InviteUser);
    }

    public void SetUserData(SearchUserData data)
    {
        _userId = data.UserId;
        GetTextMesh(Texts.NameText).Text = data.UserName;
        GetTextMesh(Texts.PowerText).Text = $"{data.BestLevel}";
        GetTextMesh(Texts.IncubatorLevelText).Text = data.DisplayIncubatorLevel;
        Object.GetInChildren<UI_UnitImage>(inactive: true)!.SetUnitInfo(data.Skin);
    }

    void InviteUser()
    {
        KeepGuard(true);
        Api.InviteUser(_userId).OnResult((ok, reply) =>
        {
            if (IsAlive) KeepGuard(false);
            if (!ok) return;
            if (IsAlive) ClosePopupUI();
            UI.ShowTextNotify((bool?)Json.ReadObject(reply)["invite"] switch
            {
                true => "tribe_invite_success",
                false => "tribe_invite_already",
                null => "tribe_invite_fail",
            });
        });
    }
}
