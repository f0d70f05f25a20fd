using System.Collections;

namespace Game;

/// <summary>Deletes the player's account, and with it everything that this device knows of the player.</summary>
public class AccountDeleteCheck_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, YesBtn, NoBtn, RestartBtn }
    public enum Images { TouchGuard, RestartSet, FadeImage }

    /// <summary>Seconds in which nobody can say yes in haste, and in which the identity service may answer.</summary>
    const float Thought = 3, Patience = 10;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.NoBtn).AddButtonEvent(Exit);
        GetButton(Buttons.YesBtn).AddButtonEvent(() => StartRoutine(DeleteCo()));
        GetButton(Buttons.YesBtn).Interactable = false;
        StartRoutine(OnYesButtonDelay());
    }

    public IEnumerator OnYesButtonDelay()
    {
        yield return Wait.RealSeconds(Thought);
        GetButton(Buttons.YesBtn).Interactable = true;
    }

    public IEnumerator DeleteCo()
    {
        GetButton(Buttons.YesBtn).Interactable = false;
        var request = Api.AccountDeleteUser(AuthManager.AuthInfo.Token);
        yield return request;
        if (!request.IsSuccess)
        {
            GetButton(Buttons.YesBtn).Interactable = true;
            yield break;
        }
        // The account is gone. Whether the identity service answers or not, nothing of the player stays here.
        var isDone = false;
        AuthManager.Instance.StartRoutine(DeleteIdentity());
        for (var since = Time.RealNow; !isDone && Time.RealNow - since < Patience;) yield return null;
        // Behind the last words the home still stands, and must ask nobody.
        NetworkManager.Instance.Enabled = false;
        AuthManager.ForgetPlayer();
        GetButton(Buttons.RestartBtn).AddButtonEvent(() => FadeQuit(GetImage(Images.FadeImage)));
        GetImage(Images.RestartSet).Object.Active = true;

        IEnumerator DeleteIdentity()
        {
            yield return AuthManager.DeleteAccount();
            isDone = true;
        }
    }

    internal static void FadeQuit(Image fade)
    {
        fade.Object.Active = true;
        fade.SetAlpha(0);
        fade.FadeTo(1, 1).Ease(Ease.OutSine).Real().OnComplete(Loop.Quit);
    }
}
