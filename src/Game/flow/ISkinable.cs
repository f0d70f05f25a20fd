namespace Game;

/// <summary>Something at home that wears one of the player's skins.</summary>
public interface ISkinable
{
    void ChangeSkin_Default();

    HomeSkinType _homeSkinType { get; }

    /// <summary>The scene itself, which has no skin of its own.</summary>
    bool _isScene => false;
}
