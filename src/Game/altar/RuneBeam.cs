namespace Game;

/// <summary>Light that runs from a slot to the crystal, in the colour of the rune that gives it.</summary>
public class RuneBeam : Component
{
    const float Seconds = 1.2f;

    /// <summary>From the slot to the crystal.</summary>
    public Vector2 Way { get; set; }

    public void Show(Color? color)
    {
        Object.Active = color != null;
        if (color is not { } tint) return;
        foreach (var light in Object.GetAllInChildren<Image>(inactive: true)) light.Color = tint.WithAlpha(light.Color.A);
    }

    protected override void OnUpdate()
    {
        var sparks = Object.Children;
        for (var i = 1; i < sparks.Count; i++)
        {
            var way = (float)(Time.RealNow / Seconds + (float)i / (sparks.Count - 1)) % 1;
            sparks[i].Rect!.AnchoredPosition = Way * way;
            // They come out of the slot and sink into the crystal.
            sparks[i].LocalScale = new Vector3(MathF.Min(1, 4 * MathF.Min(way, 1 - way)));
        }
    }
}
