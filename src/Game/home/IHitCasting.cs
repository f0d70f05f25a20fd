namespace Game;

/// <summary>
/// Something in the world that can be tapped, and knows what happens then. Where several lie under the finger, the highest order
/// answers.
/// </summary>
public interface IHitCasting
{
    int CastOrder => 0;

    void Hit();
}
