namespace Game;

/// <summary>Chooses a language for a tribe or for a search; the last button stands for all of them.</summary>
public class Tribe_LanguageSetting_Popup : TribePopup
{
    public enum Buttons { BGExitBtn }
    public enum Images { TouchGuard }

    SceneObject _buttonParent = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _buttonParent = Part("BG");
        foreach (var (i, button) in _buttonParent.Children.Take(Define.Languages.Count).Index())
            button.GetInChildren<Label>(inactive: true)!.Text = Define.Languages[i];
    }

    /// <param name="isTold">The choice is done with that, and the player hears so.</param>
    public void SettingButtonEvents(Action<int> choose, bool isTold)
    {
        foreach (var (i, button) in _buttonParent.Children.Index())
            button.Get<Button>()!.AddButtonEvent(() =>
            {
                ClosePopupUI();
                choose(i < Define.Languages.Count ? i : Define.AllLanguageIndex);
                if (isTold) UI.ShowTextNotify("tribe_change_success");
            });
    }
}
