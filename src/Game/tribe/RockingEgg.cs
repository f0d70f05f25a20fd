namespace Game;

/// <summary>Plays the pictures of an egg that rocks while the player waits.</summary>
public class RockingEgg : Component
{
    const int Pictures = 5;
    const float Pause = 0.2f;

    protected override void OnUpdate() => Get<Image>()!.Sprite = Shortcuts.Pictures.Load<Sprite>($"Tribe_Loading_{(int)(Time.RealNow / Pause) % Pictures}");
}
