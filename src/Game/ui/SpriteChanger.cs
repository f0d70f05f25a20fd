using System.Collections;

namespace Game;

/// <summary>Changes pictures and colours in turn, or at random.</summary>
public class SpriteChanger : Component
{
    public Sprite[] Sprites { get; set; } = [];

    public bool SpriteRandomize { get; set; }

    public Color[] Colors { get; set; } = [];

    public bool ColorRandomize { get; set; } = true;

    /// <summary>Seconds until all have had their turn.</summary>
    public float Duration { get; set; } = 1;

    protected override void OnEnable() => StartRoutine(Change());

    IEnumerator Change()
    {
        var (image, renderer) = (Get<Image>(), Get<SpriteView>());
        var wait = Util.GetWait(Duration / Math.Max(1, Math.Max(Sprites.Length, Colors.Length)));
        for (var turn = 0; ; turn++)
        {
            if (Sprites.Length > 0)
            {
                var sprite = Pick(Sprites, turn, SpriteRandomize);
                image?.Sprite = sprite;
                renderer?.Sprite = sprite;
            }
            if (Colors.Length > 0)
            {
                var color = Pick(Colors, turn, ColorRandomize);
                image?.Color = color;
                renderer?.Color = color;
            }
            yield return wait;
        }
    }

    static T Pick<T>(T[] from, int turn, bool isRandom) => from[isRandom ? Device.Random.Next(from.Length) : turn % from.Length];
}
