using System.Collections;

namespace Game;

/// <summary>Knows the present scene and fades over to another.</summary>
public class SceneManagerEx
{
    /// <summary>Seconds in which the old scene disappears.</summary>
    const float Fade = 0.5f;

    public BaseScene? CurrentScene { get; set; }

    /// <summary>Covers the screen while the scenes change. Whoever wants that sets it first.</summary>
    public Animator? _SceneTransitionAni { get; set; }

    public string GetSceneName(Define.Scene type) => type.ToString();

    public void LoadScene(Define.Scene type) => Managers.Instance.StartRoutine(Switch(GetSceneName(type)));

    IEnumerator Switch(string name)
    {
        _SceneTransitionAni?.Controller = Pictures.Load<AnimatorController>("SceneTransitionAnimator");
        _SceneTransitionAni?.Play("FadeOut");
        yield return Wait.RealSeconds(Fade);
        var load = Scenes.LoadInBackground(name);
        while (load.Progress < 0.9f) yield return null;
        _SceneTransitionAni?.Play("FadeIn");
        load.Activates = true;
    }

    public void Clear()
    {
        CurrentScene?.Clear();
        CurrentScene = null;
    }
}
