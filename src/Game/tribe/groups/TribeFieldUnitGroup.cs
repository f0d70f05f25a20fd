namespace Game;

/// <summary>Whatever walks over the board: it answers taps before the ground does, stands in order among the others, and shows its way.</summary>
public abstract class TribeFieldUnitGroup : Component, ITribeHitCasting
{
    TribePath? _arrow;

    public int CastOrder => 1001;

    public abstract void SortingSprites();

    protected void ShowArrow(IReadOnlyList<TribeTile> path, bool isMine)
    {
        _arrow ??= Pictures.Instantiate(nameof(TribePath), Services.TribeField.Things)?.Get<TribePath>();
        _arrow?.Show(path, isMine);
    }

    protected void InActiveArrow() => _arrow?.Object.Active = false;

    protected override void OnDestroy() => Pictures.Destroy(_arrow?.Object);
}
