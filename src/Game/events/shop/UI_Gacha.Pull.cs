using System.Collections;

namespace Game;

/// <summary>How it moves.</summary>
public partial class UI_Gacha
{
    /// <summary>It falls from above, closed, and then rattles.</summary>
    IEnumerator Enter()
    {
        touchGuard.Active = true;
        _animator.Play(_animEnterName);
        yield return Wait.Seconds(EnterSeconds);
        touchGuard.Active = false;
        if (!IsOpen) _animator.Play(_animWaitName);
    }

    /// <summary>The rarer, the longer it takes.</summary>
    public IEnumerator Pull(Vector2 center, float interval)
    {
        yield return Wait.Until(() => IsOpen);
        Managers.Global.Sound.Play("egg crack");
        _animator.Play(_animOpenName);
        foreach (var (i, (item, place)) in _items.Zip(_itemPools).Index())
        {
            var isUnique = _uniqueItem?.IsSameItem(item) == true;
            if (isUnique) yield return Herald();
            else if (IsPickup(item)) Light(_pickupBackground, _pickupImages, 0.3);
            if (isUnique || IsPickup(item)) yield return Flourish();
            foreach (var label in place.GetAllInChildren<Label>(inactive: true)) label.Text = $"{item.Amount}";
            PrizeRing.JumpOut(place, center, PrizeRing.PlaceOf(i), 0);
            if (isUnique) yield return RaiseLight(place);
            yield return Wait.Seconds(interval);
        }
        OfferMore();
    }

    static void Light(Image ground, Image[] images, double seconds)
    {
        foreach (var light in images.Append(ground)) light.FadeTo(1, seconds);
    }

    IEnumerator Herald()
    {
        Light(_pickupBackground, _pickupImages, 0.5);
        yield return Wait.Seconds(0.6);
        Light(_uniquepPickupBackground, _uniquePickupImages, 0.5);
        yield return Wait.Seconds(0.6);
        uniqueParticle.Play();
        yield return Wait.Seconds(0.3);
    }

    /// <summary>A star grows, turns and goes.</summary>
    IEnumerator Flourish()
    {
        _pickupEffect.Active = true;
        (_pickupEffect.LocalScale, _pickupEffect.LocalAngles) = (Vector3.Zero, Vector3.Zero);
        _pickupEffect.ScaleTo(1, 0.5).Ease(Ease.InSine).Loops(2, thereAndBack: true);
        _pickupEffect.TurnTo(new(0, 0, -180), 0.5).Ease(Ease.InSine).Loops(2, thereAndBack: true);
        yield return Wait.Seconds(1);
        _pickupEffect.Active = false;
    }

    /// <summary>A wall of light stands behind it until the next draw.</summary>
    IEnumerator RaiseLight(SceneObject place)
    {
        yield return Wait.Seconds(0.4);
        lightWall.Active = true;
        lightWall.Rect!.AnchoredPosition = place.Rect!.AnchoredPosition;
        lightWall.LocalScale = new(0, 1, 1);
        lightWall.ScaleTo(new Vector3(1.24f, 1, 1), 1);
    }
}
