using System.Collections;

namespace Game;

/// <summary>Moves all animated skins on together, a frame of theirs in every second frame of ours.</summary>
public partial class UnitManager
{
    readonly HashSet<ZorvikBase> _zorvikBaseList = [];
    Routine? _animationSkinCo;

    public void AddAnimationZorvikBase(ZorvikBase figure)
    {
        _zorvikBaseList.Add(figure);
        if (_animationSkinCo is not { IsRunning: true }) _animationSkinCo = StartRoutine(AnimationSkinCo());
    }

    IEnumerator AnimationSkinCo()
    {
        var hasFailed = false;
        while (_zorvikBaseList.Count > 0)
        {
            try
            {
                _zorvikBaseList.RemoveWhere(figure => !figure.IsAlive);
                foreach (var figure in _zorvikBaseList) figure.SkinAnimation();
            }
            catch (Exception failure)
            {
                // It would come back with every frame; once is enough to know.
                if (!hasFailed) Managers.FailWithCode("A", failure.ToString(), $"Prev : {NetworkManager.PrevURL}, AnimationSkin Coroutine");
                hasFailed = true;
            }
            yield return null;
            yield return null;
        }
    }
}
