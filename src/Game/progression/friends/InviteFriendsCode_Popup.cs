using System.Collections;

namespace Game;

/// <summary>Takes the code of the friend who invited the player.</summary>
public class InviteFriendsCode_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, InviteCodeBtn }
    public enum Images { TouchGuard }
    public enum Texts { WarningText }

    const float Pause = 3;

    TextInput InputField = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        InputField = Part<TextInput>("InputField");
        InputField.Submitted += _ => Press(GetButton(Buttons.InviteCodeBtn));
        GetButton(Buttons.InviteCodeBtn).AddButtonEvent(InviteCodeEntry);
        GetTextMesh(Texts.WarningText).Text = "";
    }

    public void InviteCodeEntry()
    {
        var code = InputField.Text.Trim();
        if (code == "" || code == Me.Id)
        {
            GetTextMesh(Texts.WarningText).Say("invite_code_notfound");
            return;
        }
        if (!InviteFriends_Popup.CanEnterCode)
        {
            UI.ShowTextNotify("invite_friends_invaild");
            return;
        }
        GetTextMesh(Texts.WarningText).Text = "";
        StartRoutine(Rest());
        Api.InviteRegister(code).OnResult((ok, text) =>
        {
            if (!ok || (string?)Json.ReadObject(text)["success"] is not { } answer) return;
            if (answer == "success")
            {
                UI.StartNewsLetterEffect(Define.ItemType.Food);
                if (IsAlive) ClosePopupUI();
                UI.GetCurrentPopup<InviteFriends_Popup>()?.UpdateUI();
                UI.ShowTextNotify("invite_code_success");
            }
            else if (IsAlive)
                GetTextMesh(Texts.WarningText)
                    .Say(answer switch { "already" => "invite_code_already", "sameuser" => "invite_code_same", _ => "invite_code_notfound" });
        });
    }

    IEnumerator Rest()
    {
        GetButton(Buttons.InviteCodeBtn).Interactable = false;
        yield return Util.GetWait(Pause);
        GetButton(Buttons.InviteCodeBtn).Interactable = true;
    }
}
