namespace Game;

/// <summary>What a group has won. It springs up where the fight was, below a word, and goes home above the head of whoever leads the group.</summary>
public class FieldSpoils : Component
{
    const float SpringSeconds = 0.5f, HangSeconds = 0.25f, FlightSeconds = 0.4f, WordSeconds = 1.4f, FadeAfter = 0.7f;

    const float Height = 2.3f, Apart = 1.25f, Size = 1.4f, SizeOnTheWay = 1.1f;

    /// <param name="leader">Where it hangs on the way home, from the middle of the group.</param>
    public static void Show(FieldUnitGroup group, Vector3 place, Vector3 leader, params Sprite?[] won)
    {
        foreach (var (i, picture) in won.Index())
            if (picture != null) Spring(group.Object, picture, place, new((i - (won.Length - 1) / 2f) * Apart, Height, 0), leader, isCarried: i == 0);
        // The player may be elsewhere.
        if (!Services.Field.FieldSet.IsActive) return;
        var spoils = Pictures.Instantiate(nameof(FieldSpoils), Services.Field.FieldSet)!.Get<FieldSpoils>()!;
        spoils.Object.Position = place;
        spoils.SayVictory();
        Services.Particle.SpawnEffect(Define.EffectType.SpawnParticle, place.AddY(0.5f));
        if (Util.InCameraTransform(place)) Managers.Global.Sound.Play("egg pickup", 0.6f);
    }

    void SayVictory()
    {
        var word = Object.GetInChildren<Label>()!;
        word.Say("victory");
        var size = word.Object.LocalScale;
        word.Object.LocalScale = Vector3.Zero;
        word.Object.ScaleTo(size, SpringSeconds).Ease(Ease.OutBack);
        Object.MoveY(Object.Position.Y + 1, WordSeconds).Ease(Ease.OutCubic);
        Tweens.Value(word, WordSeconds - FadeAfter, t => word.Color = word.Color.WithAlpha(1 - t)).Delay(FadeAfter).OnComplete(() => Pictures.Destroy(Object));
    }

    static void Spring(SceneObject group, Sprite picture, Vector3 from, Vector3 up, Vector3 leader, bool isCarried)
    {
        var item = new SceneObject("Spoils", group) { Position = from, WorldScale = new(0.01f) };
        var view = item.Add<SpriteView>();
        (view.Sprite, view.Order) = (picture, 15005);
        var (start, unit) = (item.LocalPosition, 1 / group.WorldScale.X);
        var height = unit / picture.Bounds.Size.Y;
        Tweens.Sequence(item)
            .Append(item.ScaleTo(Size * height, SpringSeconds).Ease(Ease.OutBack))
            .Join(item.MoveLocalTo(start + up * unit, SpringSeconds).Ease(Ease.OutBack))
            .Wait(HangSeconds)
            .Append(item.MoveLocalTo(leader, FlightSeconds).Ease(Ease.InOutSine))
            .Join(item.ScaleTo(isCarried ? SizeOnTheWay * height : 0, FlightSeconds).Ease(Ease.InSine));
    }
}
