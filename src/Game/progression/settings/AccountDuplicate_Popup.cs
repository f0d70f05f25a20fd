using System.Collections;

namespace Game;

/// <summary>Says that the address belongs to another account already, and offers to go on with that one.</summary>
public class AccountDuplicate_Popup : UI_Popup
{
    public enum Buttons { RestartBtn, CancelBtn, Check_RestartBtn, Check_CancelBtn }
    public enum Images { TouchGuard, CheckPanel }

    const float Thought = 3, PanelSeconds = 0.3f;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.CancelBtn).AddButtonEvent(Exit);
        GetButton(Buttons.RestartBtn).AddButtonEvent(ShowCheckPanel);
        GetButton(Buttons.Check_CancelBtn).AddButtonEvent(CloseCheckPanel);
        GetButton(Buttons.Check_RestartBtn).AddButtonEvent(Restart);
        GetButton(Buttons.RestartBtn).Interactable = false;
        StartRoutine(ActiveRestartButtnDelayCo());
    }

    public IEnumerator ActiveRestartButtnDelayCo()
    {
        yield return Wait.RealSeconds(Thought);
        GetButton(Buttons.RestartBtn).Interactable = true;
    }

    SceneObject Check => GetImage(Images.CheckPanel).Object;

    public void ShowCheckPanel()
    {
        KeepGuard(true);
        Check.Active = true;
        Check.LocalScale = Vector3.Zero;
        Check.ScaleTo(1, PanelSeconds).Ease(Ease.OutBack).Real().OnComplete(() => KeepGuard(false));
    }

    public void CloseCheckPanel()
    {
        KeepGuard(true);
        Check.ScaleTo(0, PanelSeconds).Ease(Ease.InBack).Real().OnComplete(() =>
        {
            Check.Active = false;
            KeepGuard(false);
        });
    }

    /// <summary>The game begins anew, with the way to sign in.</summary>
    public void Restart()
    {
        // What was paid for stays, whoever plays next.
        AuthManager.SignOut();
        Prefs.DeleteAll();
        Prefs.SetInt("ACCOUNT_DUPLICATE_FORCE_RESTART", 1);
        Prefs.Save();
        AuthManager.Recall();
        Managers.GameRestart();
    }
}
