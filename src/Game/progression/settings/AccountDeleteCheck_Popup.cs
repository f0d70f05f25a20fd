using System.Collections;

namespace Game;

/// <summary>Deletes the player's account, and with it everything that this device knows of the player.</summary>
public class AccountDeleteCheck_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, YesBtn, NoBtn, RestartBtn }
    public enum Images { TouchGuard, RestartSet, FadeImage }

    /// <summary>Seconds in which nobody can say yes in haste.</summary>
    const float Thought = 3;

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
        KeepGuard(true);
        AuthManager.IsLeaving = true;
        var request = Api.AccountDeleteUser(AuthManager.AuthInfo.Token);
        yield return request;
        if (!request.IsSuccess)
        {
            if (request.IsRefused) AuthManager.IsLeaving = false;
            KeepGuard(false);
            yield break;
        }
        // Behind the last words the home still stands, and must ask nobody.
        NetworkManager.Instance.Enabled = false;
        yield return AuthManager.Leave();
        KeepGuard(false);
        // There is no way back to it.
        GetButton(Buttons.BGExitBtn).Interactable = GetButton(Buttons.BGExitBtn).Object.Active = false;
        GetButton(Buttons.RestartBtn).AddButtonEvent(() => FadeQuit(GetImage(Images.FadeImage)));
        GetImage(Images.RestartSet).Object.Active = true;
    }

    internal static void FadeQuit(Image fade)
    {
        fade.Object.Active = true;
        fade.SetAlpha(0);
        fade.FadeTo(1, 1).Ease(Ease.OutSine).Real().OnComplete(Loop.Quit);
    }
}
