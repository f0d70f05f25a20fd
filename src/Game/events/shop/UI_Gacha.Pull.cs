using System.Collections;

namespace Game;

/// <summary>How it moves.</summary>
public partial class UI_Gacha
{
    const float LidUp = 250, LidTurn = -24;

    /// <summary>It falls from above, closed, and then rattles.</summary>
    IEnumerator Enter()
    {
        Tweens.Kill(_egg);
        Tweens.Kill(_lid);
        (_lid.LocalAngles, _lid.Rect!.AnchoredPosition) = (Vector3.Zero, Vector2.Zero);
        touchGuard.Active = true;
        _egg.Rect!.AnchoredPosition = new(0, 1400);
        _egg.Rect.AnchorTo(PrizeRing.Center, EnterSeconds * 0.7).Ease(Ease.OutBack);
        yield return Wait.Seconds(EnterSeconds);
        touchGuard.Active = false;
        while (!IsOpen)
        {
            yield return _egg.Shake(0.4, 4, 14, 50);
            yield return Wait.Seconds(0.5);
        }
    }

    /// <summary>The rarer, the longer it takes.</summary>
    public IEnumerator Pull(Vector2 center, float interval)
    {
        yield return Wait.Until(() => IsOpen);
        Managers.Global.Sound.Play("egg crack");
        _lid.TurnTo(new(0, 0, LidTurn), 0.35).Ease(Ease.OutBack);
        _lid.Rect!.AnchorTo(new(90, LidUp), 0.35).Ease(Ease.OutBack);
        foreach (var (i, (item, place)) in _items.Zip(_itemPools).Index())
        {
            var isUnique = _uniqueItem?.IsSameItem(item) == true;
            if (isUnique) yield return Herald();
            else if (IsPickup(item)) _pickupBackground.FadeTo(1, 0.3);
            if (isUnique || IsPickup(item)) yield return Flourish();
            foreach (var label in place.GetAllInChildren<Label>(inactive: true)) label.Text = $"{item.Amount}";
            PrizeRing.JumpOut(place, center, PrizeRing.PlaceOf(i), 0);
            if (isUnique) yield return RaiseLight(place);
            yield return Wait.Seconds(interval);
        }
        OfferMore();
    }

    IEnumerator Herald()
    {
        _pickupBackground.FadeTo(1, 0.5);
        yield return Wait.Seconds(0.6);
        _uniquepPickupBackground.FadeTo(1, 0.5);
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
        _lightWall.Active = true;
        _lightWall.Rect!.AnchoredPosition = place.Rect!.AnchoredPosition;
        _lightWall.LocalScale = new(0, 1, 1);
        _lightWall.ScaleTo(new Vector3(1.24f, 1, 1), 1);
    }
}
