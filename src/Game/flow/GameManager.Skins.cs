namespace Game;

/// <summary>Things at home that change their looks when the player chooses another skin.</summary>
public partial class GameManager
{
    const float BeforeSkins = 0.01f;

    readonly List<ISkinable> _skinable = [];

    public void AddSkinable(ISkinable skinable)
    {
        if (!_skinable.Contains(skinable)) _skinable.Add(skinable);
    }

    public void RemoveSkinable(ISkinable skinable) => _skinable.Remove(skinable);

    /// <summary>Everything at home puts on the skin that the player has chosen for it.</summary>
    public void HomeSkinCheck()
    {
        foreach (var thing in _skinable.ToArray())
            if (thing is not Component { IsAlive: false }) thing.ChangeSkin_Default();
    }
}
