using System.Collections;

namespace Game;

/// <summary>A second camera stays close to one creature while a screen shows it.</summary>
public partial class GameManager
{
    const int CloseUpSize = 1024;

    /// <summary>The size of a creature for which the camera's distance is measured. Larger ones are seen from farther away.</summary>
    const float MeasuredSize = 1.3f;

    Camera _showCam = null!;
    SceneObject? _showUnitTr;
    Unit? _savedShowCamUnit;
    Routine? _camMoveCo;

    /// <summary>What that camera draws, for the screens that show a creature closely. It is square.</summary>
    public Picture? CloseUp => _showCam.Target;

    void BuildShowCam()
    {
        _showCam = Pictures.Instantiate("ShowCam", Object)!.Get<Camera>()!;
        _showCam.Target = new Picture(CloseUpSize, CloseUpSize);
    }

    public void OnShowCam(SceneObject target)
    {
        _showUnitTr = target;
        _showCam.Object.Active = true;
        Follow(target);
        if (_camMoveCo is not { IsRunning: true }) _camMoveCo = StartRoutine(FollowCo());
    }

    void Follow(SceneObject target) =>
        _showCam.Object.Position = target.Position + Define.ShowCamOffSet * (target.WorldScale.X / MeasuredSize);

    IEnumerator FollowCo()
    {
        while (_showUnitTr is { IsAlive: true } target)
        {
            Follow(target);
            yield return null;
        }
    }

    public void OffShowCam()
    {
        _showCam.Object.Active = false;
        StopRoutine(_camMoveCo);
        _camMoveCo = null;
    }

    /// <summary>Remembers whom to show again when a screen above has closed.</summary>
    public void SaveUnitTr(Unit? unit) => _savedShowCamUnit = unit ?? _savedShowCamUnit;

    public void ShowSavedCam()
    {
        if (_savedShowCamUnit is { IsAlive: true } unit) unit.ShowUnit();
    }
}
