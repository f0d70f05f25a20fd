namespace Game;

/// <summary>Which part of the game is played, and its one-second timer.</summary>
public class GameManager : Component
{
    readonly List<ISkinable> _skinables = [];

    public Define.PlayType PlayType { get; private set; }

    public void Init() { }

    public void Clear() { }

    public void AddSkinable(ISkinable skinable) => _skinables.Add(skinable);
}
