using System.Collections;

namespace Game;

/// <summary>A group of creatures on its way through the field: one thing to tap, with the line of its way and a roar that clears it.</summary>
public abstract class FieldUnitGroup : Component, IHitCasting
{
    const float RoarRadius = 1;

    static readonly Dictionary<ReturnType, Color> _arrowColors = new()
    {
        [ReturnType.HUNT] = Util.HtmlToColor("#7ed8d9"), [ReturnType.LOOT] = Util.HtmlToColor("#FFC500"), [ReturnType.RAID] = Util.HtmlToColor("#FF4500"),
    };

    Collider _collider = null!;
    ArrowEffect? _arrowRenderer;
    Routine? _sortingCo;
    Tween? _tweener;
    bool _enableRoar;

    public int GroupId { get; set; }

    public int[] UnitIds { get; set; } = [];

    protected override void OnCreate() => _collider = Object.GetOrAdd<Collider>();

    public abstract void SetUnitsRotation(bool isRight);

    public abstract void SortingSprites();

    /// <summary>Lets the player call the group back, unless it is fighting or on its way home.</summary>
    public abstract void ShowReturnPopup();

    public abstract void DoAnimGroup(string anim);

    public void Hit() => ShowReturnPopup();

    /// <summary>The whole group can be tapped, however it stands.</summary>
    public void RefreshBounds()
    {
        var sprites = Object.GetAllInChildren<SpriteView>().FindAll(view => view.Sprite != null);
        if (sprites.Count == 0) return;
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var view in sprites)
            foreach (var corner in new[] { view.Bounds.Min, view.Bounds.Max })
            {
                var at = view.Object.ToWorld(new(corner, 0)) - Object.Position;
                (min, max) = (Vector2.Min(min, new(at.X, at.Y)), Vector2.Max(max, new(at.X, at.Y)));
            }
        (_collider.Size, _collider.Offset) = (max - min, (min + max) / 2);
    }

    public void SetArrow(Vector3 startPos, Vector3 endPos, ReturnType type)
    {
        _arrowRenderer ??= Pictures.Instantiate(nameof(ArrowEffect), Object)!.Get<ArrowEffect>()!;
        _arrowRenderer.Show(startPos, endPos, _arrowColors[type]);
    }

    // --- Once a second

    public void StartSortingSprites() => _sortingCo ??= StartRoutine(SortingCo());

    public void StopSortingSprites() => StopRoutine(_sortingCo);

    IEnumerator SortingCo()
    {
        while (true)
        {
            yield return Util.GetWait(1);
            if (_enableRoar) RoarToHuntTarget();
            SortingSprites();
        }
    }

    public void StartRoar() => _enableRoar = true;

    public void StopRoar() => _enableRoar = false;

    void RoarToHuntTarget() => FieldGround.Scare(Object.Position, RoarRadius);

    // --- The walk

    /// <summary>Only one move at a time; nothing stops the last one.</summary>
    public void RunTween(Tween? tween)
    {
        KillTween();
        _tweener = tween;
    }

    public void KillTween() => _tweener?.Kill();
}
