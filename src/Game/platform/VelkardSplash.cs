using System.Collections;

namespace Game;

/// <summary>The first picture. It fades in while texts and the next scene get ready behind it, and then gives way.</summary>
public class VelkardSplash : Component
{
    const float FadeSeconds = 0.25f;

    public Group Picture { get; set; } = null!;

    protected override void OnStart() => StartRoutine(Show());

    IEnumerator Show()
    {
        var next = Scenes.LoadInBackground(nameof(Define.Scene.Loading));
        // The captions of that scene are written when it is built.
        var texts = Words.InitializeAsync("TextScript");
        Picture.Alpha = 0;
        yield return Picture.FadeTo(1, FadeSeconds).Real();
        yield return texts;
        next.Activates = true;
    }
}
